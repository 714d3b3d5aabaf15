/*
 * Runs one table of validation results through the price, profit and balance translators and
 * compares the returned status and message. Each row names the translator, the result, whether the
 * field is active, and the expected pair. The translators get a fake `lang` that echoes its
 * arguments, so a message shows both the chosen key and the values passed with it.
 */
import { InputStatus } from '~/design-system';
import { type ValidationResult } from '../../data/calculations/validators';
import {
  translateBalanceValidation,
  translatePriceValidation,
  translateProfitValidation,
} from './translateLevelValidation';

const { Active, Default, Invalid } = InputStatus;
/**
 * An allowed value of 1.1002 appears as `{"value":1.1002}`. A null one appears as `{}`, because
 * the translator then passes an empty object.
 */
const lang = ((key: string, values?: object) => `${key} ${JSON.stringify(values)}`) as never;
const createFailedResult = (errorMessage: ValidationResult['errorMessage'], allowedValue: number | null = null) => ({
  valid: false,
  errorMessage,
  allowedValue,
  allowedRange: null,
});
/**
 * With `errorMessage` null, no message key is looked up and the expected message is undefined.
 */
const passedResult = { ...createFailedResult(null), valid: true };

test.each([
  [
    'price',
    translatePriceValidation,
    createFailedResult('TOO_LOW_TAKE_PROFIT_PRICE', 1.1002),
    true,
    Invalid,
    'invalid_take_profit_price_higher {"value":1.1002}',
  ],
  [
    'price',
    translatePriceValidation,
    createFailedResult('TOO_LOW_TAKE_PROFIT_PRICE', 1.1002),
    false,
    Invalid,
    'invalid_take_profit_price_higher {"value":1.1002}',
  ],
  ['price', translatePriceValidation, createFailedResult('NOT_POSITIVE_VALUE'), true, Invalid, 'negative_price {}'],
  ['price', translatePriceValidation, passedResult, true, Active, undefined],
  ['price', translatePriceValidation, passedResult, false, Default, undefined],
  ['price', translatePriceValidation, undefined, true, Active, undefined],
  ['price', translatePriceValidation, { ...passedResult, valid: null }, false, Default, undefined],
  [
    'amount',
    translateProfitValidation,
    createFailedResult('NOT_POSITIVE_VALUE'),
    true,
    Invalid,
    'invalid_home_currency {}',
  ],
  ['amount', translateProfitValidation, createFailedResult('VALUE_EQUAL_ZERO'), true, Invalid, undefined],
  [
    'percentage',
    translateBalanceValidation,
    createFailedResult('VALUE_EQUAL_ZERO'),
    true,
    Invalid,
    'invalid_percent {}',
  ],
  [
    'percentage',
    translateBalanceValidation,
    createFailedResult('VALUE_EQUAL_ZERO'),
    false,
    Default,
    'invalid_percent {}',
  ],
])(
  'converts validation results into input statuses and messages (%s, case %#)',
  (_input, translate, result, isActive, status, message) => {
    // `toEqual` ignores undefined properties, so the row without a validation result also matches,
    // although its state has no `message` key at all.
    expect(translate(result, lang, isActive)).toEqual({ status, message });
  },
);
