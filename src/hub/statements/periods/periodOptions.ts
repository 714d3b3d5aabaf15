/*
 * Turns period types and completed periods into label and value pairs. Years and details become
 * strings, so they have to be converted back to numbers before they can go into a `Period`.
 */
import { type useLocale } from '~/design-system';
import { getPeriodName, type Period, type PeriodType } from '../requests/statement';
import { statementMessages } from '../statementMessages';
import { type StatementBounds } from './statementPeriods';

type Translate = ReturnType<typeof useLocale>['lang'];

export const generatePeriodTypeOptions = (types: readonly PeriodType[], lang: Translate) =>
  types.map((value) => ({ label: lang(statementMessages.generator.periodTypes[value]), value }));

export const generateYearOptions = (bounds: StatementBounds, type: PeriodType) =>
  bounds[type].map(({ year }) => ({ label: String(year), value: String(year) }));

/** Returns the options for a year's months or quarters, latest first. */
export function generatePeriodDetailOptions(
  bounds: StatementBounds,
  { calendar_year, period_type }: Omit<Period, 'period_detail'>,
  lang: Translate,
) {
  // A year without completed periods of this type gives an empty list. `map` makes a new array, so
  // `reverse` leaves the bounds in ascending order: [5, 6, 7] becomes "7", "6", "5".
  const { details = [] } = bounds[period_type].find(({ year }) => year === calendar_year) ?? {};
  return details
    .map((period_detail) => ({
      label: getPeriodName({ period_type, period_detail }, lang),
      value: String(period_detail),
    }))
    .reverse();
}
