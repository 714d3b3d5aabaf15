import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';
import { type HistoryQuery } from './historyQuery';

/** Stands for each value of a filter, and never beside another one. */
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

/** Tells the values of one filter from those of another where all stand in one list. */
export const FundingHistoryFilterOptions = {
  TYPE: 'transactionType.',
  STATUS: 'transactionStatus.',
  PERIOD: 'periodOfTime.',
} as const;

/** What is chosen of each filter, in the order in which it was chosen. */
export type SelectedFilters = Readonly<Record<FilterName, readonly string[]>>;
export type FilterName = keyof HistoryFilters;

export type Filter = {
  name: FilterName;
  prefix: string;
  /** In the drawer with all filters, and above a select of its own. */
  heading: FundingMessage;
  title: FundingMessage;
  options: readonly Option<string>[];
  /** One value at a time. */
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

/** The options have no other values than the filters. */
export const toHistoryFilters = ({ types, period, statuses }: SelectedFilters): HistoryFilters => ({
  types: [...types] as HistoryFilters['types'],
  period: period[0] as HistoryFilters['period'],
  statuses: [...statuses] as HistoryFilters['statuses'],
});

/** Ticks or unticks a value. `afterLast` is what remains when the last one was unticked. */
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

/** The same for a filter that may take one value only. */
export const selectFilterValue = (
  { name, single }: Filter,
  chosen: SelectedFilters,
  value: string,
  afterLast?: readonly string[],
): SelectedFilters => ({
  ...chosen,
  [name]: toggleFilterValue(single && !chosen[name].includes(value) ? [] : chosen[name], value, afterLast),
});
