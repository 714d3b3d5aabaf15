/*
 * Turns order form error codes into message keys for the design system. The codes are a constant
 * object, and a union type of the same name is derived from its keys, so both stay in step. A
 * partial map gives a code either one key or a set of keys by field, and the lookup function
 * resolves both shapes. INVALID_DIVISION, INVALID_PERCENT and EXPIRY_DATE_AND_TIMESTAMP_PROVIDED
 * have no entry, so the lookup returns undefined for them.
 */
import { type MessageKey } from '~/design-system';
import { type RiskManagementField } from './trading';

/** Error codes for order form fields. */
export const ValidationErrorMessages = {
  INVALID_DIVISION: 'INVALID_DIVISION',
  INVALID_PERCENT: 'INVALID_PERCENT',
  INVALID_VOLUME: 'INVALID_VOLUME',
  MAX_SELL_LIMIT: 'MAX_SELL_LIMIT',
  NOT_EXCEED_AVAILABLE_CASH: 'NOT_EXCEED_AVAILABLE_CASH',
  NOT_EXCEED_AVAILABLE_HOLDING: 'NOT_EXCEED_AVAILABLE_HOLDING',
  NOT_POSITIVE_VALUE: 'NOT_POSITIVE_VALUE',
  TOO_HIGH_LIMIT_ORDER_PRICE: 'TOO_HIGH_LIMIT_ORDER_PRICE',
  TOO_HIGH_STOP_LOSS_PRICE: 'TOO_HIGH_STOP_LOSS_PRICE',
  TOO_HIGH_STOP_ORDER_PRICE: 'TOO_HIGH_STOP_ORDER_PRICE',
  TOO_HIGH_TAKE_PROFIT_PRICE: 'TOO_HIGH_TAKE_PROFIT_PRICE',
  TOO_LOW_LIMIT_ORDER_PRICE: 'TOO_LOW_LIMIT_ORDER_PRICE',
  TOO_LOW_STOP_LOSS_PRICE: 'TOO_LOW_STOP_LOSS_PRICE',
  TOO_LOW_STOP_ORDER_PRICE: 'TOO_LOW_STOP_ORDER_PRICE',
  TOO_LOW_TAKE_PROFIT_PRICE: 'TOO_LOW_TAKE_PROFIT_PRICE',
  VALUE_EQUAL_ZERO: 'VALUE_EQUAL_ZERO',
  VOLUME_LESS_THAN_MIN_TRADE: 'VOLUME_LESS_THAN_MIN_TRADE',
  EXPIRY_DATE_AND_TIMESTAMP_PROVIDED: 'EXPIRY_DATE_AND_TIMESTAMP_PROVIDED',
} as const;
/**
 * Shares its name with the constant above, so one import provides both the values and the type.
 */
export type ValidationErrorMessages = keyof typeof ValidationErrorMessages;

/**
 * Fields may be missing. VALUE_EQUAL_ZERO, for example, has a message for BALANCE only, so PRICE
 * and PROFIT give undefined.
 */
type MessageKeyByField = Partial<Record<RiskManagementField, MessageKey>>;

/** Message keys by error code. For some codes, the message depends on the field. Missing codes have no message. */
export const ValidationTranslationMap: Partial<Record<ValidationErrorMessages, MessageKey | MessageKeyByField>> = {
  INVALID_VOLUME: 'invalid_volume',
  MAX_SELL_LIMIT: 'invalid_max_sell_limit',
  NOT_EXCEED_AVAILABLE_CASH: 'invalid_exceed_available_cash',
  NOT_EXCEED_AVAILABLE_HOLDING: 'invalid_exceed_available_holding',
  NOT_POSITIVE_VALUE: { PRICE: 'negative_price', PROFIT: 'invalid_home_currency', BALANCE: 'invalid_percent' },
  TOO_HIGH_LIMIT_ORDER_PRICE: 'invalid_price_lower_equal',
  TOO_HIGH_STOP_LOSS_PRICE: 'invalid_stop_loss_price_lower',
  TOO_HIGH_STOP_ORDER_PRICE: 'invalid_price_lower',
  TOO_HIGH_TAKE_PROFIT_PRICE: 'invalid_take_profit_price_lower',
  TOO_LOW_LIMIT_ORDER_PRICE: 'invalid_price_higher_equal',
  TOO_LOW_STOP_LOSS_PRICE: 'invalid_stop_loss_price_higher',
  TOO_LOW_STOP_ORDER_PRICE: 'invalid_price_higher',
  TOO_LOW_TAKE_PROFIT_PRICE: 'invalid_take_profit_price_higher',
  VALUE_EQUAL_ZERO: { BALANCE: 'invalid_percent' },
  VOLUME_LESS_THAN_MIN_TRADE: 'invalid_volume_less_than_mintrade',
};

/** Returns the message key for an error code in the given type of field, or undefined if there is none. */
export function getValidationMessageKey(
  code: ValidationErrorMessages,
  field: RiskManagementField,
): MessageKey | undefined {
  const entry = ValidationTranslationMap[code];
  // NOT_POSITIVE_VALUE with PROFIT gives 'invalid_home_currency', while INVALID_VOLUME gives
  // 'invalid_volume' for every field. A missing entry isn't an object either, so it is returned as
  // undefined.
  return typeof entry === 'object' ? entry[field] : entry;
}
