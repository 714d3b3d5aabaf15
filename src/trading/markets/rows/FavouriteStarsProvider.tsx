import { createContext, type ReactNode, useContext } from 'react';
import { ToastSeverity, useLocale } from '~/design-system';
import { useFavouriteInstrumentsStorage } from '../../data/favourites/useFavouriteInstruments';
import { useProfileStorage } from '../../data/graphql/useProfileStorage';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';

type FavouriteStars = {
  favouriteIds: ReadonlySet<string>;
  storedIds: ReadonlySet<string>;
  toggle: (id: string) => void;
};

const FavouriteStarsContext = createContext<FavouriteStars>({
  favouriteIds: new Set(),
  storedIds: new Set(),
  toggle: () => undefined,
});

/** Returns a callback that shows an error if a change to the favourites couldn't be saved and was reverted. */
function useFavouriteErrorToast() {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  return { onMutationError: () => toast(lang('favourites_not_saved'), { severity: ToastSeverity.Error }) };
}

/** Returns a callback that confirms a saved change to the favourites. */
function useFavouriteSavedToast() {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  return (star?: { isFavourite: boolean }) => {
    if (!star) return;
    const text = star.isFavourite ? 'instrument_added_to_watchlist' : 'instrument_removed_from_watchlist';
    toast(lang(text), { severity: ToastSeverity.Success, margin: [1, 2, 2, 2] });
  };
}

type Props = { children: ReactNode };

/**
 * Provides the favourites to a list's rows. Stars update optimistically. With `showsSavedToast`, a toast confirms each
 * saved change.
 */
export function FavouriteStarsProvider({ children, showsSavedToast = false }: Props & { showsSavedToast?: boolean }) {
  const showSavedToast = useFavouriteSavedToast();
  const { favouriteInstruments, favoritesQuery, toggleFavouriteInstrument } = useFavouriteInstrumentsStorage({
    ...useFavouriteErrorToast(),
    onMutationSuccess: showsSavedToast ? showSavedToast : undefined,
  });
  const stars = {
    favouriteIds: new Set(favouriteInstruments),
    storedIds: new Set(favoritesQuery.data),
    toggle: toggleFavouriteInstrument,
  };
  return <FavouriteStarsContext value={stars}>{children}</FavouriteStarsContext>;
}

/** `FavouriteStarsProvider` for lists backed by the GraphQL service. */
export function LegacyFavouriteStarsProvider({ children }: Props) {
  const { favouriteInstruments, toggleInstrument } = useProfileStorage(useFavouriteErrorToast());
  const favouriteIds = new Set(favouriteInstruments);
  return (
    <FavouriteStarsContext value={{ favouriteIds, storedIds: favouriteIds, toggle: toggleInstrument }}>
      {children}
    </FavouriteStarsContext>
  );
}

export function useFavouriteStar(id: string) {
  const { favouriteIds, storedIds, toggle } = useContext(FavouriteStarsContext);
  return { isFavourite: favouriteIds.has(id), isStored: storedIds.has(id), toggleStar: () => toggle(id) };
}
