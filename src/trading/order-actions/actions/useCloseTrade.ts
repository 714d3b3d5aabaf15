import { OrderType, type Side } from '~/design-system';
import { getServerTime } from '~/platform/clock';
import { type FillType } from '../../data/enumerations/trading';
import { buildOrderRequest } from '../../data/orders/buildOrderRequest';
import { useCloseTradeMutation } from '../../data/orders/useOrderMutations';
import { type PriceLevel } from '../../data/prices/InstrumentPrice';
import { computeVwap } from '../../data/tracking/computeVwap';
import { type LatencyData } from '../../data/tracking/latency';
import { useLatest } from '../../screen-kit/useLatest';
import { type DisplayOrderConfirmation, type DisplayOrderError } from './OrderConfirmationParams';
import { useRequestWithConfirmation } from './useRequestWithConfirmation';

type Props = {
  tradeId?: string;
  /** Quantity to close. For a reduction, this is only part of the trade. */
  quantity?: number | string;
  /** Side of the open trade, not of the closing order. */
  side?: Side;
  symbol?: string;
  name?: string;
  fillType?: FillType;
  /** Order book entries that will fill the request. Used for latency tracking. */
  liquidity?: readonly PriceLevel[];
  minTradeSize?: number;
  /** Whether to close only part of the trade. */
  isReduceTrade?: boolean;
  /** Called with the quantity just before it is sent. */
  onSend?: (quantity: number) => void;
  /** Opens the confirmation sheet for closing or reducing a trade. */
  onDisplayTradeCloseConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onTradeCloseFinish?: () => void;
  /** Called with the reason if the request fails. If omitted, the error sheet opens. */
  onTradeCloseError?: (message: string) => void;
};

/** Asks for confirmation, then closes all or part of an open trade. */
export function useCloseTrade({
  tradeId = '',
  quantity,
  side,
  symbol,
  name = symbol ?? '',
  fillType,
  liquidity = [],
  minTradeSize,
  isReduceTrade = false,
  onSend,
  onDisplayTradeCloseConfirmationModal,
  onDisplayOrderErrorModal,
  onTradeCloseFinish,
  onTradeCloseError,
}: Props) {
  const { closeTrade } = useCloseTradeMutation(['close-trade', 'margin'], tradeId, isReduceTrade);
  const { confirm, isSending } = useRequestWithConfirmation(`trade ${tradeId}`);
  const latestQuantity = useLatest(quantity);

  const displayCloseTradeConfirmationModal = (event: LatencyData['event'] = 'CloseOrder') => {
    if (!quantity || !side || !symbol) {
      onDisplayOrderErrorModal({ message: 'Something went wrong with trade closing.' });
      return;
    }
    // The trade may change while the confirmation is open. Never close more than the user has confirmed, and never omit
    // the quantity, because that would close the whole trade.
    let size = Number(quantity);
    confirm({
      name,
      openConfirmation: (accept) =>
        onDisplayTradeCloseConfirmationModal({
          quantity,
          side,
          name,
          symbol,
          minTradeSize,
          onConfirmButtonPress: accept,
        }),
      onAccepted: () => {
        size = Math.min(size, Number(latestQuantity.current) || size);
        onSend?.(size);
      },
      send: () =>
        closeTrade(
          buildOrderRequest(
            'Close',
            {
              instrument: symbol,
              orderType: OrderType.Market,
              side,
              quantity: size,
              fillTypes: fillType && [fillType],
            },
            { experience: 'MARGIN', now: getServerTime() },
          ),
        ),
      getLatencyData: ({ transactionId }) => {
        const vwap = computeVwap(size, liquidity) ?? '0';
        return {
          event,
          instrument: symbol,
          size,
          type: OrderType.Market,
          orderId: tradeId,
          transactionId,
          vwap,
          requestedPrice: Number(vwap),
          engineAfterPreflightDuration: 0,
        };
      },
      onDone: () => onTradeCloseFinish?.(),
      onFailed: (message) => (onTradeCloseError ? onTradeCloseError(message) : onDisplayOrderErrorModal({ message })),
    });
  };
  return { displayCloseTradeConfirmationModal, closeTradeLoading: isSending };
}
