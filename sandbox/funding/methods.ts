import type { World } from '../world/world';
import type { Fund } from './customer';
import { layOver, overlayOf } from './overlay';

/** What one payment may be at most, in the currency. */
export interface Bounds {
  maximum_amount?: number;
  /** All payments of a month together. */
  monthly_limit?: number;
  require_3ds?: boolean;
}

/** By the app's id of a method and by currency: what isn't listed isn't offered. */
export type Methods = Record<string, Record<string, Bounds>>;

const most = ['USD', 'EUR', 'GBP', 'SGD'];
const every = ['AUD', 'CAD', 'CHF', 'EUR', 'GBP', 'HKD', 'JPY', 'SGD', 'USD'];

const offer = (currencies: string[], maximum_amount?: number, more?: Bounds): Record<string, Bounds> =>
  Object.fromEntries(currencies.map((currency) => [currency, { maximum_amount, ...more }]));

export const monthlyCardLimit = 20_000;

const card = (currencies = most) => offer(currencies, 10_000);
const cardDeposit = (currencies = most, more?: Bounds) =>
  offer(currencies, 10_000, { monthly_limit: monthlyCardLimit, ...more });
const wire = offer([...most, 'JPY']);
const ach = offer(['USD'], 50_000);
const singaporean = offer(['SGD'], 200_000);

const singapore: Methods = {
  dbs_paynow: singaporean,
  dbs_fast: singaporean,
  dbs_bill_payment: singaporean,
  check: offer(['SGD', 'USD']),
  paypal: card(),
  wire,
};

/** By the number of the division. */
const depositMethods: Record<number, Methods> = {
  1: { payflow_ach: ach, braintree: cardDeposit(['USD']), nuvei: cardDeposit(), wire },
  2: { spreedly: cardDeposit(), paypal: card(), wire },
  3: singapore,
  4: { spreedly: cardDeposit(), paypal: card(), wire },
  6: { payflow_ach: ach, braintree: cardDeposit(['USD'], { require_3ds: true }), wire },
  7: singapore,
  11: { braintree: cardDeposit(), nuvei: cardDeposit(), paypal: card(), wire },
  13: { nuvei: cardDeposit() },
  14: { nuvei: cardDeposit() },
};

/** Methods that pay back to a card. */
export type CardMethod = 'braintree' | 'spreedly' | 'card_refund' | 'nuvei';

const payPal = offer(most, 2500);
const singaporeanWithdrawals: Methods = {
  dbs_fast: singaporean,
  check: offer(['SGD', 'USD']),
  card_refund: card(),
  paypal: payPal,
  wire,
};

const withdrawalMethods: Record<number, Methods> = {
  1: { braintree: card(['USD']), nuvei: card(), wire, check: offer(['USD']) },
  2: { spreedly: card(), paypal: payPal, wire },
  3: singaporeanWithdrawals,
  4: { spreedly: card(), paypal: payPal, wire },
  6: { braintree: card(['USD']), wire, check: offer(['USD']) },
  7: singaporeanWithdrawals,
  11: { braintree: card(['USD']), nuvei: card(), paypal: payPal, wire },
  13: { nuvei: card() },
  14: { nuvei: card() },
};

/** Leaves out what /control has set to null. */
const withoutNull = <Value>(record: Record<string, Value>) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null));

export function depositMethodsOf(world: World, fund: Fund): Methods {
  const usual = fund === 'DEMO' ? { credit_adjustment: offer(every) } : depositMethods[world.scene.division]!;
  return withoutNull(layOver(usual, overlayOf(world).methods));
}

export function withdrawalMethodsOf(world: World, fund: Fund): Methods {
  const usual = fund === 'DEMO' ? { debit_adjustment: offer(every) } : withdrawalMethods[world.scene.division]!;
  return withoutNull(layOver(usual, overlayOf(world).withdrawalMethods));
}
