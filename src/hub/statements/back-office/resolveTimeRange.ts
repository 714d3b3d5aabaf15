import { resolvePeriod, type StatementBounds } from '../periods/statementPeriods';
import { PeriodType } from '../requests/statement';
import { type TimeRangeInputs } from './statementBatch';

/** What is missing is the latest. */
export type TimeRangeSelection = Pick<TimeRangeInputs, 'periodType'> & Partial<TimeRangeInputs>;

/** The years and months that a choice stands for; none where no such period is over. */
export function resolveTimeRange(
  { periodType, years, months }: TimeRangeSelection,
  bounds?: StatementBounds,
): TimeRangeInputs {
  if (!bounds?.[periodType].length) return { periodType, years: [], months: [] };
  const latest = (calendar_year?: number) => resolvePeriod({ period_type: periodType, calendar_year }, bounds);
  const chosenYears = years ?? [String(latest().calendar_year)];
  if (periodType === PeriodType.ANNUAL || !chosenYears[0]) return { periodType, years: chosenYears, months: [] };
  return { periodType, years: chosenYears, months: months ?? [String(latest(Number(chosenYears[0])).period_detail)] };
}
