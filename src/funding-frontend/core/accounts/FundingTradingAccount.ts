export const TradingAccountDiscriminator = {
  CRYPTO: 'torvek_mt5_paxos',
  TORVEK_ONE: 'torvek_one',
  MARL: 'torvek_ng',
} as const;
export type TradingAccountDiscriminator =
  (typeof TradingAccountDiscriminator)[keyof typeof TradingAccountDiscriminator];

/** A trading account as the funding back end lists it. Amounts are decimals in the account's currency, as text. */
export type FundingTradingAccount = {
  account_id: number;
  /** What the host or a route may call the account. */
  account_identifier?: number | string;
  ng_account_id?: string | null;
  display_name?: string;
  /** The number that people see; `getTradingAccounts` adds it. */
  display_account_id: string;
  name: string;
  currency: string;
  balance: string;
  margin_avail: string | number;
  discriminator: TradingAccountDiscriminator;
  account_type?: string[];
  locked?: boolean;
  is_mt5_paxos_disabled?: boolean;
  /** Credited ahead of an ACH deposit that has not settled yet. */
  ach_advances_pending?: string;
  ach_in_flight_balance?: string;
};
/** The account as it arrives. */
export type TradingAccountResponse = Omit<FundingTradingAccount, 'display_account_id'>;

export function getDisplayId(account: Partial<TradingAccountResponse> | null | undefined): string {
  return account?.ng_account_id || account?.display_name || String(account?.account_id ?? '');
}

/** The account that the host or a route has named. */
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

/** What analytics call the account. */
export function getAccountTypes(account: Pick<FundingTradingAccount, 'account_type'> | null | undefined) {
  if (!account) return null;
  return account.account_type?.length ? account.account_type : ['marl'];
}

export const isCryptoAccount = (account: Pick<FundingTradingAccount, 'discriminator'> | null | undefined) =>
  account?.discriminator === TradingAccountDiscriminator.CRYPTO;

/** A chosen account as the list that was read last has it. */
export const getLatestAccount = <Chosen extends FundingTradingAccount | null>(
  chosen: Chosen,
  accounts: readonly FundingTradingAccount[] | null | undefined,
) => accounts?.find(({ account_id }) => account_id === chosen?.account_id) ?? chosen;
