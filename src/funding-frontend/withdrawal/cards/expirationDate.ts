import { now } from '~/platform/clock';

/** Whether a card with this expiry date ("MM/YY") is still valid. Returns null if there is no date. */
export function isValidExpirationDate(text?: string): boolean | null {
  if (!text) return null;
  const [month = 0, year = 0] = text.split('/').map((part) => Number.parseInt(part, 10));
  if (!month || !year || month > 12) return false;
  const today = new Date(now());
  const thisYear = today.getFullYear() % 100;
  return year > thisYear || (year === thisYear && month >= today.getMonth() + 1);
}

/** Whether the text has the format of a complete or partial expiry date. */
export function isValidExpirationDateFormat(text: string) {
  if (/[^\d,/]/.test(text)) return false;
  const parts = text.split('/');
  return parts.length <= 2 && parts.every(({ length }) => length <= 2);
}
