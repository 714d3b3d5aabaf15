import { Platform, StyleSheet, Text, View } from 'react-native';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { BadgeAlignment, BadgeSize, BadgeType } from './enumerations';

export interface BadgeProps {
  /** Shown in capitals; the smallest size is a dot without text. */
  label?: string;
  type?: BadgeType;
  size?: BadgeSize;
  alignment?: BadgeAlignment;
  stretch?: boolean;
  disabled?: boolean;
  testID?: string;
}

const tones: Record<BadgeType, { fill: ColorRole; ink: ColorRole }> = {
  [BadgeType.Info]: { fill: 'backgroundInfoSupport', ink: 'fontInfoOnSupport' },
  [BadgeType.Error]: { fill: 'backgroundErrorSupport', ink: 'fontErrorOnSupport' },
  [BadgeType.Warning]: { fill: 'backgroundAlertSupport', ink: 'fontAlertOnSupport' },
  [BadgeType.Success]: { fill: 'backgroundSuccessSupport', ink: 'fontSuccessOnSupport' },
  [BadgeType.Neutral]: { fill: 'backgroundNeutral', ink: 'fontNeutral' },
  [BadgeType.Disabled]: { fill: 'backgroundDisabled', ink: 'fontDisabled' },
};

const sizes = StyleSheet.create({
  [BadgeSize.XSmall]: { minHeight: 8, paddingHorizontal: 4, borderRadius: 16 },
  [BadgeSize.Small]: { minHeight: 17, paddingHorizontal: 2, borderRadius: 2 },
  [BadgeSize.Medium]: { minHeight: 19, paddingHorizontal: 8, borderRadius: 2 },
  [BadgeSize.Large]: {
    minHeight: 26,
    paddingHorizontal: 12,
    borderRadius: 2,
    paddingBottom: Platform.OS === 'web' ? 1 : 0,
  },
});

const fontSizes = { [BadgeSize.XSmall]: 0, [BadgeSize.Small]: 10, [BadgeSize.Medium]: 12, [BadgeSize.Large]: 14 };

/** A small label that tells a status. */
export function Badge({
  label,
  type = BadgeType.Info,
  size = BadgeSize.Medium,
  alignment = BadgeAlignment.Center,
  stretch = false,
  disabled = false,
  testID,
}: BadgeProps) {
  const { colors } = useTheme();
  const { fill, ink } = tones[disabled ? BadgeType.Disabled : type] ?? tones[BadgeType.Neutral];
  const knownSize = sizes[size] ? size : BadgeSize.Large;
  const place = { alignSelf: alignment, width: stretch ? ('100%' as const) : undefined };
  return (
    <View testID={testID} style={[styles.pill, sizes[knownSize], place, { backgroundColor: colors[fill] }]}>
      {knownSize !== BadgeSize.XSmall && (
        <Text numberOfLines={1} style={[styles.label, { color: colors[ink], fontSize: fontSizes[knownSize] }]}>
          {label}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { justifyContent: 'center' },
  label: { fontFamily: 'System', fontWeight: '700', textAlign: 'center', textTransform: 'uppercase' },
});
