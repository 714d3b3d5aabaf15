/** Margin portfolio tabs in display order. */
export const MarginPortfolioTabs = {
  OpenTrades: { key: 'OpenTrades', tabIndex: 0 },
  PendingOrders: { key: 'PendingOrders', tabIndex: 1 },
  ClosedTrades: { key: 'ClosedTrades', tabIndex: 2 },
  Activity: { key: 'Activity', tabIndex: 3 },
  OrdersHistory: { key: 'OrdersHistory', tabIndex: 4 },
} as const;

/** Lists in a spot account's portfolio. */
export type SpotList = 'OpenTrades' | 'PendingOrders' | 'OrdersHistory';
