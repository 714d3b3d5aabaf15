import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { priceStore$ } from '../../data/prices/priceStore';

/**
 * Returns the current profit of an open trade, in the quote currency of its instrument. Returns undefined if the
 * instrument has no price yet. Only the sign is relevant for the filter.
 */
export function calculateTradeProfit(
  instrument: string,
  direction: TradeDirection,
  quantity: number,
  price: number,
  instrumentDetails?: InstrumentDetails,
): number | undefined {
  const current = priceStore$.get(instrument);
  return current && calculatePositionMetrics({ direction, quantity, price }, current, instrumentDetails).plInQuote;
}
