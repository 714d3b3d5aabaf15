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

/** Whether part of the amount was credited instantly. The remaining credit is lower in that case. */
export const isAdvanceCredited = ({
  remainingCreditBeforeDeposit: before,
  remainingCreditAfterDeposit: after,
}: RemainingCredits) => before !== null && after !== null && after < before;

/**
 * Splits the amount into the part that was credited instantly and the rest. The remaining credit may also have changed
 * because an older deposit has settled, so the result is limited to the amount.
 */
export function splitInstantAmount(amount: number, credits: RemainingCredits) {
  const { remainingCreditBeforeDeposit: before, remainingCreditAfterDeposit: after } = credits;
  const spent = new Big(before ?? 0).minus(after ?? before ?? 0);
  const instant = Math.min(amount, Math.max(0, spent.toNumber()));
  return { instant, regular: new Big(amount).minus(instant).toNumber() };
}
