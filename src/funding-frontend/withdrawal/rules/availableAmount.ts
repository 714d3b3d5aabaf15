import Big from 'big.js';
import { getCurrencyDecimals } from '~/page-kit';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';

type NumericValue = number | string | null | undefined;

/** The number with which a text begins. */
export function parseAmount(value: NumericValue): Big | undefined {
  const number = Number.parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? new Big(number) : undefined;
}

const zero = new Big(0);
const parseAmountOrZero = (value: NumericValue) => parseAmount(value) ?? zero;
const getSmaller = (a: Big, b: Big) => (a.lt(b) ? a : b);
const clampToZero = (amount: Big) => (amount.gt(0) ? amount : zero);

type Account = Pick<
  FundingTradingAccount,
  'balance' | 'margin_avail' | 'discriminator' | 'currency' | 'ach_advances_pending' | 'ach_in_flight_balance'
>;

export const getBalance = (account: Account) => parseAmountOrZero(account.balance);
export const getAvailableMargin = (account: Account) => parseAmountOrZero(account.margin_avail);

/** What the account could give, before any limit. */
export const getAvailableFunds = (account: Account) =>
  isCryptoAccount(account) ? getBalance(account) : getAvailableMargin(account);

/** The funds, or what the destination takes if that is less. */
export function calculateAvailableWithdrawalAmount(funds: Big, cap: NumericValue): Big {
  const max = parseAmount(cap);
  return clampToZero(max ? getSmaller(funds, max) : funds);
}

/** What can be withdrawn of the available amount: never a fraction more than the account can pay. */
export function getWithdrawableAmount(account: Account, available: Big, countsFundsInFlight = true): Big {
  const pending = parseAmountOrZero(account.ach_advances_pending);
  const pendingFunds = countsFundsInFlight ? pending.plus(parseAmountOrZero(account.ach_in_flight_balance)) : pending;
  const max = isCryptoAccount(account)
    ? getSmaller(available, getBalance(account)).minus(pendingFunds)
    : getSmaller(getAvailableMargin(account).minus(pendingFunds), available);
  return clampToZero(max).round(getCurrencyDecimals(account.currency), Big.roundDown);
}

export type WithdrawalAmountError = 'notAvailable' | 'incorrect' | 'lowerThanFee';

/** What is wrong with an amount; an amount that is all fee may be withdrawn. */
export function validateWithdrawalAmount(
  amount: Big,
  withdrawable: Big,
  fee: number,
): WithdrawalAmountError | undefined {
  if (withdrawable.lte(0)) return 'notAvailable';
  if (amount.lte(0) || amount.gt(withdrawable)) return 'incorrect';
  return amount.lt(fee) ? 'lowerThanFee' : undefined;
}
