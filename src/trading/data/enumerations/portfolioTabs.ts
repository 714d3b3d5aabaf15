/** The pages of the margin portfolio, in the order in which they stand. */
export const MarginPortfolioTabs = {
  OpenTrades: { key: 'OpenTrades', tabIndex: 0 },
  PendingOrders: { key: 'PendingOrders', tabIndex: 1 },
  ClosedTrades: { key: 'ClosedTrades', tabIndex: 2 },
  Activity: { key: 'Activity', tabIndex: 3 },
  OrdersHistory: { key: 'OrdersHistory', tabIndex: 4 },
} as const;

/** The lists of a spot account's portfolio. */
export type SpotList = 'OpenTrades' | 'PendingOrders' | 'OrdersHistory';
