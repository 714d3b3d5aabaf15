import { Platform, StyleSheet, Text, View } from 'react-native';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { BadgeAlignment, BadgeSize, BadgeType } from './enumerations';

export interface BadgeProps {
  /** Displayed in upper case. The smallest size is a dot without text. */
  label?: string;
  type?: BadgeType;
  size?: BadgeSize;
  alignment?: BadgeAlignment;
  stretch?: boolean;
  disabled?: boolean;
  testID?: string;
}

const tones: Record<BadgeType, { fill: ColorRole; textColor: ColorRole }> = {
  [BadgeType.Info]: { fill: 'backgroundInfoSupport', textColor: 'fontInfoOnSupport' },
  [BadgeType.Error]: { fill: 'backgroundErrorSupport', textColor: 'fontErrorOnSupport' },
  [BadgeType.Warning]: { fill: 'backgroundAlertSupport', textColor: 'fontAlertOnSupport' },
  [BadgeType.Success]: { fill: 'backgroundSuccessSupport', textColor: 'fontSuccessOnSupport' },
  [BadgeType.Neutral]: { fill: 'backgroundNeutral', textColor: 'fontNeutral' },
  [BadgeType.Disabled]: { fill: 'backgroundDisabled', textColor: 'fontDisabled' },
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
  const { fill, textColor } = tones[disabled ? BadgeType.Disabled : type] ?? tones[BadgeType.Neutral];
  const validSize = sizes[size] ? size : BadgeSize.Large;
  const alignmentStyle = { alignSelf: alignment, width: stretch ? ('100%' as const) : undefined };
  return (
    <View testID={testID} style={[styles.pill, sizes[validSize], alignmentStyle, { backgroundColor: colors[fill] }]}>
      {validSize !== BadgeSize.XSmall && (
        <Text numberOfLines={1} style={[styles.label, { color: colors[textColor], fontSize: fontSizes[validSize] }]}>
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
