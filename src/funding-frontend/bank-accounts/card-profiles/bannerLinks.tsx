import { StyleSheet } from 'react-native';
import { useLocale } from '~/design-system';
import { Color, Text, TextSize, TextWeight } from '~/design-system/funding';
import { BannerActionType, useBannerDispatch, useNavigate } from '~/page-kit';
import { browser } from '~/platform/browser';
import { DEPOSIT_PATH } from '../../core/settings/constants';
import { useRedirects } from '../../core/ui/useRedirects';
import { type FundingMessage } from '../../translations';

type LinkProps = { bannerId: string; message: FundingMessage };

/** Link below the banner text. */
export function BannerActionLink({ message, action }: { message: FundingMessage; action: () => void }) {
  const { lang } = useLocale();
  return (
    <Text size={TextSize.size12} weight={TextWeight.Medium} onPress={action} style={styles.link}>
      {lang(message).toUpperCase()}
    </Text>
  );
}

/** Link that opens another page and closes the banner. */
export function RepeatTransactionBannerActionLink({
  bannerId,
  message,
  redirectPath = DEPOSIT_PATH,
}: LinkProps & { redirectPath?: string }) {
  const dispatch = useBannerDispatch();
  const navigate = useNavigate();
  const go = () => {
    dispatch({ type: BannerActionType.REMOVE_BANNER, payload: bannerId });
    navigate(redirectPath);
  };
  return <BannerActionLink message={message} action={go} />;
}
export { RepeatTransactionBannerActionLink as DepositAgainBannerActionLink };

/** Link that opens an external page or the app, and closes the banner. */
export function RedirectToBannerActionLink({ bannerId, message, redirectPath }: LinkProps & { redirectPath: string }) {
  const dispatch = useBannerDispatch();
  const { redirectTo } = useRedirects();
  const go = () => {
    dispatch({ type: BannerActionType.REMOVE_BANNER, payload: bannerId });
    if (!browser.openApp(redirectPath)) void redirectTo(redirectPath);
  };
  return <BannerActionLink message={message} action={go} />;
}

const styles = StyleSheet.create({
  // Doesn't depend on the theme, because banners are dark in both themes.
  link: { alignSelf: 'flex-start', marginTop: 12, marginLeft: 32, color: Color.greyBlue400 },
});
