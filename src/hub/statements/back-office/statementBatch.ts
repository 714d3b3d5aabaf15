import { CARD_ITEM_STATE } from '~/funding-frontend';
import { PeriodType, type StatementRef, type StatementSummaryRow, TaskStatus } from '../requests/statement';

export type FeAdminStatementAccount = {
  accountId: string;
  accountType: string;
  currency: string;
  createdTime: string;
  checked: boolean;
};

export type StatementBatchItem = {
  year: number;
  periodType: PeriodType;
  /** Month from 1 to 12, or 0 for an annual statement. */
  periodDetail: number;
  accountType: string;
  accountId: string;
  accountCreatedTime: string;
  currency: string;
  /** Whether to regenerate a failed statement. */
  force?: boolean;
  experimental?: boolean;
};

/** API that the back office provides to its statement pages. */
export type FeAdminStatementsApi = {
  createBatchStatements: (items: StatementBatchItem[]) => Promise<unknown>;
  getStatementsBatchQuery: (
    items: StatementBatchItem[],
  ) => Promise<{ rows: StatementSummaryRow[]; total_results: number }>;
  /** Downloads a statement and saves it to a file. */
  downloadStatements: (
    calendar_year: number,
    period_type: PeriodType,
    period_detail: number,
    account_id: string,
    account_type: StatementRef['account_type'],
  ) => Promise<unknown>;
  /** Downloads the statements and saves each one to a separate file. */
  downloadBatchStatements: (items: StatementBatchItem[]) => Promise<unknown>;
};

export type TimeRangeInputs = { periodType: PeriodType; years: readonly string[]; months: readonly string[] };
type Account = Omit<FeAdminStatementAccount, 'checked'>;

export type AccountPdfRowGroup = Account & { rows: StatementSummaryRow[] };

const toBatchAccountFields = ({ accountId, accountType, createdTime, currency }: Account) => ({
  accountId,
  accountType,
  accountCreatedTime: createdTime,
  currency,
});

/** Returns the statements to request, grouped by account. Months apply only to the first selected year. */
export function getBatchStatusQueries({ periodType, years, months }: TimeRangeInputs, accounts: readonly Account[]) {
  const periods =
    periodType === PeriodType.MONTH
      ? months.map((month) => ({ year: Number(years[0]), periodDetail: Number(month) }))
      : years.map((year) => ({ year: Number(year), periodDetail: 0 }));
  return accounts.flatMap((account) =>
    periods.map((period): StatementBatchItem => ({
      ...period,
      periodType,
      ...toBatchAccountFields(account),
      force: false,
      experimental: false,
    })),
  );
}

const toBatchItem = (account: Account, row: StatementSummaryRow): StatementBatchItem => ({
  year: row.calendar_year,
  periodType: row.period_type,
  periodDetail: row.period_detail,
  ...toBatchAccountFields(account),
});

/** Returns the request to regenerate a failed statement. */
export const toRetryBatchItem = (account: Account, row: StatementSummaryRow): StatementBatchItem => ({
  ...toBatchItem(account, row),
  force: true,
  experimental: false,
});

const getBatchItemsWithStatus = (
  groups: readonly AccountPdfRowGroup[],
  status: TaskStatus,
  toItem: typeof toBatchItem,
) =>
  groups.flatMap((group) =>
    group.rows.filter(({ task_status }) => task_status === status).map((row) => toItem(group, row)),
  );

export const getBatchFailedStatmenets = (groups: readonly AccountPdfRowGroup[]) =>
  getBatchItemsWithStatus(groups, TaskStatus.FAILURE, toRetryBatchItem);

export const getBatchSuccessStatmenets = (groups: readonly AccountPdfRowGroup[]) =>
  getBatchItemsWithStatus(groups, TaskStatus.SUCCESS, toBatchItem);

/**
 * Groups the statements by account and sorts them by period. Accounts with numeric IDs come first, in ascending order.
 */
export function aggregatePdfRowsByAccount(
  rows: readonly StatementSummaryRow[],
  accounts: readonly Account[],
  periodType: PeriodType,
): AccountPdfRowGroup[] {
  const sortedBy = periodType === PeriodType.MONTH ? 'period_detail' : 'calendar_year';
  // Objects list integer keys first and in ascending order, which also sorts the accounts.
  const byId: Record<string, AccountPdfRowGroup> = {};
  for (const { accountId, accountType, currency, createdTime } of accounts)
    byId[accountId] = {
      accountId,
      accountType,
      currency,
      createdTime,
      rows: rows.filter(({ account_id }) => account_id === accountId).sort((a, b) => a[sortedBy] - b[sortedBy]),
    };
  return Object.values(byId);
}

export function getStatementsStatusCountResult(rows: readonly StatementSummaryRow[]) {
  const counts: Partial<Record<TaskStatus, number>> = {};
  for (const { task_status } of rows) counts[task_status] = (counts[task_status] ?? 0) + 1;
  return counts;
}

export function mapTaskStatusToCardItemState(status: TaskStatus) {
  if (status === TaskStatus.SUCCESS) return CARD_ITEM_STATE.SUCCESS;
  return status === TaskStatus.FAILURE ? CARD_ITEM_STATE.FAILURE : CARD_ITEM_STATE.INPROGRESS;
}
