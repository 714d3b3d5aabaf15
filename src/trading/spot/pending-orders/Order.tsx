import { Box, type OrderType, type Side } from '~/design-system';
import { PendingCryptoOrderSummary } from '../../components/order-summary/PendingCryptoOrderSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { TradingAccountTag } from '../../data/account/UserAccount';
import { useCachedUser } from '../../data/account/useUserExtendedQuery';
import { multiplyDecimals } from '../../data/calculations/decimal';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { BUTTONS_MAX_HEIGHT, CollapsibleRowActions } from '../../portfolio/lists/CollapsibleRowActions';
import { OrderActionButtons } from '../../portfolio/pending-orders/OrderActionButtons';

/** Limit or stop order that is waiting for its price. Common type for data from the gateway and the GraphQL service. */
export type PendingOrder = {
  id: string;
  /** Coin ID. */
  symbol: string;
  name: string;
  /** Unit displayed after the quantity. */
  coin: string;
  side: Side;
  type: OrderType;
  price: number;
  quantity: number;
  expiryTime?: number | null;
  displayPrecision: number;
  quoteCurrency?: string;
};

export type PendingOrderActionHandlers = {
  onModifyPress: (order: PendingOrder) => void;
  onDisplayOrderErrorModal: DisplayOrderError;
};

type Props = PendingOrderActionHandlers & {
  order: PendingOrder;
  /** Whether the order is selected and shows its buttons. */
  isSelected: boolean;
  onSelect: () => void;
};

/** Confirms the action immediately, without opening a confirmation sheet. */
export const skipConfirmation: DisplayOrderConfirmation = ({ onConfirmButtonPress }) => onConfirmButtonPress(noop);
const noop = () => undefined;

/** Users with a Paxos account can't modify pending orders. */
function useCanModifyOrders() {
  const user = useCachedUser();
  return Boolean(user) && !user?.accounts.some(({ tags }) => tags?.includes(TradingAccountTag.PAXOS));
}

/** Row for a pending order, with buttons for its actions. */
export function Order({ order, isSelected, onSelect, onModifyPress, onDisplayOrderErrorModal }: Props) {
  const { currency = '' } = useAccount();
  return (
    <Box margin={[2]}>
      <PendingCryptoOrderSummary
        id={order.id}
        instrumentName={order.name}
        side={order.side}
        orderType={order.type}
        price={order.price}
        precision={order.displayPrecision}
        cryptoQuantity={order.quantity}
        cryptoSymbol={order.coin}
        currencyQuantity={multiplyDecimals(order.quantity, order.price)}
        currency={order.quoteCurrency ?? currency}
        expiryDate={order.expiryTime}
        onOrderPress={onSelect}
        isButtonVisible={isSelected}
      />
      <CollapsibleRowActions isOpen={isSelected} height={BUTTONS_MAX_HEIGHT}>
        <OrderActionButtons
          order={order}
          canModify={useCanModifyOrders()}
          onBeforeNavigate={onSelect}
          onModifyPress={() => onModifyPress(order)}
          onDisplayPendingOrderCancelConfirmationModal={skipConfirmation}
          onDisplayOrderErrorModal={onDisplayOrderErrorModal}
          onCancelPendingOrderFinish={noop}
        />
      </CollapsibleRowActions>
    </Box>
  );
}
