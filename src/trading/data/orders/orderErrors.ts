import { type MessageKey } from '~/design-system';
import { type TradingExperience } from '../account/UserAccount';

/** Messages for the error codes with which the gateway rejects an order. */
export const MarginResponseErrorsTranslationMap = {
  SERVER_ERROR: 'internal_server_error',
  AUTHENTICATION_ERROR: 'submit_authentication_error',
  REQUEST_FAILURE: 'submit_request_failure',
  REQUEST_REJECTED: 'submit_request_rejected',
  REQUEST_CANCELED: 'submit_request_canceled',
  REQUEST_TIMEOUT: 'submit_request_timeout',
  INVALID_REQUEST: 'submit_invalid_request',
  INVALID_VOLUME: 'submit_invalid_volume',
  INVALID_PRICE: 'submit_invalid_price',
  INVALID_STOPS: 'submit_invalid_stops',
  TRADE_DISABLED: 'submit_trade_disabled',
  MARKET_CLOSED: 'submit_market_closed',
  NO_MONEY: 'not_enough_margin',
  PRICE_CHANGED: 'submit_price_changed',
  NO_PRICE: 'submit_no_price',
  INVALID_EXPIRATION: 'submit_invalid_expiration',
  ORDER_CHANGED: 'submit_order_changed',
  TOO_MANY_REQUESTS: 'submit_too_many_requests',
  NO_CHANGES: 'submit_no_changes',
  AUTOTRADING_DISABLED_SERVER: 'submit_autotrading_disabled_server',
  AUTOTRADING_DISABLED_CLIENT: 'submit_autotrading_disabled_client',
  REQUEST_LOCKED: 'submit_request_locked',
  REQUEST_FROZEN: 'submit_request_frozen',
  INVALID_FILL: 'submit_invalid_fill',
  NO_CONNECTION: 'submit_no_connection',
  ONLY_REAL_ACCOUNTS: 'submit_only_real_accounts',
  LIMIT_ORDERS: 'submit_limit_orders',
  LIMIT_VOLUME: 'submit_limit_volume',
  INVALID_ORDER_TYPE: 'submit_invalid_order_type',
  POSITION_CLOSED: 'submit_position_closed',
  INVALID_CLOSE_VOLUME: 'submit_invalid_close_volume',
  CLOSE_ORDER_EXIST: 'submit_close_order_exist',
  LIMIT_POSITIONS: 'submit_limit_positions',
  ONLY_LONG: 'submit_only_long',
  ONLY_SHORT: 'submit_only_short',
  ONLY_CLOSE: 'submit_only_close',
  PROHIBITED_BY_FIFO: 'submit_prohibited_by_fifo',
  HEDGE_PROHIBITED: 'submit_hedge_prohibited',
  ERROR_TRADING_DISABLED: 'error_trading_disabled',
  QUICK_ORDER_REJECTED: 'quick_order_rejected_error',
  ACCOUNT_CONDITIONAL_US_SHARES: 'account_conditional_us_shares',
  ACCOUNT_CONDITIONAL_ALL_SHARES: 'account_conditional_all_shares',
  ACCOUNT_CLOSE_ONLY: 'submit_user_close_only',
} satisfies Record<string, MessageKey>;

/** Codes that don't reveal whether the order was executed. */
const inconclusiveErrorCodes = new Set(['SERVER_ERROR', 'REQUEST_TIMEOUT', 'NO_CONNECTION']);

/** Whether an error code proves that nothing was executed, regardless of the response status. */
export const isConclusiveRefusal = (code: string) =>
  Object.hasOwn(MarginResponseErrorsTranslationMap, code) && !inconclusiveErrorCodes.has(code);

/** Used instead of an error code if the outcome of an order couldn't be confirmed. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN';

type ErrorMessageKeys = Partial<Record<string, MessageKey>>;

/** Messages for spot accounts, where some errors have different causes and shares aren't traded. */
export const SpotResponseErrorsTranslationMap: ErrorMessageKeys = {
  ...MarginResponseErrorsTranslationMap,
  NO_MONEY: 'no_sufficient_found',
  ONLY_LONG: 'selling_more_than_own',
  ACCOUNT_CONDITIONAL_US_SHARES: undefined,
  ACCOUNT_CONDITIONAL_ALL_SHARES: undefined,
};

/** Returns the message key for an error code. Unknown codes use a generic message. */
export function getOrderErrorMessageKey(message = '', experience?: TradingExperience): MessageKey {
  if (message === OUTCOME_UNKNOWN) return 'outcome_unknown';
  const messageKeys: ErrorMessageKeys =
    experience === 'MARGIN' ? MarginResponseErrorsTranslationMap : SpotResponseErrorsTranslationMap;
  return (Object.hasOwn(messageKeys, message) && messageKeys[message]) || 'default_error_message';
}
