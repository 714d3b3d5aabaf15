/** How far the back end trusts a bank account. */
export const BankAccountStatus = {
  /** By the bank link. */
  E_VERIFIED: 'e_verified',
  /** By a bank statement. */
  CONFIRMED: 'confirmed',
  UNCONFIRMED: 'unconfirmed',
  DISABLED: 'disabled',
} as const;
export type BankAccountStatus = (typeof BankAccountStatus)[keyof typeof BankAccountStatus];

/** What the service writes for an address that it doesn't have is "None None". */
export type BankAddress = {
  address1?: string;
  city?: string;
  region?: string;
  postal_code?: string;
  country_code?: string;
};

export type Bank = {
  name?: string;
  /** A SWIFT code, an ABA routing number or a sort code. */
  identifier?: string;
  identifier_type?: string;
  /** "custom" for a bank that the user described. */
  bank_type?: string;
  address?: BankAddress;
};

/** One of the user's bank accounts. */
export type BankAccount = {
  account_id: number;
  status: BankAccountStatus;
  currency: string;
  bank?: Bank;
  broker_bank_account?: { bank?: Bank };
  account_number?: string;
  account_number_with_broker?: string;
  /** The last digits and the bank, as the bank link knows them. */
  mask?: string;
  institution_id?: string;
  /** "plaid" for an account that came by the bank link. */
  discriminator?: string;
  expiry_date?: string;
  branch_code?: string;
  bank_account_type?: string;
  party?: { full_name?: string };
  /** What was uploaded for review; a list of accounts leaves it out. */
  account_statements?: readonly unknown[];
};

/** A row of the countries that the back end knows. */
export type Country = { id?: number | string; cc2: string; name: string };

/** The notices about bank accounts take each other's place under this id. */
export const BANNER_ID = 'BANK_ACCOUNT_BANNER_ID';

/** Where bank accounts can be verified by the bank link. */
export const INSTANT_VERIFICATION_COUNTRY = 'US';
