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

/** A list that takes longer doesn't hold the screens back. */
const LOAD_TIMEOUT_MS = 3000;
/** How soon a list that couldn't be read yet is asked for again. */
const RETRY_DELAY_MS = 5000;

type Options = {
  /** Whose they are. */
  account: string;
  /** The service has taken a change. */
  onAccepted: () => void;
};

/** The user's favourites at the GraphQL service. A star follows the tap at once; what failed is undone alone. */
export function openProfileStorage(client: ApolloClient, { account, onAccepted }: Options) {
  const favourites$ = createStore<Favourites>(() => noFavourites);
  let savedSymbols: readonly string[] = [];
  let pending: readonly FavouritesChange[] = [];
  let isLoaded = false;
  const updateStore = () =>
    favourites$.setState({
      favouriteInstruments: pending.reduce<readonly string[]>((symbols, change) => change(symbols), savedSymbols),
    });

  // One after another: neither two taps on a star nor a tap and a reading may overtake each other.
  let queue: Promise<unknown> = Promise.resolve();
  const runInOrder = (task: () => Promise<void>) => {
    const result = queue.then(task);
    queue = result.catch(() => undefined);
    return result;
  };

  /** A failure keeps the list as it is. */
  const load = (query = profileStorageFavouriteInstrumentsQuery) =>
    runInOrder(async () => {
      const { data } = await client.query({ query: parseDocument(query), fetchPolicy: 'network-only' });
      const loadedSymbols = data?.profileStorage?.favouriteInstruments ?? [];
      // Stars of other screens and devices come here this way, and lists have to follow.
      if (isLoaded && loadedSymbols.join() !== savedSymbols.join())
        favourites$.setState({ favouritesShouldRefetch: true });
      savedSymbols = loadedSymbols;
      isLoaded = true;
      updateStore();
    }).catch(() => undefined);

  let isClosed = false;
  let cancelRetry: Cancel = () => undefined;
  /** Without the list each star is out, and a tap would do the opposite of what the user wants. */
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
        // Without an answer nobody knows which list the service keeps.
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
    /** Settles when the list has been read once, when that failed, or after a while. */
    ready: Promise.race([loadWithRetry(profileStorageQuery), wait(LOAD_TIMEOUT_MS)]),
    read: load,
    toggle,
    close: () => {
      isClosed = true;
      cancelRetry();
    },
  };
}
