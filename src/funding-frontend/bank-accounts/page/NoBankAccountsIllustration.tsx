/*
 * Draws a bank building with a plus sign for the empty account list, in theme colors except for
 * the white plus. It is hidden from screen readers, so the text next to it must carry the meaning.
 */
import { View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useTheme } from '~/design-system/funding';

export function NoBankAccountsIllustration() {
  const { colors } = useTheme();
  const line = { stroke: colors.borderDark, strokeWidth: 2 };
  // The `viewBox` matches the width and height, so coordinates are layout units. Later shapes
  // cover earlier ones, so the plus must follow its circle.
  return (
    <View aria-hidden>
      <Svg width={168} height={120} viewBox="0 0 168 120" fill="none">
        <Path d="M84 10l60 28H24z" fill={colors.fieldPrimary} strokeLinejoin="round" {...line} />
        <Circle cx={84} cy={28} r={5} fill={colors.interactivePrimary} />
        {[38, 62, 96, 120].map((x) => (
          <Rect key={x} x={x} y={44} width={10} height={42} fill={colors.backgroundPrimary} {...line} />
        ))}
        <Path d="M28 92h112M20 102h128" strokeLinecap="round" {...line} />
        <Circle cx={142} cy={86} r={16} fill={colors.interactivePrimary} />
        <Path d="M142 79v14M135 86h14" stroke="#fff" strokeWidth={3} strokeLinecap="round" />
      </Svg>
    </View>
  );
}
