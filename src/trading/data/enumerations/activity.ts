export const ActivityLabelType = {
  ACQ_MERG_ADJ: 'ACQ_MERG_ADJ',
  BONUS: 'BONUS',
  BONUS_ADJ: 'BONUS_ADJ',
  BUY: 'BUY',
  COMMISSION: 'COMMISSION',
  CORRECTION: 'CORRECTION',
  CREDIT: 'CREDIT',
  DEPOSIT: 'DEPOSIT',
  DIVIDEND: 'DIVIDEND',
  DIVIDEND_FRANKED: 'DIVIDEND_FRANKED',
  DIVIDEND_INDEX: 'DIVIDEND_INDEX',
  FINANCING: 'FINANCING',
  NONE: 'NONE',
  RIGHTS_ADJ: 'RIGHTS_ADJ',
  SELL: 'SELL',
  SPINOFF_ADJ: 'SPINOFF_ADJ',
  SPLIT_ADJ: 'SPLIT_ADJ',
  STOCKDIV_ADJ: 'STOCKDIV_ADJ',
  TAX: 'TAX',
  TAX_EQUIVALENT: 'TAX_EQUIVALENT',
  WITHDRAWAL: 'WITHDRAWAL',
} as const;
export type ActivityLabelType = keyof typeof ActivityLabelType;

/** Reasons for closing a trade, as returned by the GraphQL service. */
export const TransactionReason = {
  STOPLOSS: 'STOPLOSS',
  TAKEPROFIT: 'TAKEPROFIT',
  STOPOUT: 'STOPOUT',
  TRADECLOSED: 'TRADECLOSED',
  SPLIT: 'SPLIT',
} as const;
export type TransactionReason = keyof typeof TransactionReason;

/** Account restrictions returned by the GraphQL service. */
export const UnPermittedOrderTypes = {
  CLOSEONLY: 'CLOSEONLY',
  /** Trades in US share CFDs can be closed, but not opened. */
  CONDITIONALSHARECFDS: 'CONDITIONALSHARECFDS',
  /** Trades in any share CFDs can be closed, but not opened. */
  CONDITIONALSHARECFDSALL: 'CONDITIONALSHARECFDSALL',
} as const;
export type UnPermittedOrderTypes = keyof typeof UnPermittedOrderTypes;
