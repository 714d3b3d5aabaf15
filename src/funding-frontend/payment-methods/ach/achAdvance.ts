import Big from 'big.js';
import { type BankAccount, BankAccountStatus } from '../../bank-accounts/records/bankAccount';
import { isCapitalOne } from '../../bank-accounts/bank-link/bankLink';
import { type AchPaymentState } from '../state/achPayment';

/** Whether a deposit from the bank account asks for part of its amount at once. */
export const isAchAdvanceRequested = (account: BankAccount | null, isOptedOut: boolean, isInstantAchEnabled: boolean) =>
  !isOptedOut &&
  isInstantAchEnabled &&
  account?.status === BankAccountStatus.E_VERIFIED &&
  !isCapitalOne(account.institution_id);

type RemainingCredits = Pick<AchPaymentState, 'remainingCreditBeforeDeposit' | 'remainingCreditAfterDeposit'>;

/** The credit went down, so part of the amount was credited at once. */
export const isAdvanceCredited = ({
  remainingCreditBeforeDeposit: before,
  remainingCreditAfterDeposit: after,
}: RemainingCredits) => before !== null && after !== null && after < before;

/** What was credited at once of the amount, and what follows. An older deposit may have settled in between. */
export function splitInstantAmount(amount: number, credits: RemainingCredits) {
  const { remainingCreditBeforeDeposit: before, remainingCreditAfterDeposit: after } = credits;
  const spent = new Big(before ?? 0).minus(after ?? before ?? 0);
  const instant = Math.min(amount, Math.max(0, spent.toNumber()));
  return { instant, regular: new Big(amount).minus(instant).toNumber() };
}
