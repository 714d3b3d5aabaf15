import { type HubDivisionConfig } from '../shell/core/division/HubDivisionConfig';

/** What the form knows of an account that the customer has. */
export type ExistingAccount = { name: string; divisionTradingGroupID?: number };

/** No accounts are opened from Friday 21:00 to Saturday 04:00 UTC. */
export function isMaintenanceWindow(date: Date) {
  const [day, hour] = [date.getUTCDay(), date.getUTCHours()];
  return (day === 5 && hour >= 21) || (day === 6 && hour < 4);
}

/** The trading groups of the customer's accounts, each once. */
export const getTradingGroups = (accounts: readonly ExistingAccount[]) => [
  ...new Set(accounts.flatMap(({ divisionTradingGroupID }) => divisionTradingGroupID ?? [])),
];

type HedgingConditions = { hedging: HubDivisionConfig['hedging']; uniqueDivisionTradingGroups: readonly number[] };

/** A division may offer hedging to some trading groups only. */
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

/** The leverage of the customer's most important trading group; among equals the first counts. */
export function chooseLeverage(groups: readonly number[], { leverage }: Pick<HubDivisionConfig, 'leverage'>) {
  const entries = leverage?.divisionTradingGroups ?? {};
  const chosen = groups.reduce<TradingGroupLeverage>((best, group) => {
    const entry = entries[group];
    return entry && entry.priority < best.priority ? entry : best;
  }, unknownLeverage);
  // Group 0 stands for none.
  return chosen === entries[0] ? unknownLeverage : chosen;
}

const SMALL_WINDOW_WIDTH = 576;

export const calculateModalWidth = (windowWidth: number) => Math.min(windowWidth, 480);

export const calculateModalHeight = (windowHeight: number, windowWidth: number) =>
  windowWidth > SMALL_WINDOW_WIDTH && 0.8 * windowHeight > 610 ? 610 : windowHeight - 33;
