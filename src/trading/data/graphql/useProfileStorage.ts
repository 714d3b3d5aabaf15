import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { useGraphQLSession } from './GraphQLProvider';

export type Favourites = {
  /** As the stars show them: with the changes that are on their way. */
  favouriteInstruments: readonly string[];
  /** The favourites have changed since their list was last read; its reader sets it back. */
  favouritesShouldRefetch: boolean;
};

export const noFavourites: Favourites = { favouriteInstruments: [], favouritesShouldRefetch: false };
const noFavourites$ = createStore(() => noFavourites);

type Options = {
  /** The change has been undone; the user should hear of it. */
  onMutationError?: (error: Error) => void;
};

/** The favourites as the GraphQL service keeps them, for the screens that read from it. */
export function useProfileStorage({ onMutationError }: Options = {}) {
  const storage = useGraphQLSession()?.favourites;
  return {
    ...useStore(storage?.favourites$ ?? noFavourites$),
    setFavouritesShouldRefetch: (favouritesShouldRefetch: boolean) =>
      storage?.favourites$.setState({ favouritesShouldRefetch }),
    refetchFavouriteInstruments: () => storage?.read(),
    toggleInstrument: (symbol: string) => {
      storage?.toggle(symbol).catch((error: Error) => onMutationError?.(error));
    },
  };
}
