import { type HubDivisionConfig } from '../shell/core/division/HubDivisionConfig';

/** Data of an existing account that the form needs. */
export type ExistingAccount = { name: string; divisionTradingGroupID?: number };

/**
 * Returns whether accounts can't be opened because of maintenance, which lasts from Friday 21:00 to Saturday 04:00 UTC.
 */
export function isMaintenanceWindow(date: Date) {
  const [day, hour] = [date.getUTCDay(), date.getUTCHours()];
  return (day === 5 && hour >= 21) || (day === 6 && hour < 4);
}

/** Returns the trading groups of the user's accounts, without duplicates. */
export const getTradingGroups = (accounts: readonly ExistingAccount[]) => [
  ...new Set(accounts.flatMap(({ divisionTradingGroupID }) => divisionTradingGroupID ?? [])),
];

type HedgingConditions = { hedging: HubDivisionConfig['hedging']; uniqueDivisionTradingGroups: readonly number[] };

/** Returns whether the user can enable hedging. A division may restrict it to some trading groups. */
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
 * Returns the leverage of the user's most important trading group, which has the lowest priority number. The first one
 * wins a tie.
 */
export function chooseLeverage(groups: readonly number[], { leverage }: Pick<HubDivisionConfig, 'leverage'>) {
  const entries = leverage?.divisionTradingGroups ?? {};
  const chosen = groups.reduce<TradingGroupLeverage>((best, group) => {
    const entry = entries[group];
    return entry && entry.priority < best.priority ? entry : best;
  }, unknownLeverage);
  // The leverage counts as unknown if group 0 has the highest priority.
  return chosen === entries[0] ? unknownLeverage : chosen;
}

const SMALL_WINDOW_WIDTH = 576;

export const calculateModalWidth = (windowWidth: number) => Math.min(windowWidth, 480);

export const calculateModalHeight = (windowHeight: number, windowWidth: number) =>
  windowWidth > SMALL_WINDOW_WIDTH && 0.8 * windowHeight > 610 ? 610 : windowHeight - 33;
