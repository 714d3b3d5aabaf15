/*
 * Draws a margin bar with an optional percentage label above it and an optional alert below. The
 * amounts and the alert go through useMarginBar, which returns the segments, the percentage text
 * and the icon colour. MarginTrack then draws the segments, and the same percentage text serves
 * both the label and the track.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { IconSize } from '../../foundations/icons/IconSize';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextTransform, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { type MarginAlertType, MarginLabelAlignment } from './enumerations';
import { type MarginAmounts } from './getMarginBarSegments';
import { MarginTrack } from './MarginTrack';
import { useMarginBar } from './useMarginBar';

export interface MarginBarProps extends MarginAmounts {
  /**
   * The message alone decides whether the alert row appears. The type affects the bar instead:
   * Error marks the margin that isn't used as not enough, even without a message.
   */
  alert?: { type?: MarginAlertType; message?: string; alignment?: MarginLabelAlignment };
  showMarginLabels?: boolean;
  labelMarginUsedAlignment?: MarginLabelAlignment;
}

/**
 * The label column uses the result for alignItems and the alert row for justifyContent, because
 * these control the horizontal axis in a column and a row respectively.
 */
const getFlexAlignment = (alignment: MarginLabelAlignment) =>
  alignment === MarginLabelAlignment.Left ? ('flex-start' as const) : ('flex-end' as const);

/** Shows how much of an account's margin is used, and how close it is to a closeout. */
export function MarginBar({
  alert = {},
  showMarginLabels = false,
  labelMarginUsedAlignment = MarginLabelAlignment.Left,
  ...amounts
}: MarginBarProps) {
  const { lang, num } = useLocale();
  const { marginUsedBar, marginRequiredBar, marginBarPercent, marginAlertColor } = useMarginBar({ ...amounts, alert });
  return (
    <View style={styles.bar}>
      {showMarginLabels && (
        <View style={[styles.labels, { alignItems: getFlexAlignment(labelMarginUsedAlignment) }]}>
          <Text
            size={TextSize.size11}
            align={TextAlign.Right}
            variant={TextVariant.Secondary}
            transform={TextTransform.Uppercase}
          >
            {lang('margin_closeout_risk')}
          </Text>
          <Text size={TextSize.size14} align={TextAlign.Right}>
            {num(marginBarPercent)}%
          </Text>
        </View>
      )}
      <MarginTrack segments={{ used: marginUsedBar, required: marginRequiredBar, percent: marginBarPercent }} />
      {!!alert.message && (
        <View
          style={[styles.alert, { justifyContent: getFlexAlignment(alert.alignment ?? MarginLabelAlignment.Right) }]}
        >
          <Text size={TextSize.size11} variant={TextVariant.Secondary} style={styles.message}>
            {alert.message}
          </Text>
          <Icon name={IconName.Error} size={IconSize.Small} color={marginAlertColor} />
        </View>
      )}
    </View>
  );
}

/**
 * Text in a row doesn't shrink by default, so message needs flexShrink to wrap before a long text
 * pushes the icon out.
 */
const styles = StyleSheet.create({
  bar: { width: '100%' },
  labels: { marginBottom: 8 },
  message: { flexShrink: 1 },
  alert: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
});
