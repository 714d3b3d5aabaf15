import { OrderActionType, type OrderType, Side } from '~/design-system';
import { getServerTime } from '~/platform/clock';
import { useAccount } from '../../data/account/AccountProvider';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { type FillType } from '../../data/enumerations/trading';
import { buildOrderRequest, type Levels } from '../../data/orders/buildOrderRequest';
import { type ExecutionResult } from '../../data/orders/ExecutionResult';
import { useCreateOrderMutation } from '../../data/orders/useOrderMutations';
import { priceStore$ } from '../../data/prices/priceStore';
import { type LatencyData } from '../../data/tracking/latency';
import { computeVwap } from '../../data/tracking/computeVwap';
import { type RequestSubject } from './pendingRequests';
import { type DisplayOrderConfirmation, type DisplayOrderError, type SpotEstimates } from './OrderConfirmationParams';
import { useRequestWithConfirmation } from './useRequestWithConfirmation';

type Props = {
  /** Identifies the ticket, for example by its form store. A ticket can only have one order in flight. */
  ticket: RequestSubject;
  symbol: string;
  name: string;
  displayPrecision?: number;
  /** Fill type for market orders. */
  fillType?: FillType;
  /** Offset added to the expiry time for some instruments, in milliseconds. */
  expirationTimeOffset?: number;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Closes the ticket after an order has been placed. */
  onNavigationGoBack: () => void;
  /** Called instead of `onNavigationGoBack` after a market order. */
  onMarketOrderDone?: () => void;
};

/** Ticket values at the time when the confirmation opens. */
type NewOrder = Levels<number> & {
  selectedSide?: Side;
  selectedOrderType: OrderType;
  amount?: number | string;
  /** Only for limit and stop orders. */
  price?: number;
  expiry?: OrderExpiryDate;
  estimates?: SpotEstimates;
};

/** Asks for confirmation, then places a new order with the confirmed values. */
export function useCreateOrder({
  ticket,
  symbol,
  name,
  displayPrecision,
  fillType,
  expirationTimeOffset,
  onDisplayConfirmationModal,
  onDisplayOrderErrorModal,
  onNavigationGoBack,
  onMarketOrderDone = onNavigationGoBack,
}: Props) {
  const displayExpiryText = useDisplayExpiryText();
  const experience = useAccount().experience ?? 'MARGIN';
  const { createOrder } = useCreateOrderMutation(['create-order', experience.toLowerCase()]);
  const { confirm, isSending } = useRequestWithConfirmation(ticket);

  const displayConfirmationModal = ({
    selectedSide,
    selectedOrderType,
    amount,
    price,
    expiry,
    takeProfit,
    stopLoss,
    estimates,
  }: NewOrder) => {
    const levels = { takeProfit, stopLoss };
    const quantity = Number(amount);
    if (!selectedSide || !(quantity > 0)) return;
    const book = priceStore$.get(symbol);
    const liquidity = (selectedSide === Side.Buy ? book?.offers : book?.bids) ?? [];
    const order = {
      instrument: symbol,
      orderType: selectedOrderType,
      side: selectedSide,
      quantity,
      price,
      expiry,
      displayPrecision,
      fillTypes: fillType && [fillType],
      ...levels,
    };
    const getLatencyData = ({ id, transactionId }: ExecutionResult): LatencyData => {
      const vwap = computeVwap(quantity, liquidity) ?? '';
      return {
        event: 'SubmittedOrder',
        instrument: symbol,
        size: quantity,
        type: selectedOrderType,
        orderId: id,
        transactionId,
        vwap,
        requestedPrice: Number(vwap),
        engineAfterPreflightDuration: 0,
      };
    };
    confirm({
      name,
      openConfirmation: (accept) =>
        onDisplayConfirmationModal({
          quantity,
          side: selectedSide,
          name,
          symbol,
          orderAction: OrderActionType.New,
          orderType: selectedOrderType,
          orderParameters: { expiry: displayExpiryText(expiry), price, displayPrecision, ...levels, ...estimates },
          onConfirmButtonPress: accept,
        }),
      // Calculates the expiry time when the order is sent, not when the confirmation opens.
      send: () =>
        createOrder(
          buildOrderRequest('New', order, { experience, now: getServerTime(), expiryOffsetMs: expirationTimeOffset }),
        ),
      getLatencyData: experience === 'SPOT' ? undefined : getLatencyData,
      onDone: isMarketOrder(selectedOrderType) ? onMarketOrderDone : onNavigationGoBack,
      onFailed: (message) => onDisplayOrderErrorModal({ message }),
    });
  };
  return { displayConfirmationModal, displayExpiryText, mutationLoading: isSending };
}
