import { useTheme } from '../../foundations/theme/useTheme';
import { MarginAlertType } from './enumerations';
import { getMarginShares, type MarginAmounts } from './getMarginShares';

export function useMarginBar({ alert, ...amounts }: MarginAmounts & { alert?: { type?: MarginAlertType } }) {
  const { colors } = useTheme();
  const { used, required, percent } = getMarginShares(amounts, alert?.type === MarginAlertType.Error);
  return {
    marginUsedBar: used,
    marginRequiredBar: required,
    marginBarPercent: percent,
    marginAlertColor: colors.backgroundErrorSupport,
  };
}
