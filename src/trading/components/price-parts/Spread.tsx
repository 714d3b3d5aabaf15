import { StyleSheet } from 'react-native';
import { getShadowCss, ShadowToken, TextSize, useLocale, useTheme } from '~/design-system';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { type PriceDesign } from './PriceDesign';
import { useMaxPriceFontScale } from './useMaxPriceFontScale';

const designVariants = {
  current: { size: TextSize.size12, lineHeight: 14 / 12, shadow: ShadowToken.SoftSmall },
  vintage: { size: TextSize.size10, lineHeight: 14 / 10, shadow: ShadowToken.HardSmall },
} satisfies Record<PriceDesign, object>;

type Props = { spread: MaybeLive<number>; design?: PriceDesign };

/** Difference between the bid and ask prices, in pips. */
export function Spread({ spread, design = 'current' }: Props) {
  const { num } = useLocale();
  const { colors, shadows } = useTheme();
  const { size, lineHeight, shadow } = designVariants[design];
  const formatSpread = (pips: number) => num(pips, 1);
  return (
    <LiveText
      text={derive([spread], formatSpread)}
      size={size}
      lineHeight={lineHeight}
      maxFontSizeMultiplier={useMaxPriceFontScale()}
      style={[styles.bubble, { backgroundColor: colors.backgroundPrimary }, getShadowCss(shadows[shadow])]}
    />
  );
}

const styles = StyleSheet.create({ bubble: { paddingHorizontal: 3, borderRadius: 4 } });
