/*
 * Draws PayPal's logo from the wallet icon, followed by the name unless `vertical` is set, and
 * presents it to screen readers as one labelled image.
 */
import { StyleSheet, View } from 'react-native';
import { Text, TextSize, TextWeight, Theme, useTheme } from '~/design-system/funding';
import { LineIcon } from './LineIcon';

type Props = {
  height?: number;
  width?: number;
  /** Whether to show only PayPal's symbol, without its name. */
  vertical?: boolean;
  /** Background theme, if it differs from the page's. */
  theme?: Theme;
};

const logoColors = { dark: '#7ab8ff', light: '#1f4e9c' };

export function PaypalLogo({ vertical = false, theme, ...size }: Props) {
  const { type } = useTheme();
  const color = (theme ?? type) === Theme.Dark ? logoColors.dark : logoColors.light;
  // The default size is 32 × 32 for the symbol alone and 80 × 20 with the name. In the latter case
  // the icon uses the height for both sides, so it takes 20 × 20 and leaves the rest of the width
  // to the name.
  const { width = vertical ? 32 : 80, height = vertical ? 32 : 20 } = size;
  return (
    <View role="img" aria-label="PayPal" style={[styles.logo, { width, height }]}>
      <LineIcon name="wallet" color={color} width={vertical ? width : height} height={height} />
      {!vertical && (
        <Text size={TextSize.size14} weight={TextWeight.Bold} style={{ color }}>
          PayPal
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ logo: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
