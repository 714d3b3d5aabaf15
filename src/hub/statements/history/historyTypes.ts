/** A transaction in words and figures for people. What the broker doesn't know is missing. */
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

/** A transaction of an account of the older platform, as its file holds it. */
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
  /** Of all that was asked for. */
  numberOfPages: number | string;
};

export type TransactionHistoryTimezone = { index: number; offset: string; zone: string };

/** What the history shows, or a file of it holds. */
export type HistorySelection = { accountId: string; start: Date; end: Date; timezone: number };
