import { type LocaleRecord } from '~/design-system';
import { getValidationMessageKey, ValidationTranslationMap } from '../enumerations/validation';
import { getVolumeMessageKeys } from '../formatting/getVolumeMessageKeys';
import { type ValidationResult } from './validators';

type Lang = LocaleRecord['lang'];

const isInvalid = ({ valid, errorMessage }: ValidationResult) => valid === false && errorMessage !== null;

/** Returns the error message for an order's quantity, or an empty string if it is valid. */
export function generateVolumeValidationMessage({
  volumeValidation,
  instrumentId,
  lang,
  convCurrency,
}: {
  volumeValidation: ValidationResult;
  instrumentId: string;
  lang: Lang;
  /** Name of the coin, if the quantity is in coins. */
  convCurrency?: string;
}): string {
  if (!isInvalid(volumeValidation)) return '';
  const { errorMessage, allowedValue, allowedRange } = volumeValidation;
  if (errorMessage === 'MAX_SELL_LIMIT' && convCurrency && allowedValue !== null) {
    return lang('invalid_max_sell_limit', { value: allowedValue, currency: convCurrency });
  }
  if (errorMessage === 'VOLUME_LESS_THAN_MIN_TRADE' && allowedValue !== null) {
    return lang('invalid_volume_less_than_mintrade', { value: allowedValue });
  }
  const { outOfRange, overLimit } = getVolumeMessageKeys(instrumentId);
  if (allowedRange) return lang(convCurrency ? 'invalid_volume_crypto' : outOfRange, allowedRange);
  return allowedValue ? lang(overLimit, { value: allowedValue }) : '';
}

/** Returns the error message for a pending order's price, or an empty string if it is valid. */
export function generatePriceValidationMessage({
  priceValidation,
  lang,
}: {
  priceValidation: ValidationResult;
  lang: Lang;
}): string {
  const { errorMessage, allowedValue } = priceValidation;
  const key = isInvalid(priceValidation) && errorMessage ? getValidationMessageKey(errorMessage, 'PRICE') : undefined;
  return key ? lang(key, allowedValue ? { value: allowedValue } : {}) : '';
}

/** Returns the error message for a spot order's cash value, or an empty string if it is valid. */
export function generateAmountValidationMessage({
  currencyValidation,
  lang,
  num,
  homeCurrency,
  instrumentName,
  estimatedTotalBuyCash,
}: {
  currencyValidation: ValidationResult;
  lang: Lang;
  num: LocaleRecord['num'];
  homeCurrency: string;
  instrumentName: string;
  /** Cost of a buy order including its fee, in the home currency. */
  estimatedTotalBuyCash: number;
}): string {
  const { errorMessage, allowedValue } = currencyValidation;
  if (!isInvalid(currencyValidation) || !errorMessage) return '';
  if (errorMessage === 'NOT_EXCEED_AVAILABLE_CASH') {
    return lang('invalid_exceed_available_cash', { value: num(estimatedTotalBuyCash, 2), currency: homeCurrency });
  }
  if (errorMessage === 'NOT_EXCEED_AVAILABLE_HOLDING' && allowedValue !== null) {
    return lang('invalid_exceed_available_holding', { value: allowedValue, currency: instrumentName });
  }
  const key = ValidationTranslationMap[errorMessage];
  return typeof key === 'string' ? lang(key, allowedValue === null ? {} : { value: allowedValue }) : '';
}
