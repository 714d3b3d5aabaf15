import { useEffect, useRef, useState } from 'react';
import { useLocale } from '~/design-system';
import { saveFile } from '~/platform/files';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { useLogger } from '../../shell/core/logging/useLogger';
import { useErrorBanner } from './historyBanners';
import { exportHistoryToCsv } from './exportHistoryToCsv';
import { getCsvColumns, getLegacyCsvColumns } from './historyColumns';
import { type HistorySelection } from './historyTypes';
import { useTransactionHistory } from './useTransactionHistory';

/** Saves a whole history as a file. A run ends with the screen, and nothing is saved then. */
export function useHistoryExport() {
  const { lang } = useLocale();
  const config = useDivisionConfigContext();
  const history = useTransactionHistory();
  const { logError } = useLogger();
  const banner = useErrorBanner();
  /** In percent; nothing while no export runs. */
  const [progress, setProgress] = useState<number>();
  const abortController = useRef<AbortController>(undefined);
  useEffect(() => () => abortController.current?.abort(), []);

  /** An account of the older platform has neither range nor pages. Does nothing while a run is under way. */
  function start(selection: HistorySelection, isLegacy = false) {
    if (abortController.current) return;
    const { signal } = (abortController.current = new AbortController());
    setProgress(0);

    const pagesPerBatch = parsePagesPerBatch(config?.transactionHistory?.requestsInBatch);
    const fetchPages = pagesPerBatch ? history.getTransactionHistoryDataInBatch : history.getTransactionHistory;
    const fetchBatch = async (page: number) => {
      const response = isLegacy
        ? history.getLegacyTransactionHistoryData(selection.accountId, signal)
        : fetchPages(page, selection);
      return (await response) ?? Promise.reject(new Error('The history had no answer'));
    };
    const finish = () => {
      abortController.current = undefined;
      setProgress(undefined);
    };
    exportHistoryToCsv({
      signal,
      pagesPerBatch: pagesPerBatch ?? 1,
      columns: isLegacy ? getLegacyCsvColumns(lang) : getCsvColumns(lang, config),
      onProgress: setProgress,
      fetchBatch: (page) =>
        fetchBatch(page).catch((error: unknown) => {
          logError('downloadTransactionHistoryPage error', error);
          throw error;
        }),
    })
      .then(async (file) => {
        if (signal.aborted) return;
        await saveFile(`transactions_${selection.accountId}.csv`, file, file.type);
        banner.hide();
        finish();
      })
      .catch(() => {
        if (signal.aborted) return;
        banner.show();
        finish();
      });
  }

  return { progress, start };
}

/** Nothing where the division's configuration names no whole number of pages. */
const parsePagesPerBatch = (pages: unknown) =>
  Number.isInteger(pages) && Number(pages) > 0 ? Number(pages) : undefined;
