/*
 * Cancels a pending order in two steps: the returned function checks the order's values and passes
 * a set of callbacks to `useRequestWithConfirmation`, which opens the sheet, sends the request
 * once and reports the outcome. The callbacks close over the values from the render in which the
 * sheet was opened, so later prop changes don't alter the request.
 */
import { type OrderType, type Side } from '~/design-system';
import { getServerTime } from '~/platform/clock';
import { useAccount } from '../../data/account/AccountProvider';
import { buildOrderRequest } from '../../data/orders/buildOrderRequest';
import { type ExecutionResult } from '../../data/orders/ExecutionResult';
import { useCancelOrderMutation } from '../../data/orders/useOrderMutations';
import { type DisplayOrderConfirmation, type DisplayOrderError } from './OrderConfirmationParams';
import { useRequestWithConfirmation } from './useRequestWithConfirmation';

type Props = {
  orderId?: string;
  quantity?: number;
  /** LIMIT or STOP. */
  orderType?: OrderType;
  side?: Side;
  symbol?: string;
  name?: string;
  minTradeSize?: number;
  onDisplayPendingOrderCancelConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Called when the user confirms the cancellation. */
  onConfirmButtonPress?: () => void;
  /** Called when the request has finished. An unknown outcome counts as a failure. */
  onCancelPendingOrderFinish?: (hasFailed: boolean) => void;
  /** Called after the order has been cancelled, for example to remove it from a cached list. */
  successCallbacks?: ((result: ExecutionResult) => void)[];
};

/** Asks for confirmation, then cancels a pending order. */
export function useCancelOrder({
  orderId = '',
  quantity,
  orderType,
  side,
  symbol,
  name = symbol ?? '',
  minTradeSize,
  onDisplayPendingOrderCancelConfirmationModal,
  onDisplayOrderErrorModal,
  onConfirmButtonPress,
  onCancelPendingOrderFinish,
  successCallbacks,
}: Props) {
  const experience = useAccount().experience ?? 'MARGIN';
  const { cancelOrder } = useCancelOrderMutation([`cancel-pending-order-${experience.toLowerCase()}`], orderId);
  // `useModifyOrder` builds the same key for a pending order, so a cancellation and a modification
  // of one order can't be in flight together.
  const { confirm, isSending } = useRequestWithConfirmation(`order ${orderId}`);

  const displayCancelTradeConfirmationModal = () => {
    // A quantity of 0 or an empty symbol counts as missing. This path ends before `confirm`, so
    // `onCancelPendingOrderFinish` isn't called.
    if (!quantity || !orderType || !side || !symbol) {
      onDisplayOrderErrorModal({ message: 'Something went wrong with order cancelation.' });
      return;
    }
    confirm({
      name,
      openConfirmation: (accept) =>
        onDisplayPendingOrderCancelConfirmationModal({
          quantity,
          orderType,
          side,
          name,
          symbol,
          minTradeSize,
          onConfirmButtonPress: accept,
        }),
      onAccepted: onConfirmButtonPress,
      // Runs only after the user accepts, so the server time is that of sending, however long the
      // sheet was open. The quantity isn't part of the request.
      send: () =>
        cancelOrder(
          buildOrderRequest('Cancel', { instrument: symbol, orderType, side }, { experience, now: getServerTime() }),
        ),
      getLatencyData: ({ transactionId = '' }) => ({
        event: 'CancelOrder',
        instrument: symbol,
        size: experience === 'SPOT' ? 0 : quantity,
        type: orderType,
        orderId,
        transactionId,
        vwap: '0',
        requestedPrice: 0,
        engineAfterPreflightDuration: 0,
      }),
      successCallbacks,
      onDone: () => onCancelPendingOrderFinish?.(false),
      // Can also run without a sheet having opened, if the outcome of an earlier request on the
      // account is still pending.
      onFailed: (message) => {
        onCancelPendingOrderFinish?.(true);
        onDisplayOrderErrorModal({ message });
      },
    });
  };
  // Also true while another hook has a request in flight for the same order.
  return { displayCancelTradeConfirmationModal, cancelOrderLoading: isSending };
}
