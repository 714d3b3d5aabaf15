import { type InfiniteQueryObserverResult } from '@tanstack/react-query';
import { type ListSource } from '../../data/queryCache/ListSource';

export { type ListSource };

type PagedQuery = Pick<
  InfiniteQueryObserverResult,
  'error' | 'isFetching' | 'hasNextPage' | 'fetchNextPage' | 'refetch'
>;

/** A page joins a reading that is on its way, and doesn't stop it: that may be the one which tells what has changed. */
const keepRunningFetch = { cancelRefetch: false };

/** The source over a paged query, whose rows may be put in another order or left out. */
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
