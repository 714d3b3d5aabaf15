import Big from 'big.js';
import { type BankAccount, BankAccountStatus } from '../../bank-accounts/records/bankAccount';
import { isCapitalOne } from '../../bank-accounts/bank-link/bankLink';
import { type AchPaymentState } from '../state/achPayment';

/** Whether the deposit requests an instant credit for part of its amount. */
export const isAchAdvanceRequested = (account: BankAccount | null, isOptedOut: boolean, isInstantAchEnabled: boolean) =>
  !isOptedOut &&
  isInstantAchEnabled &&
  account?.status === BankAccountStatus.E_VERIFIED &&
  !isCapitalOne(account.institution_id);

type RemainingCredits = Pick<AchPaymentState, 'remainingCreditBeforeDeposit' | 'remainingCreditAfterDeposit'>;

/** Whether part of the amount was credited instantly. An instant credit reduces the remaining credit. */
export const isAdvanceCredited = ({
  remainingCreditBeforeDeposit: before,
  remainingCreditAfterDeposit: after,
}: RemainingCredits) => before !== null && after !== null && after < before;

/**
 * Splits the amount into the instantly credited part and the rest. The credited part is kept between 0 and the amount,
 * because other deposits may also have changed the remaining credit.
 */
export function splitInstantAmount(amount: number, credits: RemainingCredits) {
  const { remainingCreditBeforeDeposit: before, remainingCreditAfterDeposit: after } = credits;
  const spent = new Big(before ?? 0).minus(after ?? before ?? 0);
  const instant = Math.min(amount, Math.max(0, spent.toNumber()));
  return { instant, regular: new Big(amount).minus(instant).toNumber() };
}
