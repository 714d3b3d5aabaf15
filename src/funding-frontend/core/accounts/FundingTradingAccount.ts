export const TradingAccountDiscriminator = {
  CRYPTO: 'torvek_mt5_paxos',
  TORVEK_ONE: 'torvek_one',
  MARL: 'torvek_ng',
} as const;
export type TradingAccountDiscriminator =
  (typeof TradingAccountDiscriminator)[keyof typeof TradingAccountDiscriminator];

/** Trading account as returned by the funding back end. Amounts are in the account's currency. */
export type FundingTradingAccount = {
  account_id: number;
  /** Another ID of the account. The host and routes may use it instead of `account_id`. */
  account_identifier?: number | string;
  ng_account_id?: string | null;
  display_name?: string;
  /** Account number that is shown to the user. Added by `getTradingAccounts`. */
  display_account_id: string;
  name: string;
  currency: string;
  balance: string;
  margin_avail: string | number;
  discriminator: TradingAccountDiscriminator;
  account_type?: string[];
  locked?: boolean;
  is_mt5_paxos_disabled?: boolean;
  /** Amount credited in advance for ACH deposits that haven't settled yet. */
  ach_advances_pending?: string;
  ach_in_flight_balance?: string;
};
/** Trading account before `display_account_id` is added. */
export type TradingAccountResponse = Omit<FundingTradingAccount, 'display_account_id'>;

export function getDisplayId(account: Partial<TradingAccountResponse> | null | undefined): string {
  return account?.ng_account_id || account?.display_name || String(account?.account_id ?? '');
}

/**
 * Finds the account with the given display ID, identifier or account ID, because hosts and routes may use any of them.
 */
export function getAccountByInitialId(
  accounts: readonly FundingTradingAccount[] | null | undefined,
  id: number | string | null | undefined,
) {
  if (id == null || id === '') return undefined;
  const wanted = String(id);
  return accounts?.find(({ display_account_id, account_identifier, account_id }) =>
    [display_account_id, account_identifier, account_id].some((name) => name != null && String(name) === wanted),
  );
}

/** Returns the account's types for analytics, or `['marl']` if it has none. */
export function getAccountTypes(account: Pick<FundingTradingAccount, 'account_type'> | null | undefined) {
  if (!account) return null;
  return account.account_type?.length ? account.account_type : ['marl'];
}

export const isCryptoAccount = (account: Pick<FundingTradingAccount, 'discriminator'> | null | undefined) =>
  account?.discriminator === TradingAccountDiscriminator.CRYPTO;

/** Returns the account from the list that has the same ID as `chosen`. If there is none, returns `chosen`. */
export const getLatestAccount = <Chosen extends FundingTradingAccount | null>(
  chosen: Chosen,
  accounts: readonly FundingTradingAccount[] | null | undefined,
) => accounts?.find(({ account_id }) => account_id === chosen?.account_id) ?? chosen;
