/** The broker's legal divisions by number. Account IDs contain the number of their division. */
export enum Division {
  KC = 1,
  KCAN = 2,
  KAP = 3,
  KEL = 4,
  TEST = 5,
  KCECP = 6,
  KAPCFD = 7,
  KCINT = 8,
  KJ = 9,
  KJCORP = 10,
  KAU = 11,
  KEM = 12,
  KGM = 13,
}

/** Message IDs of the transaction titles. Some messages have a placeholder `id` for the order or trade. */
export const TransactionLabel = {
  Financing: 'financing',
  MarketOrderFilled: 'market_order_filled',
  EntryOrderFilled: 'entry_order_filled',
  LimitOrderFilled: 'limit_order_filled',
  StopOrderFilled: 'stop_order_filled',
  Deposit: 'deposit',
  Withdrawal: 'withdrawal',
  CloseTrade: 'close_trade',
  ClosePosition: 'close_position',
  StopLoss: 'stop_loss',
  TrailingStop: 'trailing_stop',
  GuaranteedStopLoss: 'guaranteed_stop_loss',
  TakeProfit: 'take_profit',
  MarginCloseout: 'margin_closeout',
  ChangeTrade: 'change_trade_x',
  LimitOrder: 'limit_order',
  StopOrder: 'stop_order',
  LimitOrderReject: 'limit_order_rejected',
  StopOrderReject: 'stop_order_rejected',
  OrderCancelled: 'order_x_cancelled',
  MarketOrderReject: 'market_order_rejected',
  ChangeTradeReject: 'change_trade_x_rejected',
  DepositIncomplete: 'deposit_incomplete',
  WithdrawalIncomplete: 'withdrawal_incomplete',
  MarginCallEnter: 'margin_call_entered',
  MarginCallExtend: 'margin_call_extended',
  MarginCallExit: 'margin_call_exited',
  EntryOrder: 'entry_order',
  EntryOrderReject: 'entry_order_rejected',
  DividendAdjustment: 'dividend_adjustment',
  DelayedTradeClosure: 'delayed_trade_closure',
} as const;
export type TransactionLabel = (typeof TransactionLabel)[keyof typeof TransactionLabel];

/** Types of take profit and stop loss that a transaction can change. The values are also message IDs. */
export const TradeChangeType = {
  StopLoss: 'stop_loss',
  TrailingStop: 'trailing_stop',
  GuaranteedStopLoss: 'guaranteed_stop_loss',
  TakeProfit: 'take_profit',
} as const;
export type TradeChangeType = (typeof TradeChangeType)[keyof typeof TradeChangeType];

/** Determines the message on the splash screen. */
export const SplashScreenMode = { None: 'None', SignIn: 'SignIn', SignOut: 'SignOut', Loading: 'Loading' } as const;
export type SplashScreenMode = (typeof SplashScreenMode)[keyof typeof SplashScreenMode];

/** Types of the messages that ask the host to open a transaction's details. */
export const NativeTransactionDetailsActionType = {
  DailyFinancing: 'NATIVE_DAILY_FINANCING_SHOW',
  OrderFill: 'NATIVE_ORDER_FILL_SHOW',
} as const;
export type NativeTransactionDetailsActionType =
  (typeof NativeTransactionDetailsActionType)[keyof typeof NativeTransactionDetailsActionType];

export const TransactionsActionType = { NativeFullHistory: 'NATIVE_TRANSACTIONS_FULL_HISTORY' } as const;
