/*
 * Defines the withdrawal draft and decides when it is complete enough to send. The rules only
 * check that values are present and that the funds suffice; whether a bank account number is valid
 * is left to the back end.
 */
import Big from 'big.js';
import { message } from '../../translations';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { hasSufficientFunds } from '../accounts/zelmoAccountRules';

/** Withdrawal reasons. The back end identifies them by index, and the last one requires a description. */
export const reasonOptions = [
  message('zelmo.reason.profitTaking'),
  message('zelmo.reason.actualNeeds'),
  message('zelmo.reason.tradingSuspension'),
  message('zelmo.reason.investmentCompletion'),
  message('zelmo.reason.lookingForBetterDeals'),
  message('zelmo.reason.other'),
] as const;
/**
 * With six reasons this is 5. The position of a reason is what gets sent, so inserting or
 * reordering entries changes the meaning of the existing numbers.
 */
export const otherReasonIndex = reasonOptions.length - 1;

export type WithdrawalDraft = {
  amount?: number;
  reason?: number;
  otherReason: string;
  iban: string;
  bic: string;
};
export const emptyWithdrawalDraft: WithdrawalDraft = { otherReason: '', iban: '', bic: '' };

/**
 * Text consisting only of spaces counts as empty.
 */
const isFilledIn = (text: string | undefined) => !!text?.trim();

/**
 * The reason is compared with undefined because 0 is a valid choice, the first in the list.
 */
export const canWithdraw = (account: ZelmoAccount, { amount, reason, otherReason }: WithdrawalDraft) =>
  hasSufficientFunds(account, amount) &&
  reason !== undefined &&
  (reason !== otherReasonIndex || isFilledIn(otherReason));

type BankData = { holder?: string; needsBic: boolean; hasConfirmed: boolean };

/**
 * The BIC is ignored unless it is needed, so a hidden empty field can't block the form.
 */
export const canSetBankAccount = ({ iban, bic }: WithdrawalDraft, { holder, needsBic, hasConfirmed }: BankData) =>
  hasConfirmed && isFilledIn(holder) && isFilledIn(iban) && (!needsBic || isFilledIn(bic));

/** Returns the amount after the fee, without rounding. */
export const calculateNetAmount = (amount: string, fee: number | string) => new Big(amount).minus(fee).toFixed();
