import { InputStatus, type LocaleRecord } from '~/design-system';
import { type ValidationResult } from '../../data/calculations/validators';
import { RiskManagementField } from '../../data/enumerations/trading';
import { getValidationMessageKey } from '../../data/enumerations/validation';

export type InputValidationState = { message?: string; status: InputStatus };

type Translate = LocaleRecord['lang'];
type TranslateValidation = (
  result: ValidationResult | null | undefined,
  lang: Translate,
  active: boolean,
) => InputValidationState;

const getValidationStatus = (isInvalid: boolean, active: boolean) =>
  isInvalid ? InputStatus.Invalid : active ? InputStatus.Active : InputStatus.Default;

/** Returns the status of the input for a percentage of the balance. */
const getPercentInputStatus = ({ errorMessage, valid }: ValidationResult, active: boolean) => {
  if (errorMessage === 'NOT_POSITIVE_VALUE') return InputStatus.Invalid;
  // A percentage of 0 is only marked as invalid while its field is active, because the user may not have filled it in
  // yet.
  return getValidationStatus(errorMessage === 'VALUE_EQUAL_ZERO' ? active : valid === false, active);
};

/** Creates a function that converts a validation result to an input's status and message. */
const createValidationTranslator =
  (field: RiskManagementField): TranslateValidation =>
  (result, lang, active) => {
    if (!result) return { status: getValidationStatus(false, active) };
    const { valid, errorMessage, allowedValue } = result;
    const key = valid === false && errorMessage ? getValidationMessageKey(errorMessage, field) : undefined;
    return {
      message: key && lang(key, allowedValue === null ? {} : { value: allowedValue }),
      status:
        field === 'BALANCE' ? getPercentInputStatus(result, active) : getValidationStatus(valid === false, active),
    };
  };

export const translatePriceValidation = createValidationTranslator(RiskManagementField.PRICE);
export const translatePipsValidation = translatePriceValidation;
export const translateProfitValidation = createValidationTranslator(RiskManagementField.PROFIT);
export const translateBalanceValidation = createValidationTranslator(RiskManagementField.BALANCE);

// Aliases for forms whose levels are calculated by a server. Currently unused.
export const takeProfitPriceValid = translatePriceValidation;
export const stopLossPriceValid = translatePriceValidation;
export const profitFieldValid = translateProfitValidation;
export const balanceFieldValid = translateBalanceValidation;
