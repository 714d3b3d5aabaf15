/*
 * Draws two decorative SVG pictures: a building and a phone-like frame joined by a dashed line
 * with a check mark, and two overlapping pills. Colors follow the current theme, and the
 * `aria-hidden` wrappers keep both out of the accessibility tree, so nothing important may be
 * conveyed by them alone.
 */
import { View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Theme, useTheme } from '~/design-system/funding';

export function BankLinkIllustration() {
  const { colors } = useTheme();
  // Spread last onto the outlined shapes, so its stroke and width would override the same props
  // set before it.
  const line = { stroke: colors.borderDark, strokeWidth: 2 };
  return (
    <View aria-hidden>
      <Svg width={200} height={88} viewBox="0 0 200 88" fill="none">
        <Path d="M34 14l28 14H6z" fill={colors.fieldPrimary} strokeLinejoin="round" {...line} />
        <Path d="M14 34v26M28 34v26M40 34v26M54 34v26M6 68h56" strokeLinecap="round" {...line} />
        <Path d="M74 44h52" stroke={colors.interactivePrimary} strokeWidth={2} strokeDasharray="5 5" />
        <Circle cx={100} cy={44} r={15} fill={colors.interactivePrimary} />
        <Path d="M93 44l5 5 9-10" stroke="#fff" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
        <Rect x={142} y={8} width={40} height={70} rx={7} fill={colors.fieldPrimary} {...line} />
        <Path d="M150 58l8-10 7 6 9-14" stroke={colors.interactivePrimary} strokeWidth={2.5} strokeLinecap="round" />
      </Svg>
    </View>
  );
}

export function BankLinkLogo() {
  // Every theme type other than Light gets the pale stroke.
  const strokeColor = useTheme().type === Theme.Light ? '#1d2733' : '#e6eaf0';
  return (
    <View aria-hidden>
      <Svg width={44} height={24} viewBox="0 0 44 24" fill="none" stroke={strokeColor} strokeWidth={3}>
        <Rect x={3} y={5} width={22} height={14} rx={7} />
        <Rect x={19} y={5} width={22} height={14} rx={7} />
      </Svg>
    </View>
  );
}
