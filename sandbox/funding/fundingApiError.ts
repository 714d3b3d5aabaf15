/**
 * Error codes of the funding service. The messages are for developers, because the app has its own message for each
 * code.
 */
const errorMessages = {
  1001: 'A field of the bank account is missing or does not have the format that its country requires.',
  1002: 'This bank account has already been added.',
  1003: 'In this division, the customer has to approve new bank accounts.',
  1004: 'The division does not support the bank link, or the bank login is unknown.',
  1005: 'The public token is unknown or has already been used.',
  1016: "The IBAN's check digits are invalid.",
  1200: "The bank's routing number is not registered.",
  1201: 'The bank link could not read the accounts.',
  1203: "The account's owner could not be verified.",
  1204: 'Only checking and savings accounts can be added.',
  1208: 'The bank did not allow access to the accounts.',
  1209: 'Accounts of this bank are not accepted.',
  1300: 'The card was declined.',
  1301: 'The card has no confirmed profile.',
  1302: "The card scan has missing digits, or contains neither the cardholder's name nor an image.",
  2001: 'The amount must be a decimal string above 0, with no more decimals than the currency has.',
  2002: 'The currency does not match the account.',
  2003: 'There is no such account.',
  2006: 'The account is locked.',
  2007: 'The payment method is not available for this account.',
  2009: 'The amount is above the deposit limit.',
  2011: 'The amount is above the maximum of the payment method.',
  2017: 'The amount exceeds the available funds.',
  2019: 'The amount is below the fee.',
  2020: 'The amount exceeds what can be paid back to the card.',
  2023: 'There is no such card, bank account or payment account, or it is in another currency.',
  2025: 'The customer cannot withdraw money.',
  2027: 'The customer cannot deposit money.',
  2450: 'This bank account is unknown or cannot be used for the payment.',
  2451: 'The bank login has expired.',
  2501: 'The quote is missing or unknown, or is for other accounts or another amount.',
  2502: 'The quote has expired or has already been used.',
  2503: 'The amount is too small to convert at this rate.',
  2504: 'A transfer needs two different accounts, and a quote needs two different currencies.',
  2505: 'The transfer can no longer be cancelled.',
  2750: 'The PayPal payment is unknown or was not approved.',
  2800: 'The card token is unknown, has already been used, or was secured for another amount.',
  2805: 'The amount exceeds the monthly limit for card payments.',
  4001: 'The file is empty, unreadable or larger than 10 MB.',
  4002: 'This file type is not accepted.',
};

/**
 * Derived from the table's keys, so a code without a message doesn't compile. The keys are numeric
 * literals: 2017 is accepted, but the string '2017' is not. To add a code, add its message to the
 * table.
 */
export type FundingErrorCode = keyof typeof errorMessages;

/** Error for a rejected payment or request, with status 422. No money has been moved. */
export class FundingApiError extends Error {
  /**
   * Callers pass only the code and optional details. For example, `new FundingApiError(2017)` gets
   * the message "The amount exceeds the available funds." and empty parameters.
   */
  constructor(
    readonly code: FundingErrorCode,
    /** Details for the app, sent as `message_params`. */
    readonly parameters: Record<string, string> = {},
  ) {
    // The text is fixed for each code. Values such as a limit aren't inserted into it, but travel
    // separately in `parameters`.
    super(errorMessages[code]);
  }

  /**
   * Sent by the error handler of the funding routes. The body is assembled explicitly because
   * `message` is not an enumerable property of an Error, so serializing the error's own properties
   * as JSON would lose it. Code 2009 with the parameters `{ limit: '500.00' }` gives `{ code:
   * 2009, message: 'The amount is above the deposit limit.', message_params: { limit: '500.00' }
   * }`. Without details, `message_params` is an empty object, not missing.
   */
  get responseBody() {
    return { code: this.code, message: this.message, message_params: this.parameters };
  }
}
