/*
 * Runs the watchlist selector as a small nested stack with a main page and a page for share CFDs.
 * Choosing a list on either page writes it to the navigation store and closes the whole selector.
 * The close function is obtained outside the nested stack and handed to the pages through a
 * context.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createContext, useContext } from 'react';
import { useLocale } from '~/design-system';
import { type AvailableAssetClasses } from '../../../data/enumerations/assetClasses';
import { navigationStore$ } from '../../../data/navigation/navigationStore';
import { screenComponents } from '../../navigation/screenComponents';
import { HeaderRightButton } from '../../../screen-kit/navigation/HeaderRightButton';
import { useCloseScreen } from '../../../screen-kit/navigation/removeRoute';
import { screenLayout } from '../../navigation/screenLayout';
import { useGoBackOnEscape } from '../../navigation/useGoBackOnEscape';
import { ModalStatusBar } from './ModalStatusBar';

type WatchlistSelectorRoutes = { WatchlistSelectorMain: undefined; ShareCfdsSelector: undefined };
const Stack = createNativeStackNavigator<WatchlistSelectorRoutes>();

/** Provides a function that closes the whole watchlist selector from any of its screens. */
const CloseSelectorContext = createContext<() => void>(() => undefined);

/**
 * Returns a function that creates the press handler for a list. The handler selects the list and closes the selector.
 */
function useSelectWatchlist() {
  // Outside the provider this is the default function that does nothing: the selection would still
  // be stored, but the selector would stay open.
  const close = useContext(CloseSelectorContext);
  // Works in two steps: the outer call happens while a row is drawn and binds its list, and the
  // function it returns runs on the press. Storing the selection in the outer call would select
  // lists during rendering.
  return (selectedWatchlist: AvailableAssetClasses) => () => {
    navigationStore$.setState({ selectedWatchlist });
    close();
  };
}

/**
 * The share CFDs entry is not a list itself, so it opens the second page and leaves the stored
 * selection unchanged.
 */
function WatchlistSelectorMain() {
  const navigation = useNavigation<{ navigate: (route: keyof WatchlistSelectorRoutes) => void }>();
  useGoBackOnEscape();
  return (
    <screenComponents.WatchlistSelector
      onItemPress={useSelectWatchlist()}
      onShareCfdsSelectorPress={() => navigation.navigate('ShareCfdsSelector')}
    />
  );
}

/**
 * Uses the same handler as the main page, so a choice here closes both pages at once and doesn't
 * go back to the main one.
 */
function ShareCfdsSelectorMain() {
  useGoBackOnEscape();
  return <screenComponents.ShareCfdsSelector onItemPress={useSelectWatchlist()} />;
}

/** Lets the user select which list the instruments tab shows. */
export function WatchlistSelectorNavigator() {
  const { lang } = useLocale();
  // Must be called here and not in a page: here it belongs to the selector's route in the parent
  // stack, in a page it would belong to that page alone.
  const close = useCloseScreen();
  const headerRight = () => <HeaderRightButton onPress={close} />;
  // The provider has to surround the navigator for the pages to reach `close`. The main page hides
  // its back button, leaving the close button as its header's only way out.
  return (
    <CloseSelectorContext value={close}>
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
    </CloseSelectorContext>
  );
}
