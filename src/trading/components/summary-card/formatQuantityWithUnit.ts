import { type LocaleRecord, QuantityUnit } from '~/design-system';
import { formatQuantity, type TradedInstrument } from '../../data/formatting/formatQuantity';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';

/** Quantity on a card, displayed without its sign. */
export type DisplayQuantity = { type: QuantityUnit; value: number };

/** Formats a quantity with its unit, such as "0.5 Lots" or "20 Share CFDs". */
export function formatQuantityWithUnit(
  quantity: DisplayQuantity,
  instrument: TradedInstrument,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
): string {
  const key = quantity.type === QuantityUnit.Lots ? getVolumeMessageKeys(instrument.symbol).amount : 'x_units';
  return lang(key, { amount: formatQuantity(quantity.value, instrument, num), count: quantity.value });
}
