import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { type SavedCard } from '../../payment-methods/card-payment/SavedCard';

export type WithdrawalCard = SavedCard;

/** ID 0 stands for an unsaved account, which is identified by its e-mail address. */
export type PaypalAccount = { id: number; email?: string; currency?: string };

/** User selections in a method's steps, and the data loaded for them. */
export type WithdrawalSelection = {
  card?: WithdrawalCard;
  cardProfiles?: readonly CardProfile[] | null;
  /** Whether a banner already shows the card scan's result. It must not be replaced. */
  hasScanBanner?: boolean;
  paypal?: PaypalAccount;
  paypalAccounts?: readonly PaypalAccount[];
  fee?: number;
};

/** Withdrawal data entered so far. */
export type WithdrawalDraft = WithdrawalSelection & {
  account: FundingTradingAccount;
  method: TransferMethodConfig;
  bankAccount?: BankAccount;
  amount?: number;
};

/** Complete withdrawal that only needs the user's confirmation. */
export type WithdrawalRequest = WithdrawalDraft & { amount: number; fee: number };
