/**
 * Error codes of the funding service. Each code has the same meaning for all calls. The messages are for developers,
 * while the app shows its own message for each code.
 */
const errorMessages = {
  1001: 'A field of the bank account is missing, or its country writes it otherwise.',
  1002: 'This bank account is on file already.',
  1003: 'In this division a bank account is added by the approval of the customer.',
  1004: 'The division has no bank link, or the login at the bank is not known.',
  1005: 'The public token is not known, or has been used.',
  1016: "The IBAN's check digits are wrong.",
  1200: "The bank's routing number is not registered.",
  1201: 'The bank link could not read the accounts.',
  1203: "The account's owner could not be verified.",
  1204: 'Only checking and savings accounts can be added.',
  1208: 'The bank did not allow access to the accounts.',
  1209: 'Accounts of this bank are not accepted.',
  1300: 'The card was declined.',
  1301: 'The card has no confirmed profile.',
  1302: "The scan of the card lacks digits, or shows neither the holder's name nor a picture.",
  2001: 'The amount must be a decimal text above 0, with no more decimals than the currency has.',
  2002: "The currency is not the account's.",
  2003: 'There is no such account.',
  2006: 'The account is locked.',
  2007: 'The payment method is not offered for this account.',
  2009: 'The amount is above the deposit limit.',
  2011: 'The amount is above the maximum of the payment method.',
  2017: 'The amount is more than the account can give.',
  2019: 'The amount is below the fee.',
  2020: 'The amount is more than may go back to the card.',
  2023: 'There is no such card, bank account or payment account, or it is in another currency.',
  2025: 'The customer may not withdraw.',
  2027: 'The customer may not deposit.',
  2450: 'This bank account is not known, or cannot be used for the payment.',
  2451: 'The login at the bank has run out.',
  2501: 'The quote is missing or unknown, or is for other accounts or another amount.',
  2502: 'The quote has run out or was used.',
  2503: 'The amount is too small to convert at this rate.',
  2504: 'Money moves between two accounts, and is quoted between two currencies.',
  2505: 'The transfer can no longer be cancelled.',
  2750: 'The PayPal payment is not known, or was not approved.',
  2800: 'The token of the card is not known, was used, or was secured for another amount.',
  2805: 'The amount is above what may be paid by card in a month.',
  4001: 'The file is empty, unreadable or above 10 MB.',
  4002: 'Files of this kind are not accepted.',
};

export type FundingErrorCode = keyof typeof errorMessages;

/**
 * Error for a rejected request that has moved no money. The response has status 422 and a code for which the app has a
 * message.
 */
export class FundingApiError extends Error {
  constructor(
    readonly code: FundingErrorCode,
    /** Values that the app's message needs. */
    readonly parameters: Record<string, string> = {},
  ) {
    super(errorMessages[code]);
  }

  get responseBody() {
    return { code: this.code, message: this.message, message_params: this.parameters };
  }
}
