import { removeNulls } from '~/platform/removeNulls';
import { useAjax } from '../api/useAjax';
import { type HubAccounts, type HubCryptoAccount } from './HubAccounts';

export const ACCOUNTS_ENDPOINT = 'v1/accounts';
const ACCOUNTS_WITHOUT_DETAILS_ENDPOINT = 'v1/accountsWithoutDetails';
const CRYPTO = 'v1/accounts/crypto';
/** Cache keys to clear after an account has been opened. */
export const accountCacheKeys = [ACCOUNTS_ENDPOINT, ACCOUNTS_WITHOUT_DETAILS_ENDPOINT, CRYPTO];

/** Returns API calls for the user's accounts. The lists are cached. Pass `refresh` to bypass the cache. */
export function useAccounts() {
  const { get, patch } = useAjax();
  const createGetter =
    <Answer>(path: string) =>
    async (refresh = false) =>
      removeNulls(await get<Answer>(path, { cache: true, refreshCache: refresh }));
  const resetPassword = (kind: string, action: string) => (accountId: string | number, password: string) =>
    patch<void>(`v1/account/${kind}/${encodeURIComponent(accountId)}/${action}`, { password });
  return {
    getAccounts: createGetter<HubAccounts>(ACCOUNTS_ENDPOINT),
    getAccountsWithoutDetails: createGetter<HubAccounts>(ACCOUNTS_WITHOUT_DETAILS_ENDPOINT),
    getCryptoAccounts: createGetter<HubCryptoAccount[]>(CRYPTO),
    patchAccountsMARLConfig: (changes: object) => patch<void>('v1/accounts/marl', changes),
    resetMT4Password: resetPassword('marl', 'reset-mt4-password'),
    resetMT5Password: resetPassword('mt5', 'reset-password'),
  };
}
