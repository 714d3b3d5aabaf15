import { useState } from 'react';
import {
  INSTRUMENTS_BASE_MIN_SEARCH_LENGTH,
  useInstrumentsBaseInfiniteQuery,
} from '../../data/instruments/useInstrumentsBaseInfiniteQuery';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type InstrumentBrowserResultsListProps } from './InstrumentBrowserResultsList';

type Filter = Parameters<typeof useInstrumentsBaseInfiniteQuery>[0];

/** What the browser's list of results needs, for a list of the gateway or for a search. */
export function useInstrumentBrowserResults(
  filter: Filter,
): Omit<InstrumentBrowserResultsListProps, 'onInstrumentPress'> {
  const { bottom } = useSafeArea();
  const phrase = filter.search?.trim() ?? '';
  // One or two letters ask for nothing: the question before them stands, also when it has no answer yet.
  const [requestedPhrase, setRequestedPhrase] = useState(phrase);
  const isSearchable = phrase === '' || phrase.length >= INSTRUMENTS_BASE_MIN_SEARCH_LENGTH;
  if (isSearchable && requestedPhrase !== phrase) setRequestedPhrase(phrase);
  const query = useInstrumentsBaseInfiniteQuery({ ...filter, search: requestedPhrase });
  const { data, isError, isFetching, isFetchingNextPage, isPlaceholderData, hasNextPage, refetch, fetchNextPage } =
    query;
  const [loadedPhrase, setLoadedPhrase] = useState(requestedPhrase);
  if (!isPlaceholderData && loadedPhrase !== requestedPhrase) setLoadedPhrase(requestedPhrase);
  const rows = data?.pages.flatMap((page) => page.data) ?? [];
  return {
    searchPhrase: loadedPhrase,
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
