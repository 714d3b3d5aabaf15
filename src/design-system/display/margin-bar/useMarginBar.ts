/*
 * Combines the calculated margin segments with the theme's error colour for the alert icon. An
 * alert of type Error counts as a refused order when the segments are calculated.
 */
import { useTheme } from '../../foundations/theme/useTheme';
import { MarginAlertType } from './enumerations';
import { getMarginBarSegments, type MarginAmounts } from './getMarginBarSegments';

export function useMarginBar({ alert, ...amounts }: MarginAmounts & { alert?: { type?: MarginAlertType } }) {
  const { colors } = useTheme();
  const { used, required, percent } = getMarginBarSegments(amounts, alert?.type === MarginAlertType.Error);
  return {
    marginUsedBar: used,
    marginRequiredBar: required,
    marginBarPercent: percent,
    marginAlertColor: colors.backgroundErrorSupport,
  };
}
