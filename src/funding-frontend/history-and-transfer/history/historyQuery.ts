/*
 * Defines the values a funding history query can contain, the shape of the response and the
 * functions that derive one from the other's settings. A HistoryQuery starts as
 * initialHistoryQuery, is changed by copying, as in toggleSorting, and is turned into a request
 * path by buildHistoryPath. The constant objects share their names with union types of their
 * values, so plain strings such as 'desc' are accepted too.
 */
import { FUNDING_HISTORY_PAGE_SIZE } from '../../core/settings/constants';

export const FundingHistorySortDirection = { ASCENDING: 'asc', DESCENDING: 'desc' } as const;
export type FundingHistorySortDirection =
  (typeof FundingHistorySortDirection)[keyof typeof FundingHistorySortDirection];

export const FundingHistorySortField = { DATE: 'date', AMOUNT: 'amount' } as const;
export type FundingHistorySortField = (typeof FundingHistorySortField)[keyof typeof FundingHistorySortField];

export const FundingHistoryTransactionType = {
  ALL: 'all',
  DEPOSIT: 'deposit',
  WITHDRAWAL: 'withdrawal',
  TRANSFER: 'subaccount_transfer',
} as const;
export type FundingHistoryTransactionType =
  (typeof FundingHistoryTransactionType)[keyof typeof FundingHistoryTransactionType];

export const FundingHistoryPeriodOfTime = {
  ALL: 'all',
  DAY1: '1d',
  DAYS3: '3d',
  WEEK1: '1w',
  MONTH1: '1m',
  MONTHS3: '3m',
  YEAR1: '1y',
} as const;
export type FundingHistoryPeriodOfTime = (typeof FundingHistoryPeriodOfTime)[keyof typeof FundingHistoryPeriodOfTime];

/**
 * The value 'in flight' contains a space and has no option in the status filter.
 */
export const TransferStatus = {
  INITIAL: 'initial',
  NEW: 'new',
  PENDING: 'pending',
  COMPLETED: 'completed',
  IN_FLIGHT: 'in flight',
  DECLINED: 'declined',
  CANCELED: 'canceled',
  RETURNED: 'returned',
  ALL: 'all',
} as const;
export type TransferStatus = (typeof TransferStatus)[keyof typeof TransferStatus];

/** Deposit, withdrawal or transfer between the user's accounts. Amounts are decimal strings. */
export type FundingHistoryTransfer = {
  /**
   * The only field that is always present; code that shows a transfer has to cope with the absence
   * of any other.
   */
  reference: string;
  transaction_date_time?: string;
  transaction_type?: string | null;
  transaction_from?: string | null;
  /** Type of the source account or card. */
  discriminator_from?: string | null;
  transaction_to?: string | null;
  discriminator_to?: string | null;
  amount?: string;
  amount_currency?: string;
  /** Amount received after fees or conversion. */
  totalAmount?: string;
  totalAmount_currency?: string;
  /** Exchange rate from `amount_currency` to `totalAmount_currency`. */
  conversion_rate?: string;
  /** Only set for withdrawals. */
  service_fee_amount?: string;
  service_fee_currency?: string;
  /** Only set for deposits. */
  merchant_fee_amount?: string;
  merchant_fee_currency?: string;
  status?: string;
  cancellable?: boolean;
};

/**
 * Both fields are optional, so callers need a fallback for the list and for the total.
 */
export type FundingHistoryPage = { transfers?: FundingHistoryTransfer[]; total_results?: number };

/**
 * Sent as the account segment of the path when the history isn't limited to one account.
 */
export const ALL_ACCOUNTS = -1;

export type HistoryQuery = {
  page: number;
  direction: FundingHistorySortDirection;
  field: FundingHistorySortField;
  account: number;
  types: FundingHistoryTransactionType[];
  period: FundingHistoryPeriodOfTime;
  statuses: TransferStatus[];
};

export const initialHistoryQuery: HistoryQuery = {
  page: 1,
  direction: 'desc',
  field: 'date',
  account: ALL_ACCOUNTS,
  types: ['all'],
  period: 'all',
  statuses: ['all'],
};

/**
 * Encodes each value before joining, so that the commas remain separators: ['in flight', 'new']
 * becomes "in%20flight,new".
 */
const joinValues = (values: readonly string[]) => values.map(encodeURIComponent).join(',');

/**
 * The segments are identified by position alone, so their order must not change. The initial query
 * ends in "/1/desc/date/-1/all/all/all".
 */
export const buildHistoryPath = ({ page, direction, field, account, types, period, statuses }: HistoryQuery) =>
  ['/api/v1/funding-history', page, direction, field, account, joinValues(types), period, joinValues(statuses)].join(
    '/',
  );

/** Returns the query after a column title is pressed. A new column starts in descending order. */
export const toggleSorting = (query: HistoryQuery, field: FundingHistorySortField): HistoryQuery => ({
  ...query,
  field,
  direction: query.field === field && query.direction === 'desc' ? 'asc' : 'desc',
});

/**
 * Rounds up, so that a partly filled last page counts: with 10 results per page, 21 results give 3
 * pages. No results give 0 pages.
 */
export const getPageCount = (results: number) => Math.ceil(results / FUNDING_HISTORY_PAGE_SIZE);
