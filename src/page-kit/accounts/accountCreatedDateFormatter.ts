import { formatLocalDay } from '~/platform/localDay';

/** The day on the device's calendar: "2024-03-05". */
export function accountCreatedDateFormatter(createdTime: string | number | Date) {
  const date = new Date(createdTime);
  return Number.isNaN(date.getTime()) ? '-' : formatLocalDay(date);
}
