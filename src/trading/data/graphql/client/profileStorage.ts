import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter, wait } from '~/platform/clock';
import { addJitter } from '~/platform/addJitter';
import { createStarChange, type FavouritesChange, queueFavouritesChange } from '../../favourites/favouriteChanges';
import { graphql } from '../documents';
import { type Favourites, noFavourites } from '../useProfileStorage';
import { parseDocument } from './parseDocument';

type ProfileStorageData = { profileStorage: { favouriteInstruments: string[] | null } | null };

const profileStorageQuery = graphql<ProfileStorageData>(
  'query ProfileStorage_ProfileStorageQuery { profileStorage { favouriteInstruments } }',
);
const profileStorageFavouriteInstrumentsQuery = graphql<ProfileStorageData>(
  'query ProfileStorage_ProfileStorageFavouriteInstrumentsQuery { profileStorage { favouriteInstruments } }',
);
const pushToFavouritesMutation = graphql<Record<string, boolean | null>, { symbol: string }>(
  'mutation ProfileStorage_PushToFavouritesMutation($symbol: ID!) { pushToFavourites(symbol: $symbol) }',
);
const removeFromFavouritesMutation = graphql<Record<string, boolean | null>, { symbol: string }>(
  'mutation ProfileStorage_RemoveFromFavouritesMutation($symbol: ID!) { removeFromFavourites(symbol: $symbol) }',
);

/** How long screens wait for the favourites, in milliseconds. */
const LOAD_TIMEOUT_MS = 3000;
/** Delay before the favourites are requested again if they couldn't be loaded yet, in milliseconds. */
const RETRY_DELAY_MS = 5000;

type Options = {
  /** Key of the account that the favourites belong to. */
  account: string;
  /** Called when the service has saved a change. */
  onAccepted: () => void;
};

/**
 * Manages the user's favourites in the GraphQL service. A star changes immediately after a tap. If a change can't be
 * saved, only that change is reverted.
 */
export function openProfileStorage(client: ApolloClient, { account, onAccepted }: Options) {
  const favourites$ = createStore<Favourites>(() => noFavourites);
  let savedSymbols: readonly string[] = [];
  let pending: readonly FavouritesChange[] = [];
  let isLoaded = false;
  const updateStore = () =>
    favourites$.setState({
      favouriteInstruments: pending.reduce<readonly string[]>((symbols, change) => change(symbols), savedSymbols),
    });

  // Run the requests one after another, so that neither two taps nor a tap and a reload can overtake each other.
  let queue: Promise<unknown> = Promise.resolve();
  const runInOrder = (task: () => Promise<void>) => {
    const result = queue.then(task);
    queue = result.catch(() => undefined);
    return result;
  };

  /** Loads the favourites. If this fails, the current list is kept. */
  const load = (query = profileStorageFavouriteInstrumentsQuery) =>
    runInOrder(async () => {
      const { data } = await client.query({ query: parseDocument(query), fetchPolicy: 'network-only' });
      const loadedSymbols = data?.profileStorage?.favouriteInstruments ?? [];
      // The favourites were changed on another screen or device, so lists that show them have to be reloaded.
      if (isLoaded && loadedSymbols.join() !== savedSymbols.join())
        favourites$.setState({ favouritesShouldRefetch: true });
      savedSymbols = loadedSymbols;
      isLoaded = true;
      updateStore();
    }).catch(() => undefined);

  let isClosed = false;
  let cancelRetry: Cancel = () => undefined;
  /**
   * Retries until the favourites have been loaded. Until then no stars are set, so a tap could do the opposite of what
   * the user wants.
   */
  const loadWithRetry = async (query?: typeof profileStorageQuery) => {
    await load(query);
    if (!isLoaded && !isClosed) cancelRetry = runAfter(addJitter(RETRY_DELAY_MS), () => void loadWithRetry());
  };

  const toggle = (symbol: string): Promise<void> => {
    const isStarred = !favourites$.getState().favouriteInstruments.includes(symbol);
    const change = createStarChange(symbol, isStarred);
    pending = [...pending, change];
    updateStore();
    const send = async () => {
      try {
        const mutation = parseDocument(isStarred ? pushToFavouritesMutation : removeFromFavouritesMutation);
        const { data } = await client.mutate({ mutation, variables: { symbol }, fetchPolicy: 'no-cache' });
        if (Object.values(data ?? {}).includes(false)) throw new Error(`The favourites refuse ${symbol}`);
        savedSymbols = change(savedSymbols);
        onAccepted();
        favourites$.setState({ favouritesShouldRefetch: true });
      } catch (error) {
        // Without a response, it is unknown whether the service has saved the change.
        void load();
        throw error;
      } finally {
        pending = pending.filter((item) => item !== change);
        updateStore();
      }
    };
    return runInOrder(() => queueFavouritesChange(account, send));
  };

  return {
    favourites$,
    /** Settles when the favourites have been loaded for the first time, when this has failed, or after a timeout. */
    ready: Promise.race([loadWithRetry(profileStorageQuery), wait(LOAD_TIMEOUT_MS)]),
    load,
    toggle,
    close: () => {
      isClosed = true;
      cancelRetry();
    },
  };
}
