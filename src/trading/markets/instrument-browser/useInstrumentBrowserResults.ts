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
  const [asked, setAsked] = useState(phrase);
  const isQuestion = phrase === '' || phrase.length >= INSTRUMENTS_BASE_MIN_SEARCH_LENGTH;
  if (isQuestion && asked !== phrase) setAsked(phrase);
  const query = useInstrumentsBaseInfiniteQuery({ ...filter, search: asked });
  const { data, isError, isFetching, isFetchingNextPage, isPlaceholderData, hasNextPage, refetch, fetchNextPage } =
    query;
  const [answered, setAnswered] = useState(asked);
  if (!isPlaceholderData && answered !== asked) setAnswered(asked);
  const rows = data?.pages.flatMap((page) => page.data) ?? [];
  return {
    searchPhrase: answered,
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
