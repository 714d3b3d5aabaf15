import { type Country } from './bankAccount';

export const containsOnlyDigits = (text: string) => /^[0-9]+$/.test(text);
export const containsOnlyDigitsAndLetters = (text: string) => /^[A-Za-z0-9]+$/.test(text);

/** Whether the text has nine digits, the last of which is a valid check digit. */
export function isValidAbaNumber(text?: string | null) {
  if (!text || !/^[0-9]{9}$/.test(text)) return false;
  const weights = [3, 7, 1];
  const sum = Array.from(text, (digit, index) => Number(digit) * weights[index % 3]!).reduce(
    (total, value) => total + value,
  );
  return sum % 10 === 0;
}

export const isValidSortCode = (text: string) => /^[0-9]{6}$/.test(text);

/** The fifth and sixth characters are the bank's country code. */
export const isValidSwift = (text: string, country?: Country | null) =>
  !!country && [8, 11].includes(text.length) && text.slice(4, 6) === country.cc2;

export const isValidCanadianBranchCode = (text: string) => /^[0-9]{1,5}$/.test(text);

/** Whether a line of a bank's address is empty. */
export const isEmptyBankData = (value?: string | null) => !value || value === 'None None';
