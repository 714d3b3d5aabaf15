import { Box, type OrderType, type Side } from '~/design-system';
import { PendingCryptoOrderSummary } from '../../components/order-summary/PendingCryptoOrderSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { TradingAccountTag } from '../../data/account/UserAccount';
import { useKnownUser } from '../../data/account/useUserExtendedQuery';
import { product } from '../../data/calculations/decimal';
import { type DisplayConfirmation, type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { BUTTONS_MAX_HEIGHT, Unfolding } from '../../portfolio/lists/Unfolding';
import { OrderActionButtons } from '../../portfolio/pending-orders/OrderActionButtons';

/** An order that waits for its price, whoever tells of it. */
export type PendingOrder = {
  id: string;
  /** The coin's id. */
  symbol: string;
  name: string;
  /** What stands behind the quantity. */
  coin: string;
  side: Side;
  type: OrderType;
  price: number;
  quantity: number;
  expiryTime?: number | null;
  displayPrecision: number;
  quoteCurrency?: string;
};

export type PendingOrderActions = {
  onModifyPress: (order: PendingOrder) => void;
  onDisplayOrderErrorModal: DisplayOrderError;
};

type Props = PendingOrderActions & {
  order: PendingOrder;
  /** It is the chosen one of its list, and shows what can be done with it. */
  isSelected: boolean;
  onSelect: () => void;
};

/** An order is taken back with the press itself. */
export const withoutAsking: DisplayConfirmation = ({ onConfirmButtonPress }) => onConfirmButtonPress(nothing);
const nothing = () => undefined;

/** The custodian of these accounts changes no order. */
function useCanModify() {
  const user = useKnownUser();
  return Boolean(user) && !user?.accounts.some(({ tags }) => tags?.includes(TradingAccountTag.PAXOS));
}

/** A pending order in its list. */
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
        currencyQuantity={product(order.quantity, order.price)}
        currency={order.quoteCurrency ?? currency}
        expiryDate={order.expiryTime}
        onOrderPress={onSelect}
        isButtonVisible={isSelected}
      />
      <Unfolding isOpen={isSelected} height={BUTTONS_MAX_HEIGHT}>
        <OrderActionButtons
          order={order}
          canModify={useCanModify()}
          onLeave={onSelect}
          onModifyPress={() => onModifyPress(order)}
          onDisplayPendingOrderCancelConfirmationModal={withoutAsking}
          onDisplayOrderErrorModal={onDisplayOrderErrorModal}
          onCancelPendingOrderFinish={nothing}
        />
      </Unfolding>
    </Box>
  );
}
