/** The day that an address names. */
export type RouteDay = Partial<Record<'dailyYear' | 'dailyMonth' | 'dailyDay', string>>;

/** The beginning of the last day that is over. */
export function dayBefore(time: number) {
  const today = new Date(time);
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - 1);
}

/** The address's day, if the account was open by then and it is over; else yesterday. */
export function dayToBeginWith({ dailyYear, dailyMonth, dailyDay }: RouteDay, opened: Date, yesterday: Date) {
  const parts = [dailyYear, dailyMonth, dailyDay].map((part) => (part && /^\d+$/.test(part) ? Number(part) : NaN));
  const [year, month, date] = parts as [number, number, number];
  const named = new Date(year, month - 1, date);
  return named >= opened && named < yesterday ? named : yesterday;
}
