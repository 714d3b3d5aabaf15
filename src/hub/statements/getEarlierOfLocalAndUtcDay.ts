/** Today, or the day before where UTC, by which a back end may count, hasn't reached it yet. On the device's calendar. */
export function getEarlierOfLocalAndUtcDay(date: Date) {
  const inUtc = new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  return inUtc < date ? inUtc : date;
}
