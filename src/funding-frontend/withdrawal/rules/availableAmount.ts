import Big from 'big.js';
import { decimalsOf } from '~/page-kit';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';

type Figure = number | string | null | undefined;

/** The number with which a text begins. */
export function readFigure(value: Figure): Big | undefined {
  const number = Number.parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? new Big(number) : undefined;
}

const zero = new Big(0);
const figure = (value: Figure) => readFigure(value) ?? zero;
const smaller = (one: Big, other: Big) => (one.lt(other) ? one : other);
const notBelowZero = (amount: Big) => (amount.gt(0) ? amount : zero);

type Account = Pick<
  FundingTradingAccount,
  'balance' | 'margin_avail' | 'discriminator' | 'currency' | 'ach_advances_pending' | 'ach_in_flight_balance'
>;

export const balanceOf = (account: Account) => figure(account.balance);
export const marginOf = (account: Account) => figure(account.margin_avail);

/** What the account could give, before any limit. */
export const fundsOf = (account: Account) => (isCryptoAccount(account) ? balanceOf(account) : marginOf(account));

/** The funds, or what the destination takes if that is less. */
export function calculateAvailableWithdrawalAmount(funds: Big, cap: Figure): Big {
  const most = readFigure(cap);
  return notBelowZero(most ? smaller(funds, most) : funds);
}

/** What can be withdrawn of the available amount: never a fraction more than the account can pay. */
export function getWithdrawableAmount(account: Account, available: Big, countsFundsInFlight = true): Big {
  const pending = figure(account.ach_advances_pending);
  const held = countsFundsInFlight ? pending.plus(figure(account.ach_in_flight_balance)) : pending;
  const most = isCryptoAccount(account)
    ? smaller(available, balanceOf(account)).minus(held)
    : smaller(marginOf(account).minus(held), available);
  return notBelowZero(most).round(decimalsOf(account.currency), Big.roundDown);
}

export type AmountProblem = 'notAvailable' | 'incorrect' | 'lowerThanFee';

/** What is wrong with an amount; an amount that is all fee may be withdrawn. */
export function findAmountProblem(amount: Big, withdrawable: Big, fee: number): AmountProblem | undefined {
  if (withdrawable.lte(0)) return 'notAvailable';
  if (amount.lte(0) || amount.gt(withdrawable)) return 'incorrect';
  return amount.lt(fee) ? 'lowerThanFee' : undefined;
}
