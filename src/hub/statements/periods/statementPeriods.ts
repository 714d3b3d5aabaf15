import { type Period, PeriodType } from '../requests/statement';
import { getEarlierOfLocalAndUtcDay } from '../getEarlierOfLocalAndUtcDay';

/** Completed months or quarters of a year, in ascending order. For annual statements, `details` only contains 0. */
type YearWithPeriods = { year: number; details: readonly number[] };
type LatestPeriod = Pick<Period, 'calendar_year' | 'period_detail'>;
/** Completed periods by type, latest year first. */
export type StatementBounds = Readonly<Record<PeriodType, readonly YearWithPeriods[]>> & {
  /**
   * Default period, which is the latest one that is over both in local time and in UTC. If there is none, the latest
   * one that is over in local time.
   */
  readonly last: Readonly<Record<PeriodType, LatestPeriod | undefined>>;
};

const periodsPerYear: Record<PeriodType, number> = { m: 12, q: 4, a: 1 };

/** Returns a consecutive number for the month, quarter or year that contains the local date. */
const getPeriodIndex = (date: Date, type: PeriodType) =>
  date.getFullYear() * periodsPerYear[type] + Math.floor((date.getMonth() * periodsPerYear[type]) / 12);

function getPeriodsBetween(start: Date, end: Date, type: PeriodType) {
  const years: YearWithPeriods[] = [];
  let details: number[] = [];
  for (let index = getPeriodIndex(start, type); index < getPeriodIndex(end, type); index++) {
    const year = Math.floor(index / periodsPerYear[type]);
    if (years[0]?.year !== year) years.unshift({ year, details: (details = []) });
    details.push(type === PeriodType.ANNUAL ? 0 : (index % periodsPerYear[type]) + 1);
  }
  return years;
}

/** Returns whether the dates are in different months. Accounts have no statements in their first month. */
export const canCalculateBounds = (dateA: Date, dateB: Date) =>
  getPeriodIndex(dateA, PeriodType.MONTH) !== getPeriodIndex(dateB, PeriodType.MONTH);

/**
 * Returns the periods that ended between the two dates, such as the opening date of an account and today. The first
 * period may have started before the earlier date.
 */
export function calculateBounds(dateA: Date, dateB: Date): StatementBounds {
  if (!canCalculateBounds(dateA, dateB)) throw new Error('Cannot calculate bounds for a period of a month or less.');
  const [start, end] = dateA < dateB ? [dateA, dateB] : [dateB, dateA];
  const getLast = (type: PeriodType): LatestPeriod | undefined => {
    const year =
      getPeriodsBetween(start, getEarlierOfLocalAndUtcDay(end), type)[0] ?? getPeriodsBetween(start, end, type)[0];
    return year && { calendar_year: year.year, period_detail: year.details.at(-1)! };
  };
  return {
    m: getPeriodsBetween(start, end, PeriodType.MONTH),
    q: getPeriodsBetween(start, end, PeriodType.QUARTER),
    a: getPeriodsBetween(start, end, PeriodType.ANNUAL),
    last: { m: getLast(PeriodType.MONTH), q: getLast(PeriodType.QUARTER), a: getLast(PeriodType.ANNUAL) },
  };
}

/**
 * Returns the selected period if it is available. Otherwise falls back to monthly statements if the type has no
 * completed periods, to the nearest available year, or to the latest month or quarter.
 */
export function resolvePeriod(choice: Partial<Period>, bounds: StatementBounds): Period {
  const { period_type: requestedType = PeriodType.MONTH, period_detail } = choice;
  const period_type = bounds[requestedType].length > 0 ? requestedType : PeriodType.MONTH;
  const years = bounds[period_type];
  const last = bounds.last[period_type]!;
  const { calendar_year = last.calendar_year } = choice;
  const { year, details } = years.find((entry) => entry.year <= calendar_year) ?? years.at(-1)!;
  const isOver = period_detail !== undefined && details.includes(period_detail);
  const latest = year === last.calendar_year ? last.period_detail : details.at(-1)!;
  return { calendar_year: year, period_type, period_detail: isOver ? period_detail : latest };
}

export const getEarliestAccountDate = (accounts: readonly { createdTime: string }[]) =>
  new Date(Math.min(...accounts.map(({ createdTime }) => Date.parse(createdTime))));
