/*
 * Renders the settings tab from data: `buildSettingsSections` decides which sections and rows an
 * account gets, and `Row` turns each row into an item. A row opens a web page, runs one of the
 * handlers from `useSettingsActions`, or shows a setting. Logout isn't part of that data and stays
 * below the scrolling content. Another screen can have the contact sheet opened through a route
 * parameter, which uses the same handler as the contact row.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Box,
  Divider,
  IconName,
  Switch,
  Text,
  TextSize,
  TextVariant,
  Theme,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { useAuth } from '~/app-shell/auth';
import { useAppConfig } from '~/app-shell/trading-config';
import { openUrl } from '~/platform/opener';
import { SettingsItem, SettingsItemSpacing } from '../../components/settings/SettingsItem';
import { SettingsSection } from '../../components/settings/SettingsSection';
import { useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { useFlag } from '../../data/flags/useFlag';
import { useLoader } from '../../data/loader/loaders';
import { useInstrumentsCategoriesQuery } from '../../data/promotions/usePromotions';
import { useContactUsQuery } from '../../data/support/useContactUsQuery';
import { type HomeTabNavigation, type HomeTabParamList } from '../../screen-kit/navigation/routes';
import { useLinkErrorToast } from '../../screen-kit/useLinkErrorToast';
import { buildSettingsSections, type SettingsAction, type SettingsRow } from './buildSettingsSections';
import { useExternalPages } from './useExternalPages';
import { useSettingsActions } from './useSettingsActions';

/** "More" tab with funding, settings, support and logout. */
export function Settings() {
  const { lang, locale } = useLocale();
  const account = useAccount();
  const { logout } = useAuth();
  const { data: user, isLoading: isUserLoading } = useUserExtendedQuery();
  const { data: categories, isLoading: areClassesLoading } = useInstrumentsCategoriesQuery();
  const { isLoading: areContactsLoading } = useContactUsQuery();
  // The loader covers three queries and ends with the slowest. The sections are rendered in the
  // meantime, so the values derived from these queries need fallbacks. The contacts aren't read
  // here, only their loading state.
  useLoader(isUserLoading || areClassesLoading || areContactsLoading);
  const actions = useSettingsActions();
  useOpenContactSheetOnRequest(actions.contact);
  // Shared by the scrolling content and the logout row, so that both keep the same column.
  const columnStyle = { paddingHorizontal: useContentColumnInset() };

  // `hasUsShares` falls back to true only while there are no categories. A loaded list without a
  // matching class, even an empty one, gives false, and then a KGM account is offered the shares.
  // The `useFlag` calls in this object are hooks and must stay unconditional.
  const sections = buildSettingsSections({
    type: account.type,
    division: user?.division,
    locale,
    // Until the asset classes have loaded, assume that the user has US shares, so that the app doesn't offer them
    // again.
    hasUsShares: categories?.availableAssetClasses.some((name) => /equity_us/i.test(name)) ?? true,
    isSpot: account.experience === 'SPOT',
    hubForKgm: useFlag('hubForKgm'),
    pushSettings: useFlag('pushSettings'),
  });
  // The line at the top leaves out what is missing: with the ID 123 but no email yet, it reads
  // "(123)" without a leading space. Section and row titles serve as React keys, so a title may
  // appear once among the sections and once within a section's rows.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={columnStyle}>
        <Box margin={[2, 2, 0]}>
          <Text size={TextSize.size14} variant={TextVariant.Secondary}>
            {[user?.email, account.id && `(${account.id})`].filter(Boolean).join(' ')}
          </Text>
        </Box>
        {sections.map(({ title, icon, rows }) => (
          <SettingsSection key={title} title={lang(title)} icon={icon}>
            {rows.map((row) => (
              <Row key={row.title} row={row} actions={actions} />
            ))}
          </SettingsSection>
        ))}
      </ScrollView>
      <Divider />
      <Box margin={[0, 1]} style={columnStyle}>
        <SettingsItem
          title={lang('log_out')}
          textVariant={TextVariant.Error}
          icon={IconName.Popout}
          onPress={() => void logout()}
        />
      </Box>
    </View>
  );
}

/**
 * Tells the kinds of rows apart by the property they have, which also narrows the type. After the
 * first two checks, only rows with `setting` remain.
 */
function Row({ row, actions }: { row: SettingsRow; actions: Record<SettingsAction, () => void> }) {
  const { lang, zone } = useLocale();
  const pages = useExternalPages();
  const withErrorToast = useLinkErrorToast();
  const title = lang(row.title);

  if ('webPage' in row) {
    // The page is looked up on press. `withErrorToast` receives the promise of the link that is
    // already being opened, and `void` marks the result as deliberately not awaited.
    const open = () => void withErrorToast(openUrl(pages[row.webPage]));
    return <SettingsItem title={title} icon={IconName.Popout} onPress={open} />;
  }
  if ('action' in row) {
    const icon = row.hasPopoutIcon ? IconName.Popout : IconName.ChevronRight;
    return <SettingsItem title={title} icon={icon} onPress={() => actions[row.action]()} />;
  }
  if (row.setting === 'theme') return <LightModeSwitch title={title} />;
  // The remaining setting is the time zone. It's displayed without a press handler, so it can't be
  // changed here.
  return <SettingsItem title={title} subtitle={zone()} spacing={SettingsItemSpacing.SpaceBetween} />;
}

/**
 * The switch keeps no state of its own. It shows the current theme and passes changes to the app
 * configuration, so it moves once the new theme comes back through `useTheme`.
 */
function LightModeSwitch({ title }: { title: string }) {
  const { type } = useTheme();
  const { setTheme } = useAppConfig();
  return (
    <SettingsItem title={title}>
      <Switch
        aria-label={title}
        value={type === Theme.Light}
        onChange={(isLight) => setTheme(isLight ? Theme.Light : Theme.Dark)}
      />
    </SettingsItem>
  );
}

/**
 * Opens the contact sheet if the route parameter `shouldOpenContactUs` is set, then clears the parameter. The
 * parameter is set by the support link in a disabled account's other tabs.
 */
function useOpenContactSheetOnRequest(openContacts: () => void) {
  const { params } = useRoute<RouteProp<HomeTabParamList, 'Settings'>>();
  const navigation = useNavigation<HomeTabNavigation>();
  const isRequested = params?.shouldOpenContactUs;
  // An effect event sees the latest `openContacts` and `navigation` without making them
  // dependencies. Otherwise, a new function on a later render could run the effect again.
  const open = useEffectEvent(() => {
    navigation.setParams({ shouldOpenContactUs: false });
    openContacts();
  });
  // Clearing the parameter makes the request repeatable. It goes from true to false, for which the
  // effect runs again and does nothing, and the next request changes it back to true. If it stayed
  // true, a second request wouldn't change the dependency and the sheet would stay closed.
  useEffect(() => {
    if (isRequested) open();
  }, [isRequested]);
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
