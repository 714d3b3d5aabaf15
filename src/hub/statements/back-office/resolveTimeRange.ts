import { resolvePeriod, type StatementBounds } from '../periods/statementPeriods';
import { PeriodType } from '../requests/statement';
import { type TimeRangeInputs } from './statementBatch';

/** Selected periods. Omitted years or months default to the latest ones. */
export type TimeRangeSelection = Pick<TimeRangeInputs, 'periodType'> & Partial<TimeRangeInputs>;

/** Returns the selected years and months, or empty lists if there are no completed periods of this type. */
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
