import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useLocale } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { SortFilterStorageProvider } from '../../portfolio/sort-filter/SortFilterStorageProvider';
import { Home } from '../home/Home';
import { HomeDisabled } from '../home/HomeDisabled';
import { contents } from '../navigation/contents';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { presented, screenLayout } from '../navigation/stacking';
import { everyRoute, fullScreen, sheet } from '../navigation/stackOptions';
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

const fromBottom: NativeStackNavigationOptions = {
  ...fullScreen,
  animation: 'slide_from_bottom',
  gestureEnabled: true,
};
const card: NativeStackNavigationOptions = { ...fromBottom, ...presented('modal') };

const nothing = () => null;

/** The screens of a margin account. A disabled one has its home and the sheets, nothing that trades. */
export function Navigation({ isDisabled = false }: { isDisabled?: boolean }) {
  const { lang } = useLocale();
  const isRestTicket = useFlag('restTicket');
  return (
    <SortFilterStorageProvider>
      <Stack.Navigator screenLayout={screenLayout} screenOptions={everyRoute}>
        <Stack.Screen name="Home" component={isDisabled ? HomeDisabled : Home} />
        <Stack.Screen name="ModalDrawer" component={ModalDrawer} options={sheet} />
        {!isDisabled && (
          <>
            <Stack.Screen name="Ticket" component={isRestTicket ? Ticket : LegacyTicket} options={fullScreen} />
            <Stack.Screen name="EconomicCalendar" component={contents.EconomicCalendarScreen} />
            <Stack.Screen
              name="FullScreenChart"
              component={FullScreenChart}
              options={{ ...fullScreen, orientation: 'all' }}
            />
            <Stack.Screen name="ModifyOrder" component={ModifyOrder} options={fullScreen} />
            <Stack.Screen name="ModifyTrade" component={ModifyTrade} options={fullScreen} />
            <Stack.Screen name="ReduceTrade" component={ReduceTrade} options={fullScreen} />
            <Stack.Screen name="Search" component={Search} options={fullScreen} />
            <Stack.Screen
              name="EditWatchlist"
              component={EditWatchlist}
              options={{
                ...card,
                headerShown: true,
                title: lang('edit_watchlist'),
                headerTitleAlign: 'center',
                headerBackVisible: false,
                headerLeft: nothing,
                headerRight: () => <HeaderRightButton />,
              }}
            />
            <Stack.Screen name="WatchlistSelector" component={WatchlistSelectorNavigator} options={card} />
            <Stack.Screen
              name="InstrumentBrowserNavigator"
              component={contents.InstrumentBrowserNavigator}
              options={fromBottom}
            />
            <Stack.Screen name="News" component={contents.News} />
            <Stack.Screen name="NewsDetail" component={contents.NewsDetail} />
            <Stack.Screen name="TradersSentiment" component={contents.TradersSentiment} />
            <Stack.Screen name="TradersSentimentMostActive" component={contents.TradersSentimentMostActive} />
            <Stack.Screen name="TradersSentimentHottestMarkets" component={contents.TradersSentimentHottestMarkets} />
            <Stack.Screen name="TradersSentimentTopMovers" component={contents.TradersSentimentTopMovers} />
            <Stack.Screen name="Notifications" component={contents.Notifications} options={fromBottom} />
            <Stack.Screen name="SortFilter" component={contents.SortFilter} options={fromBottom} />
          </>
        )}
      </Stack.Navigator>
      <PortfolioUpdateManager />
    </SortFilterStorageProvider>
  );
}
