/** Products of the Polish division, as named in an account's `platform`. */
export const AccountProductType = { CFD: 'Prask Connect', Stocks: 'Prask Stocks', Direct: 'Prask Direct' } as const;

export type ZelmoPaymentProvider =
  | 'safecharge'
  | 'truelayer'
  | 'bluemedia'
  | 'dotpay'
  | 'mbank'
  | 'banktransfer'
  | 'blik'
  | 'ideal';

export type ZelmoAccountPermissions = Partial<Record<`${ZelmoPaymentProvider}_allowed`, boolean>> & {
  /**
   * Names of the accounts that can receive transfers from this one. If omitted, the account can't take part in
   * transfers.
   */
  transfer_allowed_to?: readonly string[];
  /** Back-end message that explains why withdrawals are blocked. */
  withdrawal_blockage_reason?: string | null;
};

/** Account at the Polish division. Requests identify it by `account_name`. */
export type ZelmoAccount = {
  account_id: number | string;
  account_name: string;
  login: string;
  platform: string;
  currency: string;
  balance?: number | string | null;
  status: string;
  permissions?: ZelmoAccountPermissions | null;
  /** Bank account that receives withdrawals. */
  bank_account?: string | null;
  /** Whether the bank account requires a BIC. */
  iban_checked?: boolean;
};

export type ZelmoAccountLists = Record<'connect' | 'stocks' | 'direct', readonly ZelmoAccount[]>;
