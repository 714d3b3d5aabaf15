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
 * Predicates that determine the design and data source of each screen. Screens use them instead of reading flags
 * directly, so that related parts switch together.
 */
const flagPredicates = {
  /** Current design of instrument lists, rows and headers. Portfolio lists are selected in the header, not in tabs. */
  currentHome: hasAnyFlag('enableZelmo', 'enableZelmoMilestone1'),
  /**
   * Current order form and instrument browser, including the gateway's instrument lists. Also determines whether the
   * user can tap an instrument's name.
   */
  currentTicket: hasAnyFlag('enableZelmo', 'enableZelmoMilestone2'),
  /**
   * Current design of portfolio rows, icons and the screens for changing orders and trades. Also enables the Labs tab,
   * and sorting and grouping in the portfolio.
   */
  currentDesign: hasFlag('enableZelmo'),
  /** Keeps the selected portfolio list when the user leaves the tab. */
  keepsPortfolioView: (flags) => Boolean(flags.enableZelmo && flags.enableZelmoMilestone1),

  // Data source for each margin screen: the gateway if the flag is on, otherwise the GraphQL service.
  restTicket: hasFlag('enableRestOrderTicketMargin'),
  restModifyOrder: hasFlag('enableRestModifyOrderMargin'),
  restModifyTrade: hasFlag('enableRestModifyTradeMargin'),
  restSearch: hasFlag('enableRestSearch'),
  restOpenTrades: hasFlag('enableRestOpenTradesTab'),
  restPendingOrders: hasFlag('enableRestPendingOrders'),
  /** Always on, because there is no other source for closed trades. */
  restClosedTrades: () => true,
  restActivity: hasFlag('enableRestActivityTab'),
  /** Also used for spot accounts. */
  restOrderHistory: hasFlag('enableRestOrderHistoryTab'),
  /**
   * Used for instrument lists in spot accounts and on the older home screen. The current home screen always uses the
   * gateway.
   */
  restInstruments: hasFlag('enableRestInstrumentsList'),

  // Data source for each spot screen.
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

/** Data source flag for each list in the margin portfolio. */
export const portfolioSourceFlags: Record<PortfolioViewKey, FlagPredicate> = {
  open_positions: 'restOpenTrades',
  pending_orders: 'restPendingOrders',
  closed_positions: 'restClosedTrades',
  activity: 'restActivity',
  orders_history: 'restOrderHistory',
};

/** Missing flags default to off. */
export const isFlagOn = (predicate: FlagPredicate, flags: RemoteConfigs = {}): boolean =>
  flagPredicates[predicate](flags);
