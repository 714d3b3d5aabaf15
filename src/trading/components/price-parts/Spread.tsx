import { StyleSheet } from 'react-native';
import { getShadowCss, ShadowToken, TextSize, useLocale, useTheme } from '~/design-system';
import { derive, type Live } from '../../screen-kit/live/Figure';
import { LiveText } from '../../screen-kit/live/LiveText';

/** How far an instrument's two prices lie apart, in pips. */
export function Spread({ spread }: { spread: Live<number> }) {
  const { num } = useLocale();
  const { colors, shadows } = useTheme();
  const write = (pips: number) => num(pips, 1);
  return (
    <LiveText
      text={derive([spread], write)}
      size={TextSize.size12}
      lineHeight={14 / 12}
      style={[
        styles.bubble,
        { backgroundColor: colors.backgroundPrimary },
        getShadowCss(shadows[ShadowToken.SoftSmall]),
      ]}
    />
  );
}

const styles = StyleSheet.create({ bubble: { paddingHorizontal: 3, borderRadius: 4 } });
