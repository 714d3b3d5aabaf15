import { type TransactionHistoryPage } from './historyTypes';

export type CsvColumn = { key: string; label: string };

type ExportHistoryOptions = {
  /** Fetches the batch that starts at the given page. */
  fetchBatch: (page: number) => Promise<TransactionHistoryPage<object>>;
  pagesPerBatch: number;
  columns: readonly CsvColumn[];
  onProgress: (percent: number) => void;
  /** Aborting stops the export after the current request. */
  signal: AbortSignal;
};

/** Lets spreadsheet programs detect UTF-8. */
const BYTE_ORDER_MARK = '\ufeff';
const CSV_LINE_END = '\r\n';

/** Matches text that spreadsheets would run as a formula, but not numbers such as "-1,500.00" or "-12.50 USD". */
const FORMULA_PATTERN = /^(?![+-][\d,]*\.?\d+( [A-Z]{3})?$)[=+\-@\t\r]/;

/** Returns 100 if there are no pages. */
export const calculateCsvProgressInPercent = (pagesReached: number, totalPages: number) =>
  totalPages > 0 ? Math.round((Math.min(pagesReached, totalPages) / totalPages) * 100) : 100;

/**
 * Exports the full history as a CSV file. Each batch is converted while the next one is loading. Failed requests are
 * retried once, except for the first batch.
 */
export async function exportHistoryToCsv({
  fetchBatch,
  pagesPerBatch,
  columns,
  onProgress,
  signal,
}: ExportHistoryOptions): Promise<Blob> {
  const papaparsePromise = import('papaparse');
  const isAborted = () => signal.aborted;
  let total = 0;

  async function fetchRows(page: number) {
    const { transfers, numberOfPages } = await fetchBatch(page);
    if (isAborted()) throw new Error('The export was cancelled');
    if (page === 1) total = Number(numberOfPages);
    onProgress(calculateCsvProgressInPercent(page + pagesPerBatch, total));
    return transfers;
  }
  const fetchRowsWithRetry = (page: number) =>
    fetchRows(page).catch((error: unknown) => (isAborted() ? Promise.reject(error) : fetchRows(page)));

  let rows: object[] | undefined = await fetchRows(1);
  const { default: papaparse } = await papaparsePromise;
  const keys = columns.map(({ key }) => key);
  // Encodes each batch as it arrives, because encoding everything at the end would block the UI.
  const encoder = new TextEncoder();
  const append = (text: string) => parts.push(encoder.encode(text));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  append(BYTE_ORDER_MARK + papaparse.unparse([columns.map(({ label }) => label)]));
  for (let nextPage = 1 + pagesPerBatch; rows; nextPage += pagesPerBatch) {
    const nextBatch = nextPage <= total ? fetchRowsWithRetry(nextPage) : undefined;
    // Prevents an unhandled rejection. The error is thrown by the `await` below.
    nextBatch?.catch(() => undefined);
    if (rows.length > 0)
      append(CSV_LINE_END + papaparse.unparse(rows, { columns: keys, header: false, escapeFormulae: FORMULA_PATTERN }));
    rows = await nextBatch;
  }
  return new Blob(parts, { type: 'text/csv;charset=utf-8' });
}
