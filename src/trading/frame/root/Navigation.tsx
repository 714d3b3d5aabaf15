import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useLocale, useTheme } from '~/design-system';
import { getAccountKey } from '../../data/account/getAccountKey';
import { useAccount } from '../../data/account/AccountProvider';
import { useInstrumentListsQuery } from '../../data/instruments/useInstrumentListsQuery';
import { AccountsDrawer } from '../account/AccountsDrawer';
import { GlobalToastsOverlay } from '../toasts/GlobalToastsRenderer';
import { useBrowserBackButton } from '../navigation/useBrowserBackButton';
import { useNavigationTracking } from '../tracking/useNavigationTracking';
import { AccountScreen } from './AccountScreen';

export const Drawer = createDrawerNavigator<{ Root: undefined }>();
const Stack = createNativeStackNavigator<{ Account: undefined }>();

/** Fonts for the navigation library's headers, the same as in the rest of the app. */
const navigationFonts = {
  regular: { fontFamily: 'System', fontWeight: '400' },
  medium: { fontFamily: 'System', fontWeight: '500' },
  bold: { fontFamily: 'System', fontWeight: '600' },
  heavy: { fontFamily: 'System', fontWeight: '700' },
} as const;

function RootScreen() {
  const account = useAccount();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, orientation: 'portrait', animation: 'none' }}>
      <Stack.Screen
        name="Account"
        component={AccountScreen}
        // When the user switches accounts, removes all screens of the previous account and starts with the home screen.
        navigationKey={getAccountKey(account)}
      />
    </Stack.Navigator>
  );
}

/** Renders the accounts drawer, the screens of the selected account, and the toasts above them. */
export function Navigation() {
  const { navigation, colors } = useTheme();
  const { lang } = useLocale();
  // Loads the instrument lists and keeps them cached while the app is open.
  useInstrumentListsQuery();
  const { ref, onReady, onStateChange } = useNavigationTracking();
  useBrowserBackButton(ref);
  return (
    <>
      <NavigationContainer
        ref={ref}
        onReady={onReady}
        onStateChange={onStateChange}
        // The host controls the URL, so tabs must not become links.
        linking={{ enabled: false, prefixes: [] }}
        documentTitle={{ enabled: false }}
        theme={{
          ...navigation,
          fonts: navigationFonts,
          colors: { ...navigation.colors, notification: colors.colorPrimary },
        }}
      >
        <Drawer.Navigator
          drawerContent={({ navigation: drawer }) => <AccountsDrawer closeDrawer={() => drawer.closeDrawer()} />}
          screenOptions={{ headerShown: false, drawerType: 'front', overlayAccessibilityLabel: lang('close') }}
        >
          <Drawer.Screen name="Root" component={RootScreen} />
        </Drawer.Navigator>
      </NavigationContainer>
      <GlobalToastsOverlay routes={ref} />
    </>
  );
}
