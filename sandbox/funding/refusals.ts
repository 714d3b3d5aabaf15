/**
 * Why the funding service refuses, by its codes. A code has one meaning for all calls. The texts tell a developer;
 * the customer reads those of the app, which has one for each code.
 */
const reasons = {
  2001: 'The amount must be a decimal text above 0, with no more decimals than the currency has.',
  2002: "The currency is not the account's.",
  2003: 'There is no such account.',
  2006: 'The account is locked.',
  2007: 'The payment method is not offered for this account.',
  2009: 'The amount is above the deposit limit.',
  2011: 'The amount is above the maximum of the payment method.',
  2017: 'The amount is more than the account can give.',
  2025: 'The customer may not withdraw.',
  2027: 'The customer may not deposit.',
};

export type RefusalCode = keyof typeof reasons;

/** Answers 422 with a code that the app has a text for; nothing has been booked. */
export class FundingRefusal extends Error {
  constructor(
    readonly code: RefusalCode,
    /** What the app's text needs. */
    readonly parameters: Record<string, string> = {},
  ) {
    super(reasons[code]);
  }

  get answer() {
    return { code: this.code, message: this.message, message_params: this.parameters };
  }
}
