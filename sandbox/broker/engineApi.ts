/*
 * Provides the sandbox with the engine API's route patterns and string constants, along with the
 * types of its responses. The app's module is imported with `import type`, which is erased on
 * compilation, so no app code is loaded at run time and the values have to be written out here.
 * Each constant is tied to its counterpart in the app by `satisfies`, which checks the value but
 * keeps its own inferred type.
 */
import type * as wire from '~/native-screens/engine/engineApi';

/**
 * Types and constants of the engine's API. The types are imported from the app, so the type check fails if the
 * constants don't match them.
 */
export type {
  AccountsResponse,
  DecimalString,
  EngineInstrument,
  EngineTransaction,
  InstrumentInfoResponse,
  InstrumentsResponse,
  SummaryResponse,
  TransactionsResponse,
} from '~/native-screens/engine/engineApi';

/**
 * Segments that start with a colon are placeholders for values from the request, while the `@` in
 * `accounts` is a literal part of the path. The paths below an account share the same prefix and
 * the placeholder name `accountID`, so handlers can read it in the same way.
 */
export const enginePaths = {
  summary: '/v3/accounts/:accountID/summary',
  transactions: '/v3/accounts/:accountID/transactions/sinceid',
  instruments: '/v3/accounts/:accountID/instruments',
  instrumentInfo: '/v3/accounts/:accountID/instruments/:instrument/extendedInfo',
  accounts: '/v3/users/@/accounts',
} satisfies typeof wire.enginePaths;

/**
 * Values for the `type` field of journal entries. `buildLongTradeHistory` also adds an entry of
 * type "ACCOUNT_REVIEW" to represent an unknown type, so that string has to stay out of this list.
 */
export const TransactionType = {
  DailyFinancing: 'DAILY_FINANCING',
  OrderFill: 'ORDER_FILL',
  TransferFunds: 'TRANSFER_FUNDS',
  StopLossOrder: 'STOP_LOSS_ORDER',
  TrailingStopLossOrder: 'TRAILING_STOP_LOSS_ORDER',
  GuaranteedStopLossOrder: 'GUARANTEED_STOP_LOSS_ORDER',
  TakeProfitOrder: 'TAKE_PROFIT_ORDER',
  LimitOrder: 'LIMIT_ORDER',
  StopOrder: 'STOP_ORDER',
  LimitOrderReject: 'LIMIT_ORDER_REJECT',
  StopOrderReject: 'STOP_ORDER_REJECT',
  OrderCancel: 'ORDER_CANCEL',
  MarketOrderReject: 'MARKET_ORDER_REJECT',
  StopLossOrderReject: 'STOP_LOSS_ORDER_REJECT',
  TrailingStopLossOrderReject: 'TRAILING_STOP_LOSS_ORDER_REJECT',
  GuaranteedStopLossOrderReject: 'GUARANTEED_STOP_LOSS_ORDER_REJECT',
  TakeProfitOrderReject: 'TAKE_PROFIT_ORDER_REJECT',
  TransferFundsReject: 'TRANSFER_FUNDS_REJECT',
  MarginCallEnter: 'MARGIN_CALL_ENTER',
  MarginCallExtend: 'MARGIN_CALL_EXTEND',
  MarginCallExit: 'MARGIN_CALL_EXIT',
  MarketIfTouchedOrder: 'MARKET_IF_TOUCHED_ORDER',
  MarketIfTouchedOrderReject: 'MARKET_IF_TOUCHED_ORDER_REJECT',
  Create: 'CREATE',
  Close: 'CLOSE',
  Reopen: 'REOPEN',
  ClientConfigure: 'CLIENT_CONFIGURE',
  ClientConfigureReject: 'CLIENT_CONFIGURE_REJECT',
  MarketOrder: 'MARKET_ORDER',
  FixedPriceOrder: 'FIXED_PRICE_ORDER',
  OneCancelsAllOrder: 'ONE_CANCELS_ALL_ORDER',
  OneCancelsAllOrderReject: 'ONE_CANCELS_ALL_ORDER_REJECT',
  OneCancelsAllOrderTriggered: 'ONE_CANCELS_ALL_ORDER_TRIGGERED',
  OrderClientExtensionsModify: 'ORDER_CLIENT_EXTENSIONS_MODIFY',
  OrderClientExtensionsModifyReject: 'ORDER_CLIENT_EXTENSIONS_MODIFY_REJECT',
  TradeClientExtensionsModify: 'TRADE_CLIENT_EXTENSIONS_MODIFY',
  TradeClientExtensionsModifyReject: 'TRADE_CLIENT_EXTENSIONS_MODIFY_REJECT',
  ResetResettablePL: 'RESET_RESETTABLE_PL',
  DividendAdjustment: 'DIVIDEND_ADJUSTMENT',
  DelayedTradeClosure: 'DELAYED_TRADE_CLOSURE',
} satisfies typeof wire.TransactionType;

/**
 * Used for both `reason` and `rejectReason`. Some strings, such as "LIMIT_ORDER", also occur in
 * `TransactionType`, so only the field tells which is meant. Values can't be derived from the
 * keys: `LinkedTradeClose` stands for "LINKED_TRADE_CLOSED" and `MarketOrderPositionClose` for
 * "MARKET_ORDER_POSITION_CLOSEOUT".
 */
export const TransactionReason = {
  MarketOrder: 'MARKET_ORDER',
  LimitOrder: 'LIMIT_ORDER',
  StopOrder: 'STOP_ORDER',
  MarketIfTouchedOrder: 'MARKET_IF_TOUCHED_ORDER',
  MarketOrderTradeClose: 'MARKET_ORDER_TRADE_CLOSE',
  MarketOrderPositionClose: 'MARKET_ORDER_POSITION_CLOSEOUT',
  MarketOrderMarginClose: 'MARKET_ORDER_MARGIN_CLOSEOUT',
  StopLossOrder: 'STOP_LOSS_ORDER',
  TrailingStopLossOrder: 'TRAILING_STOP_LOSS_ORDER',
  GuaranteedStopLossOrder: 'GUARANTEED_STOP_LOSS_ORDER',
  TakeProfitOrder: 'TAKE_PROFIT_ORDER',
  LinkedTradeClose: 'LINKED_TRADE_CLOSED',
  ClientRequest: 'CLIENT_REQUEST',
  ClientOrder: 'CLIENT_ORDER',
  FifoViolationSafeguardViolation: 'FIFO_VIOLATION_SAFEGUARD_VIOLATION',
  FifoViolationSafeguardPartialCloseViolation: 'FIFO_VIOLATION_SAFEGUARD_PARTIAL_CLOSE_VIOLATION',
  FifoViolation: 'FIFO_VIOLATION',
  TakeProfitOrderWouldViolateFifoViolationSafeguard: 'TAKE_PROFIT_ORDER_WOULD_VIOLATE_FIFO_VIOLATION_SAFEGUARD',
  StopLossOrderWouldViolateFifoViolationSafeguard: 'STOP_LOSS_ORDER_WOULD_VIOLATE_FIFO_VIOLATION_SAFEGUARD',
  TrailingStopLossOrderWouldViolateFifoViolationSafeguard:
    'TRAILING_STOP_LOSS_ORDER_WOULD_VIOLATE_FIFO_VIOLATION_SAFEGUARD',
} satisfies typeof wire.TransactionReason;

/**
 * As a `const` string it keeps its literal type, so comparing it with an unrelated literal is a
 * type error.
 */
export const ASSET_CLASS_TAG = 'ASSET_CLASS' satisfies typeof wire.ASSET_CLASS_TAG;

/**
 * The check also covers the strings themselves where the app declares literal types; if it
 * declares plain strings, only the keys are compared.
 */
export const InstrumentType = { Currency: 'CURRENCY', Cfd: 'CFD', Metal: 'METAL' } satisfies typeof wire.InstrumentType;

export const GuaranteedStopMode = { Allowed: 'ALLOWED', Disabled: 'DISABLED' } satisfies typeof wire.GuaranteedStopMode;

/**
 * Kept as an object despite its single entry, because it has to match the shape of the app's
 * constant.
 */
export const AccountTags = { SpreadBetting: 'SPREAD_BETTING' } satisfies typeof wire.AccountTags;
