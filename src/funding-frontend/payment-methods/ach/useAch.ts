/*
 * Wraps the ACH requests to the backend and converts between its values and the numbers used in
 * the app. A deposit's amount and account IDs are sent as strings, and credits may come back as
 * numbers or strings. Creating a deposit also returns the credit that remains afterwards, which
 * can be compared with the result of an earlier credit request.
 */
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { requirePaymentId } from '../steps/requirePaymentId';

export type AchDeposit = {
  amount: number;
  currency: string;
  tradingAccountId: number;
  bankAccountId: number;
  /** Whether to request an instant credit for part of the amount. */
  achAdvance: boolean;
};

type NumericValue = number | string | null | undefined;
type AchDepositResponse = { id?: number | string; created_at?: string; ach_advance_credit_remaining?: NumericValue };

/**
 * Null, undefined and an empty string become 0, and `'250.50'` becomes 250.5. Text that doesn't
 * start with a number gives `NaN`.
 */
const parseNumber = (value: NumericValue) => Number.parseFloat(String(value || 0));

/** Returns the API calls for ACH deposits. */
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
      const response = await post<AchDepositResponse | undefined>(`${path}/deposit`, body, {
        keysToRefresh: [CacheKey.ACCOUNTS],
      });
      // A missing creation time becomes an empty string, for which the summary shows no date.
      const { created_at: createdAt = '', ach_advance_credit_remaining: remaining } = requirePaymentId(response);
      // A missing value is returned as null. With 0, the whole amount would appear to have been credited instantly.
      return { createdAt, achAdvanceCreditRemaining: remaining == null ? null : parseNumber(remaining) };
    },
    getAchBankAccounts: async () =>
      (await get<{ accounts?: BankAccount[] }>(`${path}/bank-accounts`, { cacheKey: CacheKey.ACH_BANK_ACCOUNTS }))
        ?.accounts ?? undefined,
    getAchAdvanceCreditAllowance: async () =>
      parseNumber((await get<{ ach_advance_credit?: NumericValue }>(`${path}/credit-allowance`))?.ach_advance_credit),
    // Unlike the credit returned with a new deposit, a missing value becomes 0 here.
    getAchAdvanceRemainingCredit: async () =>
      parseNumber(
        (await get<{ ach_advance_credit_remaining?: NumericValue }>(`${path}/remaining-credit`))
          ?.ach_advance_credit_remaining,
      ),
  };
}
