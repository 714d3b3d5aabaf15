/** Transaction with preformatted values. Fields without a value are omitted. */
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

/** Transaction in a legacy account's export. */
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

/**
 * The row type is formatted text by default. A legacy export fills in LegacyTransactionRow instead
 * and arrives as one page that holds all of the account's rows.
 */
export type TransactionHistoryPage<Row = TransactionHistoryRow> = {
  transfers: Row[];
  /**
   * May be text, so convert it before comparing: as strings, "10" sorts before "9".
   */
  numberOfPages: number | string;
};

/**
 * An entry of the time zone list. A HistorySelection holds its timezone as a plain number, not as
 * one of these objects.
 */
export type TransactionHistoryTimezone = { index: number; offset: string; zone: string };

/** Filters for the history and its export. */
export type HistorySelection = { accountId: string; start: Date; end: Date; timezone: number };
