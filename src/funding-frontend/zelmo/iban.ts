const removeSpaces = (value: unknown) => (typeof value === 'string' ? value.replace(/\s/g, '') : '');

/** Formats an IBAN in groups of four characters. Returns null if it doesn't start with a country code. */
export function formatIban(value: unknown): string | null {
  const iban = removeSpaces(value).toUpperCase();
  return /^[A-Z]{2}/.test(iban) ? iban.match(/.{1,4}/gs)!.join(' ') : null;
}

/** Returns the IBAN without its country code and check digits. */
export const extractIban = (value: string | null | undefined) =>
  removeSpaces(value).length <= 4
    ? ''
    : value!
        .trim()
        .replace(/^[A-Za-z]{2}[0-9]{2}/, '')
        .trim();

/** Returns the IBAN without its country code. Unlike `extractIban`, keeps the check digits. */
export const extractAccountNumberFromIban = (value: string | null | undefined) =>
  (value ?? '').trim().replace(/^[A-Za-z]{2}\s*/, '');

export const extractCountryCodeFromBankAccount = (value: string | null | undefined) =>
  (/^[A-Za-z]{2}/.exec(removeSpaces(value))?.[0] ?? '').toUpperCase();
