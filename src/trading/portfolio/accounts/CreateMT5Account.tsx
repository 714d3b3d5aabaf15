/*
 * Fills the safe area with a static message whose only button opens a web page of the current
 * desk. The address is read from the environment at the time of rendering, so it follows the desk.
 */
import { View } from 'react-native';
import { GridBasis, IllustrationName, StaticMessage, useLocale, useTheme } from '~/design-system';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { useLinkErrorToast } from '../../screen-kit/useLinkErrorToast';

/** Message for users whose accounts can't be traded in this app, with a link for creating an MT5 account. */
export const CreateMT5Account = withSafeArea(() => {
  // `locale` is needed for the upper-case button title, because the rules differ by language:
  // Turkish turns `i` into `İ`, not `I`.
  const { lang, locale } = useLocale();
  const { currentDesk } = useEnvironment();
  const withErrorToast = useLinkErrorToast();
  const { backgroundSecondary } = useTheme().colors;
  // The two parts of the address are joined without a separator, so the slash between them must
  // come from the settings.
  return (
    <View style={{ flex: 1, justifyContent: 'center', padding: 3 * GridBasis, backgroundColor: backgroundSecondary }}>
      <StaticMessage
        illustrationName={IllustrationName.Crossroads}
        illustrationWidth={164}
        illustrationHeight={243}
        primaryMessage={lang('mt5_account_app_works_with_mt5')}
        secondaryMessage={lang('mt5_account_not_supported')}
        actionButtonTitle={lang('mt5_create_account').toLocaleUpperCase(locale)}
        onPressCallback={() => void withErrorToast(openUrl(currentDesk.uri + currentDesk.myAccount))}
      />
    </View>
  );
});
