import { type InfiniteData, type QueryKey, skipToken, useInfiniteQuery } from '@tanstack/react-query';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';

/** Page of a list with unknown length. A page that isn't full is the last one. */
export type RowPage<Row> = {
  rows: Row[];
  /** Number of rows that the server sent, including rows that have been removed since then. */
  receivedCount: number;
  /**
   * Number of rows that have been removed since the page was loaded. On the server, all later rows have moved up by
   * this number.
   */
  removedCount?: number;
};
export type RowPages<Row> = InfiniteData<RowPage<Row>, number>;

export type PageRequest = { offset: number; limit: number; signal?: AbortSignal };
export type LoadRows<Row> = (account: GatewayAccount, page: PageRequest) => Promise<RowPage<Row>>;

/**
 * Creates a function that returns the offset of the next page, adjusted for removed rows. Returns undefined if the last
 * page wasn't full.
 */
const createNextOffsetGetter =
  (limit: number) =>
  <Row>(last: RowPage<Row>, pages: RowPage<Row>[]) =>
    last.receivedCount < limit
      ? undefined
      : pages.reduce((offset, { removedCount = 0 }) => offset - removedCount, pages.length * limit);

type Options = { limit?: number; enabled?: boolean; retry?: false; refetchOnWindowFocus?: false };

/** Returns a paged portfolio list for the selected account. */
export function usePagedRows<Row>(
  getQueryKey: (account: GatewayAccount | undefined) => QueryKey,
  loadRows: LoadRows<Row>,
  { limit = PAGINATION_LIMIT, enabled = true, ...options }: Options = {},
) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: getQueryKey(account),
    queryFn:
      account && enabled
        ? ({ pageParam, signal }) => loadRows(account, { offset: pageParam, limit, signal })
        : skipToken,
    initialPageParam: 0,
    getNextPageParam: createNextOffsetGetter(limit),
    ...options,
  });
}

/**
 * Returns the rows from all loaded pages without duplicates, which can occur if a row moves to the next page during
 * loading.
 */
export function getUniqueRows<Row extends { id: string }>(data: RowPages<Row> | undefined): Row[] | undefined {
  if (!data) return undefined;
  const rows = new Map<string, Row>();
  for (const row of data.pages.flatMap((page) => page.rows)) if (!rows.has(row.id)) rows.set(row.id, row);
  return [...rows.values()];
}
