import { brokerOf } from '../broker/broker';
import { moneyDecimals, roundMoney } from '../broker/money';
import type { World } from '../world/world';
import { type AccountName, findAccount, type Fund, userOf } from './customer';
import type { Methods } from './methods';
import { FundingRefusal } from './refusals';

export interface PaymentToCheck {
  /** Seen from the customer's account; "across" goes to another one of his. */
  direction: 'in' | 'out' | 'across';
  fund: Fund;
  account: AccountName | undefined;
  amount: unknown;
  currency: unknown;
  /** Left out where no method is chosen. */
  method?: string;
  methods?: Methods;
  /** What the customer may still deposit, in USD. */
  dollarLimit?: number;
}

/** Gives the account and the amount in figures, or refuses as all payments are refused. */
export function checkPayment(world: World, payment: PaymentToCheck) {
  const { direction, fund, account, currency, method, methods, dollarLimit = Infinity } = payment;
  const user = userOf(world);
  if (direction === 'in' && !user.can_deposit) throw new FundingRefusal(2027);
  if (direction === 'out' && !user.can_withdraw) throw new FundingRefusal(2025);

  const found = findAccount(world, fund, account);
  if (!found) throw new FundingRefusal(2003);
  const { books, record } = found;
  if (record.locked || record.is_mt5_paxos_disabled) throw new FundingRefusal(2006);
  if (currency !== record.currency) throw new FundingRefusal(2002);
  const amount = amountFrom(payment.amount, record.currency);

  if (method !== undefined) {
    const bounds = methods?.[method]?.[record.currency];
    if (!bounds) throw new FundingRefusal(2007);
    if (amount > (bounds.maximum_amount ?? Infinity)) throw new FundingRefusal(2011);
  }
  const dollars = amount * brokerOf(world).market.inDollars(record.currency);
  if (direction === 'in' && roundMoney(dollars, 'USD') > dollarLimit) throw new FundingRefusal(2009);
  if (direction !== 'in') {
    const { margin_avail: free, ach_advances_pending: ahead, ach_in_flight_balance: inFlight } = record;
    if (amount > roundMoney(Number(free) - Number(ahead) - Number(inFlight), record.currency))
      throw new FundingRefusal(2017);
  }
  return { account: books.account, record, amount };
}

function amountFrom(text: unknown, currency: string) {
  const decimals = moneyDecimals(currency);
  const form = decimals ? new RegExp(`^\\d{1,12}(\\.\\d{1,${decimals}})?$`) : /^\d{1,12}$/;
  if (typeof text !== 'string' || !form.test(text) || Number(text) === 0) throw new FundingRefusal(2001);
  return Number(text);
}
