/*
 * Determines which payment methods are offered for deposits and withdrawals, and with which
 * limits. The tables lead from a division to its methods, then to currencies and their limits. The
 * two getters choose the entry for the scene's division, or a single method with virtual funds for
 * demo accounts. They then merge the overrides from /control and finally drop methods that are
 * null. Divisions share many of the limit objects, which works because mergeDeep copies records
 * instead of changing them.
 */
import type { World } from '../world/world';
import type { Fund } from './fundingCustomer';
import { getFundingOverrides, mergeDeep } from './fundingOverrides';

export interface PaymentLimits {
  maximum_amount?: number;
  monthly_limit?: number;
  require_3ds?: boolean;
}

/** Limits by payment method ID and currency. Combinations that aren't listed aren't available. */
export type PaymentMethodLimits = Record<string, Record<string, PaymentLimits>>;

const majorCurrencies = ['USD', 'EUR', 'GBP', 'SGD'];
const allCurrencies = ['AUD', 'CAD', 'CHF', 'EUR', 'GBP', 'HKD', 'JPY', 'SGD', 'USD'];

/**
 * Gives each currency its own record with the same limits, so `createLimits(['USD'], 50_000)`
 * returns `{ USD: { maximum_amount: 50000 } }`. Without a maximum, the currency is available but
 * has no maximum here.
 */
const createLimits = (
  currencies: string[],
  maximum_amount?: number,
  more?: PaymentLimits,
): Record<string, PaymentLimits> =>
  Object.fromEntries(currencies.map((currency) => [currency, { maximum_amount, ...more }]));

/**
 * Two card deposits at the maximum of 10,000 reach this limit.
 */
export const monthlyCardLimit = 20_000;

const createCardLimits = (currencies = majorCurrencies) => createLimits(currencies, 10_000);
/**
 * Adds the monthly limit, which applies to card deposits only. Withdrawals to cards use
 * createCardLimits.
 */
const createCardDepositLimits = (currencies = majorCurrencies, more?: PaymentLimits) =>
  createLimits(currencies, 10_000, { monthly_limit: monthlyCardLimit, ...more });
const wire = createLimits([...majorCurrencies, 'JPY']);
const ach = createLimits(['USD'], 50_000);
const singaporeDollarLimits = createLimits(['SGD'], 200_000);

const singapore: PaymentMethodLimits = {
  dbs_paynow: singaporeDollarLimits,
  dbs_fast: singaporeDollarLimits,
  dbs_bill_payment: singaporeDollarLimits,
  check: createLimits(['SGD', 'USD']),
  paypal: createCardLimits(),
  wire,
};

/**
 * The getters assume that the scene's division has an entry, so a new division needs one here and
 * in `withdrawalMethodsByDivision`.
 */
const depositMethodsByDivision: Record<number, PaymentMethodLimits> = {
  1: { payflow_ach: ach, braintree: createCardDepositLimits(['USD']), nuvei: createCardDepositLimits(), wire },
  2: { spreedly: createCardDepositLimits(), paypal: createCardLimits(), wire },
  3: singapore,
  4: { spreedly: createCardDepositLimits(), paypal: createCardLimits(), wire },
  6: { payflow_ach: ach, braintree: createCardDepositLimits(['USD'], { require_3ds: true }), wire },
  7: singapore,
  11: { braintree: createCardDepositLimits(), nuvei: createCardDepositLimits(), paypal: createCardLimits(), wire },
  13: { nuvei: createCardDepositLimits() },
  14: { nuvei: createCardDepositLimits() },
};

/** Payment methods that support refunds to a card. */
export type CardMethod = 'braintree' | 'spreedly' | 'card_refund' | 'nuvei';

/**
 * Lower than for PayPal deposits, which use the card maximum of 10,000.
 */
const payPalLimits = createLimits(majorCurrencies, 2500);
const singaporeWithdrawalMethods: PaymentMethodLimits = {
  dbs_fast: singaporeDollarLimits,
  check: createLimits(['SGD', 'USD']),
  card_refund: createCardLimits(),
  paypal: payPalLimits,
  wire,
};

const withdrawalMethodsByDivision: Record<number, PaymentMethodLimits> = {
  1: { braintree: createCardLimits(['USD']), nuvei: createCardLimits(), wire, check: createLimits(['USD']) },
  2: { spreedly: createCardLimits(), paypal: payPalLimits, wire },
  3: singaporeWithdrawalMethods,
  4: { spreedly: createCardLimits(), paypal: payPalLimits, wire },
  6: { braintree: createCardLimits(['USD']), wire, check: createLimits(['USD']) },
  7: singaporeWithdrawalMethods,
  11: { braintree: createCardLimits(['USD']), nuvei: createCardLimits(), paypal: payPalLimits, wire },
  13: { nuvei: createCardLimits() },
  14: { nuvei: createCardLimits() },
};

/** Removes entries that were set to null through /control. */
const omitNullValues = <Value>(record: Record<string, Value>) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null));

/**
 * Nulls are removed after the merge, because null replaces a method's whole record. `{ wire: null
 * }` thus removes bank transfers, while `{ wire: { USD: { maximum_amount: 500 } } }` changes only
 * the limit for dollars.
 */
export function getDepositMethods(world: World, fund: Fund): PaymentMethodLimits {
  const defaults =
    fund === 'DEMO'
      ? { credit_adjustment: createLimits(allCurrencies) }
      : depositMethodsByDivision[world.scene.division]!;
  return omitNullValues(mergeDeep(defaults, getFundingOverrides(world).methods));
}

/**
 * Works like getDepositMethods but has its own overrides, so a method can be removed for
 * withdrawals and stay available for deposits.
 */
export function getWithdrawalMethods(world: World, fund: Fund): PaymentMethodLimits {
  const defaults =
    fund === 'DEMO'
      ? { debit_adjustment: createLimits(allCurrencies) }
      : withdrawalMethodsByDivision[world.scene.division]!;
  return omitNullValues(mergeDeep(defaults, getFundingOverrides(world).withdrawalMethods));
}
