import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { type SavedCard } from '../../payment-methods/card-payment/SavedCard';

export type WithdrawalCard = SavedCard;

/** ID 0 stands for an unsaved account, which is identified by its e-mail address. */
export type PaypalAccount = { id: number; email?: string; currency?: string };

/** Selections that the user makes in the steps of a withdrawal method, and the data loaded for them. */
export type WithdrawalSelection = {
  card?: WithdrawalCard;
  cardProfiles?: readonly CardProfile[] | null;
  /**
   * Whether a banner already shows the result of the card scan. The warning about unverified cards must not replace it.
   */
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
