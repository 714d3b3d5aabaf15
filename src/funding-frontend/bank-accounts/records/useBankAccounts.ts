import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { type BankAccountCreate } from '../create/formBody';
import { type BankAccount } from './bankAccount';

const PATH = '/api/v1/bank/bank-accounts';
const pathOf = (id: number | string) => `${PATH}/${encodeURIComponent(id)}`;

/** Both lists, since the deposit by ACH keeps one of its own. */
export const BANK_ACCOUNT_LISTS = [CacheKey.BANK_ACCOUNTS, CacheKey.ACH_BANK_ACCOUNTS] as const;
const changesLists = { keysToRefresh: BANK_ACCOUNT_LISTS };

/** The user's bank accounts at the back end. */
export function useBankAccounts() {
  const { get, post, postForStatus, put } = useAjax();

  /** With the status of the answer, which the back office is told. */
  const createAccountForStatus = (body: BankAccountCreate) => postForStatus<BankAccount>(PATH, body, changesLists);

  return {
    getBankAccounts: async () =>
      (await get<{ accounts?: BankAccount[] }>(PATH, { cacheKey: CacheKey.BANK_ACCOUNTS }))?.accounts ?? undefined,

    getBankAccount: (id: number) => get<BankAccount>(pathOf(id)),

    /** Sends a bank statement: its name, and its content in Base64. */
    updateAccount: (id: number, name: string, data: string) =>
      put<BankAccount>(pathOf(id), { account_statement: { name, data } }),

    createAccountForStatus,
    createAccount: async (body: BankAccountCreate) => (await createAccountForStatus(body)).data,

    /** Adds the accounts that the user chose in the bank link. */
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
      return (await post<{ accounts?: BankAccount[] } | undefined>('/api/v2/plaid', body, changesLists))?.accounts;
    },
  };
}
