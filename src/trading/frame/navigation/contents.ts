import { AssetClassInstruments } from '../../markets/lists/AssetClassInstruments';
import { FavouriteInstruments } from '../../markets/lists/FavouriteInstruments';
import { AccountsList } from '../../portfolio/accounts/AccountsList';
import { MaintenanceWindowContent } from '../../portfolio/accounts/MaintenanceWindowContent';
import { InstrumentsHeader } from '../../portfolio/headers/InstrumentsHeader';
import { LabsHeader } from '../../portfolio/headers/LabsHeader';
import { PortfolioHeader } from '../../portfolio/headers/PortfolioHeader';
import { SettingsHeader } from '../../portfolio/headers/SettingsHeader';
import { CancelRow, cancelRowTitled, closingRowTitled } from '../../screen-kit/navigation/CancelRow';
import { late } from '../../screen-kit/navigation/late';
import { lateGraphQL } from './lateGraphQL';

/** What the frame's routes, tabs and headers show: what is on the screen at the start directly, the rest with `late`. */
export const contents = {
  // The drawer
  AccountsList,

  // In place of an account's screens while its kind is under maintenance
  MaintenanceWindowContent,

  // Above the tabs of the home
  InstrumentsHeader,
  PortfolioHeader,
  SettingsHeader,
  LabsHeader,

  // The instruments tab
  FavouriteInstruments,
  AssetClassInstruments,
  SharesCFDsPromo: late(async () => (await import('../../components/promotions/SharesCFDsPromo')).SharesCFDsPromo),
  EtfCfdsPromo: late(async () => (await import('../../components/promotions/EtfCfdsPromo')).EtfCfdsPromo),
  LegacyFavouriteInstruments: lateGraphQL(
    async () => (await import('../../markets/lists/LegacyFavouriteInstruments')).LegacyFavouriteInstruments,
  ),
  LegacyAssetClassInstruments: lateGraphQL(
    async () => (await import('../../markets/lists/LegacyAssetClassInstruments')).LegacyAssetClassInstruments,
  ),

  // The portfolio tab
  OpenTrades: late(async () => (await import('../../portfolio/open-trades/OpenTrades')).OpenTrades),
  LegacyOpenTrades: lateGraphQL(
    async () => (await import('../../portfolio/open-trades/LegacyOpenTrades')).LegacyOpenTrades,
  ),
  PendingOrders: late(async () => (await import('../../portfolio/pending-orders/PendingOrders')).PendingOrders),
  LegacyPendingOrders: lateGraphQL(
    async () => (await import('../../portfolio/pending-orders/LegacyPendingOrders')).LegacyPendingOrders,
  ),
  ClosedTrades: late(async () => (await import('../../portfolio/closed-trades/ClosedTrades')).ClosedTrades),
  Activity: late(async () => (await import('../../portfolio/activity/Activity')).Activity),
  LegacyActivity: lateGraphQL(async () => (await import('../../portfolio/activity/LegacyActivity')).LegacyActivity),
  OrdersHistory: late(async () => (await import('../../portfolio/orders-history/OrdersHistory')).OrdersHistory),
  LegacyOrdersHistory: lateGraphQL(
    async () => (await import('../../portfolio/orders-history/LegacyOrdersHistory')).LegacyOrdersHistory,
  ),

  // The labs tab
  LabsListScreen: late(async () => (await import('../../chart-news-calendar/labs-news/LabsListScreen')).LabsListScreen),

  // Routes
  Ticket: late(async () => (await import('../../order-entry/ticket/Ticket')).Ticket, { Header: CancelRow }),
  LegacyTicket: lateGraphQL(async () => (await import('../../order-entry/ticket/LegacyTicket')).LegacyTicket, {
    Header: CancelRow,
  }),
  ModifyOrder: late(async () => (await import('../../order-entry/modify-order/ModifyOrder')).ModifyOrder, {
    Header: cancelRowTitled('modify'),
  }),
  LegacyModifyOrder: lateGraphQL(
    async () => (await import('../../order-entry/modify-order/LegacyModifyOrder')).LegacyModifyOrder,
    { Header: cancelRowTitled('modify') },
  ),
  ModifyTrade: late(async () => (await import('../../order-entry/modify-trade/ModifyTrade')).ModifyTrade, {
    Header: cancelRowTitled('modify_trade'),
  }),
  LegacyModifyTrade: lateGraphQL(
    async () => (await import('../../order-entry/modify-trade/LegacyModifyTrade')).LegacyModifyTrade,
    { Header: cancelRowTitled('modify_trade') },
  ),
  ReduceTrade: late(async () => (await import('../../order-entry/reduce/ReduceTrade')).ReduceTrade, {
    Header: cancelRowTitled('reduce_trade'),
  }),
  FullScreenChart: late(async () => (await import('../../chart-news-calendar/chart/FullScreenChart')).FullScreenChart),
  Search: late(async () => (await import('../../markets/search/Search')).Search, { Header: cancelRowTitled('search') }),
  LegacySearch: lateGraphQL(async () => (await import('../../markets/search/LegacySearch')).LegacySearch, {
    Header: cancelRowTitled('search'),
  }),
  EditWatchlist: late(async () => (await import('../../markets/watchlists/EditWatchlist')).EditWatchlist),
  WatchlistSelector: late(async () => (await import('../../markets/watchlists/WatchlistSelector')).WatchlistSelector),
  ShareCfdsSelector: late(async () => (await import('../../markets/watchlists/ShareCfdsSelector')).ShareCfdsSelector),
  InstrumentBrowserNavigator: late(
    async () => (await import('../margin/screens/InstrumentBrowserNavigator')).InstrumentBrowserNavigator,
    { Header: closingRowTitled('discover') },
  ),
  EconomicCalendarScreen: late(
    async () => (await import('../../chart-news-calendar/calendar/EconomicCalendarScreen')).EconomicCalendarScreen,
  ),
  News: late(async () => (await import('../../chart-news-calendar/labs-news/News')).News),
  NewsDetail: late(async () => (await import('../../chart-news-calendar/labs-news/NewsDetail')).NewsDetail),
  TradersSentiment: late(
    async () => (await import('../../chart-news-calendar/sentiment/TradersSentiment')).TradersSentiment,
  ),
  TradersSentimentMostActive: late(
    async () => (await import('../../chart-news-calendar/sentiment/listScreens')).MostActive,
  ),
  TradersSentimentHottestMarkets: late(
    async () => (await import('../../chart-news-calendar/sentiment/listScreens')).HottestMarkets,
  ),
  TradersSentimentTopMovers: late(
    async () => (await import('../../chart-news-calendar/sentiment/listScreens')).TopMovers,
  ),
  Notifications: late(async () => (await import('../notifications/Notifications')).Notifications, {
    Header: closingRowTitled('menu_notifications'),
  }),
  SortFilter: late(async () => (await import('../../portfolio/sort-filter/SortFilter')).SortFilter),
};
