/**
 * Holds the preset deposit amounts for the payment methods, in ascending order, and the two
 * periods that a contribution limit can cover.
 */
export const LimitType = { Daily: 'daily', Monthly: 'monthly' } as const;
export type LimitType = (typeof LimitType)[keyof typeof LimitType];

const small = [250, 500, 1000, 2000, 5000, 10_000];
/**
 * ACH and PayPal share this array, so an edit here changes both.
 */
const largeAmounts = [1000, 5000, 10_000, 25_000, 40_000, 50_000];

export const DepositAmountOptions = {
  braintree: { predefinedAmountOptions: small },
  spreedly: { predefinedAmountOptions: small },
  ach: { predefinedAmountOptions: largeAmounts },
  paypal: { predefinedAmountOptions: largeAmounts },
  game: { predefinedAmountOptions: small },
};
