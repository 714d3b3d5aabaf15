import { type TransactionHistoryPage } from './historyTypes';

export type CsvColumn = { key: string; label: string };

type ExportHistoryOptions = {
  /** Gives the rows of the pages from this one on. */
  fetchBatch: (page: number) => Promise<TransactionHistoryPage<object>>;
  pagesPerBatch: number;
  columns: readonly CsvColumn[];
  onProgress: (percent: number) => void;
  /** Ends the run before its next request. */
  signal: AbortSignal;
};

/** How spreadsheets know that a file is written in UTF-8. */
const BYTE_ORDER_MARK = '\ufeff';
const CSV_LINE_END = '\r\n';

/** What a spreadsheet would calculate, but for figures such as "-1,500.00" and "-12.50 USD". */
const FORMULA_PATTERN = /^(?![+-][\d,]*\.?\d+( [A-Z]{3})?$)[=+\-@\t\r]/;

/** A history without pages is done at once. */
export const calculateCsvProgressInPercent = (pagesReached: number, totalPages: number) =>
  totalPages > 0 ? Math.round((Math.min(pagesReached, totalPages) / totalPages) * 100) : 100;

/**
 * Writes a whole history as a CSV file. Each batch becomes text as it arrives, while the next one is on its way. The
 * first batch is asked for once, a later one twice before the run fails.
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
  // Each batch becomes bytes at once: all of them together would keep the page busy in the end.
  const encoder = new TextEncoder();
  const append = (text: string) => parts.push(encoder.encode(text));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  append(BYTE_ORDER_MARK + papaparse.unparse([columns.map(({ label }) => label)]));
  for (let nextPage = 1 + pagesPerBatch; rows; nextPage += pagesPerBatch) {
    const nextBatch = nextPage <= total ? fetchRowsWithRetry(nextPage) : undefined;
    // Its failure is heard below, when these rows are written.
    nextBatch?.catch(() => undefined);
    if (rows.length > 0)
      append(CSV_LINE_END + papaparse.unparse(rows, { columns: keys, header: false, escapeFormulae: FORMULA_PATTERN }));
    rows = await nextBatch;
  }
  return new Blob(parts, { type: 'text/csv;charset=utf-8' });
}
