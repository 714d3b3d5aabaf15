import { removeNulls } from '~/platform/removeNulls';
import { useAjax } from '../api/useAjax';
import { type HubAccounts, type HubCryptoAccount } from './HubAccounts';

export const ACCOUNTS_ENDPOINT = 'v1/accounts';
const ACCOUNTS_WITHOUT_DETAILS_ENDPOINT = 'v1/accountsWithoutDetails';
const CRYPTO = 'v1/accounts/crypto';
/** Cache keys of the account lists, which are outdated once an account has been opened. */
export const accountCacheKeys = [ACCOUNTS_ENDPOINT, ACCOUNTS_WITHOUT_DETAILS_ENDPOINT, CRYPTO];

/** Requests for the user's accounts. The lists come from the cache while they are fresh, unless `refresh` is set. */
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
