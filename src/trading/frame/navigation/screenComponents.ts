import { AssetClassInstruments } from '../../markets/lists/AssetClassInstruments';
import { FavouriteInstruments } from '../../markets/lists/FavouriteInstruments';
import { AccountsList } from '../../portfolio/accounts/AccountsList';
import { MaintenanceWindowContent } from '../../portfolio/accounts/MaintenanceWindowContent';
import { InstrumentsHeader } from '../../portfolio/headers/InstrumentsHeader';
import { LabsHeader } from '../../portfolio/headers/LabsHeader';
import { PortfolioHeader } from '../../portfolio/headers/PortfolioHeader';
import { SettingsHeader } from '../../portfolio/headers/SettingsHeader';
import {
  CancelHeader,
  createCancelHeader,
  createFullScreenCancelHeader,
} from '../../screen-kit/navigation/CancelHeader';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { lazyGraphQLScreen } from './lazyGraphQLScreen';

/**
 * Components for routes, tabs and headers. Those that may be needed right after startup are imported statically. The
 * others are lazy-loaded.
 */
export const screenComponents = {
  // Accounts drawer
  AccountsList,

  // Shown during maintenance
  MaintenanceWindowContent,

  // Headers of the home screen
  InstrumentsHeader,
  PortfolioHeader,
  SettingsHeader,
  LabsHeader,

  // Instruments tab
  FavouriteInstruments,
  AssetClassInstruments,
  SharesCFDsPromo: lazyScreen(
    async () => (await import('../../components/promotions/SharesCFDsPromo')).SharesCFDsPromo,
  ),
  EtfCfdsPromo: lazyScreen(async () => (await import('../../components/promotions/EtfCfdsPromo')).EtfCfdsPromo),
  LegacyFavouriteInstruments: lazyGraphQLScreen(
    async () => (await import('../../markets/lists/LegacyFavouriteInstruments')).LegacyFavouriteInstruments,
  ),
  LegacyAssetClassInstruments: lazyGraphQLScreen(
    async () => (await import('../../markets/lists/LegacyAssetClassInstruments')).LegacyAssetClassInstruments,
  ),

  // Portfolio tab
  OpenTrades: lazyScreen(async () => (await import('../../portfolio/open-trades/OpenTrades')).OpenTrades),
  LegacyOpenTrades: lazyGraphQLScreen(
    async () => (await import('../../portfolio/open-trades/LegacyOpenTrades')).LegacyOpenTrades,
  ),
  PendingOrders: lazyScreen(async () => (await import('../../portfolio/pending-orders/PendingOrders')).PendingOrders),
  LegacyPendingOrders: lazyGraphQLScreen(
    async () => (await import('../../portfolio/pending-orders/LegacyPendingOrders')).LegacyPendingOrders,
  ),
  ClosedTrades: lazyScreen(async () => (await import('../../portfolio/closed-trades/ClosedTrades')).ClosedTrades),
  Activity: lazyScreen(async () => (await import('../../portfolio/activity/Activity')).Activity),
  LegacyActivity: lazyGraphQLScreen(
    async () => (await import('../../portfolio/activity/LegacyActivity')).LegacyActivity,
  ),
  OrdersHistory: lazyScreen(async () => (await import('../../portfolio/orders-history/OrdersHistory')).OrdersHistory),
  LegacyOrdersHistory: lazyGraphQLScreen(
    async () => (await import('../../portfolio/orders-history/LegacyOrdersHistory')).LegacyOrdersHistory,
  ),

  // Labs tab
  LabsListScreen: lazyScreen(
    async () => (await import('../../chart-news-calendar/labs-news/LabsListScreen')).LabsListScreen,
  ),

  // Other routes
  Ticket: lazyScreen(async () => (await import('../../order-entry/ticket/Ticket')).Ticket, { Header: CancelHeader }),
  LegacyTicket: lazyGraphQLScreen(async () => (await import('../../order-entry/ticket/LegacyTicket')).LegacyTicket, {
    Header: CancelHeader,
  }),
  ModifyOrder: lazyScreen(async () => (await import('../../order-entry/modify-order/ModifyOrder')).ModifyOrder, {
    Header: createCancelHeader('modify'),
  }),
  LegacyModifyOrder: lazyGraphQLScreen(
    async () => (await import('../../order-entry/modify-order/LegacyModifyOrder')).LegacyModifyOrder,
    { Header: createCancelHeader('modify') },
  ),
  ModifyTrade: lazyScreen(async () => (await import('../../order-entry/modify-trade/ModifyTrade')).ModifyTrade, {
    Header: createCancelHeader('modify_trade'),
  }),
  LegacyModifyTrade: lazyGraphQLScreen(
    async () => (await import('../../order-entry/modify-trade/LegacyModifyTrade')).LegacyModifyTrade,
    { Header: createCancelHeader('modify_trade') },
  ),
  ReduceTrade: lazyScreen(async () => (await import('../../order-entry/reduce/ReduceTrade')).ReduceTrade, {
    Header: createCancelHeader('reduce_trade'),
  }),
  FullScreenChart: lazyScreen(
    async () => (await import('../../chart-news-calendar/chart/FullScreenChart')).FullScreenChart,
  ),
  Search: lazyScreen(async () => (await import('../../markets/search/Search')).Search, {
    Header: createCancelHeader('search'),
  }),
  LegacySearch: lazyGraphQLScreen(async () => (await import('../../markets/search/LegacySearch')).LegacySearch, {
    Header: createCancelHeader('search'),
  }),
  EditWatchlist: lazyScreen(async () => (await import('../../markets/watchlists/EditWatchlist')).EditWatchlist),
  WatchlistSelector: lazyScreen(
    async () => (await import('../../markets/watchlists/WatchlistSelector')).WatchlistSelector,
  ),
  ShareCfdsSelector: lazyScreen(
    async () => (await import('../../markets/watchlists/ShareCfdsSelector')).ShareCfdsSelector,
  ),
  InstrumentBrowserNavigator: lazyScreen(
    async () => (await import('../margin/screens/InstrumentBrowserNavigator')).InstrumentBrowserNavigator,
    { Header: createFullScreenCancelHeader('discover') },
  ),
  EconomicCalendarScreen: lazyScreen(
    async () => (await import('../../chart-news-calendar/calendar/EconomicCalendarScreen')).EconomicCalendarScreen,
  ),
  News: lazyScreen(async () => (await import('../../chart-news-calendar/labs-news/News')).News),
  NewsDetail: lazyScreen(async () => (await import('../../chart-news-calendar/labs-news/NewsDetail')).NewsDetail),
  TradersSentiment: lazyScreen(
    async () => (await import('../../chart-news-calendar/sentiment/TradersSentiment')).TradersSentiment,
  ),
  TradersSentimentMostActive: lazyScreen(
    async () => (await import('../../chart-news-calendar/sentiment/sentimentListScreens')).MostActive,
  ),
  TradersSentimentHottestMarkets: lazyScreen(
    async () => (await import('../../chart-news-calendar/sentiment/sentimentListScreens')).HottestMarkets,
  ),
  TradersSentimentTopMovers: lazyScreen(
    async () => (await import('../../chart-news-calendar/sentiment/sentimentListScreens')).TopMovers,
  ),
  Notifications: lazyScreen(async () => (await import('../notifications/Notifications')).Notifications, {
    Header: createFullScreenCancelHeader('menu_notifications'),
  }),
  SortFilter: lazyScreen(async () => (await import('../../portfolio/sort-filter/SortFilter')).SortFilter),
};
