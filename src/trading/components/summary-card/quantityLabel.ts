import { type LocaleRecord, QuantityUnit } from '~/design-system';
import { quantityText, type TradedInstrument } from '../../data/formatting/quantityText';
import { volumeTexts } from '../../data/formatting/volumeTexts';

/** A quantity as the summary cards take it; below zero it counts like above. */
export type DisplayQuantity = { type: QuantityUnit; value: number };

/** The number with its unit: "0.5 Lots", "20 Share CFDs". */
export function quantityLabel(
  quantity: DisplayQuantity,
  instrument: TradedInstrument,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
): string {
  const key = quantity.type === QuantityUnit.Lots ? volumeTexts(instrument.symbol).amount : 'x_units';
  return lang(key, { amount: quantityText(quantity.value, instrument, num), count: quantity.value });
}
