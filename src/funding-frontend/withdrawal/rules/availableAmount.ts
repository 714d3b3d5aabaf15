import Big from 'big.js';
import { getCurrencyDecimals } from '~/page-kit';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';

type NumericValue = number | string | null | undefined;

/** Returns the number at the start of the value, or undefined if there is none. */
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

/** Returns the balance of a crypto account, or the available margin of any other account. Limits aren't applied yet. */
export const getAvailableFunds = (account: Account) =>
  isCryptoAccount(account) ? getBalance(account) : getAvailableMargin(account);

/** Returns the funds, capped at the maximum that the destination accepts. */
export function calculateAvailableWithdrawalAmount(funds: Big, cap: NumericValue): Big {
  const max = parseAmount(cap);
  return clampToZero(max ? getSmaller(funds, max) : funds);
}

/**
 * Returns the withdrawable amount, taking pending funds into account. Rounded down, so that it never exceeds what the
 * account can pay.
 */
export function getWithdrawableAmount(account: Account, available: Big, countsFundsInFlight = true): Big {
  const pending = parseAmountOrZero(account.ach_advances_pending);
  const pendingFunds = countsFundsInFlight ? pending.plus(parseAmountOrZero(account.ach_in_flight_balance)) : pending;
  const max = isCryptoAccount(account)
    ? getSmaller(available, getBalance(account)).minus(pendingFunds)
    : getSmaller(getAvailableMargin(account).minus(pendingFunds), available);
  return clampToZero(max).round(getCurrencyDecimals(account.currency), Big.roundDown);
}

export type WithdrawalAmountError = 'notAvailable' | 'incorrect' | 'lowerThanFee';

/** Returns the error for an invalid amount, or undefined. The amount may equal the fee. */
export function validateWithdrawalAmount(
  amount: Big,
  withdrawable: Big,
  fee: number,
): WithdrawalAmountError | undefined {
  if (withdrawable.lte(0)) return 'notAvailable';
  if (amount.lte(0) || amount.gt(withdrawable)) return 'incorrect';
  return amount.lt(fee) ? 'lowerThanFee' : undefined;
}
