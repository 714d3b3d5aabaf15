import { type TransactionHistoryPage } from './historyTypes';

export type CsvColumn = { key: string; label: string };

type ExportHistoryOptions = {
  /** Returns the rows of the batch that starts at this page. */
  fetchBatch: (page: number) => Promise<TransactionHistoryPage<object>>;
  pagesPerBatch: number;
  columns: readonly CsvColumn[];
  onProgress: (percent: number) => void;
  /** Aborts the export before its next request. */
  signal: AbortSignal;
};

/** Tells spreadsheet programs that the file is in UTF-8. */
const BYTE_ORDER_MARK = '\ufeff';
const CSV_LINE_END = '\r\n';

/**
 * Matches text that a spreadsheet would treat as a formula, except for numbers such as "-1,500.00" and "-12.50 USD".
 */
const FORMULA_PATTERN = /^(?![+-][\d,]*\.?\d+( [A-Z]{3})?$)[=+\-@\t\r]/;

/** A history without pages counts as complete. */
export const calculateCsvProgressInPercent = (pagesReached: number, totalPages: number) =>
  totalPages > 0 ? Math.round((Math.min(pagesReached, totalPages) / totalPages) * 100) : 100;

/**
 * Exports the whole history as a CSV file. Each batch is converted to text while the next one is loading. A failed
 * batch is requested a second time, except for the first one.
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
    if (isAborted()) throw new Error('The export was ended');
    if (page === 1) total = Number(numberOfPages);
    onProgress(calculateCsvProgressInPercent(page + pagesPerBatch, total));
    return transfers;
  }
  const fetchRowsWithRetry = (page: number) =>
    fetchRows(page).catch((error: unknown) => (isAborted() ? Promise.reject(error) : fetchRows(page)));

  let rows: object[] | undefined = await fetchRows(1);
  const { default: papaparse } = await papaparsePromise;
  const keys = columns.map(({ key }) => key);
  // Encodes each batch immediately, because encoding everything at the end would block the page.
  const encoder = new TextEncoder();
  const append = (text: string) => parts.push(encoder.encode(text));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  append(BYTE_ORDER_MARK + papaparse.unparse([columns.map(({ label }) => label)]));
  for (let nextPage = 1 + pagesPerBatch; rows; nextPage += pagesPerBatch) {
    const nextBatch = nextPage <= total ? fetchRowsWithRetry(nextPage) : undefined;
    // Avoids an unhandled rejection. The error is thrown below, after the current rows have been written.
    nextBatch?.catch(() => undefined);
    if (rows.length > 0)
      append(CSV_LINE_END + papaparse.unparse(rows, { columns: keys, header: false, escapeFormulae: FORMULA_PATTERN }));
    rows = await nextBatch;
  }
  return new Blob(parts, { type: 'text/csv;charset=utf-8' });
}
