/*
 * Fetches the history batch by batch, turns it into a CSV file and saves it, with the progress
 * kept in state for the screen. One AbortController per export does two jobs: its presence in the
 * ref marks an export as running, and its signal stops the export when the screen unmounts. An
 * export aborted while fetching ends without saving or showing an error. Otherwise a success hides
 * the error banner, a failure shows it, and both allow the next export.
 */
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

/** Exports the full history to a CSV file. Unmounting the screen cancels the export. */
export function useHistoryExport() {
  const { lang } = useLocale();
  const config = useDivisionConfigContext();
  const history = useTransactionHistory();
  const { logError } = useLogger();
  const banner = useErrorBanner();
  /** Progress as a percentage, or undefined if no export is running. */
  const [progress, setProgress] = useState<number>();
  const abortController = useRef<AbortController>(undefined);
  useEffect(() => () => abortController.current?.abort(), []);

  /** Starts an export, unless one is already running. Legacy accounts ignore the time range. */
  function start(selection: HistorySelection, isLegacy = false) {
    // The ref changes at once, whereas progress changes with the next render, so two quick presses
    // can't start two exports.
    if (abortController.current) return;
    const { signal } = (abortController.current = new AbortController());
    setProgress(0);

    // Without a valid batch size, as with 0 or the text "5", pages are requested one by one.
    const pagesPerBatch = parsePagesPerBatch(config?.transactionHistory?.requestsInBatch);
    const fetchPages = pagesPerBatch ? history.getTransactionHistoryDataInBatch : history.getTransactionHistory;
    // A legacy account's transactions arrive in one response, so page isn't used for them. A
    // missing response becomes an error, so that the export fails instead of continuing without
    // the data.
    const fetchBatch = async (page: number) => {
      const response = isLegacy
        ? history.getLegacyTransactionHistoryData(selection.accountId, signal)
        : fetchPages(page, selection);
      return (await response) ?? Promise.reject(new Error('The request for the transaction history returned no data'));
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
        // The export counts as running until the file is saved, so finish comes last.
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

/** Returns undefined unless the configured value is a positive integer. */
const parsePagesPerBatch = (pages: unknown) =>
  Number.isInteger(pages) && Number(pages) > 0 ? Number(pages) : undefined;
