import { StyleSheet, View } from 'react-native';
import {
  getMarginBarSegments,
  type MarginAlertType,
  type MarginAmounts,
  MarginLabelAlignment,
  MarginTrack,
  Text,
  TextSize,
  TextVariant,
  useLocale,
} from '~/design-system';

type Props = MarginAmounts & {
  /** `ERROR` alerts fill the whole bar. `message` is shown below the bar. */
  alert?: { type?: MarginAlertType | `${MarginAlertType}`; message?: string; alignment?: MarginLabelAlignment };
  showMarginLabels?: boolean;
};

/** Bar that shows the margin used by an account and the additional margin required by a planned order. */
export function MarginBar({ alert = {}, showMarginLabels = false, ...amounts }: Props) {
  const { lang, num } = useLocale();
  const shares = getMarginBarSegments(amounts, alert.type === 'ERROR');
  // Show a dash instead of a 0% risk if there are no values.
  const isKnown = amounts.marginUsed !== undefined || amounts.marginPercent !== undefined;
  const isAtLeft = (alert.alignment ?? MarginLabelAlignment.Left) === MarginLabelAlignment.Left;
  return (
    <View style={styles.bar}>
      {showMarginLabels && (
        <View style={styles.labels}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary} style={styles.label}>
            {lang('margin_closeout_risk').toUpperCase()}
          </Text>
          <Text size={TextSize.size14}>{isKnown ? `${num(shares.percent)}%` : '-'}</Text>
        </View>
      )}
      <MarginTrack segments={shares} usedFill="borderTertiary" trackFill="interactiveSecondary" />
      {!!alert.message && (
        <View style={[styles.alert, !isAtLeft && styles.atRight]}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {alert.message}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%' },
  labels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  label: { flexShrink: 1 },
  alert: { flexDirection: 'row', marginTop: 8 },
  atRight: { justifyContent: 'flex-end' },
});
