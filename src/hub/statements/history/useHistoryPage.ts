/*
 * Requests one page whenever the query changes and stores the outcome together with the query it
 * answers. A success hides the error banner; a failure reports the error and shows the banner. The
 * render compares the stored query with the current one to tell loading from done.
 */
import { useState } from 'react';
import { useAsync } from '~/page-kit';
import { useErrorBanner } from './historyBanners';
import { type HistorySelection, type TransactionHistoryPage } from './historyTypes';
import { useTransactionHistory } from './useTransactionHistory';

export type HistoryQuery = HistorySelection & { page: number };

type HistoryPageResult = { query: HistoryQuery; page?: TransactionHistoryPage; failed?: boolean };

/** Loads the page for a query. Pass a new object to reload the same query. */
export function useHistoryPage(query: HistoryQuery | undefined, onError?: (message: string, error: unknown) => void) {
  const { getTransactionHistory } = useTransactionHistory();
  const banner = useErrorBanner();
  const [outcome, setOutcome] = useState<HistoryPageResult>();

  useAsync(
    () => query && getTransactionHistory(query.page, query),
    (page) => {
      if (!query) return;
      setOutcome({ query, page });
      banner.hide();
    },
    (error) => {
      if (!query) return;
      setOutcome({ query, failed: true });
      onError?.('Transaction History data fetch error', error);
      banner.show();
    },
    [query],
  );

  // Compares by identity, so a new query counts as loading from its first render, and an equal
  // copy of a query does too.
  const current = outcome?.query === query ? outcome : undefined;
  return { ...current?.page, failed: current?.failed ?? false, isLoading: query !== undefined && !current };
}
