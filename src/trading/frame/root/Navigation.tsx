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

/** The bars that the navigation draws itself write like everything else. */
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
        // Another account begins at its home: nothing of one account's screens may be left in another's.
        navigationKey={getAccountKey(account)}
      />
    </Stack.Navigator>
  );
}

/** The accounts in a drawer, the selected one's screens in front of it, and notices above everything. */
export function Navigation() {
  const { navigation, colors } = useTheme();
  const { lang } = useLocale();
  // The named lists stay loaded as long as the app is open.
  useInstrumentListsQuery();
  const { ref, onReady, onStateChange } = useNavigationTracking();
  useBrowserBackButton(ref);
  return (
    <>
      <NavigationContainer
        ref={ref}
        onReady={onReady}
        onStateChange={onStateChange}
        // The address belongs to the host: no tab is a link to another one.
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
