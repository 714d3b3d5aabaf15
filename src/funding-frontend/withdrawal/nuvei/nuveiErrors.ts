/*
 * Translates the card processor's error codes into messages for the user, with one general message
 * for codes that aren't in the table.
 */
import { type FundingMessage, message } from '../../translations';

export const nuveiErrorMap: Readonly<Record<number, FundingMessage>> = {
  1004: message('nuveiPayment.errorsAndInformation.missingOrInvalidCardDataError'),
  1007: message('nuveiPayment.errorsAndInformation.invalidNameOnCardError'),
  1010: message('nuveiPayment.errorsAndInformation.invalidUserTokenError'),
  1029: message('nuveiPayment.errorsAndInformation.invalidExpirationDateError'),
  1062: message('nuveiPayment.errorsAndInformation.InvalidCVVError'),
};

/**
 * `Number` lets `'1062'` and `1062` find the same entry. Text that isn't a number becomes `NaN`,
 * which has no entry and so gives the default message.
 */
export const nuveiErrorMapper = (code: number | string): FundingMessage =>
  nuveiErrorMap[Number(code)] ?? message('nuveiPayment.errorsAndInformation.defaultError');
