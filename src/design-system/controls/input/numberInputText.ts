import Big from 'big.js';
import { type Locale } from '../../foundations/locale/Locale';
import { formatNumber, getNumberSeparators } from '../../foundations/locale/numbers';

// The number field keeps a plain text: digits with "." as the decimal mark, possibly unfinished ("", "-", "12.").

export interface NumberInputRules {
  locale: Locale;
  /** The most digits after the decimal mark. */
  precision: number;
  min: number;
  max: number;
}

/** Never with an exponent; empty for what is no number. */
export const toPlainNumberText = (value: number | null | undefined) =>
  Number.isFinite(value) ? new Big(value ?? 0).toFixed() : '';

/** None while the text is empty or a lone minus. Adding 0 turns -0 into 0. */
export const parsePlainNumber = (plain: string) => (/\d/.test(plain) ? Number(plain) + 0 : undefined);

export function getDecimalAndDelimiter(locale: Locale) {
  const { decimal, group } = getNumberSeparators(locale);
  return [decimal, group] as const;
}

/** What a field shows at rest: the number as the language writes it. */
export const localizeValue = (plain: string, locale: Locale, precision: number, showTrailingZeros: boolean) =>
  formatNumber(plain, { locale, decimalPoint: precision, showTrailingZeros });

/** What a field shows while it is edited: the language's decimal mark, no groups. */
export function formatNumberForEditing(plain: string, { locale, precision }: NumberInputRules) {
  const [decimal] = getDecimalAndDelimiter(locale);
  return (countDecimals(plain) > precision ? new Big(plain).round(precision).toFixed() : plain).replace('.', decimal);
}

/**
 * The plain text after a keystroke; nothing when the field can't take it. A point and a comma both type the decimal
 * mark. It may stand even where no decimals may: were it dropped, the keys 1 . 5 would make 15.
 */
export function parseTypedNumber(typed: string, { precision, min, max }: NumberInputRules) {
  if (typed === '' || typed === '-') return typed;
  const plain = typed.replaceAll(',', '.').replace(/^(-?)\.$/, (_, minus: string) => `${minus}0.`);
  return isValidNumber(plain, precision) && valueInRange(Number(plain), min, max) ? plain : undefined;
}

/** A currency may stand around pasted digits, and a minus before them. Anything else may change their meaning: "5k". */
const currency = String.raw`(?:\s|[$£¥€]|Kč|zł|[A-Z]{3})*`;
const amount = new RegExp(String.raw`^${currency}([-−]?)\+?${currency}([\d.,](?:[\d.,\s]*[\d.,])?)${currency}$`);

/** The same for a text that came in at once: only there can a mark group the digits. */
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

/** What an edited field holds: its plain text, and the keys behind it, whose marks may be others or group the digits. */
export interface TypedNumber {
  plain: string;
  typedText: string;
}

/** What an edit of the shown text makes of it. */
interface Edit {
  /** Nothing when the field can't take the edit. */
  plain: string | undefined;
  /** Those that count from now on; nothing when they are what the field shows. */
  typedText?: string;
  /** The edit may still be taken, when more digits show that a mark groups them. */
  isIncomplete?: boolean;
}

/** What browsers call the keys of phones' keyboards, and those that go through an input method. */
const unidentifiedKeys = new Set<string | undefined>(['Unidentified', 'Process']);

/**
 * Reads an edit of what the field shows. Whether a typed mark groups the digits or begins the decimals is often known only
 * when more keys have followed, so they are kept.
 *
 * @param key the last key pressed: it alone tells a mark typed into "1234" from a pasted "1,234"
 */
export function parseNumberEdit(
  editedText: string,
  key: string | undefined,
  { plain, typedText }: TypedNumber,
  rules: NumberInputRules,
): Edit {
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
  // The third decimal of an amount may turn out to end a group.
  const hasOnlyExtraDecimals = parseTypedNumber(nextTypedText, { ...rules, precision: Infinity }) !== undefined;
  return { plain: undefined, typedText: isAtEnd ? (hasOnlyExtraDecimals ? nextTypedText : typedText) : undefined };
}

/** The part of a text that an edit replaced, and what came in its place. */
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
 * Digits with marks between threes, and a last mark with what follows it. One mark alone may group the digits in one
 * language and begin the decimals in another; of two different ones the last begins them in every language.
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
 * The number in keys that can only be read as groups of digits. One mark alone is the decimal mark where three decimals may
 * follow it; of several the last one is, until three digits have followed.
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

/** The plain text one step further; nothing when that lies out of range. */
export function stepText(plain: string, step: number, { precision, min, max }: NumberInputRules) {
  const next = new Big(parsePlainNumber(plain) ?? 0).plus(step).round(precision);
  return valueInRange(next.toNumber(), min, max) ? next.toFixed() : undefined;
}

const countDecimals = (plain: string) => plain.split('.')[1]?.length ?? 0;

const valueInRange = (value: number, min: number, max: number) => value >= min && value <= max;

function isValidNumber(plain: string, precision: number) {
  if (!/^-?(\d+\.?\d*|\.\d+)$/.test(plain) || countDecimals(plain) > precision) return false;
  // More digits than a number can hold would come out as others.
  return Number.isFinite(Number(plain)) && new Big(plain).eq(Number(plain));
}

/** Languages that group by blanks use several kinds of them. */
const getDelimiterPattern = (delimiter: string) => (/\s/.test(delimiter) ? String.raw`\s` : `[${delimiter}]`);

/** No grouped number begins with a zero: "0.125" is an eighth in German too. */
const hasDigitGroups = (digits: string, decimal: string, delimiter: string) =>
  new RegExp(String.raw`^[1-9]\d{0,2}(${getDelimiterPattern(delimiter)}\d{3})+([${decimal}]\d*)?$`).test(digits);

const removeDelimitersAndNormalizeDecimal = (text: string, decimal: string, delimiter: string) =>
  text.replaceAll(new RegExp(getDelimiterPattern(delimiter), 'g'), '').replace(decimal, '.');
