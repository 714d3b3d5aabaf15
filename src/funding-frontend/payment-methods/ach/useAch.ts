import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { proven } from '../steps/proven';

export type AchDeposit = {
  amount: number;
  currency: string;
  tradingAccountId: number;
  bankAccountId: number;
  /** Asks for part of the amount at once. */
  achAdvance: boolean;
};

type Figure = number | string | null | undefined;
type Created = { id?: number | string; created_at?: string; ach_advance_credit_remaining?: Figure };

const figure = (value: Figure) => Number.parseFloat(String(value || 0));

/** Deposits that are debited to an American bank account. */
export function useAch() {
  const { get, post } = useAjax();
  const path = 'api/v1/payflow-ach';
  return {
    createAchDeposit: async ({ amount, currency, tradingAccountId, bankAccountId, achAdvance }: AchDeposit) => {
      const body = {
        amount: String(amount),
        currency,
        destination_account: { id: String(tradingAccountId) },
        source_account: { id: String(bankAccountId) },
        ach_advance: achAdvance,
      };
      const answer = await post<Created | undefined>(`${path}/deposit`, body, { keysToRefresh: [CacheKey.ACCOUNTS] });
      const { created_at: createdAt = '', ach_advance_credit_remaining: remaining } = proven(answer);
      // An unknown rest would make the whole amount one that is there at once.
      return { createdAt, achAdvanceCreditRemaining: remaining == null ? null : figure(remaining) };
    },
    getAchBankAccounts: async () =>
      (await get<{ accounts?: BankAccount[] }>(`${path}/bank-accounts`, { cacheKey: CacheKey.ACH_BANK_ACCOUNTS }))
        ?.accounts ?? undefined,
    getAchAdvanceCreditAllowance: async () =>
      figure((await get<{ ach_advance_credit?: Figure }>(`${path}/credit-allowance`))?.ach_advance_credit),
    getAchAdvanceRemainingCredit: async () =>
      figure(
        (await get<{ ach_advance_credit_remaining?: Figure }>(`${path}/remaining-credit`))
          ?.ach_advance_credit_remaining,
      ),
  };
}
