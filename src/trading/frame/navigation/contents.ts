import {
  type FullScreenChartProps,
  type ModifyOrderProps,
  type ModifyTradeProps,
  type OpenTradesProps,
  type PendingOrdersProps,
  type PortfolioListProps,
  type SearchProps,
  type TicketProps,
} from './contentProps';
import { AssetClassInstruments } from '../../markets/lists/AssetClassInstruments';
import { FavouriteInstruments } from '../../markets/lists/FavouriteInstruments';
import { AccountsList } from '../../portfolio/accounts/AccountsList';
import { MaintenanceWindowContent } from '../../portfolio/accounts/MaintenanceWindowContent';
import { InstrumentsHeader } from '../../portfolio/headers/InstrumentsHeader';
import { LabsHeader } from '../../portfolio/headers/LabsHeader';
import { PortfolioHeader } from '../../portfolio/headers/PortfolioHeader';
import { SettingsHeader } from '../../portfolio/headers/SettingsHeader';
import { CancelRow } from './CancelRow';
import { late } from './late';
import { panel } from './panel';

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
  SharesCFDsPromo: panel('Share CFDs'),
  EtfCfdsPromo: panel('ETF CFDs'),
  VintageInstruments: panel('Instruments'),

  // The portfolio tab
  VintagePortfolio: panel('Portfolio'),
  OpenTrades: late(async () => (await import('../../portfolio/open-trades/OpenTrades')).OpenTrades),
  LegacyOpenTrades: panel<OpenTradesProps>('Open positions'),
  PendingOrders: late(async () => (await import('../../portfolio/pending-orders/PendingOrders')).PendingOrders),
  LegacyPendingOrders: panel<PendingOrdersProps>('Pending orders'),
  ClosedTrades: late(async () => (await import('../../portfolio/closed-trades/ClosedTrades')).ClosedTrades),
  Activity: late(async () => (await import('../../portfolio/activity/Activity')).Activity),
  LegacyActivity: panel<PortfolioListProps>('Activity'),
  OrdersHistory: late(async () => (await import('../../portfolio/orders-history/OrdersHistory')).OrdersHistory),
  LegacyOrdersHistory: panel<PortfolioListProps>('Order history'),

  // The labs tab
  LabsListScreen: panel('Labs'),

  // Routes
  Ticket: late(async () => (await import('../../order-entry/ticket/Ticket')).Ticket, CancelRow),
  LegacyTicket: panel<TicketProps>('Order ticket'),
  ModifyOrder: late(
    async () => (await import('../../risk-management/modify-order/ModifyOrder')).ModifyOrder,
    CancelRow,
  ),
  LegacyModifyOrder: panel<ModifyOrderProps>('Modify order'),
  ModifyTrade: late(
    async () => (await import('../../risk-management/modify-trade/ModifyTrade')).ModifyTrade,
    CancelRow,
  ),
  LegacyModifyTrade: panel<ModifyTradeProps>('Modify trade'),
  ReduceTrade: late(async () => (await import('../../order-entry/reduce/ReduceTrade')).ReduceTrade, CancelRow),
  FullScreenChart: panel<FullScreenChartProps>('Chart'),
  Search: panel<SearchProps>('Search'),
  LegacySearch: panel<SearchProps>('Search'),
  EditWatchlist: panel('Edit watchlist'),
  WatchlistSelector: late(async () => (await import('../../markets/watchlists/WatchlistSelector')).WatchlistSelector),
  ShareCfdsSelector: late(async () => (await import('../../markets/watchlists/ShareCfdsSelector')).ShareCfdsSelector),
  InstrumentBrowserNavigator: panel('Instrument browser'),
  EconomicCalendarScreen: panel('Economic calendar'),
  News: panel('News'),
  NewsDetail: panel('News'),
  TradersSentiment: panel('Traders sentiment'),
  TradersSentimentMostActive: panel('Most active'),
  TradersSentimentHottestMarkets: panel('Hottest markets'),
  TradersSentimentTopMovers: panel('Top movers'),
  Notifications: panel('Notifications'),
  SortFilter: late(async () => (await import('../../portfolio/sort-filter/SortFilter')).SortFilter),
};
