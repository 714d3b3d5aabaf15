/**
 * Notification from the GraphQL service about changed orders, trades or transactions. Unchanged parts are omitted,
 * except for `activeTrades` and `activeHoldings`.
 */
export type StatusUpdate = {
  orders?: { submitted: string[]; cancelled: string[]; modified: string[] } | null;
  trades?: { opened: string[]; closed: string[]; modified: string[] } | null;
  transactions?: { added: string[]; deleted: string[] } | null;
  activeTrades?: string[] | null;
  activeHoldings?: string[] | null;
};

/** Symbols in which the account has open trades or holdings. */
export type TradingStatus = { trades: readonly string[]; holdings: readonly string[] };

export const EMPTY_TRADING_STATUS: TradingStatus = { trades: [], holdings: [] };
