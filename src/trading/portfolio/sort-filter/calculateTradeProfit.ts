import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { priceStore$ } from '../../data/prices/priceStore';

/** What an open trade has made at this moment, by its sign; nothing while its instrument has no price. */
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
