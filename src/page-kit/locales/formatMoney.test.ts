import { Locale } from '~/design-system';
import { formatMoney, formatShortMoney, localiseDecimalSeparator } from './formatMoney';

test.each([
  ['USD', 10_000, '$10,000.00', '$10,000'],
  ['USD', '1500.5', '$1,500.50', '$1,500.50'],
  ['JPY', 2000, '¥2,000', '¥2,000'],
  [undefined, 1.5, '1.50', '1.50'],
])(
  'for the currency %s, formats the amount %s as %s, or as %s in the short form',
  (currencyCode, amount, full, short) => {
    const options = { currencyCode, showCurrencySign: true };
    expect([formatMoney(amount, options), formatShortMoney(amount, options)]).toEqual([full, short]);
  },
);

test('localises the decimal separator of a rate without changing its digits', () => {
  expect([Locale.en, Locale.de].map((locale) => localiseDecimalSeparator('1234.500', locale))).toEqual([
    '1234.500',
    '1234,500',
  ]);
});
