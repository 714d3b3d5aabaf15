/*
 * Wraps the statement endpoints in functions that build the path and query from a statement
 * reference. Downloaded files and PDF checks go through the shared cache first, while summaries,
 * single statements and daily files are requested on each call. Cache keys and paths derive from
 * the same reference fields, so a field that changes the response has to be added to both.
 */
import { CacheActionType, useCache } from '../../shell/core/api/CacheProvider';
import { useAjax } from '../../shell/core/api/useAjax';
import { type AccountCardProps } from '../accounts/accountCardProps';
import { type Period, PeriodType, type StatementRef, type StatementSummaryRow } from './statement';

export const STATEMENT_SUMMARY_PAGE_SIZE = 10;
/** Cache lifetime for a statement that doesn't exist yet, in milliseconds. */
const NOT_READY_CACHE_MS = 60_000;

export type StatementsSummary = { rows: StatementSummaryRow[]; total_results: number };
type Account = Pick<StatementRef, 'account_id' | 'account_type'>;

/**
 * Annual statements have no type or detail in the path: "2024", compared with "2024/q/2" for a
 * quarter.
 */
const getPeriodPath = ({ calendar_year, period_type, period_detail }: Period) =>
  period_type === PeriodType.ANNUAL ? `${calendar_year}` : `${calendar_year}/${period_type}/${period_detail}`;

const query = ({ account_id, account_type }: Account, extraParams: Record<string, string> = {}) =>
  new URLSearchParams({ accountId: account_id, accountType: account_type, ...extraParams }).toString();

/**
 * `kind` keeps files and PDF checks for the same statement apart, which the casts of cached values
 * rely on.
 */
const getCacheKey = (kind: string, ref: StatementRef) =>
  [kind, ref.account_type, ref.account_id, ref.calendar_year, ref.period_type, ref.period_detail].join('.');

export function useStatements() {
  const { get, post, getBlob } = useAjax(true);
  const [getFromCache, changeCache] = useCache();
  const cacheValue = (key: string, value: unknown, expirationTime?: number) =>
    changeCache({ type: CacheActionType.ADD, payload: { key, value, expirationTime } });

  return {
    getStatements: (ref: StatementRef) =>
      get<StatementSummaryRow>(`v1/statements/${getPeriodPath(ref)}?${query(ref)}`, undefined, {
        accept: 'application/json',
      }),

    // An empty result is returned but not cached, so the next call requests the file again.
    downloadStatements: async (ref: StatementRef) => {
      const key = getCacheKey('statements', ref);
      const cached = getFromCache(key);
      if (cached) return cached.value as Blob;
      const file = await getBlob(`v1/statements/${getPeriodPath(ref)}?${query(ref)}`);
      if (file) cacheValue(key, file);
      return file;
    },

    /** Starts generating a statement in the background. */
    createStatements: (ref: StatementRef, { createdTime, currency }: AccountCardProps) =>
      post(`v1/statements/${getPeriodPath(ref)}`, {
        accountId: ref.account_id,
        accountType: ref.account_type,
        accountCreatedTime: createdTime,
        currency,
      }),

    /** Returns a page of requested statements. Without filters, it includes all types. */
    getStatementsSummary: (account: Account, page: number, filters: readonly PeriodType[]) => {
      // Pages start at 1: page 3 skips 20 rows and takes 10.
      const params = query(account, {
        skip: String((page - 1) * STATEMENT_SUMMARY_PAGE_SIZE),
        take: String(STATEMENT_SUMMARY_PAGE_SIZE),
        filters: filters.join(),
      });
      return get<StatementsSummary>(`v1/statements/summary?${params}`);
    },

    getPdfExists: async (ref: StatementRef) => {
      const key = getCacheKey('statements.pdf-query', ref);
      const cached = getFromCache(key);
      // Tests the cache entry, not its value, so a cached `false` also counts as a hit.
      if (cached) return cached.value as boolean;
      const response = await get<{ exists: boolean }>(`v1/pdf-exists/${getPeriodPath(ref)}?${query(ref)}`);
      // No response is reported as "doesn't exist" but not cached, so the next call asks again.
      if (!response) return false;
      // Only a negative answer gets the 60-second lifetime, because the PDF may be generated
      // later.
      cacheValue(key, response.exists, response.exists ? undefined : NOT_READY_CACHE_MS);
      return response.exists;
    },

    // The day is split into numbers, which drops leading zeros: "2024-03-07" becomes "2024/3/7" in
    // the path.
    downloadDailyStatements: (day: string, account: Account, accountCurrency: string) =>
      getBlob(`v1/statements/${getDateParts(day).join('/')}?${query(account, { accountCurrency })}`),

    getDailyConfirmation: (day: string, accountId: string) =>
      getBlob(`/v1/daily-confirmation/marl/${encodeURIComponent(accountId)}/${getDateParts(day).join('-')}`),
  };
}

/** Splits a day such as "2024-03-07" into numbers. */
const getDateParts = (day: string) => day.split('-').map(Number);
