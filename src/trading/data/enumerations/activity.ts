/** What an account booking was for. */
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

/** Why a trade was closed, as the GraphQL service says it. */
export const TransactionReason = {
  STOPLOSS: 'STOPLOSS',
  TAKEPROFIT: 'TAKEPROFIT',
  STOPOUT: 'STOPOUT',
  TRADECLOSED: 'TRADECLOSED',
  SPLIT: 'SPLIT',
} as const;
export type TransactionReason = keyof typeof TransactionReason;

/** Order types that an account may not use, as the GraphQL service lists them. */
export const UnPermittedOrderTypes = {
  CLOSEONLY: 'CLOSEONLY',
  /** Only closing is allowed for share CFDs of the United States. */
  CONDITIONALSHARECFDS: 'CONDITIONALSHARECFDS',
  /** Only closing is allowed for all share CFDs. */
  CONDITIONALSHARECFDSALL: 'CONDITIONALSHARECFDSALL',
} as const;
export type UnPermittedOrderTypes = keyof typeof UnPermittedOrderTypes;
