import { priceToPips } from '~/design-system';
import { addDecimals, roundToDecimals } from '../../calculations/decimal';
import { type PriceMovement } from '../../enumerations/trading';

const priceFields = ['bid', 'offer', 'dailyOpen', 'dailyLow', 'dailyHigh', 'dailyClose', 'last'] as const;
export const quoteFields = [...priceFields, 'priceMovement'] as const;

export type Quote = { [Field in (typeof priceFields)[number]]?: number | null } & {
  /** Direction of the last change in the mid price. */
  priceMovement?: PriceMovement | null;
};

/** New prices for an instrument. Missing fields are unchanged. */
export type BookUpdate = Omit<Quote, 'priceMovement'> & { symbol: string; marketOpen?: boolean | null };

const getMidPrice = ({ bid, offer }: Quote) => addDecimals(bid ?? NaN, offer ?? NaN) / 2;

/** Merges an update into a quote and determines the price movement. */
export function applyBookUpdate(previous: Quote, update: Omit<Quote, 'priceMovement'>): Quote {
  const quote: Quote = Object.fromEntries(priceFields.map((field) => [field, update[field] ?? previous[field]]));
  const change = getMidPrice(quote) - getMidPrice(previous);
  return { ...quote, priceMovement: change > 0 ? 'UP' : change < 0 ? 'DOWN' : previous.priceMovement };
}

/** Returns the change from the previous day's close to the last price, or 0 if either is missing. */
export function calculateDailyPriceChanges({ last, dailyClose }: Quote, pipLocation: number) {
  if (!dailyClose || last == null) return { pips: 0, percentage: 0, dailyPriceMovement: 'NONE' } as const;
  const change = addDecimals(last, -dailyClose);
  return {
    pips: roundToDecimals(priceToPips(change, pipLocation), 2),
    percentage: roundToDecimals((change / dailyClose) * 100, 2),
    dailyPriceMovement: change > 0 ? 'UP' : change < 0 ? 'DOWN' : 'NONE',
  } as const;
}
