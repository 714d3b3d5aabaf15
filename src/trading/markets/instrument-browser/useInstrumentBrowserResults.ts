import { useState } from 'react';
import {
  INSTRUMENTS_BASE_MIN_SEARCH_LENGTH,
  useInstrumentsBaseInfiniteQuery,
} from '../../data/instruments/useInstrumentsBaseInfiniteQuery';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type InstrumentBrowserResultsListProps } from './InstrumentBrowserResultsList';

type Filter = Parameters<typeof useInstrumentsBaseInfiniteQuery>[0];

/** Returns the props of `InstrumentBrowserResultsList` for one of the gateway's lists or for a search. */
export function useInstrumentBrowserResults(
  filter: Filter,
): Omit<InstrumentBrowserResultsListProps, 'onInstrumentPress'> {
  const { bottom } = useSafeArea();
  const phrase = filter.search?.trim() ?? '';
  // One or two letters are too short to search for, so the previous search stays, even if it is still loading.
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
    // Some lists change during the day, so the same instrument may appear on two pages.
    data: [...new Map(rows.map((row) => [row.id, row])).values()],
    // Hides the error while a failed request is repeated.
    isLoading: isFetching && (isError || !data),
    isError,
    isFetchingNextPage,
    onRefresh: refetch,
    onEndReached: () => hasNextPage && !isFetchingNextPage && void fetchNextPage(),
    contentInsetBottom: bottom,
  };
}
