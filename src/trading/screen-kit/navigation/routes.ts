import {
  type CompositeNavigationProp,
  type NavigationProp,
  type NavigatorScreenParams,
  type TabNavigationState,
} from '@react-navigation/native';
import { type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type OrderType, type Side } from '~/design-system';
import { type SpotList } from '../../data/enumerations/portfolioTabs';

/** Home screen tabs for margin accounts. */
export type HomeTabParamList = {
  Instruments: { screen?: string } | undefined;
  /**
   * `selectedIndex` selects a portfolio tab and is then reset. Spot accounts use the list's name in `screen` instead.
   */
  Portfolio: { selectedIndex?: number; screen?: SpotList } | undefined;
  Labs: undefined;
  Settings: { shouldOpenContactUs?: boolean } | undefined;
};

/** Routes for margin accounts. */
export type MarginStackParamList = {
  Home: NavigatorScreenParams<HomeTabParamList> | undefined;
  /** `lastActiveScreen` is the route from which the ticket was opened. */
  Ticket: { symbol: string; name: string; side?: Side; lastActiveScreen?: string };
  EconomicCalendar: undefined;
  /** `source` is reported to analytics as the place where the chart was opened. */
  FullScreenChart: { symbol: string; source?: string };
  /** Closing the screen returns to the previous one if `popBack` is true, otherwise to the portfolio. */
  ModifyOrder: { orderId: string; popBack?: boolean };
  ModifyTrade: { tradeId: string; popBack?: boolean };
  ReduceTrade: { tradeId: string; popBack?: boolean };
  /** `sheet` is the ID that `openSheet` assigned to the sheet. */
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

/** Routes for spot accounts. */
export type SpotStackParamList = Pick<MarginStackParamList, 'Home' | 'FullScreenChart' | 'ModalDrawer'> & {
  /** `unPermittedOrderTypes` contains the service's restrictions for the holding being sold, such as "CLOSEONLY". */
  Ticket: MarginStackParamList['Ticket'] & { unPermittedOrderTypes?: readonly string[] };
  ModifyOrder: { orderId: string; side: Side; orderType: OrderType; symbol: string };
  ModifyRiskManagement: { tradeId: string; symbol: string };
};

export type MarginNavigation = NativeStackNavigationProp<MarginStackParamList>;

/** Navigation methods that margin and spot accounts share. They are used to open sheets and close screens. */
export type SharedNavigation = Pick<MarginNavigation, 'dispatch' | 'canGoBack' | 'addListener'> & {
  /** Callers have to cast the routes, because margin and spot accounts have different ones. */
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

/** Navigation object for a home screen tab, which can open the other tabs and the stack's routes. */
export type HomeTabNavigation = CompositeNavigationProp<SiblingTabNavigation, MarginNavigation>;
