import { DEFAULT_CURRENCY_DECIMALS } from '~/design-system';
import { Cfds } from '../enumerations/trading';

export const WORKAROUND_PRECISION_SYMBOLS = [
  'XAUEUR',
  'XAGEUR',
  'XAUGBP',
  'XAGGBP',
  'XAUUSD',
  'XAGUSD',
  'XAUUSD.sml',
  'BTCUSD',
];
export const PRECISION_FOR_WORKAROUND_SYMBOLS = 3;

/** Returns the default number of decimal places for an instrument's quantities. */
export const getPrecisionForSymbol = (symbol?: string): number =>
  symbol !== undefined && WORKAROUND_PRECISION_SYMBOLS.includes(symbol)
    ? PRECISION_FOR_WORKAROUND_SYMBOLS
    : DEFAULT_CURRENCY_DECIMALS;

/** Selects a value by the instrument's unit: lots, share CFDs or ETF CFDs. If `etf` is omitted, ETF CFDs use `cfd`. */
export function selectDependingOnSymbolType<Choice>(
  symbol: string | undefined,
  { lots, cfd, etf }: { lots: Choice; cfd: Choice; etf?: Choice },
): Choice {
  if (etf && symbol?.includes(Cfds.ETF)) return etf;
  return symbol?.includes(Cfds.ALL) ? cfd : lots;
}
