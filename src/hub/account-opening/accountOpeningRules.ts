import { type HubDivisionConfig } from '../shell/core/division/HubDivisionConfig';

export type ExistingAccount = { name: string; divisionTradingGroupID?: number };

/** Returns whether the date is in the weekly maintenance window, from Friday 21:00 to Saturday 04:00 UTC. */
export function isMaintenanceWindow(date: Date) {
  const [day, hour] = [date.getUTCDay(), date.getUTCHours()];
  return (day === 5 && hour >= 21) || (day === 6 && hour < 4);
}

/** Returns the unique trading groups of the given accounts. */
export const getTradingGroups = (accounts: readonly ExistingAccount[]) => [
  ...new Set(accounts.flatMap(({ divisionTradingGroupID }) => divisionTradingGroupID ?? [])),
];

type HedgingConditions = { hedging: HubDivisionConfig['hedging']; uniqueDivisionTradingGroups: readonly number[] };

/** Returns whether the user can enable hedging. Some divisions allow it only for certain trading groups. */
export function getHedgingEnabledHelper({ hedging, uniqueDivisionTradingGroups: tradingGroups }: HedgingConditions) {
  if (!hedging?.isEnabled) return false;
  const allowed = hedging.divisionTradingGroups ?? [];
  return (
    allowed.length === 0 ||
    (tradingGroups.length > 0 && tradingGroups.every((group) => allowed.includes(String(group))))
  );
}

export type TradingGroupLeverage = { leverage: number | string; priority: number; marginRatesUrl?: string };

const unknownLeverage: TradingGroupLeverage = { leverage: '0', priority: Infinity, marginRatesUrl: '' };

/**
 * Returns the leverage for the trading group with the lowest priority number. If there is a tie, the first group wins.
 */
export function chooseLeverage(groups: readonly number[], { leverage }: Pick<HubDivisionConfig, 'leverage'>) {
  const entries = leverage?.divisionTradingGroups ?? {};
  const chosen = groups.reduce<TradingGroupLeverage>((best, group) => {
    const entry = entries[group];
    return entry && entry.priority < best.priority ? entry : best;
  }, unknownLeverage);
  // If trading group 0 was chosen, the leverage counts as unknown.
  return chosen === entries[0] ? unknownLeverage : chosen;
}

const SMALL_WINDOW_WIDTH = 576;

export const calculateModalWidth = (windowWidth: number) => Math.min(windowWidth, 480);

export const calculateModalHeight = (windowHeight: number, windowWidth: number) =>
  windowWidth > SMALL_WINDOW_WIDTH && 0.8 * windowHeight > 610 ? 610 : windowHeight - 33;
