import { StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { IconSize } from '../../foundations/icons/IconSize';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextTransform, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { MarginAlertType, MarginLabelAlignment } from './enumerations';
import { marginShares, type MarginFigures } from './marginShares';
import { MarginTrack } from './MarginTrack';

export interface MarginBarProps extends MarginFigures {
  alert?: { type?: MarginAlertType; message?: string; alignment?: MarginLabelAlignment };
  showMarginLabels?: boolean;
  labelMarginUsedAlignment?: MarginLabelAlignment;
}

const side = (alignment: MarginLabelAlignment) =>
  alignment === MarginLabelAlignment.Left ? ('flex-start' as const) : ('flex-end' as const);

/** How much of an account's margin is taken, and how close that is to a closeout. */
export function MarginBar({
  alert = {},
  showMarginLabels = false,
  labelMarginUsedAlignment = MarginLabelAlignment.Left,
  ...figures
}: MarginBarProps) {
  const { colors } = useTheme();
  const { lang, num } = useLocale();
  const shares = marginShares(figures, alert.type === MarginAlertType.Error);
  return (
    <View style={styles.bar}>
      {showMarginLabels && (
        <View style={[styles.labels, { alignItems: side(labelMarginUsedAlignment) }]}>
          <Text
            size={TextSize.size11}
            align={TextAlign.Right}
            variant={TextVariant.Secondary}
            transform={TextTransform.Uppercase}
          >
            {lang('margin_closeout_risk')}
          </Text>
          <Text size={TextSize.size14} align={TextAlign.Right}>
            {num(shares.percent)}%
          </Text>
        </View>
      )}
      <MarginTrack shares={shares} />
      {!!alert.message && (
        <View style={[styles.alert, { justifyContent: side(alert.alignment ?? MarginLabelAlignment.Right) }]}>
          <Text size={TextSize.size11} variant={TextVariant.Secondary}>
            {alert.message}
          </Text>
          <Icon name={IconName.Error} size={IconSize.Small} color={colors.backgroundErrorSupport} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%' },
  labels: { marginBottom: 8 },
  alert: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
});
