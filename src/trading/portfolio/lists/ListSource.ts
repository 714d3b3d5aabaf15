import { type InfiniteQueryObserverResult } from '@tanstack/react-query';
import { type ListSource } from '../../data/queryCache/ListSource';

export { type ListSource };

type PagedQuery = Pick<
  InfiniteQueryObserverResult,
  'error' | 'isFetching' | 'hasNextPage' | 'fetchNextPage' | 'refetch'
>;

/** Loading another page must not cancel a request in flight, because it may return the latest changes. */
const keepRunningFetch = { cancelRefetch: false };

/** Creates a list source from a paged query. `rows` can be a sorted or filtered version of the query's rows. */
export const createListSource = <Row>(query: PagedQuery, rows: Row[] | undefined): ListSource<Row> => ({
  rows,
  error: query.error ?? undefined,
  loading: query.isFetching,
  hasMore: query.hasNextPage,
  loadMore: () => void query.fetchNextPage(keepRunningFetch),
  async loadAll(signal) {
    let pages = await query.fetchNextPage(keepRunningFetch);
    while (pages.hasNextPage && !pages.isError && !signal.aborted) pages = await pages.fetchNextPage(keepRunningFetch);
  },
  async reload() {
    await query.refetch();
  },
});
