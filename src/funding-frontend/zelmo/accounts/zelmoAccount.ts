/** The products of the brokerage division, as an account's `platform` names them. */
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
  /** Names of accounts. An account without the list takes no part in transfers. */
  transfer_allowed_to?: readonly string[];
  /** The back end's own words. */
  withdrawal_blockage_reason?: string | null;
};

/** An account as the back end of the brokerage division knows it. Requests name it by its `account_name`. */
export type ZelmoAccount = {
  account_id: number | string;
  account_name: string;
  login: string;
  platform: string;
  currency: string;
  balance?: number | string | null;
  status: string;
  permissions?: ZelmoAccountPermissions | null;
  /** Where withdrawals go. */
  bank_account?: string | null;
  /** Its bank account needs a BIC. */
  iban_checked?: boolean;
};

export type ZelmoAccountLists = Record<'connect' | 'stocks' | 'direct', readonly ZelmoAccount[]>;
