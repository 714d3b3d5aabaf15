import { useState } from 'react';
import {
  INSTRUMENTS_BASE_MIN_SEARCH_LENGTH,
  useInstrumentsBaseInfiniteQuery,
} from '../../data/instruments/useInstrumentsBaseInfiniteQuery';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type InstrumentBrowserResultsListProps } from './InstrumentBrowserResultsList';

type Filter = Parameters<typeof useInstrumentsBaseInfiniteQuery>[0];

/** Returns the `InstrumentBrowserResultsList` props for a gateway list or a search. */
export function useInstrumentBrowserResults(
  filter: Filter,
): Omit<InstrumentBrowserResultsListProps, 'onInstrumentPress'> {
  const { bottom } = useSafeArea();
  const phrase = filter.search?.trim() ?? '';
  // Keeps the previous phrase while the new one has only one or two characters.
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
    // Removes duplicates. Some lists change during the day, so an instrument may appear on two pages.
    data: [...new Map(rows.map((row) => [row.id, row])).values()],
    // Hides the error during a retry.
    isLoading: isFetching && (isError || !data),
    isError,
    isFetchingNextPage,
    onRefresh: refetch,
    onEndReached: () => hasNextPage && !isFetchingNextPage && void fetchNextPage(),
    contentInsetBottom: bottom,
  };
}
