/*
 * Connects an account value to its explanation and passes both to `ExplanationDialog`. The
 * `statType` prop is the single key: it picks the label and selector from `accountStats`, the
 * explanation, and the format of the amount.
 */
import { useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useLiveAccountValue } from '../../data/account/accountUpdateStore';
import { useExplanationContent } from '../../data/statistics/useExplanationContent';
import { accountStats, formatStat } from '../account-stats/accountStats';
import { type StatType } from '../account-stats/StatType';
import { ExplanationDialog } from './ExplanationDialog';

type Props = { statType: StatType; onClose: () => void };

/** Dialog that explains an account value from the header. Shows the live amount in the same format as the header. */
export function LegendStatExplanationDialog({ statType, onClose }: Props) {
  const locale = useLocale();
  const { currency } = useAccount();
  const { label, select } = accountStats[statType];
  const value = useLiveAccountValue(select);
  // Spread into the dialog before `label` and `value`, so those two props win if an explanation
  // ever contains fields with the same names.
  const explanation = useExplanationContent()[statType];
  return (
    <ExplanationDialog
      {...explanation}
      label={locale.lang(label)}
      value={formatStat(statType, value, currency, locale)}
      onClose={onClose}
    />
  );
}
