import { type AppConfig } from '~/app-shell/trading-config';
import { type PortfolioViewKey } from '../navigation/navigationStore';

type RemoteConfigs = NonNullable<AppConfig['nativeConfigs']['remoteConfigs']>;
type Flag = keyof RemoteConfigs;

const only = (flag: Flag) => (flags: RemoteConfigs) => Boolean(flags[flag]);
const any =
  (...names: Flag[]) =>
  (flags: RemoteConfigs) =>
    names.some((name) => flags[name]);

/**
 * Which design and which source a screen has. Screens ask by these names and never read a flag,
 * so that one line here switches everything that belongs together.
 */
const predicates = {
  /** Instrument lists and rows, the one portfolio list in place of tabs, the headers. */
  currentHome: any('enableZelmo', 'enableZelmoMilestone1'),
  /** The ticket, the press on an instrument's name, the instrument browser, the named lists. */
  currentTicket: any('enableZelmo', 'enableZelmoMilestone2'),
  /** Rows, sorting and grouping of the portfolio, the modify screens, icons, the Labs tab. */
  currentDesign: only('enableZelmo'),
  /** The chosen portfolio list survives leaving the tab. */
  keepsPortfolioView: (flags) => Boolean(flags.enableZelmo && flags.enableZelmoMilestone1),

  // Where a margin screen's data comes from: the gateway when on, else the GraphQL service.
  restTicket: only('enableRestOrderTicketMargin'),
  restModifyOrder: only('enableRestModifyOrderMargin'),
  restModifyTrade: only('enableRestModifyTradeMargin'),
  restSearch: only('enableRestSearch'),
  restOpenTrades: only('enableRestOpenTradesTab'),
  restPendingOrders: only('enableRestPendingOrders'),
  /** They have no other source. */
  restClosedTrades: () => true,
  restActivity: only('enableRestActivityTab'),
  /** In spot accounts, too. */
  restOrderHistory: only('enableRestOrderHistoryTab'),
  /** The lists of the Vintage home and of spot accounts; the current home always reads the gateway. */
  restInstruments: only('enableRestInstrumentsList'),

  // The same for the spot screens.
  restSpotHoldings: only('enableRestHoldingsSpot'),
  restSpotInstrumentInfo: only('enableRestInstrumentInfoSpot'),
  restSpotOrderDetails: only('enableOrderHistoryDetailsSpot'),
  restSpotPendingOrders: only('enableRestPendingOrdersSpot'),
  restSpotTicket: only('enableRestTicketSpot'),
  restSpotRiskManagement: only('enableRestRiskManagementSpot'),
  restSpotModifyOrder: only('enableRestModifyOrderSpot'),

  hubForKgm: only('enableHubComponentsInKGM'),
  pushSettings: only('enableMT5PushNotifications'),
  etfPromotion: only('enableEtfCfdsPromo'),
  chartDebug: only('enableChartsDebugMode'),
} satisfies Record<string, (flags: RemoteConfigs) => boolean>;

export type FlagPredicate = keyof typeof predicates;

/** What decides where each list of the margin portfolio comes from. */
export const portfolioSources: Record<PortfolioViewKey, FlagPredicate> = {
  open_positions: 'restOpenTrades',
  pending_orders: 'restPendingOrders',
  closed_positions: 'restClosedTrades',
  activity: 'restActivity',
  orders_history: 'restOrderHistory',
};

/** A missing flag is off. */
export const isOn = (predicate: FlagPredicate, flags: RemoteConfigs = {}): boolean => predicates[predicate](flags);
