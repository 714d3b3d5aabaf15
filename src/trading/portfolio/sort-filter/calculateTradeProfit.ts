import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { priceStore$ } from '../../data/prices/priceStore';

/**
 * Returns an open trade's current profit in the instrument's quote currency, or undefined if the instrument has no
 * price yet. The filter only uses the sign.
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
