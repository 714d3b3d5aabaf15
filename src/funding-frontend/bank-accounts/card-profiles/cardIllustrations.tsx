import { View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Theme, useTheme } from '~/design-system/funding';

/** Card illustration for coloured backgrounds. */
export function CardIllustration() {
  const isLight = useTheme().type === Theme.Light;
  const [cardColor, detailColor] = isLight ? ['#ffffff', '#2a6df4'] : ['#0e1621', '#8db4ff'];
  return (
    <View aria-hidden>
      <Svg width={56} height={40} viewBox="0 0 56 40">
        <Rect x={1} y={1} width={54} height={38} rx={5} fill={cardColor} />
        <Rect x={1} y={8} width={54} height={7} fill={detailColor} />
        <Rect x={7} y={21} width={10} height={7} rx={1.5} fill={detailColor} opacity={0.6} />
        <Path d="M7 33h14M25 33h8M37 33h10" stroke={detailColor} strokeWidth={2} strokeLinecap="round" />
      </Svg>
    </View>
  );
}

export function NoCardsIllustration() {
  const { colors } = useTheme();
  return (
    <View aria-hidden>
      <Svg width={160} height={112} viewBox="0 0 160 112" fill="none">
        <Rect x={34} y={12} width={104} height={66} rx={8} fill={colors.fieldPrimary} stroke={colors.borderDark} />
        <Rect
          x={16}
          y={30}
          width={104}
          height={66}
          rx={8}
          fill={colors.backgroundPrimary}
          stroke={colors.interactivePrimary}
          strokeWidth={2}
          strokeDasharray="6 5"
        />
        <Path d="M28 66h26M28 80h44" stroke={colors.borderDark} strokeWidth={5} strokeLinecap="round" />
        <Circle cx={124} cy={86} r={16} fill={colors.interactivePrimary} />
        <Path d="M124 79v14M117 86h14" stroke="#fff" strokeWidth={3} strokeLinecap="round" />
      </Svg>
    </View>
  );
}
