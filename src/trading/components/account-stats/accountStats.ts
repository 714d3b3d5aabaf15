import { type ColorRole, formatCurrencyNumber, type LocaleRecord, type MessageKey } from '~/design-system';
import { type AccountSummary } from '../../data/account/AccountSummary';
import { mapToCurrencyCode } from '../../data/formatting/amounts';
import { StatType } from './StatType';

type Stat = {
  label: MessageKey;
  /** Selects the displayed value, so that changes to other account values don't cause a re-render. */
  select: (account: AccountSummary) => number | undefined;
  isPercentage?: true;
  /** Whether the value is a profit or loss. Profits use the success colour, and losses the normal text colour. */
  isProfit?: true;
};

/** The margin level is only meaningful while margin is used. */
const getActiveMarginLevel = ({ margin }: AccountSummary) =>
  margin?.marginUsed !== undefined && margin.marginUsed <= 0 ? undefined : margin?.marginLevel;

export const accountStats: Record<StatType, Stat> = {
  [StatType.Equity]: { label: 'equity', select: ({ netAccountValue }) => netAccountValue },
  [StatType.MarginLevel]: { label: 'margin_level', select: getActiveMarginLevel, isPercentage: true },
  [StatType.TotalProfit]: { label: 'total_profit', select: ({ unrealisedPL }) => unrealisedPL, isProfit: true },
  [StatType.Margin]: { label: 'margin', select: ({ margin }) => margin?.marginUsed },
  [StatType.FreeMargin]: { label: 'free_margin', select: ({ margin }) => margin?.marginAvailable },
  [StatType.Balance]: { label: 'balance', select: ({ balance }) => balance },
};

/** Formats an account value as a percentage or as an amount in the account currency. */
export function formatStat(
  type: StatType,
  value: number | undefined,
  currency: string | undefined,
  { num, locale }: Pick<LocaleRecord, 'num' | 'locale'>,
): string {
  if (accountStats[type].isPercentage) return value ? `${num(value, 2)}%` : '-';
  // Show a dash for missing values, because 0 would look like an empty account.
  if (!value) return value === 0 ? '0' : '-';
  return formatCurrencyNumber(value, {
    currencyCode: mapToCurrencyCode(currency),
    showCurrencySign: true,
    showTrailingZeros: true,
    locale,
  });
}

export const getStatColorRole = (type: StatType, value: number | undefined): ColorRole =>
  accountStats[type].isProfit && value && value > 0 ? 'fontSuccess' : 'fontPrimary';
