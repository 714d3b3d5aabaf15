/*
 * Searches in two steps: one query turns the phrase into a list of symbols, and a second loads the
 * instruments for a slice of those symbols at a time. useLegacySearchResults joins both into a
 * single loading, error and retry state, which LegacySearchResults passes to the shared results
 * view. SearchScreen supplies the typed text and the phrase.
 */
import { memo } from 'react';
import { graphql } from '../../data/graphql/documents';
import { useGraphQLList, useQuery } from '../../data/graphql/hooks';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { LegacyList } from '../lists/LegacyList';
import { instrumentsListItemFragment, type LegacyInstrument } from '../rows/LegacyInstrument';
import { type SearchProps } from './SearchProps';
import { MIN_PHRASE_LENGTH, SearchResultsView, SearchScreen } from './SearchScreen';

export const searchQuery = graphql<{ search: { symbols: string[] | null } | null }, { phrase: string }>(`
  query Margin_Search_SearchQuery($phrase: String!) {
    search(phrase: $phrase) {
      symbols
    }
  }
`);

export const instrumentsQuery = graphql<
  { instruments: LegacyInstrument[] | null },
  { symbols: readonly string[]; phrase: string }
>(`
  query Margin_Search_InstrumentsQuery($symbols: [ID!]!, $phrase: String) {
    instruments(symbols: $symbols, phrase: $phrase) {
      ...InstrumentsListItemFragment
    }
  }
  ${instrumentsListItemFragment}
`);

/** Instrument search backed by the GraphQL service. */
export const LegacySearch = memo(function LegacySearch({ onNavigationGoBack, navigateToTicketScreen }: SearchProps) {
  return (
    <SearchScreen onNavigationGoBack={onNavigationGoBack}>
      {(typed, phrase) => (
        <LegacySearchResults typed={typed} phrase={phrase} onInstrumentRatePress={navigateToTicketScreen} />
      )}
    </SearchScreen>
  );
});

/** Finds the symbols that match the phrase, then loads their instruments page by page. */
function useLegacySearchResults(phrase: string) {
  const isShort = phrase.length < MIN_PHRASE_LENGTH;
  const search = useQuery(searchQuery, { variables: { phrase }, skip: isShort });
  // A short phrase gives no symbols, even if search.data still holds an earlier result. No symbols
  // also means that the instruments query is skipped.
  const symbols = (!isShort && search.data?.search?.symbols) || [];
  // Pages are cut from the symbol list by offset. If the limit were 20, 20 loaded rows would make
  // the next page symbols 20 to 39; slice simply returns fewer at the end.
  const getPage = (start: number) => symbols.slice(start, start + PAGINATION_LIMIT);
  const source = useGraphQLList(instrumentsQuery, {
    variables: { symbols: getPage(0), phrase },
    nextPage: (rows) => ({ symbols: getPage(rows.length) }),
    skip: symbols.length === 0,
  });
  // Paging stops once there are as many rows as symbols: with 45 of each, hasMore is false
  // whatever the source reports.
  return {
    source: { ...source, hasMore: source.hasMore && (source.rows?.length ?? 0) < symbols.length },
    isLoading: search.loading || source.loading,
    hasFailed: Boolean(search.error ?? source.error),
    // Repeats the step that is to blame: with symbols at hand the instruments are reloaded,
    // otherwise the search runs again. The rejection is swallowed here because the failure is
    // shown through search.error.
    retry: () => void (symbols.length > 0 ? source.reload() : search.refetch().catch(() => undefined)),
  };
}

type Props = { typed: string; phrase: string; onInstrumentRatePress: SearchProps['navigateToTicketScreen'] };

function LegacySearchResults({ typed, phrase, onInstrumentRatePress }: Props) {
  const { source, isLoading, hasFailed, retry } = useLegacySearchResults(phrase);
  // Covers the debounce gap. With "euro" typed and "eur" still the phrase, an empty result shows
  // as loading rather than as nothing found.
  const isTyping = typed !== phrase && typed.length >= MIN_PHRASE_LENGTH;
  return (
    <SearchResultsView
      hasRows={Boolean(source.rows?.length)}
      isLoading={isLoading || isTyping}
      hasFailed={hasFailed}
      onRetry={retry}
    >
      <LegacyList source={source} onInstrumentRatePress={onInstrumentRatePress} />
    </SearchResultsView>
  );
}
