import { HttpError } from '~/platform/http';
import { useAjax } from '../../shell/core/api/useAjax';
import { useLogger } from '../../shell/core/logging/useLogger';
import { readWithRetries } from './readWithRetries';
import {
  type HistorySelection,
  type LegacyTransactionRow,
  type TransactionHistoryPage,
  type TransactionHistoryTimezone,
} from './historyTypes';

const getHistoryPath = (page: number, { accountId, start, end, timezone }: HistorySelection) =>
  [page, encodeURIComponent(accountId), start.toISOString(), end.toISOString(), timezone].join('/');

/**
 * Throws if the rows or the number of pages are missing. Otherwise an error would look like an empty page or a complete
 * export.
 */
function requireCompletePage(page: TransactionHistoryPage | undefined) {
  if (page && (!page.transfers || page.numberOfPages == null))
    throw new HttpError('ERR_UNREADABLE', 'The response is not a page of the transaction history');
  return page;
}

export function useTransactionHistory() {
  const { get, put } = useAjax();
  const { logError } = useLogger();

  const getPage = async (page: number, selection: HistorySelection) =>
    requireCompletePage(await get<TransactionHistoryPage>(`/v1/transactionHistory/${getHistoryPath(page, selection)}`));

  return {
    getTransactionHistory: getPage,
    /**
     * Returns a batch of pages, starting with the given one. The division's configuration determines the batch size.
     */
    getTransactionHistoryDataInBatch: async (page: number, selection: HistorySelection) =>
      requireCompletePage(
        await get<TransactionHistoryPage>(`/v1/transactionHistory/batch/${getHistoryPath(page, selection)}`),
      ),
    getTimezones: () => get<TransactionHistoryTimezone[]>('v1/timeZones'),

    /**
     * Returns all transactions of a legacy account. The back end first generates a file, so the download may need
     * several attempts.
     */
    async getLegacyTransactionHistoryData(
      accountId: string,
      signal?: AbortSignal,
    ): Promise<TransactionHistoryPage<LegacyTransactionRow>> {
      const { fileName } = await put<{ fileName: string }>(
        `/v1/generate_legacy_transactionHistory/${encodeURIComponent(accountId)}`,
        null,
      );
      const path = `/v1/get_legacy_transactionHistory?fileName=${encodeURIComponent(fileName)}`;
      const transfers = await readWithRetries(() => get<LegacyTransactionRow[]>(path), {
        retries: 3,
        waitMs: 2000,
        signal,
        onFailedAttempt: (error, attempt, retriesLeft) =>
          logError(
            `Error getting legacy transaction history: attempt ${attempt} failed. Remaining attempts: ${retriesLeft}.`,
            error,
          ),
      });
      return { numberOfPages: 1, transfers: transfers ?? [] };
    },
  };
}
