import { StyleSheet, View } from 'react-native';
import { Text, TextAlign, TextSize, TextWeight, Theme, useTheme } from '~/design-system/funding';
import { type MethodIconName, type ProviderLogoName } from './TransferMethodConfig';

/** Provider names, with a colour for each theme. */
const providerLogos: Readonly<Record<ProviderLogoName, { text: string; dark: string; light: string }>> = {
  Autopay: { text: 'autopay', dark: '#8ab4f8', light: '#1f4e9c' },
  Blik: { text: 'blik', dark: '#ff9d8a', light: '#b3261e' },
  Dotpay: { text: 'P24', dark: '#ff8fa3', light: '#b3123b' },
  Ideal: { text: 'iDEAL', dark: '#f5a3d7', light: '#a3136f' },
  MBank: { text: 'mBank', dark: '#6fd3a5', light: '#14805a' },
  Revolut: { text: 'Revolut', dark: '#ffffff', light: '#1a1d21' },
  Truelayer: { text: 'TrueL.', dark: '#b7c4d6', light: '#44566c' },
};

export const isProviderLogo = (icon: MethodIconName): icon is ProviderLogoName => Object.hasOwn(providerLogos, icon);

/** Provider name in place of a logo. Hidden from screen readers, because the method's name is next to it. */
export function ProviderLogo({ name }: { name: ProviderLogoName }) {
  const { text, ...colors } = providerLogos[name];
  const color = useTheme().type === Theme.Dark ? colors.dark : colors.light;
  return (
    <View aria-hidden style={styles.picture}>
      <Text
        size={TextSize.size10}
        weight={TextWeight.Bold}
        align={TextAlign.Center}
        numberOfLines={1}
        allowFontScaling={false}
        style={{ color }}
      >
        {text}
      </Text>
    </View>
  );
}

// As wide as the icons of the other payment methods, including their margins.
const styles = StyleSheet.create({ picture: { width: 44, marginLeft: -10, marginRight: 6 } });
