import Big from 'big.js';
import { message } from '../../translations';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { hasFunds } from '../accounts/zelmoAccountRules';

/** The back end knows them by their place. The last one asks for a text. */
export const reasonOptions = [
  message('zelmo.reason.profitTaking'),
  message('zelmo.reason.actualNeeds'),
  message('zelmo.reason.tradingSuspension'),
  message('zelmo.reason.investmentCompletion'),
  message('zelmo.reason.lookingForBetterDeals'),
  message('zelmo.reason.other'),
] as const;
export const lastReason = reasonOptions.length - 1;

export type WithdrawalDraft = {
  amount?: number;
  reason?: number;
  otherReason: string;
  iban: string;
  bic: string;
};
export const emptyDraft: WithdrawalDraft = { otherReason: '', iban: '', bic: '' };

const isFilled = (text: string | undefined) => !!text?.trim();

export const canWithdraw = (account: ZelmoAccount, { amount, reason, otherReason }: WithdrawalDraft) =>
  hasFunds(account, amount) && reason !== undefined && (reason !== lastReason || isFilled(otherReason));

type BankData = { holder?: string; needsBic: boolean; hasConfirmed: boolean };

export const canSetBankAccount = ({ iban, bic }: WithdrawalDraft, { holder, needsBic, hasConfirmed }: BankData) =>
  hasConfirmed && isFilled(holder) && isFilled(iban) && (!needsBic || isFilled(bic));

/** What arrives, exactly. */
export const netAmount = (amount: string, fee: number | string) => new Big(amount).minus(fee).toFixed();
