export const BankAccountStatus = {
  /** Verified through Plaid. */
  E_VERIFIED: 'e_verified',
  /** Verified with a bank statement. */
  CONFIRMED: 'confirmed',
  UNCONFIRMED: 'unconfirmed',
  DISABLED: 'disabled',
} as const;
export type BankAccountStatus = (typeof BankAccountStatus)[keyof typeof BankAccountStatus];

/** The back end uses "None None" for a missing value. */
export type BankAddress = {
  address1?: string;
  city?: string;
  region?: string;
  postal_code?: string;
  country_code?: string;
};

export type Bank = {
  name?: string;
  /** SWIFT code, ABA routing number or sort code. */
  identifier?: string;
  identifier_type?: string;
  /** "custom" if the user has entered the bank's details. */
  bank_type?: string;
  address?: BankAddress;
};

export type BankAccount = {
  account_id: number;
  status: BankAccountStatus;
  currency: string;
  bank?: Bank;
  broker_bank_account?: { bank?: Bank };
  account_number?: string;
  account_number_with_broker?: string;
  /** Last digits of the account number. Like `institution_id`, they come from Plaid. */
  mask?: string;
  institution_id?: string;
  /** "plaid" if the account was added through Plaid. */
  discriminator?: string;
  expiry_date?: string;
  branch_code?: string;
  bank_account_type?: string;
  party?: { full_name?: string };
  /** Statements uploaded for review. Omitted in account lists. */
  account_statements?: readonly unknown[];
};

export type Country = { id?: number | string; cc2: string; name: string };

/** Shared ID of the banners about bank accounts, so that they replace each other. */
export const BANNER_ID = 'BANK_ACCOUNT_BANNER_ID';

/** Country where Plaid can verify bank accounts. */
export const INSTANT_VERIFICATION_COUNTRY = 'US';
