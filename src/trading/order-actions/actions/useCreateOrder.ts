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
  /** Stands for the ticket, such as its form: it has one order on its way at most. */
  ticket: RequestSubject;
  symbol: string;
  name: string;
  displayPrecision?: number;
  /** How a market order is to be filled. */
  fillType?: FillType;
  /** Some instruments count the end of an order from a time of their own. In milliseconds. */
  expirationTimeOffset?: number;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Leaves the ticket after a placed order. */
  onNavigationGoBack: () => void;
  /** The same after an order at the market, where the way leads elsewhere. */
  onMarketOrderDone?: () => void;
};

/** What the user has entered, at the moment of the wish to confirm it. */
type NewOrder = Levels<number> & {
  selectedSide?: Side;
  selectedOrderType: OrderType;
  amount?: number | string;
  /** Of a limit or stop order. */
  price?: number;
  expiry?: OrderExpiryDate;
  estimates?: SpotEstimates;
};

/** Places a new order: what the ticket holds when the confirmation opens is what is shown and sent. */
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
    const latency = ({ id, transactionId }: ExecutionResult): LatencyData => {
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
      open: (accept) =>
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
      // An expiry counts from the moment in which the order is sent.
      send: () =>
        createOrder(
          buildOrderRequest('New', order, { experience, now: getServerTime(), expiryOffsetMs: expirationTimeOffset }),
        ),
      latency: experience === 'SPOT' ? undefined : latency,
      onDone: isMarketOrder(selectedOrderType) ? onMarketOrderDone : onNavigationGoBack,
      onFailed: (message) => onDisplayOrderErrorModal({ message }),
    });
  };
  return { displayConfirmationModal, displayExpiryText, mutationLoading: isSending };
}
