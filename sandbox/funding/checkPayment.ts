import { getBroker } from '../broker/broker';
import { getCurrencyDecimals, roundMoney } from '../broker/money';
import type { World } from '../world/world';
import { type AccountReference, findTradingAccount, type Fund, getFundingUser } from './fundingCustomer';
import type { PaymentMethodLimits } from './methods';
import { FundingApiError } from './fundingApiError';

export interface PaymentInput {
  /** Direction relative to the customer's account. "across" is a transfer between the customer's own accounts. */
  direction: 'in' | 'out' | 'across';
  fund: Fund;
  account: AccountReference | undefined;
  amount: unknown;
  currency: unknown;
  /** Omitted for transfers between the customer's accounts. */
  method?: string;
  methods?: PaymentMethodLimits;
  /** Remaining deposit limit, in USD. */
  dollarLimit?: number;
}

/** Validates a payment. Returns the account and the parsed amount, or throws an error if the payment is rejected. */
export function checkPayment(world: World, payment: PaymentInput) {
  const { direction, fund, account, currency, method, methods, dollarLimit = Infinity } = payment;
  const user = getFundingUser(world);
  if (direction === 'in' && !user.can_deposit) throw new FundingApiError(2027);
  if (direction === 'out' && !user.can_withdraw) throw new FundingApiError(2025);

  const tradingAccount = findTradingAccount(world, fund, account);
  if (!tradingAccount) throw new FundingApiError(2003);
  const { books, record } = tradingAccount;
  if (record.locked || record.is_mt5_paxos_disabled) throw new FundingApiError(2006);
  if (currency !== record.currency) throw new FundingApiError(2002);
  const amount = parseAmount(payment.amount, record.currency);

  if (method !== undefined) {
    const bounds = methods?.[method]?.[record.currency];
    if (!bounds) throw new FundingApiError(2007);
    if (amount > (bounds.maximum_amount ?? Infinity)) throw new FundingApiError(2011);
  }
  const dollarValue = amount * getBroker(world).market.getDollarValue(record.currency);
  if (direction === 'in' && roundMoney(dollarValue, 'USD') > dollarLimit) throw new FundingApiError(2009);
  if (direction !== 'in') {
    const { margin_avail: available, ach_advances_pending: pendingAdvances, ach_in_flight_balance: inFlight } = record;
    if (amount > roundMoney(Number(available) - Number(pendingAdvances) - Number(inFlight), record.currency))
      throw new FundingApiError(2017);
  }
  return { account: books.account, record, amount };
}

function parseAmount(text: unknown, currency: string) {
  const decimals = getCurrencyDecimals(currency);
  const pattern = decimals ? new RegExp(`^\\d{1,12}(\\.\\d{1,${decimals}})?$`) : /^\d{1,12}$/;
  if (typeof text !== 'string' || !pattern.test(text) || Number(text) === 0) throw new FundingApiError(2001);
  return Number(text);
}
