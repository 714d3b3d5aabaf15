import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { useGraphQLSession } from './GraphQLProvider';

export type Favourites = {
  /** Favourites, including changes that are still being saved. */
  favouriteInstruments: readonly string[];
  /**
   * Whether the favourites have changed since their list was last loaded. Reset by the component that reloads the list.
   */
  favouritesShouldRefetch: boolean;
};

export const noFavourites: Favourites = { favouriteInstruments: [], favouritesShouldRefetch: false };
const noFavourites$ = createStore(() => noFavourites);

type Options = {
  /** Called when a change couldn't be saved and has been reverted. Should inform the user. */
  onMutationError?: (error: Error) => void;
};

/** Returns the favourites stored by the GraphQL service, for screens that use this service. */
export function useProfileStorage({ onMutationError }: Options = {}) {
  const storage = useGraphQLSession()?.favourites;
  return {
    ...useStore(storage?.favourites$ ?? noFavourites$),
    setFavouritesShouldRefetch: (favouritesShouldRefetch: boolean) =>
      storage?.favourites$.setState({ favouritesShouldRefetch }),
    refetchFavouriteInstruments: () => storage?.load(),
    toggleInstrument: (symbol: string) => {
      storage?.toggle(symbol).catch((error: Error) => onMutationError?.(error));
    },
  };
}
