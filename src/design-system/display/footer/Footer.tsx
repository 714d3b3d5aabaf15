import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '../../foundations/logo/Logo';
import { LogoVariant } from '../../foundations/logo/LogoVariant';
import { TextAlign, TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { ThemeZone } from '../../foundations/theme/zones';
import { FooterText } from './FooterText';

export interface FooterProps {
  /** Small print. */
  content?: string;
  /** Displayed after the small print. */
  children?: ReactNode;
  hideLogo?: boolean;
}

/** Page footer with the logo and the small print, side by side in very wide windows. */
export function Footer({ content, children, hideLogo = false }: FooterProps) {
  const { colors, zone } = useTheme();
  const isWide = zone.layout.width >= ThemeZone.sizes.xLarge;
  return (
    <View style={[styles.band, isWide && styles.wideBand, { backgroundColor: colors.backgroundTertiary }]}>
      {!hideLogo && (
        <View style={isWide ? styles.logoColumn : styles.logoLine}>
          <View style={[styles.logo, isWide && styles.centred]}>
            <Logo variant={LogoVariant.Subtle} />
          </View>
        </View>
      )}
      <View style={[styles.texts, isWide && styles.textsColumn]}>
        {!!content && (
          <FooterText>
            <Text size={TextSize.size11} align={TextAlign.Justify} variant={TextVariant.Secondary}>
              {content}
            </Text>
          </FooterText>
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', flexWrap: 'wrap', width: '100%', padding: 24 },
  wideBand: { flexWrap: 'nowrap', padding: 16 },
  logoLine: { flexBasis: '100%', paddingBottom: 12 },
  logoColumn: { flexBasis: '20%' },
  logo: { width: 128, height: 30 },
  centred: { margin: 'auto' },
  texts: {
    flexBasis: '100%',
    justifyContent: 'space-between',
    width: '100%',
    maxWidth: '80%',
    marginHorizontal: 'auto',
  },
  textsColumn: { flexBasis: '80%' },
});
