import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useLocale } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { SortFilterStorageProvider } from '../../portfolio/sort-filter/SortFilterStorageProvider';
import { Home } from '../home/Home';
import { HomeDisabled } from '../home/HomeDisabled';
import { screenComponents } from '../navigation/screenComponents';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { getPresentationOptions, screenLayout } from '../navigation/screenLayout';
import { defaultRouteOptions, fullScreenRouteOptions, sheetRouteOptions } from '../navigation/stackOptions';
import { ModalDrawer } from '../sheets/ModalDrawer';
import { HeaderRightButton } from '../../screen-kit/navigation/HeaderRightButton';
import { PortfolioUpdateManager } from '../portfolio/PortfolioUpdateManager';
import { EditWatchlist } from './screens/EditWatchlist';
import { FullScreenChart } from '../navigation/FullScreenChart';
import { ModifyOrder } from './screens/ModifyOrder';
import { ModifyTrade } from './screens/ModifyTrade';
import { ReduceTrade } from './screens/ReduceTrade';
import { Search } from './screens/Search';
import { LegacyTicket, Ticket } from './screens/Ticket';
import { WatchlistSelectorNavigator } from './screens/WatchlistSelectorNavigator';

const Stack = createNativeStackNavigator<MarginStackParamList>();

const slideFromBottom: NativeStackNavigationOptions = {
  ...fullScreenRouteOptions,
  animation: 'slide_from_bottom',
  gestureEnabled: true,
};
const modalCard: NativeStackNavigationOptions = { ...slideFromBottom, ...getPresentationOptions('modal') };

const renderNothing = () => null;

/** Screens for margin accounts. Disabled accounts only have the home screen and the sheets. */
export function Navigation({ isDisabled = false }: { isDisabled?: boolean }) {
  const { lang } = useLocale();
  const isRestTicket = useFlag('restTicket');
  return (
    <SortFilterStorageProvider>
      <Stack.Navigator screenLayout={screenLayout} screenOptions={defaultRouteOptions}>
        <Stack.Screen name="Home" component={isDisabled ? HomeDisabled : Home} />
        <Stack.Screen name="ModalDrawer" component={ModalDrawer} options={sheetRouteOptions} />
        {!isDisabled && (
          <>
            <Stack.Screen
              name="Ticket"
              component={isRestTicket ? Ticket : LegacyTicket}
              options={fullScreenRouteOptions}
            />
            <Stack.Screen name="EconomicCalendar" component={screenComponents.EconomicCalendarScreen} />
            <Stack.Screen
              name="FullScreenChart"
              component={FullScreenChart}
              options={{ ...fullScreenRouteOptions, orientation: 'all' }}
            />
            <Stack.Screen name="ModifyOrder" component={ModifyOrder} options={fullScreenRouteOptions} />
            <Stack.Screen name="ModifyTrade" component={ModifyTrade} options={fullScreenRouteOptions} />
            <Stack.Screen name="ReduceTrade" component={ReduceTrade} options={fullScreenRouteOptions} />
            <Stack.Screen name="Search" component={Search} options={fullScreenRouteOptions} />
            <Stack.Screen
              name="EditWatchlist"
              component={EditWatchlist}
              options={{
                ...modalCard,
                headerShown: true,
                title: lang('edit_watchlist'),
                headerTitleAlign: 'center',
                headerBackVisible: false,
                headerLeft: renderNothing,
                headerRight: () => <HeaderRightButton />,
              }}
            />
            <Stack.Screen name="WatchlistSelector" component={WatchlistSelectorNavigator} options={modalCard} />
            <Stack.Screen
              name="InstrumentBrowserNavigator"
              component={screenComponents.InstrumentBrowserNavigator}
              options={slideFromBottom}
            />
            <Stack.Screen name="News" component={screenComponents.News} />
            <Stack.Screen name="NewsDetail" component={screenComponents.NewsDetail} />
            <Stack.Screen name="TradersSentiment" component={screenComponents.TradersSentiment} />
            <Stack.Screen name="TradersSentimentMostActive" component={screenComponents.TradersSentimentMostActive} />
            <Stack.Screen
              name="TradersSentimentHottestMarkets"
              component={screenComponents.TradersSentimentHottestMarkets}
            />
            <Stack.Screen name="TradersSentimentTopMovers" component={screenComponents.TradersSentimentTopMovers} />
            <Stack.Screen name="Notifications" component={screenComponents.Notifications} options={slideFromBottom} />
            <Stack.Screen name="SortFilter" component={screenComponents.SortFilter} options={slideFromBottom} />
          </>
        )}
      </Stack.Navigator>
      <PortfolioUpdateManager />
    </SortFilterStorageProvider>
  );
}
