import { createContext, type ReactNode, useContext } from 'react';
import { ToastSeverity, useLocale } from '~/design-system';
import { useFavouriteInstrumentsStorage } from '../../data/favourites/useFavouriteInstruments';
import { useProfileStorage } from '../../data/graphql/useProfileStorage';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';

type FavouriteStars = { lit: ReadonlySet<string>; stored: ReadonlySet<string>; toggle: (id: string) => void };

const FavouriteStarsContext = createContext<FavouriteStars>({
  lit: new Set(),
  stored: new Set(),
  toggle: () => undefined,
});

/** For a star that couldn't be saved and has been undone. */
function useFavouriteErrorToast() {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  return { onMutationError: () => toast(lang('favourites_not_saved'), { severity: ToastSeverity.Error }) };
}

/** For a star that has been saved. */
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

/** Reads the favourites once for all rows of a list. A star follows the tap; with `tellsSaved` a notice says when it is kept. */
export function FavouriteStarsProvider({ children, tellsSaved = false }: Props & { tellsSaved?: boolean }) {
  const tellSaved = useFavouriteSavedToast();
  const { favouriteInstruments, favoritesQuery, toggleFavouriteInstrument } = useFavouriteInstrumentsStorage({
    ...useFavouriteErrorToast(),
    onMutationSuccess: tellsSaved ? tellSaved : undefined,
  });
  const stars = {
    lit: new Set(favouriteInstruments),
    stored: new Set(favoritesQuery.data),
    toggle: toggleFavouriteInstrument,
  };
  return <FavouriteStarsContext value={stars}>{children}</FavouriteStarsContext>;
}

/** The same for rows of the GraphQL service, which has its own way to the list. */
export function LegacyFavouriteStarsProvider({ children }: Props) {
  const { favouriteInstruments, toggleInstrument } = useProfileStorage(useFavouriteErrorToast());
  const lit = new Set(favouriteInstruments);
  return (
    <FavouriteStarsContext value={{ lit, stored: lit, toggle: toggleInstrument }}>{children}</FavouriteStarsContext>
  );
}

export function useFavouriteStar(id: string) {
  const { lit, stored, toggle } = useContext(FavouriteStarsContext);
  return { isFavourite: lit.has(id), isStored: stored.has(id), toggleStar: () => toggle(id) };
}
