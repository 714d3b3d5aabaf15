import Big from 'big.js';
import { type PriceLevel } from '../prices/InstrumentPrice';

const DECIMALS = 10;

/**
 * Returns the volume-weighted average price for filling a quantity from the order book, as a string. Undefined if the
 * book doesn't have enough liquidity.
 */
export function computeVwap(quantity: number, levels: readonly PriceLevel[]): string | undefined {
  if (!(quantity > 0) || !Number.isFinite(quantity)) return undefined;
  let remaining = new Big(quantity);
  let totalCost = new Big(0);
  for (const { price, liquidity } of levels) {
    if (!Number.isFinite(price)) return undefined;
    const available = liquidity ?? quantity;
    const filled = remaining.lt(available) ? remaining : new Big(available);
    remaining = remaining.minus(filled);
    totalCost = totalCost.plus(filled.times(price));
    if (remaining.lte(0)) return new Big(totalCost.div(quantity).toFixed(DECIMALS)).toFixed();
  }
  return undefined;
}
