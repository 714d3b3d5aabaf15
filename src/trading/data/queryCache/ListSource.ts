/** Source of the rows in a list. */
export type ListSource<Row> = {
  /** Undefined until rows have been loaded. */
  rows?: Row[];
  /** Error of the last request. Rows that were loaded before are kept. */
  error?: unknown;
  loading: boolean;
  hasMore: boolean;
  loadMore: () => void;
  /** Loads all pages. When the signal is aborted, it stops after the current page. */
  loadAll: (signal: AbortSignal) => Promise<void>;
  reload: () => Promise<void>;
};
