import { formatCurrencyNumber, type TextKey, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type AccountSummary } from '../../data/account/AccountSummary';
import { useAccountFigure } from '../../data/account/accountUpdateStore';
import { getCurrencyParameters, mapToCurrencyCode } from '../../data/formatting/amounts';
import { type ExplanationStatKey, useExplanationContent } from '../../data/statistics/useExplanationContent';
import { ExplanationDialog } from './ExplanationDialog';

type Statistic = { label: TextKey; amount?: (account: AccountSummary) => number | undefined };

/** The figures of the portfolio's header; the margin level is none of money. */
const statistics: Partial<Record<ExplanationStatKey, Statistic>> = {
  equity: { label: 'equity', amount: ({ netAccountValue }) => netAccountValue },
  total_pl: { label: 'total_profit', amount: ({ unrealisedPL }) => unrealisedPL },
  balance: { label: 'balance', amount: ({ balance }) => balance },
  margin: { label: 'margin', amount: ({ margin }) => margin?.marginUsed },
  free_margin: { label: 'free_margin', amount: ({ margin }) => margin?.marginAvailable },
  margin_level: { label: 'margin_level' },
};

type Props = { statType: string; onClose: () => void };

/** Explains one figure of the portfolio's header and follows it while it is open. */
export function LegendStatExplanationDialog({ statType, onClose }: Props) {
  const { lang, num, locale } = useLocale();
  const { currency } = useAccount();
  const account = useAccountFigure((all) => all);
  const explanations = useExplanationContent();
  const statistic = statistics[statType as ExplanationStatKey];
  if (!statistic) return null;

  const { marginLevel, marginUsed = 0 } = account.margin ?? {};
  const level = marginLevel && marginUsed > 0 ? `${num(marginLevel, 2)}%` : '-';
  const amount = statistic.amount?.(account);
  const money = amount ? formatCurrencyNumber(amount, getCurrencyParameters(locale, mapToCurrencyCode(currency))) : '0';
  return (
    <ExplanationDialog
      {...explanations[statType as ExplanationStatKey]}
      label={lang(statistic.label)}
      value={statistic.amount ? money : level}
      onClose={onClose}
    />
  );
}
