import {
  type CompositeNavigationProp,
  type NavigationProp,
  type NavigatorScreenParams,
  type TabNavigationState,
} from '@react-navigation/native';
import { type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type OrderType, type Side } from '~/design-system';
import { type SpotList } from '../../data/enumerations/portfolioTabs';

/** Tabs on the home screen of a margin account. */
export type HomeTabParamList = {
  Instruments: { screen?: string } | undefined;
  /**
   * `selectedIndex` selects one of the portfolio's lists and is then reset. For spot accounts, `screen` contains the
   * name of the list.
   */
  Portfolio: { selectedIndex?: number; screen?: SpotList } | undefined;
  Labs: undefined;
  Settings: { shouldOpenContactUs?: boolean } | undefined;
};

/** Routes of a margin account. */
export type MarginStackParamList = {
  Home: NavigatorScreenParams<HomeTabParamList> | undefined;
  /** `lastActiveScreen` is the route from which the ticket was opened. */
  Ticket: { symbol: string; name: string; side?: Side; lastActiveScreen?: string };
  EconomicCalendar: undefined;
  /** `source` tells analytics from where the chart was opened. */
  FullScreenChart: { symbol: string; source?: string };
  /** If `popBack` is true, closing the screen returns to the previous one, otherwise to the portfolio. */
  ModifyOrder: { orderId: string; popBack?: boolean };
  ModifyTrade: { tradeId: string; popBack?: boolean };
  ReduceTrade: { tradeId: string; popBack?: boolean };
  /** `sheet` is the key of a sheet that was opened with `openSheet`. The sheet's data isn't part of the route. */
  ModalDrawer: { sheet: number };
  Search: undefined;
  EditWatchlist: undefined;
  WatchlistSelector: undefined;
  InstrumentBrowserNavigator: undefined;
  News: undefined;
  NewsDetail: { item: unknown };
  TradersSentiment: undefined;
  TradersSentimentMostActive: undefined;
  TradersSentimentHottestMarkets: undefined;
  TradersSentimentTopMovers: undefined;
  Notifications: undefined;
  SortFilter: { title?: string } | undefined;
};

/** Routes of a spot account. */
export type SpotStackParamList = Pick<MarginStackParamList, 'Home' | 'FullScreenChart' | 'ModalDrawer'> & {
  /** `unPermittedOrderTypes` contains what the service refuses for the holding that is being sold. */
  Ticket: MarginStackParamList['Ticket'] & { unPermittedOrderTypes?: readonly string[] };
  ModifyOrder: { orderId: string; side: Side; orderType: OrderType; symbol: string };
  ModifyRiskManagement: { tradeId: string; symbol: string };
};

export type MarginNavigation = NativeStackNavigationProp<MarginStackParamList>;

/**
 * The part of the navigation object that opens sheets and closes screens. It is the same for margin and spot accounts.
 */
export type SharedNavigation = Pick<MarginNavigation, 'dispatch' | 'canGoBack' | 'addListener'> & {
  /** Margin and spot accounts have different routes. */
  navigate: (...route: never[]) => void;
};

export type SpotNavigation = Pick<NativeStackNavigationProp<SpotStackParamList>, 'navigate'> &
  Omit<SharedNavigation, 'navigate'>;

export type HomeTabEvents = { tabPress: { data: undefined } };

type SiblingTabNavigation = NavigationProp<
  HomeTabParamList,
  keyof HomeTabParamList,
  undefined,
  TabNavigationState<HomeTabParamList>,
  object,
  HomeTabEvents
>;

/** Navigation object for a tab on the home screen. It can open the other tabs and the routes of the stack. */
export type HomeTabNavigation = CompositeNavigationProp<SiblingTabNavigation, MarginNavigation>;
