/*
 * Shows a live spread in a small rounded bubble with a themed background and shadow. The number is
 * formatted inside `derive`, so the text follows the live value.
 */
import { StyleSheet, View } from 'react-native';
import { getShadowCss, ShadowToken, TextSize, useLocale, useTheme } from '~/design-system';
import { derive, type Live } from '../live/Figure';
import { flat } from '../live/flat';
import { LiveText } from '../live/LiveText';

/** How far an instrument's two prices lie apart, in pips. */
export function Spread({ spread }: { spread: Live<number> }) {
  const { num } = useLocale();
  const { colors, shadows } = useTheme();
  // Goes through the locale's formatter, unlike the daily change, whose `toFixed` writes a decimal
  // point in any language.
  const write = (pips: number) => num(pips, 1);
  return (
    <View
      style={[
        styles.bubble,
        flat,
        { backgroundColor: colors.backgroundPrimary },
        getShadowCss(shadows[ShadowToken.SoftSmall]),
      ]}
    >
      <LiveText text={derive([spread], write)} size={TextSize.size12} lineHeight={14 / 12} />
    </View>
  );
}

const styles = StyleSheet.create({ bubble: { paddingHorizontal: 3, borderRadius: 4 } });
