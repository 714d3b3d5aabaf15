/*
 * Runs the debounced phrase from SearchScreen through a single query and shows what comes back in
 * a List. The typed text isn't needed, so only the phrase is passed on. Fetching drives both the
 * shared loader and the results view.
 */
import { memo } from 'react';
import { useInstrumentsSearchQuery } from '../../data/instruments/useInstrumentsSearchQuery';
import { useLoader } from '../../data/loader/loaders';
import { List } from '../lists/List';
import { type SearchProps } from './SearchProps';
import { SearchResultsView, SearchScreen } from './SearchScreen';

/** Instrument search backed by the gateway. */
export const Search = memo(function Search({ onNavigationGoBack, navigateToTicketScreen }: SearchProps) {
  return (
    <SearchScreen onNavigationGoBack={onNavigationGoBack}>
      {(_typed, phrase) => <SearchResults phrase={phrase} onInstrumentRatePress={navigateToTicketScreen} />}
    </SearchScreen>
  );
});

/**
 * Defined outside the component, so List gets the same function on each render.
 */
const noop = () => undefined;

type Props = { phrase: string; onInstrumentRatePress: SearchProps['navigateToTicketScreen'] };

function SearchResults({ phrase, onInstrumentRatePress }: Props) {
  // On a refetch, rows that are still in data stay on screen, because SearchResultsView checks for
  // rows first.
  const { data, isError, isFetching, refetch } = useInstrumentsSearchQuery(phrase);
  useLoader(isFetching);
  return (
    <SearchResultsView
      hasRows={Boolean(data?.length)}
      isLoading={isFetching}
      hasFailed={isError}
      onRetry={() => void refetch()}
    >
      {/* The gateway returns all results at once, so there is no next page. */}
      <List data={data} fetchMore={noop} onInstrumentRatePress={onInstrumentRatePress} />
    </SearchResultsView>
  );
}
