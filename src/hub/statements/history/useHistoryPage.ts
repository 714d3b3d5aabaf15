import { useState } from 'react';
import { useAsync } from '~/page-kit';
import { useErrorBanner } from './banners';
import { type HistoryChoice, type TransactionHistoryPage } from './historyRecords';
import { useTransactionHistory } from './useTransactionHistory';

export type HistoryQuery = HistoryChoice & { page: number };

type Outcome = { of: HistoryQuery; page?: TransactionHistoryPage; failed?: boolean };

/** Reads the page that was asked for; each new query, also an equal one, is asked anew. */
export function useHistoryPage(query: HistoryQuery | undefined, onError?: (message: string, error: unknown) => void) {
  const { getTransactionHistory } = useTransactionHistory();
  const banner = useErrorBanner();
  const [outcome, setOutcome] = useState<Outcome>();

  useAsync(
    () => query && getTransactionHistory(query.page, query),
    (page) => {
      if (!query) return;
      setOutcome({ of: query, page });
      banner.hide();
    },
    (error) => {
      if (!query) return;
      setOutcome({ of: query, failed: true });
      onError?.('Transaction History data fetch error', error);
      banner.show();
    },
    [query],
  );

  const current = outcome?.of === query ? outcome : undefined;
  return { ...current?.page, failed: current?.failed ?? false, isLoading: query !== undefined && !current };
}
