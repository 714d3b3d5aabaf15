/*
 * Gives users who come back from PayPal in the phone's browser a way into the app. The path of the
 * current page determines the link that the button opens. If there is no such link or the app
 * can't be opened, the browser goes to the hub instead, so the button leads somewhere in both
 * cases.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Logo,
  LogoSize,
  LogoVariant,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/funding';
import { browser } from '~/platform/browser';
import { commonMessages } from '../../core/locales/commonMessages';
import { useSettings } from '../../core/settings/SettingsProvider';
import { message } from '../../translations';
import { PaypalLogo } from '../methods/PaypalLogo';
import { getReturnToAppLink } from './paypalStatus';

/**
 * Page in the phone's browser for users who return from PayPal. Its button opens the app, where the deposit continues
 * automatically.
 */
export function PaypalMobileConfirmationScreen({ pathname }: { pathname: string }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { hubBaseUrl } = useSettings().paths;
  const returnToApp = () => {
    const link = getReturnToAppLink(pathname);
    // The order matters: `openApp` is tried only with a link, and its result decides whether the
    // fallback is needed. When the app does open, this page stays as it is.
    if (!link || !browser.openApp(link)) browser.replacePage(`${hubBaseUrl}/`);
  };
  // The background colours are set inline because they come from the current theme, which isn't
  // known when the style sheet is created.
  return (
    <View style={styles.page}>
      <View style={[styles.header, { backgroundColor: colors.backgroundPrimary }]}>
        <View style={styles.logo}>
          <Logo size={LogoSize.Small} variant={LogoVariant.Obvious} />
        </View>
      </View>
      <View style={[styles.body, { backgroundColor: colors.backgroundSecondary }]}>
        <PaypalLogo width={100} height={25} />
        <Text size={TextSize.size16} variant={TextVariant.Secondary} align={TextAlign.Center} style={styles.text}>
          {lang(message('paypal.goBackToApp'))}
        </Text>
        <View style={styles.button}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Large}
            title={lang(commonMessages.continue)}
            onPress={returnToApp}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The full page height lets the body fill what remains below the header. The button is 330 wide
 * but shrinks on screens that are too narrow for it.
 */
const styles = StyleSheet.create({
  page: { height: '100%' },
  header: { height: 64, alignItems: 'flex-start', paddingVertical: 2 * GridBasis, paddingHorizontal: GridBasis },
  logo: { width: 34, height: 32 },
  body: { flex: 1, alignItems: 'center', paddingTop: 4 * GridBasis, paddingHorizontal: 2 * GridBasis },
  text: { marginTop: 2 * GridBasis },
  button: { width: 330, maxWidth: '100%', marginTop: 5 * GridBasis, marginHorizontal: GridBasis },
});
