/*
 * Shares one favourites subscription with the rows of a list through context, and gives each row
 * its own star by id.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { ToastSeverity, useLocale } from '~/design-system';
import { useFavouriteInstrumentsStorage } from '../../data/favourites/useFavouriteInstruments';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';

/**
 * lit is what the stars show; stored is what the query last returned. They differ while a change
 * is being saved.
 */
type Stars = { lit: ReadonlySet<string>; stored: ReadonlySet<string>; toggle: (id: string) => void };

/**
 * Without a provider no star is lit and toggling does nothing.
 */
const StarsContext = createContext<Stars>({ lit: new Set(), stored: new Set(), toggle: () => undefined });

/** Reads the favourites once for all rows of a list. A star follows the tap; one that couldn't be saved is undone. */
export function StarsProvider({ children }: { children: ReactNode }) {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  const { favouriteInstruments, favoritesQuery, toggleFavouriteInstrument } = useFavouriteInstrumentsStorage({
    onMutationError: () => toast(lang('favourites_not_saved'), { severity: ToastSeverity.Error }),
  });
  // Until the query has data, new Set(undefined) is just an empty set.
  const stars = {
    lit: new Set(favouriteInstruments),
    stored: new Set(favoritesQuery.data),
    toggle: toggleFavouriteInstrument,
  };
  return <StarsContext value={stars}>{children}</StarsContext>;
}

export function useStar(id: string) {
  const { lit, stored, toggle } = useContext(StarsContext);
  return { isFavourite: lit.has(id), isStored: stored.has(id), toggleStar: () => toggle(id) };
}
