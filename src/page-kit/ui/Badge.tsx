import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '~/design-system/funding-ui-kit';

export const BadgeType = {
  Green: 'green',
  Yellow: 'yellow',
  Blue: 'blue',
  Grey: 'grey',
  Red: 'red',
  Orange: 'orange',
} as const;
export type BadgeType = (typeof BadgeType)[keyof typeof BadgeType];

const badgeColors = {
  green: { fill: 'backgroundSuccessSupport', textColor: 'fontSuccessOnSupport' },
  yellow: { fill: 'backgroundAlertSupport', textColor: 'fontAlertOnSupport' },
  blue: { fill: 'backgroundInfoSupport', textColor: 'fontInfoOnSupport' },
  grey: { fill: 'backgroundNeutral', textColor: 'fontNeutral' },
  red: { fill: 'backgroundErrorSupport', textColor: 'fontErrorOnSupport' },
  orange: { fill: 'interactiveAlert', textColor: 'fontDark' },
} as const satisfies Record<BadgeType, object>;

type Props = {
  label: string;
  type: BadgeType;
  /** Whether to show a smaller badge with a larger font, for the header of an account list. */
  isAccountsHeaderBadge?: boolean;
  stretch?: boolean;
};

/** Small coloured label, for example for an account type or the status of a payment. */
export function Badge({ label, type, isAccountsHeaderBadge = false, stretch = false }: Props) {
  const { colors } = useTheme();
  const { fill, textColor } = badgeColors[type] ?? badgeColors.blue;
  const [chip, size] = isAccountsHeaderBadge ? [styles.compact, styles.large] : [styles.regular, styles.small];
  return (
    <View style={[styles.chip, chip, stretch && styles.stretched, { backgroundColor: colors[fill] }]}>
      <Text numberOfLines={1} style={[styles.label, size, { color: colors[textColor] }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 20, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center', alignSelf: 'center' },
  regular: { minWidth: 52, borderRadius: 4 },
  compact: { minWidth: 40, borderRadius: 2 },
  stretched: { alignSelf: 'stretch' },
  label: { fontFamily: 'System', fontWeight: '700', textTransform: 'uppercase', textAlign: 'center' },
  small: { fontSize: 10 },
  large: { fontSize: 12 },
});
