/*
 * Shows the favourites page by page and reloads them if they no longer match the profile storage.
 * The symbols of the rows are compared in order with the stored ones after the first load, and
 * again when the storage's change flag switches. This component resets that flag before it
 * reloads.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { graphql } from '../../data/graphql/documents';
import { useGraphQLList } from '../../data/graphql/hooks';
import { useProfileStorage } from '../../data/graphql/useProfileStorage';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { instrumentsListItemFragment, type LegacyInstrument } from '../rows/LegacyInstrument';
import { type InstrumentListProps } from './InstrumentListProps';
import { LegacyList } from './LegacyList';
import { FavouritesEmptyState } from './FavouritesEmptyState';
import { RefreshControl } from './RefreshControl';
import { useShieldAfterRowRemoval } from './useShieldAfterRowRemoval';

export const instrumentsByFavouritesQuery = graphql<
  { instrumentsByFavourites: LegacyInstrument[] | null },
  { offset: number; limit: number }
>(`
  query FavouriteInstruments_InstrumentsByFavouritesQuery($offset: Int!, $limit: Int!) {
    instrumentsByFavourites(offset: $offset, limit: $limit) {
      ...InstrumentsListItemFragment
    }
  }
  ${instrumentsListItemFragment}
`);

type Props = InstrumentListProps & { isFocused: boolean };

/** The user's favourites from the GraphQL service. */
export function LegacyFavouriteInstruments({ isFocused, onInstrumentRatePress }: Props) {
  const source = useGraphQLList(instrumentsByFavouritesQuery, {
    variables: { offset: 0, limit: PAGINATION_LIMIT },
    nextPage: (rows) => ({ offset: rows.length }),
    skip: !isFocused,
  });
  const { rows, loading, reload } = source;
  useShieldAfterRowRemoval(rows?.map(({ symbol }) => symbol));
  const storage = useProfileStorage();
  const { favouriteInstruments: favourites, favouritesShouldRefetch: hasChanged } = storage;

  // Stored favourites A, B, C and rows A, B don't match, because the lengths differ. If more
  // favourites are stored than fit on one page, fewer rows are accepted, since later pages may not
  // have been loaded. Missing rows give `undefined`, which counts as outdated.
  const matchesStoredFavourites = () =>
    rows?.every(({ symbol }, index) => symbol === favourites[index]) &&
    (rows.length === favourites.length || favourites.length > PAGINATION_LIMIT);
  // An effect event reads the latest rows and favourites without making them dependencies, so
  // loading another page doesn't start a comparison.
  const reloadIfOutdated = useEffectEvent(() => {
    if (!hasChanged && matchesStoredFavourites()) return;
    storage.setFavouritesShouldRefetch(false);
    void reload();
  });
  // Cached rows may be stale, so compare them with the favourites after the first load and after each change.
  const isLoaded = rows !== undefined && !loading;
  const [hasLoaded, setHasLoaded] = useState(false);
  // Stays true during later reloads, so the end of a reload doesn't run the effect again. The
  // condition is needed because setting state while rendering makes React render again at once.
  if (isLoaded && !hasLoaded) setHasLoaded(true);
  useEffect(() => {
    if (hasLoaded) reloadIfOutdated();
  }, [hasLoaded, hasChanged]);

  const refresh = () => Promise.all([reload(), storage.refetchFavouriteInstruments()]);
  return (
    <LegacyList
      source={source}
      onInstrumentRatePress={onInstrumentRatePress}
      refreshControl={<RefreshControl onRefresh={refresh} />}
      ListEmptyComponent={FavouritesEmptyState}
    />
  );
}
