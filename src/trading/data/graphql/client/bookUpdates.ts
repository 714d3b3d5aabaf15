import { priceToPips } from '~/design-system';
import { roundTo, sum } from '../../calculations/decimal';
import { type PriceMovement } from '../../enumerations/trading';

const figures = ['bid', 'offer', 'dailyOpen', 'dailyLow', 'dailyHigh', 'dailyClose', 'last'] as const;
export const quoteFields = [...figures, 'priceMovement'] as const;

export type Quote = { [Figure in (typeof figures)[number]]?: number | null } & {
  /** Which way the middle between bid and offer has moved last. */
  priceMovement?: PriceMovement | null;
};

/** News of one instrument. What is missing hasn't changed. */
export type BookUpdate = Omit<Quote, 'priceMovement'> & { symbol: string; marketOpen?: boolean | null };

const middle = ({ bid, offer }: Quote) => sum(bid ?? NaN, offer ?? NaN) / 2;

/** A quote after an update. */
export function movedQuote(known: Quote, update: Omit<Quote, 'priceMovement'>): Quote {
  const quote: Quote = Object.fromEntries(figures.map((figure) => [figure, update[figure] ?? known[figure]]));
  const change = middle(quote) - middle(known);
  return { ...quote, priceMovement: change > 0 ? 'UP' : change < 0 ? 'DOWN' : known.priceMovement };
}

/** How far the last price lies from the former day's close. Without a close nobody can say. */
export function dailyPriceChanges({ last, dailyClose }: Quote, pipLocation: number) {
  if (!dailyClose || last == null) return { pips: 0, percentage: 0, dailyPriceMovement: 'NONE' } as const;
  const change = sum(last, -dailyClose);
  return {
    pips: roundTo(priceToPips(change, pipLocation), 2),
    percentage: roundTo((change / dailyClose) * 100, 2),
    dailyPriceMovement: change > 0 ? 'UP' : change < 0 ? 'DOWN' : 'NONE',
  } as const;
}
