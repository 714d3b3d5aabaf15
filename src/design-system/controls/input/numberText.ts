import Big from 'big.js';

/** The marks with which a language writes numbers. */
interface Marks {
  group: string;
  decimal: string;
}

interface Limits {
  precision: number;
  min: number;
  max: number;
}

/** A number as plain digits, never with an exponent; nothing for what is no number. */
export const plainText = (value: number | null | undefined) =>
  Number.isFinite(value) ? new Big(value ?? 0).toFixed() : '';

/** The number that a plain text stands for; none while it is empty or a lone minus. */
export const toNumber = (text: string) => (/\d/.test(text) ? Number(text) + 0 : undefined);

/** A plain text as it is edited: with the language's decimal mark, without groups. */
export function editedText(text: string, precision: number, { decimal }: Marks) {
  const decimals = text.split('.')[1] ?? '';
  return (decimals.length > precision ? new Big(text).round(precision).toFixed() : text).replace('.', decimal);
}

/**
 * Reads an edited text as plain text; gives nothing when the field can't take it.
 * A point, a comma and the language's own marks all type the decimal mark. Only in a text that came in at once, as
 * pasted ones do, can they group the digits.
 */
export function readText(edited: string, marks: Marks, { precision, min, max }: Limits, isTyped: boolean) {
  const text = isTyped ? edited : readPasted(edited, marks);
  if (text === '' || text === '-') return text;
  const started = text === '.' || text === marks.decimal ? `0${text}` : text;
  const plain = started.replaceAll(/[.,]/g, '.');
  if (!/^-?(\d+\.?\d*|\.\d+)$/.test(plain)) return undefined;

  const decimals = plain.split('.')[1];
  const isTooFine = decimals !== undefined && (precision === 0 || decimals.length > precision);
  const number = Number(plain);
  // More digits than a number can hold would come out as others.
  const isExact = Number.isFinite(number) && new Big(plain).eq(number);
  return isTooFine || !isExact || number < min || number > max ? undefined : plain;
}

function readPasted(pasted: string, { group, decimal }: Marks) {
  // What stands around the digits, such as a currency, doesn't matter; a minus does.
  const [, before = '', digits = ''] = /^([^\d.,]*)([.,]?\d(?:.*\d)?[.,]?)\D*$/.exec(pasted) ?? [];
  if (!digits) return pasted;
  const mark = /\s/.test(group) ? String.raw`\s` : `\\${group}`;
  const isGrouped = new RegExp(`^\\d{1,3}(${mark}\\d{3})+(\\${decimal}\\d*)?$`).test(digits);
  const sign = /[-\u2212]/.test(before) ? '-' : '';
  return sign + (isGrouped ? digits.replaceAll(new RegExp(mark, 'g'), '') : digits);
}
