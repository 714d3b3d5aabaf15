/** Today, or the day before where UTC, by which a back end may count, hasn't reached it yet. On the device's calendar. */
export function getEarlierOfLocalAndUtcDay(date: Date) {
  const utcDay = new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  return utcDay < date ? utcDay : date;
}
