import Big from 'big.js';
import { type PriceLevel } from '../prices/InstrumentPrice';

const DECIMALS = 10;

/** The average price of filling a quantity from the book, as text; nothing when the book doesn't hold as much. */
export function computeVwap(quantity: number, levels: readonly PriceLevel[]): string | undefined {
  if (!(quantity > 0) || !Number.isFinite(quantity)) return undefined;
  let missing = new Big(quantity);
  let paid = new Big(0);
  for (const { price, liquidity } of levels) {
    if (!Number.isFinite(price)) return undefined;
    const offered = liquidity ?? quantity;
    const taken = missing.lt(offered) ? missing : new Big(offered);
    missing = missing.minus(taken);
    paid = paid.plus(taken.times(price));
    if (missing.lte(0)) return new Big(paid.div(quantity).toFixed(DECIMALS)).toFixed();
  }
  return undefined;
}
