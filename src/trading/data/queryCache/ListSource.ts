/** Where the rows of a list come from. */
export type ListSource<Row> = {
  /** Missing while nothing is known. */
  rows?: Row[];
  /** Why the last reading failed; rows that were known before stay. */
  error?: unknown;
  loading: boolean;
  hasMore: boolean;
  loadMore: () => void;
  loadAll: () => Promise<void>;
  reload: () => Promise<void>;
};
