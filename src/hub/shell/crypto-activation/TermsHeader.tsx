/*
 * Renders the top of the terms form: an illustration with the logo below it, the heading and two
 * introductory texts. The window size selects one set of image dimensions and the text sizes. The
 * logo is drawn at its own size and then scaled down to the selected width.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Illustration,
  IllustrationName,
  Logo,
  LogoSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { termsMessages } from './termsMessages';

/**
 * The logo dimensions are those after scaling. They size the box that reserves space for the logo.
 */
const imageSizes = {
  SMALL: { width: 295, height: 247, logoWidth: 84, logoHeight: 24 },
  MEDIUM: { width: 420, height: 340, logoWidth: 112, logoHeight: 32 },
  REGULAR: { width: 500, height: 400, logoWidth: 140, logoHeight: 40 },
};

/** Unscaled width of the logo, in pixels. */
const LOGO_WIDTH = 146;

export function TermsHeader() {
  const { lang } = useLocale();
  const { isSmallOrLess, isMedium } = useResponsive();
  // In a small window, the logo is scaled by 84 / 146, about 0.58. A transform doesn't affect
  // layout, hence the box of 84 by 24 pixels around it.
  const size = imageSizes[isSmallOrLess ? 'SMALL' : isMedium ? 'MEDIUM' : 'REGULAR'];
  const small = isSmallOrLess ? TextSize.size15 : TextSize.size16;
  return (
    <View style={styles.header}>
      <View>
        <Illustration name={IllustrationName.CryptoTrade} width={size.width} height={size.height} />
        <View style={{ width: size.logoWidth, height: size.logoHeight }}>
          <View style={[styles.logo, { transform: [{ scale: size.logoWidth / LOGO_WIDTH }] }]}>
            <Logo size={LogoSize.Strapline} />
          </View>
        </View>
      </View>
      <Text
        role="heading"
        aria-level={1}
        size={isSmallOrLess ? TextSize.size18 : TextSize.size24}
        weight={TextWeight.Medium}
        align={TextAlign.Center}
      >
        {lang(termsMessages.header)}
      </Text>
      <Text size={small} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(termsMessages.description)}
      </Text>
      <Text size={small} align={TextAlign.Center}>
        {lang(termsMessages.toProceed)}
      </Text>
    </View>
  );
}

/**
 * Scaling from the top left corner keeps the logo aligned with its box; the default origin, the
 * centre, would shift it.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 2 * GridBasis, marginBottom: GridBasis },
  logo: { width: LOGO_WIDTH, transformOrigin: 'top left' },
});
