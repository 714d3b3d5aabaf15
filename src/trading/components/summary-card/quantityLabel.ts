import { type LocaleRecord, QuantityUnit } from '~/design-system';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { volumeTexts } from '../../data/formatting/volumeTexts';

/** A quantity as the summary cards take it; below zero it counts like above. */
export type DisplayQuantity = { type: QuantityUnit; value: number };

type Instrument = { symbol?: string; minTradeSize?: number };

/** The bare number, as finely as the instrument is traded. */
export const quantityText = (
  { value }: DisplayQuantity,
  { symbol, minTradeSize }: Instrument,
  num: LocaleRecord['num'],
): string => num(Math.abs(value), calculatePrecision(minTradeSize, symbol), false, true);

/** The number with its unit: "0.5 Lots", "20 Share CFDs". */
export function quantityLabel(
  quantity: DisplayQuantity,
  instrument: Instrument,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
): string {
  const key = quantity.type === QuantityUnit.Lots ? volumeTexts(instrument.symbol).amount : 'x_units';
  return lang(key, { amount: quantityText(quantity, instrument, num), count: quantity.value });
}
