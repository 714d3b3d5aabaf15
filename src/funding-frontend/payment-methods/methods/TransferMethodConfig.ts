import { type TransferMethod } from '../../core/accounts/TransferMethod';

/** What one payment may be, in the currency. */
export type MethodLimits = {
  maximum_amount?: number;
  /** For cards alone. */
  daily_limit?: number;
  monthly_limit?: number;
  require_3ds?: boolean;
};

/** By method and currency: what isn't listed can't be used. */
export type AllPaymentMethods = Partial<Record<TransferMethod, Record<string, MethodLimits | undefined>>>;

/** Providers that show by their name, as a drawing. */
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

/** A method as the user sees it; its texts are in the user's language. */
export type TransferMethodConfig = {
  method: TransferMethod;
  icon: MethodIconName;
  label: string;
  processingTime: string;
  /** The money is there at once. */
  isInstant?: boolean;
  /** Tells analytics of the choice. */
  event: string;
  /** Tells two ways to pay by card apart. */
  suffix?: string;
  additionalInfoDescription?: string;
  /** Known for the methods that an account can use. */
  maxDepositAmount?: number;
};
