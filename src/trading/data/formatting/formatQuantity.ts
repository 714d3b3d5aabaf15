import { type LocaleRecord } from '~/design-system';
import { calculatePrecision } from '../calculations/orderUtilities';

export type TradedInstrument = { symbol?: string; minTradeSize?: number };

/** The bare number, without a sign and as finely as its instrument is traded. */
export const formatQuantity = (
  quantity: number | string,
  { symbol, minTradeSize }: TradedInstrument,
  num: LocaleRecord['num'],
): string => num(Math.abs(Number(quantity)), calculatePrecision(minTradeSize, symbol), false, true);
