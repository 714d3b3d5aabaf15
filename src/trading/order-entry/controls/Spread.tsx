/*
 * Draws a spread with precision 1 in a small rounded box. Background and shadow come from the
 * theme at render, while the fixed measures sit in the style sheet, which is made once when the
 * module loads.
 */
import { StyleSheet, View } from 'react-native';
import { getShadowCss, GridBasis, ShadowToken, Text, TextSize, useLocale, useTheme } from '~/design-system';

/** The spread in pips, in a bubble that lets touches through. */
export function Spread({ spread }: { spread: number }) {
  const { num } = useLocale();
  const { colors, shadows } = useTheme();
  return (
    <View
      style={[
        styles.bubble,
        { backgroundColor: colors.backgroundPrimary },
        getShadowCss(shadows[ShadowToken.SoftSmall]),
      ]}
    >
      <Text size={TextSize.size12}>{num(spread, 1)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 0.5 * GridBasis, paddingVertical: 2, borderRadius: 4, pointerEvents: 'none' },
});
