import { useState } from 'react';
import { useInstrumentsBaseInfiniteQuery } from '../../data/instruments/useInstrumentsBaseInfiniteQuery';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type InstrumentBrowserResultsListProps } from './InstrumentBrowserResultsList';

type Filter = Parameters<typeof useInstrumentsBaseInfiniteQuery>[0];

/** What the browser's list of results needs, for a list of the gateway or for a search. */
export function useResults(filter: Filter): Omit<InstrumentBrowserResultsListProps, 'onInstrumentPress'> {
  const { bottom } = useSafeArea();
  const query = useInstrumentsBaseInfiniteQuery(filter);
  const { data, isError, isFetching, isFetchingNextPage, isPlaceholderData, hasNextPage, refetch, fetchNextPage } =
    query;
  const phrase = filter.search?.trim() ?? '';
  const [answered, setAnswered] = useState(phrase);
  if (!isPlaceholderData && answered !== phrase) setAnswered(phrase);
  const rows = data?.pages.flatMap((page) => page.data) ?? [];
  return {
    answerTo: answered,
    // Some lists follow the day, and a row may have moved from one page to the next.
    data: [...new Map(rows.map((row) => [row.id, row])).values()],
    // What failed is awaited anew, and until then isn't shown.
    isLoading: isFetching && (isError || !data),
    isError,
    isFetchingNextPage,
    onRefresh: refetch,
    onEndReached: () => hasNextPage && !isFetchingNextPage && void fetchNextPage(),
    contentInsetBottom: bottom,
  };
}
