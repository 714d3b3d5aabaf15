import { OrderType, type Side } from '~/design-system';
import { getServerTime } from '~/platform/clock';
import { type FillType } from '../../data/enumerations/trading';
import { buildOrderRequest } from '../../data/orders/buildOrderRequest';
import { type ExecutionResult } from '../../data/orders/ExecutionResult';
import { useCloseTradeMutation } from '../../data/orders/useOrderMutations';
import { type PriceLevel } from '../../data/prices/InstrumentPrice';
import { computeVwap } from '../../data/tracking/computeVwap';
import { type LatencyData } from '../../data/tracking/latency';
import { useLatest } from '../../screen-kit/useLatest';
import { type DisplayOrderConfirmation, type DisplayOrderError } from './OrderConfirmationParams';
import { useRequestWithConfirmation } from './useRequestWithConfirmation';

type Props = {
  tradeId?: string;
  /** To close; of a reduction, what is taken off. */
  quantity?: number | string;
  /** The trade's own. */
  side?: Side;
  symbol?: string;
  name?: string;
  fillType?: FillType;
  /** What the close takes from the book, for the latency record. */
  liquidity?: readonly PriceLevel[];
  minTradeSize?: number;
  /** The trade stays open with what is left. */
  isReduceTrade?: boolean;
  /** Gets the quantity that is about to be sent. */
  onSend?: (quantity: number) => void;
  /** Opens the confirmation that goes with closing or reducing. */
  onDisplayTradeCloseConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onTradeCloseFinish?: () => void;
  /** Gets the reason, for the error sheet; without it the sheet opens by itself. */
  onTradeCloseError?: (message: string) => void;
  /** Removes the trade from lists that the portfolio's queries don't feed. */
  after?: ((reply: ExecutionResult) => void)[];
};

/** Closes an open trade, in part or whole. */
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
  after,
}: Props) {
  const { closeTrade } = useCloseTradeMutation(['close-trade', 'margin'], tradeId, isReduceTrade);
  const { confirm, isSending } = useRequestWithConfirmation(`trade ${tradeId}`);
  const latestQuantity = useLatest(quantity);

  const displayCloseTradeConfirmationModal = (event: LatencyData['event'] = 'CloseOrder') => {
    if (!quantity || !side || !symbol) {
      onDisplayOrderErrorModal({ message: 'Something went wrong with trade closing.' });
      return;
    }
    // The trade may change under its confirmation. Never more than was confirmed is closed, and a request without a
    // quantity would close it all.
    let size = Number(quantity);
    confirm({
      name,
      open: (accept) =>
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
      latency: ({ transactionId }) => {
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
      after,
      onDone: () => onTradeCloseFinish?.(),
      onFailed: (message) => (onTradeCloseError ? onTradeCloseError(message) : onDisplayOrderErrorModal({ message })),
    });
  };
  return { displayCloseTradeConfirmationModal, closeTradeLoading: isSending };
}
