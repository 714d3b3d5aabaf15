import { type LocaleRecord } from '~/design-system';
import { calculatePrecision } from '../calculations/orderUtilities';

export type TradedInstrument = { symbol?: string; minTradeSize?: number };

/** Formats a quantity without its sign and unit. The number of decimal places depends on the instrument. */
export const formatQuantity = (
  quantity: number | string,
  { symbol, minTradeSize }: TradedInstrument,
  num: LocaleRecord['num'],
): string => num(Math.abs(Number(quantity)), calculatePrecision(minTradeSize, symbol), false, true);
