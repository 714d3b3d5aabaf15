import { type NavigationProp } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { useLocale } from '~/design-system';
import { type InstrumentListId, instrumentListTranslationsMap } from '../../../data/enumerations/instrumentLists';
import { InstrumentBrowser, InstrumentBrowserList, ShareCfdsBrowser } from '../../../markets/browser';
import { useLeave } from '../../../screen-kit/navigation/leaveRoute';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { screenLayout } from '../../navigation/stacking';
import { useEscape } from '../../navigation/useEscape';
import { InstrumentBrowserHeader } from './InstrumentBrowserHeader';

type Routes = {
  InstrumentBrowser: undefined;
  ShareCfdsBrowser: undefined;
  InstrumentBrowserList: { listId: InstrumentListId };
};
type Page<Name extends keyof Routes> = NativeStackScreenProps<Routes, Name>;

const Stack = createNativeStackNavigator<Routes>();

/** The ticket is a route of the stack around this one, so it opens above the whole browser. */
const ticketOpener = (navigation: object) => (symbol: string, name: string) =>
  (navigation as NavigationProp<MarginStackParamList>).navigate('Ticket', { symbol, name });

function InstrumentBrowserScreenWrapper({ navigation }: Page<'InstrumentBrowser'>) {
  useEscape();
  return (
    <InstrumentBrowser
      onItemPress={(listId) => navigation.navigate('InstrumentBrowserList', { listId })}
      onShareCfdsPress={() => navigation.navigate('ShareCfdsBrowser')}
      onInstrumentPress={ticketOpener(navigation)}
    />
  );
}

function ShareCfdsBrowserScreenWrapper({ navigation }: Page<'ShareCfdsBrowser'>) {
  useEscape();
  return <ShareCfdsBrowser onItemPress={(listId) => navigation.navigate('InstrumentBrowserList', { listId })} />;
}

function InstrumentBrowserListScreenWrapper({ navigation, route }: Page<'InstrumentBrowserList'>) {
  useEscape();
  return <InstrumentBrowserList listId={route.params.listId} onInstrumentPress={ticketOpener(navigation)} />;
}

/** Where the user discovers instruments: a small stack of pages that closes as a whole. */
export function InstrumentBrowserNavigator() {
  const { lang } = useLocale();
  const close = useLeave();
  const header: NativeStackNavigationOptions['header'] = ({ navigation, options }) => (
    <InstrumentBrowserHeader
      title={options.title ?? ''}
      onClose={close}
      // The stack's own `back` would also lead to the screen beneath the browser.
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
