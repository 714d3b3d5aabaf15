/** Pads a number to two digits, so that dates can be sorted as strings. */
export const padTwoDigits = (number: number) => String(number).padStart(2, '0');

/** Formats a date in the device's time zone, for example "2024-03-05". */
export const formatLocalDay = (date: Date) =>
  [date.getFullYear(), padTwoDigits(date.getMonth() + 1), padTwoDigits(date.getDate())].join('-');

/** Returns the start of a day such as "2024-03-05" in the device's time zone, or undefined if the day is invalid. */
export function parseLocalDay(text: string): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)$/.exec(text)?.map(Number) ?? [];
  if (!year || !month || !day) return undefined;
  const date = new Date(year, month - 1, day);
  return formatLocalDay(date) === text ? date : undefined;
}
