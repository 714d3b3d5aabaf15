import { useAjax } from '../api/useAjax';
import { type HubAccounts, type HubCryptoAccount } from './HubAccounts';

export const ACCOUNTS_ENDPOINT = 'v1/accounts';

/** The customer's accounts. The lists come from the cache while they are fresh, unless `refresh` is set. */
export function useAccounts() {
  const { get, patch } = useAjax();
  const read =
    <Answer>(path: string) =>
    (refresh = false) =>
      get<Answer>(path, { cache: true, refreshCache: refresh });
  const resetPassword = (kind: string, action: string) => (accountId: string | number, password: string) =>
    patch<void>(`v1/account/${kind}/${encodeURIComponent(accountId)}/${action}`, { password });
  return {
    getAccounts: read<HubAccounts>(ACCOUNTS_ENDPOINT),
    getAccountsWithoutDetails: read<HubAccounts>('v1/accountsWithoutDetails'),
    getCryptoAccounts: read<HubCryptoAccount[]>('v1/accounts/crypto'),
    patchAccountsMARLConfig: (changes: object) => patch<void>('v1/accounts/marl', changes),
    resetMT4Password: resetPassword('marl', 'reset-mt4-password'),
    resetMT5Password: resetPassword('mt5', 'reset-password'),
  };
}
