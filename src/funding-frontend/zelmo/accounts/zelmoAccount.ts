/** Products of the brokerage division, as named in the `platform` of an account. */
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
   * Names of the accounts that can receive transfers from this one. Without this list, the account can't take part in
   * transfers.
   */
  transfer_allowed_to?: readonly string[];
  /** Text from the back end that explains why withdrawals are blocked. */
  withdrawal_blockage_reason?: string | null;
};

/** Account at the brokerage division. Requests identify it by its `account_name`. */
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
  /** Whether the bank account needs a BIC. */
  iban_checked?: boolean;
};

export type ZelmoAccountLists = Record<'connect' | 'stocks' | 'direct', readonly ZelmoAccount[]>;
