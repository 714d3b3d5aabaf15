import { type TransferMethod } from '../../core/accounts/TransferMethod';

/** Limits for a payment method in one currency. */
export type MethodLimits = {
  maximum_amount?: number;
  /** Only set for cards, like the monthly limit. */
  daily_limit?: number;
  monthly_limit?: number;
  require_3ds?: boolean;
};

/** Limits by payment method and currency. Combinations that aren't listed can't be used. */
export type AllPaymentMethods = Partial<Record<TransferMethod, Record<string, MethodLimits | undefined>>>;

/** Providers whose logo is their name. */
export type ProviderLogoName = 'Autopay' | 'Blik' | 'Dotpay' | 'Ideal' | 'MBank' | 'Revolut' | 'Truelayer';

export type MethodIconName =
  | ProviderLogoName
  | 'Ach'
  | 'Card'
  | 'PayNow'
  | 'Internet'
  | 'DBSBillPayment'
  | 'Bank'
  | 'Check'
  | 'PayPal'
  | 'PlusDebit'
  | 'Game'
  | 'DomesticBankTransfer'
  | 'InternationalBankTransfer';

/** Payment method with localised labels. */
export type TransferMethodConfig = {
  method: TransferMethod;
  icon: MethodIconName;
  label: string;
  processingTime: string;
  /** Whether the money arrives immediately. */
  isInstant?: boolean;
  /** Analytics event for selecting the method. */
  event: string;
  /** Distinguishes two methods that both accept cards. */
  suffix?: string;
  additionalInfoDescription?: string;
  /** Only set for methods that the account can use. */
  maxDepositAmount?: number;
};
