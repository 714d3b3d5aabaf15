import { type InfiniteData, type QueryKey, skipToken, useInfiniteQuery } from '@tanstack/react-query';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';

/** A page of a list that doesn't tell its length: a short one is the last. */
export type RowPage<Row> = {
  rows: Row[];
  /** How many rows the server sent, whatever became of them since. */
  received: number;
  /** How many of them were taken out since: on the server all that comes after has moved up. */
  removed?: number;
};
export type RowPages<Row> = InfiniteData<RowPage<Row>, number>;

export type PageRequest = { offset: number; limit: number; signal?: AbortSignal };
export type LoadRows<Row> = (account: GatewayAccount, page: PageRequest) => Promise<RowPage<Row>>;

/** The next page begins after all that the server has sent and still has; it ends with the first that isn't full. */
const createNextOffsetGetter =
  (limit: number) =>
  <Row>(last: RowPage<Row>, pages: RowPage<Row>[]) =>
    last.received < limit
      ? undefined
      : pages.reduce((offset, { removed = 0 }) => offset - removed, pages.length * limit);

type Options = { limit?: number; enabled?: boolean; retry?: false; refetchOnWindowFocus?: false };

/** One paged portfolio list of the selected account. */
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
 * The rows of all pages loaded so far. A row that moved from one page to the next
 * while they were loaded stands in both and shows once.
 */
export function getUniqueRows<Row extends { id: string }>(data: RowPages<Row> | undefined): Row[] | undefined {
  if (!data) return undefined;
  const rows = new Map<string, Row>();
  for (const row of data.pages.flatMap((page) => page.rows)) if (!rows.has(row.id)) rows.set(row.id, row);
  return [...rows.values()];
}
