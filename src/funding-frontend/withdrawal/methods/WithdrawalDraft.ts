import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { type SavedCard } from '../../payment-methods/card-payment/SavedCard';

/** A card to which money can go back. */
export type WithdrawalCard = SavedCard;

/** The id 0 stands for an account that isn't on file yet and is named by its address. */
export type PaypalAccount = { id: number; email?: string; currency?: string };

/** What the user has chosen in the steps of a method, and what was read for it. */
export type WithdrawalSelection = {
  card?: WithdrawalCard;
  cardProfiles?: readonly CardProfile[] | null;
  /** A notice tells what became of the card's scan; no other takes its place. */
  hasScanBanner?: boolean;
  paypal?: PaypalAccount;
  paypalAccounts?: readonly PaypalAccount[];
  fee?: number;
};

/** A withdrawal as far as it is known. */
export type WithdrawalDraft = WithdrawalSelection & {
  account: FundingTradingAccount;
  method: TransferMethodConfig;
  bankAccount?: BankAccount;
  amount?: number;
};

/** A withdrawal that only needs the user's word. */
export type Order = WithdrawalDraft & { amount: number; fee: number };
