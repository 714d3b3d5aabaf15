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
  let accepted: readonly string[] = [];
  let pending: readonly FavouritesChange[] = [];
  let isKnown = false;
  const show = () =>
    favourites$.setState({
      favouriteInstruments: pending.reduce<readonly string[]>((symbols, change) => change(symbols), accepted),
    });

  // One after another: neither two taps on a star nor a tap and a reading may overtake each other.
  let queue: Promise<unknown> = Promise.resolve();
  const inTurn = (step: () => Promise<void>) => {
    const turn = queue.then(step);
    queue = turn.catch(() => undefined);
    return turn;
  };

  /** A failure keeps the list as it is. */
  const read = (query = profileStorageFavouriteInstrumentsQuery) =>
    inTurn(async () => {
      const { data } = await client.query({ query: parseDocument(query), fetchPolicy: 'network-only' });
      const kept = data?.profileStorage?.favouriteInstruments ?? [];
      // Stars of other screens and devices come here this way, and lists have to follow.
      if (isKnown && kept.join() !== accepted.join()) favourites$.setState({ favouritesShouldRefetch: true });
      accepted = kept;
      isKnown = true;
      show();
    }).catch(() => undefined);

  let isClosed = false;
  let cancelPause: Cancel = () => undefined;
  /** Without the list each star is out, and a tap would do the opposite of what the user wants. */
  const readUntilKnown = async (query?: typeof profileStorageQuery) => {
    await read(query);
    if (!isKnown && !isClosed) cancelPause = runAfter(addJitter(RETRY_DELAY_MS), () => void readUntilKnown());
  };

  const toggle = (symbol: string): Promise<void> => {
    const isStarred = !favourites$.getState().favouriteInstruments.includes(symbol);
    const change = createStarChange(symbol, isStarred);
    pending = [...pending, change];
    show();
    const send = async () => {
      try {
        const mutation = parseDocument(isStarred ? pushToFavouritesMutation : removeFromFavouritesMutation);
        const { data } = await client.mutate({ mutation, variables: { symbol }, fetchPolicy: 'no-cache' });
        if (Object.values(data ?? {}).includes(false)) throw new Error(`The favourites refuse ${symbol}`);
        accepted = change(accepted);
        onAccepted();
        favourites$.setState({ favouritesShouldRefetch: true });
      } catch (error) {
        // Without an answer nobody knows which list the service keeps.
        void read();
        throw error;
      } finally {
        pending = pending.filter((one) => one !== change);
        show();
      }
    };
    return inTurn(() => queueFavouritesChange(account, send));
  };

  return {
    favourites$,
    /** Settles when the list has been read once, when that failed, or after a while. */
    ready: Promise.race([readUntilKnown(profileStorageQuery), wait(LOAD_TIMEOUT_MS)]),
    read,
    toggle,
    close: () => {
      isClosed = true;
      cancelPause();
    },
  };
}
