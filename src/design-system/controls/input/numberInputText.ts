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
  const { whole, mark, last, rest } = splitDigitGroups(digits);
  let bare = digits;
  if (mark && last && mark !== last) bare = `${whole}.${rest}`;
  else if (hasDigitGroups(digits, decimal, delimiter))
    bare = removeDelimitersAndNormalizeDecimal(digits, decimal, delimiter);
  return parseTypedNumber(minus ? `-${bare}` : bare, rules);
}

/** What an edited field holds: its plain text, and the keys behind it, whose marks may be others or group the digits. */
export interface TypedNumber {
  plain: string;
  keys: string;
}

/** What an edit of the shown text makes of it. */
interface Edit {
  /** Nothing when the field can't take the edit. */
  plain: string | undefined;
  /** Those that count from now on; nothing when they are what the field shows. */
  keys?: string;
  /** The edit may still be taken, when more digits show that a mark groups them. */
  isOpen?: boolean;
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
  edited: string,
  key: string | undefined,
  { plain, keys }: TypedNumber,
  rules: NumberInputRules,
): Edit {
  const shown = formatNumberForEditing(plain, rules);
  const { start, end, inserted } = findChangedRange(shown, edited);
  const isTyped = inserted === '' || inserted === key || (unidentifiedKeys.has(key) && inserted.length === 1);
  if (!isTyped) return { plain: parsePastedNumber(edited, rules) };

  const isAtEnd = start === shown.length;
  let nextKeys = edited;
  if (keys.length === shown.length) nextKeys = keys.slice(0, start) + inserted + keys.slice(end);
  else if (isAtEnd) nextKeys = keys + inserted;

  const { grouped, isOpen } = parseDigitGroups(nextKeys, rules);
  const read = grouped !== undefined || /[.,]/.test(inserted) ? parseTypedNumber : parsePastedNumber;
  const next = read(grouped ?? edited, rules);
  if (next !== undefined || isOpen) return { plain: next, keys: nextKeys, isOpen };
  // The third decimal of an amount may turn out to end a group.
  const isSurplus = parseTypedNumber(nextKeys, { ...rules, precision: Infinity }) !== undefined;
  return { plain: undefined, keys: isAtEnd ? (isSurplus ? nextKeys : keys) : undefined };
}

/** The part of a text that an edit replaced, and what came in its place. */
function findChangedRange(before: string, after: string) {
  const most = Math.min(before.length, after.length);
  let start = 0;
  while (start < most && before[start] === after[start]) start++;
  let kept = 0;
  while (kept < most - start && before.at(-1 - kept) === after.at(-1 - kept)) kept++;
  return { start, end: before.length - kept, inserted: after.slice(start, after.length - kept) };
}

/**
 * Digits with marks between threes, and a last mark with what follows it. One mark alone may group the digits in one
 * language and begin the decimals in another; of two different ones the last begins them in every language.
 */
function splitDigitGroups(digits: string) {
  const groups = /^(-?[1-9]\d{0,2}(?:([.,])\d{3}(?:\2\d{3})*)?)(?:([.,])(\d*))?$/;
  const [, whole = '', mark, last, rest = ''] = groups.exec(digits) ?? [];
  return { whole: whole.replaceAll(/[.,]/g, ''), count: whole.split(/[.,]/).length - 1, mark, last, rest };
}

/**
 * The number in keys that can only be read as groups of digits. One mark alone is the decimal mark where three decimals may
 * follow it; of several the last one is, until three digits have followed.
 */
function parseDigitGroups(
  keys: string,
  { locale, precision }: NumberInputRules,
): { grouped?: string; isOpen?: boolean } {
  const [, delimiter] = getDecimalAndDelimiter(locale);
  const { whole, count, mark, last, rest } = splitDigitGroups(keys);
  const isOpen = last === (mark ?? delimiter) && rest.length < 3;
  if (!mark || (last === mark && !isOpen)) return { isOpen };
  if (!last && count === 1 && (mark !== delimiter || precision > 2)) return {};
  return { grouped: last ? `${whole}.${rest}` : whole, isOpen };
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
