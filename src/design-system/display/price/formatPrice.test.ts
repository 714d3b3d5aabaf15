/*
 * Checks how `formatPrice` divides a price into base, pips and pipettes for various languages and
 * pip locations.
 */
import { Locale } from '../../foundations/locale/Locale';
import { formatPrice } from './formatPrice';

// A separator stays with the digit before it. "12345.6" with location 0 has one pipette, "6", so
// the pips are "45." and the base is "12,3".
test.each<[string, number | undefined, Locale, string[]]>([
  ['1.08345', -4, Locale.en, ['1.08', '34', '5']],
  ['1.08345', -4, Locale.de, ['1,08', '34', '5']],
  ['157.823', -2, Locale.en, ['157.', '82', '3']],
  ['1.0830', -4, Locale.en, ['1.08', '30', '']],
  ['12345.6', 0, Locale.en, ['12,3', '45.', '6']],
  ['1234567', 2, Locale.en, ['1,23', '4,5', '67']],
  ['0.5', -1, Locale.en, ['', '0.5', '']],
  ['64218.50', -100, Locale.en, ['64,218.50', '', '']],
  ['1.08', undefined, Locale.en, ['1.08', '', '']],
  ['', -4, Locale.en, ['', '', '']],
])(
  'splits the price "%s" with the pip location %s and the language %s into the parts %j',
  (price, pipLocation, locale, expected) => {
    const { base, pips, pipettes } = formatPrice(price, pipLocation, locale);
    expect([base, pips, pipettes]).toEqual(expected);
  },
);
