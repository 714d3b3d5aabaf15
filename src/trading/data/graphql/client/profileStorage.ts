import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter, wait } from '~/platform/clock';
import { addJitter } from '~/platform/addJitter';
import {
  createAddOrRemoveChange,
  type FavouritesChange,
  queueFavouritesChange,
} from '../../favourites/favouriteChanges';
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

/** Maximum time that screens wait for the favourites, in milliseconds. */
const LOAD_TIMEOUT_MS = 3000;
/** Delay before retrying if the favourites couldn't be loaded, in milliseconds. */
const RETRY_DELAY_MS = 5000;

type Options = {
  /** Key for the account that owns the favourites. */
  account: string;
  /** Called when the service has saved a change. */
  onChangeSaved: () => void;
};

/**
 * Manages the user's favourites in the GraphQL service. Changes are applied optimistically and reverted individually if
 * they can't be saved.
 */
export function openProfileStorage(client: ApolloClient, { account, onChangeSaved }: Options) {
  const favourites$ = createStore<Favourites>(() => noFavourites);
  let savedSymbols: readonly string[] = [];
  let pending: readonly FavouritesChange[] = [];
  let isLoaded = false;
  const updateStore = () =>
    favourites$.setState({
      favouriteInstruments: pending.reduce<readonly string[]>((symbols, change) => change(symbols), savedSymbols),
    });

  // Run requests sequentially, so that changes and reloads can't overtake each other.
  let queue: Promise<unknown> = Promise.resolve();
  const runInOrder = (task: () => Promise<void>) => {
    const result = queue.then(task);
    queue = result.catch(() => undefined);
    return result;
  };

  /** Loads the favourites. Keeps the current list on failure. */
  const load = (query = profileStorageFavouriteInstrumentsQuery) =>
    runInOrder(async () => {
      const { data } = await client.query({ query: parseDocument(query), fetchPolicy: 'network-only' });
      const loadedSymbols = data?.profileStorage?.favouriteInstruments ?? [];
      // The favourites were changed on another screen or device, so reload the lists that show them.
      if (isLoaded && loadedSymbols.join() !== savedSymbols.join())
        favourites$.setState({ favouritesShouldRefetch: true });
      savedSymbols = loadedSymbols;
      isLoaded = true;
      updateStore();
    }).catch(() => undefined);

  let isClosed = false;
  let cancelRetry: Cancel = () => undefined;
  /**
   * Retries until the favourites have been loaded. Until then, no instrument is marked as a favourite, so a tap could
   * add one that the user wants to remove.
   */
  const loadWithRetry = async (query?: typeof profileStorageQuery) => {
    await load(query);
    if (!isLoaded && !isClosed) cancelRetry = runAfter(addJitter(RETRY_DELAY_MS), () => void loadWithRetry());
  };

  const toggle = (symbol: string): Promise<void> => {
    const isStarred = !favourites$.getState().favouriteInstruments.includes(symbol);
    const change = createAddOrRemoveChange(symbol, isStarred);
    pending = [...pending, change];
    updateStore();
    const send = async () => {
      try {
        const mutation = parseDocument(isStarred ? pushToFavouritesMutation : removeFromFavouritesMutation);
        const { data } = await client.mutate({ mutation, variables: { symbol }, fetchPolicy: 'no-cache' });
        if (Object.values(data ?? {}).includes(false))
          throw new Error(`The change to the favourite ${symbol} was rejected`);
        savedSymbols = change(savedSymbols);
        onChangeSaved();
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
    /** Settles once the initial load succeeds, fails or times out. */
    ready: Promise.race([loadWithRetry(profileStorageQuery), wait(LOAD_TIMEOUT_MS)]),
    load,
    toggle,
    close: () => {
      isClosed = true;
      cancelRetry();
    },
  };
}
