/*
 * Lists the feature flags with their default states and derives the names of those that start
 * enabled. `satisfies` makes a missing or misspelt flag a type error, yet keeps the literal keys.
 */
import type { RemoteFlag } from '~/app-shell/store';

/** All feature flags that the screens use, and whether the host enables them by default. */
export const flags = {
  enableZelmo: true,
  enableZelmoMilestone1: true,
  enableZelmoMilestone2: true,
  enableRestOrderTicketMargin: true,
  enableRestOpenTradesTab: true,
  enableRestPendingOrders: true,
  enableRestActivityTab: true,
  enableRestOrderHistoryTab: true,
  enableRestModifyOrderMargin: true,
  enableRestModifyTradeMargin: true,
  enableRestSearch: true,
  enableRestInstrumentsList: true,
  enableRestHoldingsSpot: true,
  enableRestInstrumentInfoSpot: true,
  enableOrderHistoryDetailsSpot: true,
  enableRestPendingOrdersSpot: true,
  enableRestTicketSpot: true,
  enableRestRiskManagementSpot: true,
  enableRestModifyOrderSpot: true,
  enableHubComponentsInKGM: true,
  enableMT5PushNotifications: false,
  enableEtfCfdsPromo: false,
  enableChartsDebugMode: false,
} satisfies Record<RemoteFlag, boolean>;

/**
 * Settings hold enabled flags as a list of names, so a flag that is false here, such as
 * `enableChartsDebugMode`, is simply absent.
 */
export const defaultFlags = Object.entries(flags)
  .filter(([, on]) => on)
  .map(([flag]) => flag);
