import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createContext, useContext } from 'react';
import { useLocale } from '~/design-system';
import { type AvailableAssetClasses } from '../../../data/enumerations/assetClasses';
import { navigationStore$ } from '../../../data/navigation/navigationStore';
import { contents } from '../../navigation/contents';
import { HeaderRightButton } from '../../../screen-kit/navigation/HeaderRightButton';
import { useLeave } from '../../../screen-kit/navigation/leaveRoute';
import { screenLayout } from '../../navigation/stacking';
import { useEscape } from '../../navigation/useEscape';
import { ModalStatusBar } from './ModalStatusBar';

type Routes = { WatchlistSelectorMain: undefined; ShareCfdsSelector: undefined };
const Stack = createNativeStackNavigator<Routes>();

/** Closes the whole selector, from either of its screens. */
const CloseContext = createContext<() => void>(() => undefined);

/** Chooses a list and closes the selector. */
function useChoice() {
  const close = useContext(CloseContext);
  return (selectedWatchlist: AvailableAssetClasses) => () => {
    navigationStore$.setState({ selectedWatchlist });
    close();
  };
}

function WatchlistSelectorMain() {
  const navigation = useNavigation<{ navigate: (route: keyof Routes) => void }>();
  useEscape();
  return (
    <contents.WatchlistSelector
      onItemPress={useChoice()}
      onShareCfdsSelectorPress={() => navigation.navigate('ShareCfdsSelector')}
    />
  );
}

function ShareCfdsSelectorMain() {
  useEscape();
  return <contents.ShareCfdsSelector onItemPress={useChoice()} />;
}

/** Where the user picks the list of the instruments tab. */
export function WatchlistSelectorNavigator() {
  const { lang } = useLocale();
  const close = useLeave();
  const headerRight = () => <HeaderRightButton onPress={close} />;
  return (
    <CloseContext value={close}>
      <ModalStatusBar />
      <Stack.Navigator screenLayout={screenLayout} screenOptions={{ headerRight, headerTitleAlign: 'center' }}>
        <Stack.Screen
          name="WatchlistSelectorMain"
          component={WatchlistSelectorMain}
          options={{ title: lang('select_watchlist'), headerBackVisible: false, headerLeft: () => null }}
        />
        <Stack.Screen
          name="ShareCfdsSelector"
          component={ShareCfdsSelectorMain}
          options={{ title: lang('equities'), headerBackButtonDisplayMode: 'minimal' }}
        />
      </Stack.Navigator>
    </CloseContext>
  );
}
