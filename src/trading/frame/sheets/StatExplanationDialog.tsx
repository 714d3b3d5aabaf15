/*
 * Turns the key of a statistic into a dialog with its label, current value and explanation. The
 * tables map keys to a label and a function that reads the amount from the account. The component
 * picks a table by experience and account type, then looks the key up there and in the
 * explanations. It renders nothing if either lookup fails.
 */
import { formatCurrencyNumber, type MessageKey, useLocale } from '~/design-system';
import { ExplanationDialog } from '../../components/explanation/ExplanationDialog';
import { useAccountUpdate } from '../../data/account/useAccountUpdate';
import { mapToCurrencyCode } from '../../data/formatting/amounts';
import { type ExplanationStatKey, useExplanationContent } from '../../data/statistics/useExplanationContent';

type AccountUpdate = ReturnType<typeof useAccountUpdate>;
/**
 * Leaving out amount marks a margin level, which is shown as a percentage. That differs from an
 * amount that returns undefined, which is shown as empty text.
 */
type Statistic = { label: MessageKey; amount?: (account: AccountUpdate) => number | undefined };
type Statistics = Record<string, Statistic>;

const commonStatistics: Statistics = {
  total_pl: { label: 'total_profit', amount: ({ unrealisedPL }) => unrealisedPL },
  balance: { label: 'balance', amount: ({ balance }) => balance },
};
/**
 * Shared by margin and margin_used, two keys for the same value.
 */
const getUsedMargin = ({ margin }: AccountUpdate) => margin.marginUsed;
/**
 * Likewise shared by free_margin and margin_available_up.
 */
const getAvailableMargin = ({ margin }: AccountUpdate) => margin.marginAvailable;
const creditStatistic: Statistic = { label: 'credit', amount: ({ bonus }) => bonus };

const retailStatistics: Statistics = {
  ...commonStatistics,
  equity: { label: 'equity', amount: ({ netAccountValue }) => netAccountValue },
  margin: { label: 'margin', amount: getUsedMargin },
  free_margin: { label: 'free_margin', amount: getAvailableMargin },
  margin_level: { label: 'margin_level' },
};

/** Account values and their labels by account type. Other types use `defaultStatistics`. */
const statisticsByAccountType: Partial<Record<string, Statistics>> = {
  KEL: retailStatistics,
  KGM: { ...retailStatistics, credit: creditStatistic },
};
const defaultStatistics: Statistics = {
  // Included because the header of margin accounts uses these keys for all account types.
  ...retailStatistics,
  credit: creditStatistic,
  nav: { label: 'nav', amount: ({ netAccountValue }) => netAccountValue },
  margin_used: { label: 'margin_used', amount: getUsedMargin },
  margin_available_up: { label: 'margin_available_up', amount: getAvailableMargin },
  margin_level_percent: { label: 'margin_level_percent' },
};

/**
 * Stands alone instead of extending the common statistics, so keys such as total_pl show no dialog
 * for spot accounts. The cash balance reads the same field as balance does elsewhere.
 */
const spotStatistics: Statistics = {
  nav: { label: 'nav', amount: ({ netAccountValue }) => netAccountValue },
  cash_balance: { label: 'cash_balance', amount: ({ balance }) => balance },
  crypto_balance: { label: 'crypto_balance', amount: ({ netAssetsValue }) => netAssetsValue },
  reserved_amount: { label: 'reserved_amount', amount: (account) => account.spot.reservedAmount },
};

type Props = { statType: string; onClose: () => void };

/** Dialog that explains an account value, for the older design and for spot accounts. */
export function StatExplanationDialog({ statType, onClose }: Props) {
  const { lang, num, locale } = useLocale();
  const account = useAccountUpdate();
  const explanations: Partial<Record<string, { title: string; content: string }>> = useExplanationContent();
  // The spot experience takes precedence over the account type. A KEL account has no credit entry,
  // whereas a missing or unlisted type gets the defaults, which include it.
  const statistics =
    account.experience === 'SPOT' ? spotStatistics : (statisticsByAccountType[account.type ?? ''] ?? defaultStatistics);
  const statistic = statistics[statType];
  const explanation = explanations[statType as ExplanationStatKey];
  // Has to stay below the hooks, since React needs them to run in the same order on each render.
  if (!statistic || !explanation) return null;

  const { marginUsed = 0, marginLevel } = account.margin;
  // A level is shown only while margin is in use: with 200 used and a level of 350, num formats
  // 350 and a percent sign follows; with 0 used, the result is '-'.
  const formattedMarginLevel = marginUsed > 0 && marginLevel !== undefined ? `${num(marginLevel, 2)}%` : '-';
  const amount = statistic.amount?.(account);
  // Only undefined and NaN leave the text empty; an amount of 0 is formatted like any other.
  const formattedAmount =
    amount === undefined || Number.isNaN(amount)
      ? ''
      : formatCurrencyNumber(amount, {
          currencyCode: mapToCurrencyCode(account.currency),
          showCurrencySign: true,
          showCurrencyCode: false,
          locale,
        });
  const label = lang(statistic.label);
  // The value depends on whether the statistic has an amount function, not on its result, so a
  // missing balance stays empty instead of showing the margin level.
  return (
    <ExplanationDialog
      {...explanation}
      label={statType === 'nav' ? label.toUpperCase() : label}
      value={statistic.amount ? formattedAmount : formattedMarginLevel}
      onClose={onClose}
    />
  );
}
