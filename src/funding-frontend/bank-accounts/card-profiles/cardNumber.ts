export const CardBrand = {
  Visa: 'visa',
  Maestro: 'maestro',
  Mastercard: 'mastercard',
  Amex: 'amex',
  Diners: 'diners',
  Discover: 'discover',
  JCB: 'jcb',
} as const;
export type CardBrand = (typeof CardBrand)[keyof typeof CardBrand];

/** Patterns for the card number's prefix and length. The first match is used. */
const brandPatterns: readonly [CardBrand, RegExp][] = [
  [CardBrand.Visa, /^4\d{6,}$/],
  [CardBrand.Maestro, /^(5018|5020|5038|5893|6304|6759|676[1-3])\d{8,15}$/],
  [CardBrand.Diners, /^(30[0-5]\d{4,}|3[68]\d{5,})$/],
  [CardBrand.Mastercard, /^(5[1-5]\d{5,}|(222[1-9]|22[3-9]\d|2[3-6]\d\d|27[01]\d|2720)\d{3,})$/],
  [CardBrand.Amex, /^3[47]\d{5,}$/],
  [CardBrand.Discover, /^(6011|65\d\d)\d{3,}$/],
  [CardBrand.JCB, /^((2131|1800)\d{3,}|35\d{6,})$/],
];

/** Returns only the parts of a card number that may be stored. Ignores separators. */
export function parseCardNumber(text: string) {
  const digits = text.replace(/[^0-9]/g, '');
  const [brand = null] = brandPatterns.find(([, rule]) => rule.test(digits)) ?? [];
  return { firstSix: digits.slice(0, 6), lastFour: digits.slice(-4), brand };
}
