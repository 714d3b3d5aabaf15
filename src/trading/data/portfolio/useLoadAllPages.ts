import { useEffect } from 'react';

type PagedQuery = {
  dataUpdatedAt: number;
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
};

/** Loads all pages sequentially without scrolling. Stops after an error until the list is reloaded. */
export function useLoadAllPages({
  dataUpdatedAt,
  hasNextPage,
  isFetching,
  isFetchNextPageError,
  fetchNextPage,
}: PagedQuery) {
  const shouldLoadNextPage = hasNextPage && !isFetching && !isFetchNextPageError;
  // If a page loads quickly, `isFetching` may never be true in a render. That's why the effect also depends on
  // `dataUpdatedAt`.
  useEffect(() => {
    if (shouldLoadNextPage) void fetchNextPage();
  }, [shouldLoadNextPage, dataUpdatedAt, fetchNextPage]);
}
