import { Locale } from '../../foundations/locale/Locale';
import { numberMarks } from '../../foundations/locale/numbers';
import { editedText, plainText, readText } from './numberText';

const limits = { precision: 2, min: -Infinity, max: Infinity };
const refused = undefined;

test.each([
  [Locale.en, '1,234', '1234'],
  [Locale.en, '$1,234.50 USD', '1234.50'],
  [Locale.en, '-$1,234.50', '-1234.50'],
  [Locale.en, ' 12 \n', '12'],
  [Locale.en, '1,5', '1.5'],
  [Locale.en, '1.234,50', refused],
  [Locale.en, '1234.567', refused],
  [Locale.en, '2024-01-05', refused],
  [Locale.en, '1e5', refused],
  [Locale.en, 'gold', refused],
  [Locale.en, '12345678901234567890', refused],
  [Locale.de, '1.234', '1234'],
  [Locale.de, '1.234.567,5 €', '1234567.5'],
  [Locale.de, '1234.50', '1234.50'],
  [Locale.fr, '1 234,5', '1234.5'],
])('in %s, pasted "%s" is read as %s', (locale, pasted, expected) => {
  expect(readText(pasted, numberMarks(locale), limits, false)).toBe(expected);
});

test.each([
  [Locale.en, '1,234', { precision: 3 }, '1.234'],
  [Locale.en, '.', {}, '0.'],
  [Locale.en, ',', {}, refused],
  [Locale.de, ',', {}, '0.'],
  [Locale.en, '1.', { precision: 0 }, refused],
  [Locale.en, '1..', {}, refused],
])('in %s, "%s" after a typed mark with %j is read as %s', (locale, typed, own, expected) => {
  expect(readText(typed, numberMarks(locale), { ...limits, ...own }, true)).toBe(expected);
});

test.each([
  [1e-7, '0,0000001'],
  [1e21, '1000000000000000000000'],
  [0.1 + 0.2, '0,3'],
  [Number.NaN, ''],
  [undefined, ''],
])('%d is edited as "%s"', (value, expected) => {
  expect(editedText(plainText(value), 8, { group: '.', decimal: ',' })).toBe(expected);
});
