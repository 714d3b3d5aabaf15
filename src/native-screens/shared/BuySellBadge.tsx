/*
 * Shows a short text on a background whose colour depends on the direction of a trade.
 */
import { StyleSheet, View } from 'react-native';
import { Side, Text, type TextSize, TextTransform, TextVariant, TextWeight, useTheme } from '~/design-system/older';

type Props = { direction: string | undefined; children: string; size: TextSize };

export function BuySellBadge({ direction, children, size }: Props) {
  const { colors } = useTheme();
  // Every direction other than `Side.Buy`, including undefined, gets the colour used for sells.
  const backgroundColor = direction === Side.Buy ? colors.colorTrue : colors.fontError;
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text size={size} weight={TextWeight.Bold} variant={TextVariant.Dark} transform={TextTransform.Uppercase}>
        {children}
      </Text>
    </View>
  );
}

/**
 * `alignSelf` keeps the badge as wide as its text instead of stretching it across the parent.
 */
const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', paddingHorizontal: 4, paddingVertical: 1, borderRadius: 2 },
});
