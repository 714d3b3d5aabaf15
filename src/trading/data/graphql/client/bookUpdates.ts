import { priceToPips } from '~/design-system';
import { addDecimals, roundToDecimals } from '../../calculations/decimal';
import { type PriceMovement } from '../../enumerations/trading';

const priceFields = ['bid', 'offer', 'dailyOpen', 'dailyLow', 'dailyHigh', 'dailyClose', 'last'] as const;
export const quoteFields = [...priceFields, 'priceMovement'] as const;

export type Quote = { [Field in (typeof priceFields)[number]]?: number | null } & {
  /** Direction in which the mid price last changed. */
  priceMovement?: PriceMovement | null;
};

/** New prices of an instrument. Fields that are missing haven't changed. */
export type BookUpdate = Omit<Quote, 'priceMovement'> & { symbol: string; marketOpen?: boolean | null };

const getMidPrice = ({ bid, offer }: Quote) => addDecimals(bid ?? NaN, offer ?? NaN) / 2;

/** Returns the quote after an update. */
export function applyBookUpdate(previous: Quote, update: Omit<Quote, 'priceMovement'>): Quote {
  const quote: Quote = Object.fromEntries(priceFields.map((field) => [field, update[field] ?? previous[field]]));
  const change = getMidPrice(quote) - getMidPrice(previous);
  return { ...quote, priceMovement: change > 0 ? 'UP' : change < 0 ? 'DOWN' : previous.priceMovement };
}

/**
 * Returns the difference between the last price and the previous day's close. If either is missing, the difference is
 * 0.
 */
export function calculateDailyPriceChanges({ last, dailyClose }: Quote, pipLocation: number) {
  if (!dailyClose || last == null) return { pips: 0, percentage: 0, dailyPriceMovement: 'NONE' } as const;
  const change = addDecimals(last, -dailyClose);
  return {
    pips: roundToDecimals(priceToPips(change, pipLocation), 2),
    percentage: roundToDecimals((change / dailyClose) * 100, 2),
    dailyPriceMovement: change > 0 ? 'UP' : change < 0 ? 'DOWN' : 'NONE',
  } as const;
}
