/*
 * Offers modifying and cancelling for one pending order, described by a CancelOrderConfig so that
 * the buttons don't depend on the service it came from. Modifying calls the parent's handlers
 * directly. Cancelling goes through useCancelOrder, which starts with a confirmation, and its
 * success callback passes the order's ID to the cached list of pending orders. While the request
 * runs, its loading state is passed to the shared loader.
 */
import { ButtonSize, ButtonType, type OrderType, type Side, useLocale } from '~/design-system';
import { useGatewayAccount } from '../../data/gateway/useGatewayAccount';
import { useLoader } from '../../data/loader/loaders';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { getPendingOrdersQueryKey } from '../../data/portfolio/usePortfolioOrders';
import { useUpdateInfiniteCache } from '../../data/queryCache/useUpdateInfiniteCache';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '../../order-actions/actions/useCancelOrder';
import { ActionBar } from '../lists/ActionBar';

export type OrderActionHandlers = {
  onModifyPress: (orderId: string) => void;
  /**
   * This handler and the next one aren't called by the buttons themselves but are passed on to
   * useCancelOrder.
   */
  onDisplayPendingOrderCancelConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Called when the cancel request has finished. */
  onCancelPendingOrderFinish: () => void;
};

/** Data needed to cancel an order. */
export type CancelOrderConfig = {
  id: string;
  quantity: number;
  type: OrderType;
  side: Side;
  /** Instrument ID. */
  symbol: string;
  /** Instrument name. */
  name: string;
  /**
   * Missing for orders from the GraphQL service and for instruments without details.
   */
  minTradeSize?: number;
};

/**
 * Takes the symbol and name from the instrument details if there are any. Otherwise the instrument
 * ID serves as both, so an order for ABC without details gets the symbol ABC and the name ABC.
 */
export const buildCancelOrderConfig = ({
  instrument,
  instrumentDetails,
  ...order
}: PortfolioOrderRow): CancelOrderConfig => ({
  id: order.id,
  quantity: order.quantity,
  type: order.type,
  side: order.side,
  symbol: instrumentDetails?.id ?? instrument,
  name: instrumentDetails?.name ?? instrument,
  minTradeSize: instrumentDetails?.minTradeSize,
});

type Props = OrderActionHandlers & {
  order: CancelOrderConfig;
  /** Called before the screen for modifying the order opens. */
  onBeforeNavigate: () => void;
  /** Defaults to true. */
  canModify?: boolean;
};

/** Buttons for modifying or cancelling a pending order. They also work while the market is closed. */
export function OrderActionButtons({
  order,
  onBeforeNavigate,
  canModify = true,
  onModifyPress,
  onCancelPendingOrderFinish,
  ...sheets
}: Props) {
  const { lang } = useLocale();
  // The ID and type are taken out because useCancelOrder expects them as orderId and orderType.
  // The other fields already have the expected names and are spread into its parameters.
  const { id, type: orderType, ...orderDetails } = order;
  // The cache key is built from the current account, so a cancelled order is handled in that
  // account's list.
  const { onDeleteSuccess } = useUpdateInfiniteCache(getPendingOrdersQueryKey(useGatewayAccount()));
  const { displayCancelTradeConfirmationModal, cancelOrderLoading } = useCancelOrder({
    ...sheets,
    ...orderDetails,
    orderId: id,
    orderType,
    onCancelPendingOrderFinish,
    successCallbacks: [() => onDeleteSuccess(id)],
  });
  useLoader(cancelOrderLoading);
  const size = ButtonSize.Small;
  // The row's callback comes first, so that the order is deselected before the other screen opens.
  const modify = () => {
    onBeforeNavigate();
    onModifyPress(id);
  };
  const modifyButton = {
    size,
    type: ButtonType.Primary,
    title: lang('modify'),
    onPress: modify,
    testID: 'modifyPendingOrderButton',
  };
  // Spreading an empty array adds nothing, so without canModify the bar gets a list with just the
  // cancel button. A plain condition in its place would put false into the list.
  return (
    <ActionBar
      buttons={[
        ...(canModify ? [modifyButton] : []),
        {
          size,
          type: ButtonType.Sell,
          title: lang('cancel_order'),
          onPress: displayCancelTradeConfirmationModal,
          testID: 'cancelPendingOrderButton',
        },
      ]}
    />
  );
}
