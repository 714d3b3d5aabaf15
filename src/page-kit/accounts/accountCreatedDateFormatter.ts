import { formatLocalDay } from '~/platform/localDay';

/** Formats a date in the device's time zone, for example "2024-03-05". Returns "-" for an invalid date. */
export function accountCreatedDateFormatter(createdTime: string | number | Date) {
  const date = new Date(createdTime);
  return Number.isNaN(date.getTime()) ? '-' : formatLocalDay(date);
}
