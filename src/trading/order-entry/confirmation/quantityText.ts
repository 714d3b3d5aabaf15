import { type LocaleRecord } from '~/design-system';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';

/** The quantity of an order or trade, as finely as its instrument is traded. */
export const quantityText = (
  { quantity, minTradeSize, symbol }: Pick<OrderConfirmationParams, 'quantity' | 'minTradeSize' | 'symbol'>,
  num: LocaleRecord['num'],
): string => num(quantity, calculatePrecision(minTradeSize, symbol), false, true);
