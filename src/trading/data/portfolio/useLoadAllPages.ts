import { useEffect } from 'react';

type PagedQuery = {
  dataUpdatedAt: number;
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
};

/** Loads page after page without anybody scrolling. After a failure it waits for the list to be read again. */
export function useLoadAllPages({
  dataUpdatedAt,
  hasNextPage,
  isFetching,
  isFetchNextPageError,
  fetchNextPage,
}: PagedQuery) {
  const shouldLoadNextPage = hasNextPage && !isFetching && !isFetchNextPageError;
  // A quick page may come before anybody has seen it on its way.
  useEffect(() => {
    if (shouldLoadNextPage) void fetchNextPage();
  }, [shouldLoadNextPage, dataUpdatedAt, fetchNextPage]);
}
