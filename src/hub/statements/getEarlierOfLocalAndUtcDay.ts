/**
 * Returns the current day in local time or UTC, whichever is earlier, because the back end may use UTC. The result is a
 * local date.
 */
export function getEarlierOfLocalAndUtcDay(date: Date) {
  const utcDay = new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  return utcDay < date ? utcDay : date;
}
