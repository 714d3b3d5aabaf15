import { useState } from 'react';
import { useFavouriteInstrumentsStorage } from '../../data/favourites/useFavouriteInstruments';
import { MAX_DETAILS_PER_REQUEST } from '../../data/instruments/fetchInstruments';
import { useUserInstrumentsQuery } from '../../data/instruments/useInstrumentPages';

export type WatchlistEditorItem = {
  /** The symbol. */
  id: string;
  displayName: string;
  ticker: string;
  description: string;
  /** The kind of instrument. */
  tag: string;
  isFavorite: boolean;
};

type Edit = { items: WatchlistEditorItem[]; snapshot: readonly string[] };

const none: WatchlistEditorItem[] = [];

/** The favourites while the user puts them in order. Nothing is stored before he saves. */
export function useEditWatchlist() {
  const { favouriteInstruments, favoritesQuery, updateFavouritesMutation } = useFavouriteInstrumentsStorage();
  const isKnown = favoritesQuery.data !== undefined;
  const details = useUserInstrumentsQuery(isKnown ? favouriteInstruments : [], MAX_DETAILS_PER_REQUEST);

  const [edit, setEdit] = useState<Edit>();
  const isReady = isKnown && (favouriteInstruments.length === 0 || details.isSuccess || details.isError);
  if (!edit && isReady) {
    const detailsOf = new Map(details.data?.map((instrument) => [instrument.id, instrument]));
    const items = favouriteInstruments.map((id) => {
      // Without details a row can still be put in its place.
      const { name = '', description = '', category = '' } = detailsOf.get(id) ?? {};
      return { id, displayName: name, ticker: id, description, tag: category, isFavorite: true };
    });
    setEdit({ items, snapshot: favouriteInstruments });
  }

  const { items, snapshot } = edit ?? { items: none, snapshot: [] };
  // A list that is known can be edited, even if it couldn't be read again.
  const hasFailed = !isKnown && favoritesQuery.isError && !favoritesQuery.isFetching;
  const starred = items.filter(({ isFavorite }) => isFavorite).map(({ id }) => id);
  return {
    watchlistItems: items,
    setWatchlistItems: (next: WatchlistEditorItem[] | ((items: WatchlistEditorItem[]) => WatchlistEditorItem[])) => {
      // What is changed after the press on the button wouldn't be stored with the rest.
      if (updateFavouritesMutation.isPending) return;
      setEdit((last) => last && { ...last, items: typeof next === 'function' ? next(last.items) : next });
    },
    isLoading: !edit && !hasFailed,
    isError: !edit && hasFailed,
    retry: () => void favoritesQuery.refetch(),
    hasChanges: starred.join() !== snapshot.join() || items.length > starred.length,
    isSaving: updateFavouritesMutation.isPending,
    handleSaveChanges: async () => {
      await updateFavouritesMutation.mutateAsync({ list: starred, basis: snapshot });
      setEdit(undefined);
    },
  };
}
