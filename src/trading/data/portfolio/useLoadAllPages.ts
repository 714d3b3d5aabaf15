import { useEffect } from 'react';

type Pages = {
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
};

/** Loads page after page without anybody scrolling. After a failure it waits for the list to be read again. */
export function useLoadAllPages(
  { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage }: Pages,
  enabled = true,
) {
  const goesOn = enabled && hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (goesOn) void fetchNextPage();
  }, [goesOn, fetchNextPage]);
}
