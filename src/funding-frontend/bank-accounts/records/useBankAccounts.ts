import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { type BankAccountCreate } from '../create/bankAccountRequest';
import { type BankAccount } from './bankAccount';

const BANK_ACCOUNTS_PATH = '/api/v1/bank/bank-accounts';
const getBankAccountPath = (id: number | string) => `${BANK_ACCOUNTS_PATH}/${encodeURIComponent(id)}`;

/** Cache keys of both lists of bank accounts: the general list and the list for ACH deposits. */
export const BANK_ACCOUNT_CACHE_KEYS = [CacheKey.BANK_ACCOUNTS, CacheKey.ACH_BANK_ACCOUNTS] as const;
const refreshOptions = { keysToRefresh: BANK_ACCOUNT_CACHE_KEYS };

/** Returns the API calls for the user's bank accounts. */
export function useBankAccounts() {
  const { get, post, postForStatus, put } = useAjax();

  /** Adds a bank account. Resolves to the account and the HTTP status, which is passed on to the back office. */
  const createAccountForStatus = (body: BankAccountCreate) =>
    postForStatus<BankAccount>(BANK_ACCOUNTS_PATH, body, refreshOptions);

  return {
    getBankAccounts: async () =>
      (await get<{ accounts?: BankAccount[] }>(BANK_ACCOUNTS_PATH, { cacheKey: CacheKey.BANK_ACCOUNTS }))?.accounts ??
      undefined,

    getBankAccount: (id: number) => get<BankAccount>(getBankAccountPath(id)),

    /** Uploads a bank statement. `data` is Base64-encoded. */
    updateAccount: (id: number, name: string, data: string) =>
      put<BankAccount>(getBankAccountPath(id), { account_statement: { name, data } }),

    createAccountForStatus,
    createAccount: async (body: BankAccountCreate) => (await createAccountForStatus(body)).data,

    /** Adds the accounts that the user selected in Plaid. */
    createPlaidAccount: async (
      accounts: readonly { id: string; type?: string }[],
      institutionId: string | undefined,
      publicToken: string,
    ) => {
      const body = {
        accounts: accounts.map(({ id, type }) => ({ id, type })),
        institution: { institution_id: institutionId },
        public_token: publicToken,
      };
      return (await post<{ accounts?: BankAccount[] } | undefined>('/api/v2/plaid', body, refreshOptions))?.accounts;
    },
  };
}
