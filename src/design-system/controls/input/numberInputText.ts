import Big from 'big.js';
import { type Locale } from '../../foundations/locale/Locale';
import { formatNumber, getNumberSeparators } from '../../foundations/locale/numbers';

// "Plain" text is what the number input stores: digits with "." as the decimal separator, possibly incomplete ("", "-",
// "12.").

export interface NumberInputRules {
  locale: Locale;
  /** Maximum number of fractional digits. */
  precision: number;
  min: number;
  max: number;
}

/** Formats a number without an exponent. Returns an empty string if the value isn't finite. */
export const toPlainNumberText = (value: number | null | undefined) =>
  Number.isFinite(value) ? new Big(value ?? 0).toFixed() : '';

/** Returns undefined if the text contains no digits. Adding 0 turns -0 into 0. */
export const parsePlainNumber = (plain: string) => (/\d/.test(plain) ? Number(plain) + 0 : undefined);

export function getDecimalAndDelimiter(locale: Locale) {
  const { decimal, group } = getNumberSeparators(locale);
  return [decimal, group] as const;
}

/** Formats the number for the locale, as displayed while the field isn't being edited. */
export const localizeValue = (plain: string, locale: Locale, precision: number, showTrailingZeros: boolean) =>
  formatNumber(plain, { locale, decimalPoint: precision, showTrailingZeros });

/** Formats the number as displayed during editing, with the locale's decimal separator but without grouping. */
export function formatNumberForEditing(plain: string, { locale, precision }: NumberInputRules) {
  const [decimal] = getDecimalAndDelimiter(locale);
  return (countDecimals(plain) > precision ? new Big(plain).round(precision).toFixed() : plain).replace('.', decimal);
}

/**
 * Returns the plain text for a typed number, or undefined if the number isn't allowed. Accepts both "." and "," as the
 * decimal separator. A trailing separator is accepted even if no decimals are allowed. Otherwise, typing "1.5" would
 * result in 15.
 */
export function parseTypedNumber(typed: string, { precision, min, max }: NumberInputRules) {
  if (typed === '' || typed === '-') return typed;
  const plain = typed.replaceAll(',', '.').replace(/^(-?)\.$/, (_, minus: string) => `${minus}0.`);
  return isValidNumber(plain, precision) && valueInRange(Number(plain), min, max) ? plain : undefined;
}

/**
 * A pasted number may include a currency and a sign. Other characters aren't removed, because they may change the
 * meaning, as in "5k".
 */
const currency = String.raw`(?:\s|[$£¥€]|Kč|zł|[A-Z]{3})*`;
const amount = new RegExp(String.raw`^${currency}([-−]?)\+?${currency}([\d.,](?:[\d.,\s]*[\d.,])?)${currency}$`);

/** Like `parseTypedNumber`, but for pasted numbers, which may have grouped digits. */
export function parsePastedNumber(pasted: string, rules: NumberInputRules) {
  const [, minus, digits] = amount.exec(pasted) ?? [];
  if (digits === undefined) return parseTypedNumber(pasted, rules);
  const [decimal, delimiter] = getDecimalAndDelimiter(rules.locale);
  const { integerPart, groupSeparator, lastSeparator, remainingDigits } = splitDigitGroups(digits);
  let normalizedDigits = digits;
  if (groupSeparator && lastSeparator && groupSeparator !== lastSeparator)
    normalizedDigits = `${integerPart}.${remainingDigits}`;
  else if (hasDigitGroups(digits, decimal, delimiter))
    normalizedDigits = removeDelimitersAndNormalizeDecimal(digits, decimal, delimiter);
  return parseTypedNumber(minus ? `-${normalizedDigits}` : normalizedDigits, rules);
}

/**
 * Field content during editing. `typedText` is the text as the user typed it, possibly with other separators and
 * grouped digits.
 */
export interface TypedNumber {
  plain: string;
  typedText: string;
}

interface NumberEdit {
  /**
   * Plain text after the edit. Undefined if the edit isn't allowed, or if more digits are needed to complete a valid
   * number.
   */
  plain: string | undefined;
  /** Typed text to remember for the next edit. Defaults to the displayed text. */
  typedText?: string;
  /** Whether the last separator may still turn out to group digits, for example if "1,23" becomes "1,234". */
  isIncomplete?: boolean;
}

/** Key names that browsers report for on-screen keyboards and input method editors. */
const unidentifiedKeys = new Set<string | undefined>(['Unidentified', 'Process']);

/**
 * Parses an edit of the displayed text. Remembers the typed text, because often only the next digits show whether a
 * separator groups digits or starts the decimals.
 *
 * @param key the last key pressed, which distinguishes a separator typed into "1234" from a pasted "1,234".
 */
export function parseNumberEdit(
  editedText: string,
  key: string | undefined,
  { plain, typedText }: TypedNumber,
  rules: NumberInputRules,
): NumberEdit {
  const displayed = formatNumberForEditing(plain, rules);
  const { start, end, inserted } = findChangedRange(displayed, editedText);
  const isTyped = inserted === '' || inserted === key || (unidentifiedKeys.has(key) && inserted.length === 1);
  if (!isTyped) return { plain: parsePastedNumber(editedText, rules) };

  const isAtEnd = start === displayed.length;
  let nextTypedText = editedText;
  if (typedText.length === displayed.length)
    nextTypedText = typedText.slice(0, start) + inserted + typedText.slice(end);
  else if (isAtEnd) nextTypedText = typedText + inserted;

  const { grouped, isIncomplete } = parseDigitGroups(nextTypedText, rules);
  const parse = grouped !== undefined || /[.,]/.test(inserted) ? parseTypedNumber : parsePastedNumber;
  const next = parse(grouped ?? editedText, rules);
  if (next !== undefined || isIncomplete) return { plain: next, typedText: nextTypedText, isIncomplete };
  // The extra decimals may turn out to be a group of digits, for example if "1.234" becomes "1.234,5".
  const hasOnlyExtraDecimals = parseTypedNumber(nextTypedText, { ...rules, precision: Infinity }) !== undefined;
  return { plain: undefined, typedText: isAtEnd ? (hasOnlyExtraDecimals ? nextTypedText : typedText) : undefined };
}

/** Returns the range that an edit replaced, and the inserted text. */
function findChangedRange(before: string, after: string) {
  const maxLength = Math.min(before.length, after.length);
  let start = 0;
  while (start < maxLength && before[start] === after[start]) start++;
  let unchangedEndLength = 0;
  while (
    unchangedEndLength < maxLength - start &&
    before.at(-1 - unchangedEndLength) === after.at(-1 - unchangedEndLength)
  )
    unchangedEndLength++;
  return {
    start,
    end: before.length - unchangedEndLength,
    inserted: after.slice(start, after.length - unchangedEndLength),
  };
}

/**
 * Splits a number into its grouped digits, the last separator and the digits after it. A single separator is ambiguous,
 * because it groups digits in some languages and starts the decimals in others. If there are two different separators,
 * the last one starts the decimals in every language.
 */
function splitDigitGroups(digits: string) {
  const groups = /^(-?[1-9]\d{0,2}(?:([.,])\d{3}(?:\2\d{3})*)?)(?:([.,])(\d*))?$/;
  const [, integerPart = '', groupSeparator, lastSeparator, remainingDigits = ''] = groups.exec(digits) ?? [];
  return {
    integerPart: integerPart.replaceAll(/[.,]/g, ''),
    separatorCount: integerPart.split(/[.,]/).length - 1,
    groupSeparator,
    lastSeparator,
    remainingDigits,
  };
}

/**
 * Returns the number if the typed text contains grouped digits. A single separator only groups digits if it is the
 * locale's grouping separator and fewer than three decimals are allowed. If a separator occurs more than once, the last
 * one is treated as the decimal separator until three digits follow it. `isIncomplete` is true while more digits could
 * complete a group.
 */
function parseDigitGroups(
  typedText: string,
  { locale, precision }: NumberInputRules,
): { grouped?: string; isIncomplete?: boolean } {
  const [, delimiter] = getDecimalAndDelimiter(locale);
  const { integerPart, separatorCount, groupSeparator, lastSeparator, remainingDigits } = splitDigitGroups(typedText);
  const isIncomplete = lastSeparator === (groupSeparator ?? delimiter) && remainingDigits.length < 3;
  if (!groupSeparator || (lastSeparator === groupSeparator && !isIncomplete)) return { isIncomplete };
  if (!lastSeparator && separatorCount === 1 && (groupSeparator !== delimiter || precision > 2)) return {};
  return { grouped: lastSeparator ? `${integerPart}.${remainingDigits}` : integerPart, isIncomplete };
}

/** Returns the text after adding `step`, or undefined if the result is out of range. */
export function stepText(plain: string, step: number, { precision, min, max }: NumberInputRules) {
  const next = new Big(parsePlainNumber(plain) ?? 0).plus(step).round(precision);
  return valueInRange(next.toNumber(), min, max) ? next.toFixed() : undefined;
}

const countDecimals = (plain: string) => plain.split('.')[1]?.length ?? 0;

const valueInRange = (value: number, min: number, max: number) => value >= min && value <= max;

function isValidNumber(plain: string, precision: number) {
  if (!/^-?(\d+\.?\d*|\.\d+)$/.test(plain) || countDecimals(plain) > precision) return false;
  // Rejects numbers with too many digits, because JavaScript can't represent them exactly.
  return Number.isFinite(Number(plain)) && new Big(plain).eq(Number(plain));
}

/** Languages that group digits with spaces use different space characters, so all of them are accepted. */
const getDelimiterPattern = (delimiter: string) => (/\s/.test(delimiter) ? String.raw`\s` : `[${delimiter}]`);

/** A grouped number never starts with 0, so "0.125" has three decimals even in German. */
const hasDigitGroups = (digits: string, decimal: string, delimiter: string) =>
  new RegExp(String.raw`^[1-9]\d{0,2}(${getDelimiterPattern(delimiter)}\d{3})+([${decimal}]\d*)?$`).test(digits);

const removeDelimitersAndNormalizeDecimal = (text: string, decimal: string, delimiter: string) =>
  text.replaceAll(new RegExp(getDelimiterPattern(delimiter), 'g'), '').replace(decimal, '.');
