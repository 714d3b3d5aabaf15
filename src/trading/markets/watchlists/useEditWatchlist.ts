import { useState } from 'react';
import { useFavouriteInstrumentsStorage } from '../../data/favourites/useFavouriteInstruments';
import { MAX_DETAILS_PER_REQUEST } from '../../data/instruments/fetchInstruments';
import { useUserInstrumentsQuery } from '../../data/instruments/useInstrumentPages';

export type WatchlistEditorItem = {
  /** Instrument symbol. */
  id: string;
  displayName: string;
  ticker: string;
  description: string;
  /** Instrument category. */
  tag: string;
  isFavorite: boolean;
};

type Edit = { items: WatchlistEditorItem[]; snapshot: readonly string[] };

const noItems: WatchlistEditorItem[] = [];

/** Holds the favourites while the user edits them. Changes are only stored when `handleSaveChanges` is called. */
export function useEditWatchlist() {
  const { favouriteInstruments, favoritesQuery, updateFavouritesMutation } = useFavouriteInstrumentsStorage();
  const isLoaded = favoritesQuery.data !== undefined;
  const details = useUserInstrumentsQuery(isLoaded ? favouriteInstruments : [], MAX_DETAILS_PER_REQUEST);

  const [edit, setEdit] = useState<Edit>();
  const isReady = isLoaded && (favouriteInstruments.length === 0 || details.isSuccess || details.isError);
  if (!edit && isReady) {
    const detailsById = new Map(details.data?.map((instrument) => [instrument.id, instrument]));
    const items = favouriteInstruments.map((id) => {
      // Rows can be reordered even if their details couldn't be loaded.
      const { name = '', description = '', category = '' } = detailsById.get(id) ?? {};
      return { id, displayName: name, ticker: id, description, tag: category, isFavorite: true };
    });
    setEdit({ items, snapshot: favouriteInstruments });
  }

  const { items, snapshot } = edit ?? { items: noItems, snapshot: [] };
  // Once loaded, the list stays editable even if a refetch fails.
  const hasFailed = !isLoaded && favoritesQuery.isError && !favoritesQuery.isFetching;
  const favouriteIds = items.filter(({ isFavorite }) => isFavorite).map(({ id }) => id);
  return {
    watchlistItems: items,
    setWatchlistItems: (next: WatchlistEditorItem[] | ((items: WatchlistEditorItem[]) => WatchlistEditorItem[])) => {
      // Ignores edits while saving, because the request wouldn't include them.
      if (updateFavouritesMutation.isPending) return;
      setEdit((last) => last && { ...last, items: typeof next === 'function' ? next(last.items) : next });
    },
    isLoading: !edit && !hasFailed,
    isError: !edit && hasFailed,
    retry: () => void favoritesQuery.refetch(),
    hasChanges: favouriteIds.join() !== snapshot.join() || items.length > favouriteIds.length,
    isSaving: updateFavouritesMutation.isPending,
    handleSaveChanges: async () => {
      await updateFavouritesMutation.mutateAsync({ list: favouriteIds, basis: snapshot });
      setEdit(undefined);
    },
  };
}
