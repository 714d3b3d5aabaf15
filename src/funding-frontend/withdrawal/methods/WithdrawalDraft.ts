import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { type SavedCard } from '../../payment-methods/card-payment/SavedCard';

/** Card that can receive a withdrawal. */
export type WithdrawalCard = SavedCard;

/** The ID 0 stands for an account that hasn't been saved yet and is identified by its e-mail address. */
export type PaypalAccount = { id: number; email?: string; currency?: string };

/** Selections of the user in the steps of a method, and the data that was loaded for them. */
export type WithdrawalSelection = {
  card?: WithdrawalCard;
  cardProfiles?: readonly CardProfile[] | null;
  /** Whether a banner already shows the result of the card scan. It must not be replaced by another one. */
  hasScanBanner?: boolean;
  paypal?: PaypalAccount;
  paypalAccounts?: readonly PaypalAccount[];
  fee?: number;
};

/** Withdrawal with all data that has been entered so far. */
export type WithdrawalDraft = WithdrawalSelection & {
  account: FundingTradingAccount;
  method: TransferMethodConfig;
  bankAccount?: BankAccount;
  amount?: number;
};

/** Complete withdrawal that only needs the user's confirmation. */
export type Order = WithdrawalDraft & { amount: number; fee: number };
