import { type AppConfig } from '~/app-shell/trading-config';
import { type PortfolioViewKey } from '../navigation/navigationStore';

type RemoteConfigs = NonNullable<AppConfig['nativeConfigs']['remoteConfigs']>;
type RemoteFlag = keyof RemoteConfigs;

const hasFlag = (flag: RemoteFlag) => (flags: RemoteConfigs) => Boolean(flags[flag]);
const hasAnyFlag =
  (...names: RemoteFlag[]) =>
  (flags: RemoteConfigs) =>
    names.some((name) => flags[name]);

/**
 * Which design and which source a screen has. Screens ask by these names and never read a flag,
 * so that one line here switches everything that belongs together.
 */
const flagPredicates = {
  /** Instrument lists and rows, the one portfolio list in place of tabs, the headers. */
  currentHome: hasAnyFlag('enableZelmo', 'enableZelmoMilestone1'),
  /** The ticket, the press on an instrument's name, the instrument browser, the named lists. */
  currentTicket: hasAnyFlag('enableZelmo', 'enableZelmoMilestone2'),
  /** Rows, sorting and grouping of the portfolio, the modify screens, icons, the Labs tab. */
  currentDesign: hasFlag('enableZelmo'),
  /** The chosen portfolio list survives leaving the tab. */
  keepsPortfolioView: (flags) => Boolean(flags.enableZelmo && flags.enableZelmoMilestone1),

  // Where a margin screen's data comes from: the gateway when on, else the GraphQL service.
  restTicket: hasFlag('enableRestOrderTicketMargin'),
  restModifyOrder: hasFlag('enableRestModifyOrderMargin'),
  restModifyTrade: hasFlag('enableRestModifyTradeMargin'),
  restSearch: hasFlag('enableRestSearch'),
  restOpenTrades: hasFlag('enableRestOpenTradesTab'),
  restPendingOrders: hasFlag('enableRestPendingOrders'),
  /** They have no other source. */
  restClosedTrades: () => true,
  restActivity: hasFlag('enableRestActivityTab'),
  /** In spot accounts, too. */
  restOrderHistory: hasFlag('enableRestOrderHistoryTab'),
  /** The lists of the Vintage home and of spot accounts; the current home always reads the gateway. */
  restInstruments: hasFlag('enableRestInstrumentsList'),

  // The same for the spot screens.
  restSpotHoldings: hasFlag('enableRestHoldingsSpot'),
  restSpotInstrumentInfo: hasFlag('enableRestInstrumentInfoSpot'),
  restSpotOrderDetails: hasFlag('enableOrderHistoryDetailsSpot'),
  restSpotPendingOrders: hasFlag('enableRestPendingOrdersSpot'),
  restSpotTicket: hasFlag('enableRestTicketSpot'),
  restSpotRiskManagement: hasFlag('enableRestRiskManagementSpot'),
  restSpotModifyOrder: hasFlag('enableRestModifyOrderSpot'),

  hubForKgm: hasFlag('enableHubComponentsInKGM'),
  pushSettings: hasFlag('enableMT5PushNotifications'),
  etfPromotion: hasFlag('enableEtfCfdsPromo'),
  chartDebug: hasFlag('enableChartsDebugMode'),
} satisfies Record<string, (flags: RemoteConfigs) => boolean>;

export type FlagPredicate = keyof typeof flagPredicates;

/** What decides where each list of the margin portfolio comes from. */
export const portfolioSourceFlags: Record<PortfolioViewKey, FlagPredicate> = {
  open_positions: 'restOpenTrades',
  pending_orders: 'restPendingOrders',
  closed_positions: 'restClosedTrades',
  activity: 'restActivity',
  orders_history: 'restOrderHistory',
};

/** A missing flag is off. */
export const isFlagOn = (predicate: FlagPredicate, flags: RemoteConfigs = {}): boolean =>
  flagPredicates[predicate](flags);
