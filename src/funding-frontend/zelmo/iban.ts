const removeSpaces = (value: unknown) => (typeof value === 'string' ? value.replace(/\s/g, '') : '');

/** In groups of four; nothing for what doesn't begin with a country. */
export function formatIban(value: unknown): string | null {
  const iban = removeSpaces(value).toUpperCase();
  return /^[A-Z]{2}/.test(iban) ? iban.match(/.{1,4}/gs)!.join(' ') : null;
}

/** Without country code and check digits. */
export const extractIban = (value: string | null | undefined) =>
  removeSpaces(value).length <= 4
    ? ''
    : value!
        .trim()
        .replace(/^[A-Za-z]{2}[0-9]{2}/, '')
        .trim();

/** Without the country code, otherwise as it was written. */
export const extractAccountNumberFromIban = (value: string | null | undefined) =>
  (value ?? '').trim().replace(/^[A-Za-z]{2}\s*/, '');

export const extractCountryCodeFromBankAccount = (value: string | null | undefined) =>
  (/^[A-Za-z]{2}/.exec(removeSpaces(value))?.[0] ?? '').toUpperCase();
