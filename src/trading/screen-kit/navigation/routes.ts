import {
  type CompositeNavigationProp,
  type NavigationProp,
  type NavigatorScreenParams,
  type TabNavigationState,
} from '@react-navigation/native';
import { type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type OrderType, type Side } from '~/design-system';
import { type SpotList } from '../../data/enumerations/portfolioTabs';

/** The tabs of the margin home. */
export type HomeTabParamList = {
  Instruments: { screen?: string } | undefined;
  /**
   * A position among the portfolio's lists; it is chosen once and then forgotten. A spot account's portfolio takes a
   * list's name.
   */
  Portfolio: { selectedIndex?: number; screen?: SpotList } | undefined;
  Labs: undefined;
  Settings: { shouldOpenContactUs?: boolean } | undefined;
};

/** The routes of a margin account. */
export type MarginStackParamList = {
  Home: NavigatorScreenParams<HomeTabParamList> | undefined;
  /** `lastActiveScreen`: the route from which the ticket was opened. */
  Ticket: { symbol: string; name: string; side?: Side; lastActiveScreen?: string };
  EconomicCalendar: undefined;
  /** `source` names the opener for the analytics. */
  FullScreenChart: { symbol: string; source?: string };
  /** With `popBack` leaving returns to the screen beneath, else to the portfolio. */
  ModifyOrder: { orderId: string; popBack?: boolean };
  ModifyTrade: { tradeId: string; popBack?: boolean };
  ReduceTrade: { tradeId: string; popBack?: boolean };
  /** The key of a sheet that `openSheet` keeps; never the sheet's own data. */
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

/** The routes of a spot account. */
export type SpotStackParamList = Pick<MarginStackParamList, 'Home' | 'FullScreenChart' | 'ModalDrawer'> & {
  /** `unPermittedOrderTypes`: what the service refuses for the holding that is sold. */
  Ticket: MarginStackParamList['Ticket'] & { unPermittedOrderTypes?: readonly string[] };
  ModifyOrder: { orderId: string; side: Side; orderType: OrderType; symbol: string };
  ModifyRiskManagement: { tradeId: string; symbol: string };
};

export type MarginNavigation = NativeStackNavigationProp<MarginStackParamList>;

/** What both kinds of account open sheets and leave screens with. */
export type SharedNavigation = Pick<MarginNavigation, 'dispatch' | 'canGoBack' | 'addListener'> & {
  /** Its routes differ. */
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

/** What a tab of the home navigates with: its neighbours and the routes of the stack. */
export type HomeTabNavigation = CompositeNavigationProp<SiblingTabNavigation, MarginNavigation>;
