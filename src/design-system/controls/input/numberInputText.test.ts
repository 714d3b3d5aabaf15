/*
 * Checks the conversions between typed or pasted text, the stored plain text and the text shown
 * for editing. Most cases are table rows that combine a language with an input and the expected
 * plain text, since the same separator can mean different things in different languages.
 */
import { Locale } from '../../foundations/locale/Locale';
import {
  formatNumberForEditing,
  localizeValue,
  toPlainNumberText,
  parsePastedNumber,
  parseTypedNumber,
  type NumberInputRules,
} from './numberInputText';

const { en, de, fr } = Locale;
/**
 * Allows three decimals and any range by default, so a row only has to list the rules it changes.
 */
const createRules = (locale: Locale, overrides?: Partial<NumberInputRules>) => ({
  locale,
  precision: 3,
  min: -Infinity,
  max: Infinity,
  ...overrides,
});
/**
 * The parsers return undefined for text that isn't allowed. The name makes that visible in the
 * tables.
 */
const invalid = undefined;

test.each([
  [en, '1,234', '1234'],
  [en, '$1,234.50 USD', '1234.50'],
  [en, '-$1,234.50', '-1234.50'],
  [en, '+12', '12'],
  [en, ' 12 \n', '12'],
  [en, '1,5', '1.5'],
  [en, '0,001', '0.001'],
  [en, '1.234,50', '1234.50'],
  [en, '1234.5678', invalid],
  [en, '2024-01-05', invalid],
  [en, '1e5', invalid],
  [en, '1.5k', invalid],
  [en, '12-', invalid],
  [en, '(12)', invalid],
  [en, '1 2', invalid],
  [en, 'gold', invalid],
  [en, '12345678901234567890', invalid],
  [de, '1.234', '1234'],
  [de, '0.125', '0.125'],
  [de, '\u22121.234.567,5 €', '-1234567.5'],
  [de, '1234.50', '1234.50'],
  [de, '1,234.50', '1234.50'],
  [fr, '1 234,5', '1234.5'],
])('in the language %s, parses the pasted number "%s" as %s', (locale, pasted, expected) => {
  // With three decimals allowed, "1234.5678" fails because it has four. The 20-digit number fails
  // because a JavaScript number can't represent it exactly.
  expect(parsePastedNumber(pasted, createRules(locale))).toBe(expected);
});

// Formats each number for a language and pastes the result back, which must give the original
// plain text.
test('accepts pasted numbers that were formatted in the same language', () => {
  for (const locale of Object.values(Locale))
    for (const plain of ['0.125', '1.234', '1234', '-1234567.5'])
      expect([locale, parsePastedNumber(localizeValue(plain, locale, 3, false), createRules(locale))]).toEqual([
        locale,
        plain,
      ]);
});

// Unlike a pasted "1,234", a typed one is read as 1.234. A lone "-" passes even with a minimum of
// 0, because it is returned before the range check.
test.each([
  [en, '1,234', {}, '1.234'],
  [en, '.', {}, '0.'],
  [en, ',', {}, '0.'],
  [de, ',', {}, '0.'],
  [de, '-,', {}, '-0.'],
  [en, '1.', { precision: 0 }, '1.'],
  [en, '1.5', { precision: 0 }, invalid],
  [en, '1..', {}, invalid],
  [en, '-', { min: 0 }, '-'],
  [en, '-2', { min: 0 }, invalid],
])('in the language %s, parses the typed number "%s" with the rules %j as %s', (locale, typed, overrides, expected) => {
  expect(parseTypedNumber(typed, createRules(locale, overrides))).toBe(expected);
});

// Exponents must not appear in the field, and rounding to eight decimals turns 0.30000000000000004
// into 0.3.
test.each([
  [1e-7, '0,0000001'],
  [1e21, '1000000000000000000000'],
  [0.1 + 0.2, '0,3'],
  [Number.NaN, ''],
  [undefined, ''],
])('formats the number %d as "%s" for editing', (value, expected) => {
  expect(formatNumberForEditing(toPlainNumberText(value), createRules(de, { precision: 8 }))).toBe(expected);
});
