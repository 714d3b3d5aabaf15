import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';
import { type HistoryQuery } from './historyQuery';

/** Represents all values of a filter. Never selected together with other values. */
export const ALL = 'all';

export type HistoryFilters = Pick<HistoryQuery, 'types' | 'period' | 'statuses'>;

type Option<Value> = { value: Value; label: FundingMessage };

export const allTransactionTypes: readonly Option<HistoryFilters['types'][number]>[] = [
  { value: 'all', label: commonMessages.all },
  { value: 'deposit', label: commonMessages.deposit },
  { value: 'withdrawal', label: commonMessages.transactionWithdrawal },
  { value: 'subaccount_transfer', label: commonMessages.transfer },
];

export const periodOfTimes: readonly Option<HistoryFilters['period']>[] = [
  { value: 'all', label: commonMessages.all },
  { value: '1d', label: commonMessages.day1 },
  { value: '3d', label: commonMessages.days3 },
  { value: '1w', label: commonMessages.week1 },
  { value: '1m', label: commonMessages.month1 },
  { value: '3m', label: commonMessages.months3 },
  { value: '1y', label: commonMessages.year1 },
];

export const allTransactionStatuses: readonly Option<HistoryFilters['statuses'][number]>[] = [
  { value: 'all', label: commonMessages.all },
  { value: 'initial', label: commonMessages.transferStatusInitial },
  { value: 'new', label: commonMessages.transferStatusNew },
  { value: 'pending', label: commonMessages.transferStatusPending },
  { value: 'completed', label: commonMessages.transferStatusCompleted },
  { value: 'declined', label: commonMessages.transferStatusDeclined },
  { value: 'canceled', label: commonMessages.transferStatusCanceled },
  { value: 'returned', label: commonMessages.transferStatusReturned },
];

/** Prefixes that distinguish the values of different filters in a combined list. */
export const FundingHistoryFilterOptions = {
  TYPE: 'transactionType.',
  STATUS: 'transactionStatus.',
  PERIOD: 'periodOfTime.',
} as const;

/** Selected values per filter, in the order of selection. */
export type SelectedFilters = Readonly<Record<FilterName, readonly string[]>>;
export type FilterName = keyof HistoryFilters;

export type Filter = {
  name: FilterName;
  prefix: string;
  /**
   * Heading of the filter in the drawer that contains all filters. If the filter has its own select, `title` is used
   * instead.
   */
  heading: FundingMessage;
  title: FundingMessage;
  options: readonly Option<string>[];
  /** Whether only one value can be selected at a time. */
  single?: boolean;
};

export const filters: Readonly<Record<FilterName, Filter>> = {
  types: {
    name: 'types',
    prefix: FundingHistoryFilterOptions.TYPE,
    heading: commonMessages.transactionType,
    title: commonMessages.columns.transactionType,
    options: allTransactionTypes,
  },
  period: {
    name: 'period',
    prefix: FundingHistoryFilterOptions.PERIOD,
    heading: commonMessages.periodOfTimes,
    title: commonMessages.choosePeriod,
    options: periodOfTimes,
    single: true,
  },
  statuses: {
    name: 'statuses',
    prefix: FundingHistoryFilterOptions.STATUS,
    heading: commonMessages.transactionStatus,
    title: commonMessages.columns.status,
    options: allTransactionStatuses,
  },
};

export const toSelectedFilters = ({ types, period, statuses }: HistoryFilters): SelectedFilters => ({
  types,
  period: [period],
  statuses,
});

/** The type assertions are safe, because the options contain only valid values. */
export const toHistoryFilters = ({ types, period, statuses }: SelectedFilters): HistoryFilters => ({
  types: [...types] as HistoryFilters['types'],
  period: period[0] as HistoryFilters['period'],
  statuses: [...statuses] as HistoryFilters['statuses'],
});

/** Selects or deselects a filter value. Returns the new selection, or `afterLast` if the last value was deselected. */
export function toggleFilterValue(
  chosen: readonly string[],
  value: string,
  afterLast: readonly string[] = [ALL],
): readonly string[] {
  if (chosen.includes(value)) {
    const rest = chosen.filter((chosenValue) => chosenValue !== value);
    return rest.length ? rest : afterLast;
  }
  return value === ALL ? [ALL] : [...chosen.filter((chosenValue) => chosenValue !== ALL), value];
}

/**
 * Selects or deselects a value of one filter. Returns the selected values of all filters. If the filter allows only one
 * value, a new value replaces the previous one.
 */
export const selectFilterValue = (
  { name, single }: Filter,
  chosen: SelectedFilters,
  value: string,
  afterLast?: readonly string[],
): SelectedFilters => ({
  ...chosen,
  [name]: toggleFilterValue(single && !chosen[name].includes(value) ? [] : chosen[name], value, afterLast),
});
