/** Two digits, so that texts stand in the order of time. */
export const padTwoDigits = (number: number) => String(number).padStart(2, '0');

/** The day on the device's calendar: "2024-03-05". */
export const formatLocalDay = (date: Date) =>
  [date.getFullYear(), padTwoDigits(date.getMonth() + 1), padTwoDigits(date.getDate())].join('-');

/** The beginning of a day that the device's calendar has. */
export function parseLocalDay(text: string): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)$/.exec(text)?.map(Number) ?? [];
  if (!year || !month || !day) return undefined;
  const date = new Date(year, month - 1, day);
  return formatLocalDay(date) === text ? date : undefined;
}
