import { type SearchProps } from '../../markets/search/SearchProps';
import { AssetClassInstruments } from '../../markets/lists/AssetClassInstruments';
import { FavouriteInstruments } from '../../markets/lists/FavouriteInstruments';
import { AccountsList } from '../../portfolio/accounts/AccountsList';
import { MaintenanceWindowContent } from '../../portfolio/accounts/MaintenanceWindowContent';
import { InstrumentsHeader } from '../../portfolio/headers/InstrumentsHeader';
import { LabsHeader } from '../../portfolio/headers/LabsHeader';
import { PortfolioHeader } from '../../portfolio/headers/PortfolioHeader';
import { SettingsHeader } from '../../portfolio/headers/SettingsHeader';
import { CancelRow, cancelRowTitled } from '../../screen-kit/navigation/CancelRow';
import { late } from '../../screen-kit/navigation/late';
import { lateGraphQL } from './lateGraphQL';
import { panel } from '../../screen-kit/navigation/panel';

/**
 * What the frame's routes, tabs and headers show. Whoever builds one replaces its panel here, in one line:
 * what is on the screen at the start directly, everything else with `late`.
 */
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
  SharesCFDsPromo: panel('equities'),
  EtfCfdsPromo: panel('etfs'),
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
  Search: panel<SearchProps>('search'),
  LegacySearch: panel<SearchProps>('search'),
  EditWatchlist: panel('edit_watchlist'),
  WatchlistSelector: late(async () => (await import('../../markets/watchlists/WatchlistSelector')).WatchlistSelector),
  ShareCfdsSelector: late(async () => (await import('../../markets/watchlists/ShareCfdsSelector')).ShareCfdsSelector),
  InstrumentBrowserNavigator: panel('instrument_browser'),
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
  Notifications: panel('menu_notifications'),
  SortFilter: late(async () => (await import('../../portfolio/sort-filter/SortFilter')).SortFilter),
};
