export type ListSource<Row> = {
  /** Undefined until rows have been loaded. */
  rows?: Row[];
  /** Error from the last request. Previously loaded rows are kept. */
  error?: unknown;
  loading: boolean;
  hasMore: boolean;
  loadMore: () => void;
  /** Loads all pages. If aborted, stops after the current page. */
  loadAll: (signal: AbortSignal) => Promise<void>;
  reload: () => Promise<void>;
};
