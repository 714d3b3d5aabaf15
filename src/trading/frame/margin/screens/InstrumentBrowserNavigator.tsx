/*
 * Runs the instrument browser as a stack of its own, nested in the margin stack. The start page
 * leads to a list directly or through the share CFDs page, and a press on an instrument leaves
 * this stack for the ticket. Each page gets its title from its options, and one shared header
 * draws it together with the back and close buttons.
 */
import { type NavigationProp } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { useLocale } from '~/design-system';
import { type InstrumentListId, instrumentListTranslationsMap } from '../../../data/enumerations/instrumentLists';
import { InstrumentBrowser, InstrumentBrowserList, ShareCfdsBrowser } from '../../../markets/instrument-browser';
import { useCloseScreen } from '../../../screen-kit/navigation/removeRoute';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { screenLayout } from '../../navigation/screenLayout';
import { useGoBackOnEscape } from '../../navigation/useGoBackOnEscape';
import { InstrumentBrowserHeader } from './InstrumentBrowserHeader';

/**
 * Only the list page takes a parameter. Its `listId` selects both the content and the translated
 * title, so it must be a key of `instrumentListTranslationsMap`.
 */
type InstrumentBrowserRoutes = {
  InstrumentBrowser: undefined;
  ShareCfdsBrowser: undefined;
  InstrumentBrowserList: { listId: InstrumentListId };
};
type PageProps<Name extends keyof InstrumentBrowserRoutes> = NativeStackScreenProps<InstrumentBrowserRoutes, Name>;

/**
 * Created once at module level: a stack created during rendering would be a new component type
 * each time, and its pages would lose their state.
 */
const Stack = createNativeStackNavigator<InstrumentBrowserRoutes>();

/** The ticket is a route of the parent stack, so it opens above the whole instrument browser. */
const createTicketOpener = (navigation: object) => (symbol: string, name: string) =>
  (navigation as NavigationProp<MarginStackParamList>).navigate('Ticket', { symbol, name });

/**
 * List and share CFD presses stay in this stack. `Ticket` is not one of its routes, so React
 * Navigation passes that action up to the parent, which is why the opener needs a cast to the
 * parent's type.
 */
function InstrumentBrowserScreenWrapper({ navigation }: PageProps<'InstrumentBrowser'>) {
  useGoBackOnEscape();
  return (
    <InstrumentBrowser
      onItemPress={(listId) => navigation.navigate('InstrumentBrowserList', { listId })}
      onShareCfdsPress={() => navigation.navigate('ShareCfdsBrowser')}
      onInstrumentPress={createTicketOpener(navigation)}
    />
  );
}

/**
 * Opens the same list route as the start page does, so going back from a list returns to whichever
 * of the two pages opened it.
 */
function ShareCfdsBrowserScreenWrapper({ navigation }: PageProps<'ShareCfdsBrowser'>) {
  useGoBackOnEscape();
  return <ShareCfdsBrowser onItemPress={(listId) => navigation.navigate('InstrumentBrowserList', { listId })} />;
}

function InstrumentBrowserListScreenWrapper({ navigation, route }: PageProps<'InstrumentBrowserList'>) {
  useGoBackOnEscape();
  return <InstrumentBrowserList listId={route.params.listId} onInstrumentPress={createTicketOpener(navigation)} />;
}

/** Nested stack with the pages of the instrument browser. The close button closes all of them. */
export function InstrumentBrowserNavigator() {
  const { lang } = useLocale();
  // Called here, outside the nested stack, so it refers to the browser's own route in the parent.
  // Called inside a page, it would refer to that page instead.
  const close = useCloseScreen();
  // Shared by all pages through `screenOptions`. The page's own options decide what differs: a
  // missing title becomes an empty one, and only an explicit `false` for `headerBackVisible`
  // removes the back button.
  const header: NativeStackNavigationOptions['header'] = ({ navigation, options }) => (
    <InstrumentBrowserHeader
      title={options.title ?? ''}
      onClose={close}
      // Checks `headerBackVisible` instead of the header's `back` prop, because `back` is also set on the first page,
      // where going back would close the whole instrument browser.
      onBack={options.headerBackVisible === false ? undefined : () => navigation.goBack()}
    />
  );
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={{ header }}>
      <Stack.Screen
        name="InstrumentBrowser"
        component={InstrumentBrowserScreenWrapper}
        options={{ title: lang('discover'), headerBackVisible: false }}
      />
      <Stack.Screen
        name="ShareCfdsBrowser"
        component={ShareCfdsBrowserScreenWrapper}
        options={{ title: lang('equities'), gestureEnabled: true }}
      />
      <Stack.Screen
        name="InstrumentBrowserList"
        component={InstrumentBrowserListScreenWrapper}
        options={({ route }) => ({
          title: lang('browse_list', { name: lang(instrumentListTranslationsMap[route.params.listId]) }),
          gestureEnabled: true,
        })}
      />
    </Stack.Navigator>
  );
}
