import { useTheme } from '../../foundations/theme/useTheme';
import { MarginAlertType } from './enumerations';
import { type MarginFigures, marginShares } from './marginShares';

/** The segments and the percentage of a margin bar, and the colour of the icon beside its alert. */
export function useMarginBar({ alert, ...figures }: MarginFigures & { alert?: { type?: MarginAlertType } }) {
  const { colors } = useTheme();
  const { used, required, percent } = marginShares(figures, alert?.type === MarginAlertType.Error);
  return {
    marginUsedBar: used,
    marginRequiredBar: required,
    marginBarPercent: percent,
    marginAlertColor: colors.backgroundErrorSupport,
  };
}
