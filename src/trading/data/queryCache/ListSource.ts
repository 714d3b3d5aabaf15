/** Where the rows of a list come from. */
export type ListSource<Row> = {
  /** Missing while nothing is known. */
  rows?: Row[];
  /** Why the last reading failed; rows that were known before stay. */
  error?: unknown;
  loading: boolean;
  hasMore: boolean;
  loadMore: () => void;
  /** Ends with the page that is on its way when the signal comes. */
  loadAll: (signal: AbortSignal) => Promise<void>;
  reload: () => Promise<void>;
};
