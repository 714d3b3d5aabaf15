import { type useLocale } from '~/design-system';
import { formatLocalDay, padTwoDigits } from '~/platform/localDay';
import { HubAccountType } from '../../shell/core/accounts/accountDetails';
import { hubMessages } from '../../translations';

type Translate = ReturnType<typeof useLocale>['lang'];

/** Account types in the statements API. */
export const AccountType = { MARL: 'marl', MT5: 'mt5', UNKNOWN: '' } as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

export const PeriodType = { MONTH: 'm', QUARTER: 'q', ANNUAL: 'a' } as const;
export type PeriodType = (typeof PeriodType)[keyof typeof PeriodType];

export const TaskStatus = {
  SUCCESS: 'success',
  QUEUED: 'queued',
  IN_PROGRESS: 'in_progress',
  FAILURE: 'failure',
} as const;
export type TaskStatus = (typeof TaskStatus)[keyof typeof TaskStatus];

export type Period = {
  calendar_year: number;
  period_type: PeriodType;
  /** Month from 1 to 12, quarter from 1 to 4, or 0 for a full year. */
  period_detail: number;
};

export type StatementRef = Period & { account_id: string; account_type: AccountType };

export type StatementSummaryRow = StatementRef & {
  task_status: TaskStatus;
  /** Time of the last update, in UTC. */
  updated_at: string;
};

export const isStatementInProgress = ({ task_status }: StatementSummaryRow) =>
  task_status === TaskStatus.QUEUED || task_status === TaskStatus.IN_PROGRESS;

export function accountType(types: readonly HubAccountType[]): AccountType {
  if (types.includes(HubAccountType.MARL)) return AccountType.MARL;
  return types.includes(HubAccountType.TORVEK_ONE) ? AccountType.MT5 : AccountType.UNKNOWN;
}

export const getTrackerStatementId = (ref: StatementRef) =>
  [ref.account_id, ref.account_type, ref.calendar_year, ref.period_type, ref.period_detail].join('_');

/** Returns a file name such as "2024-05_7100002.pdf", "2024-q2_7100002.pdf" or "2024-annual_7100002.pdf". */
export function filename({
  calendar_year,
  period_type,
  period_detail,
  account_id,
}: Omit<StatementRef, 'account_type'>) {
  const parts = { m: padTwoDigits(period_detail), q: `q${period_detail}`, a: 'annual' };
  return `${calendar_year}-${parts[period_type]}_${account_id}.pdf`;
}

/** Returns a file name such as "2024_03_07-7100002_mt5.pdf". */
export const dailyStatementsFileName = (day: string, { account_id, account_type }: Omit<StatementRef, keyof Period>) =>
  `${day.replaceAll('-', '_')}-${account_id}_${account_type}.pdf`;

const months = [
  hubMessages.months.january,
  hubMessages.months.february,
  hubMessages.months.march,
  hubMessages.months.april,
  hubMessages.months.may,
  hubMessages.months.june,
  hubMessages.months.july,
  hubMessages.months.august,
  hubMessages.months.september,
  hubMessages.months.october,
  hubMessages.months.november,
  hubMessages.months.december,
];

/** Returns the name of the month or quarter, or an empty string for a full year. */
export function getPeriodName({ period_type, period_detail }: Omit<Period, 'calendar_year'>, lang: Translate) {
  if (period_type === PeriodType.QUARTER) return `Q${period_detail}`;
  const month = period_type === PeriodType.MONTH && months[period_detail - 1];
  return month ? lang(month) : '';
}

/** Formats a period as "2024, May", "2024, Q2" or "2024". */
export const formatStatementPeriod = (period: Period, lang: Translate) =>
  [period.calendar_year, getPeriodName(period, lang)].filter(Boolean).join(', ');

/** Returns the date and time of the last update, in local time. */
export function formatLastChange({ updated_at }: StatementSummaryRow) {
  const date = new Date(updated_at ?? NaN);
  if (Number.isNaN(date.getTime())) return { date: '-', time: '' };
  return { date: formatLocalDay(date), time: date.toTimeString().slice(0, 8) };
}

/** Months for which statements are temporarily unavailable, such as "2023-4". */
const blackoutMonths: readonly string[] = [];

export const containsBlackoutMonth = ({ calendar_year, period_type, period_detail }: Period) =>
  period_type === PeriodType.MONTH && blackoutMonths.includes(`${calendar_year}-${period_detail}`);
