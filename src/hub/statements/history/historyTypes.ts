/** Transaction with formatted values. Values that the broker doesn't have are missing. */
export type TransactionHistoryRow = Partial<
  Record<
    | 'ticket'
    | 'date'
    | 'transaction'
    | 'details'
    | 'instrument'
    | 'price'
    | 'units'
    | 'direction'
    | 'spread_cost'
    | 'stop_loss'
    | 'guaranteedStopLossOnFill'
    | 'take_profit'
    | 'trailing_stop'
    | 'financing'
    | 'funding_rate'
    | 'commission'
    | 'guaranteedExecutionFee'
    | 'guaranteedExecutionPremium'
    | 'conversion_rate'
    | 'conversion_fee'
    | 'pl'
    | 'amount'
    | 'balance'
    | 'account',
    string
  >
>;

/** Transaction from the exported file of an account on the older platform. */
export type LegacyTransactionRow = Partial<
  Record<
    | 'id'
    | 'accountId'
    | 'time'
    | 'type'
    | 'instrument'
    | 'units'
    | 'side'
    | 'price'
    | 'amount'
    | 'accountBalance'
    | 'pl'
    | 'interest'
    | 'reason'
    | 'orderId'
    | 'tradeId'
    | 'expiry'
    | 'marginRate'
    | 'completionCode',
    string | number
  >
>;

export type TransactionHistoryPage<Row = TransactionHistoryRow> = {
  transfers: Row[];
  /** Total number of pages for the request. */
  numberOfPages: number | string;
};

export type TransactionHistoryTimezone = { index: number; offset: string; zone: string };

/** Account, time range and time zone for the history or its export. */
export type HistorySelection = { accountId: string; start: Date; end: Date; timezone: number };
