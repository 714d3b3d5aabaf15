import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { wait } from '~/platform/clock';
import { type FavouritesChange, starChange } from '../../favourites/favouriteChanges';
import { graphql } from '../documents';
import { type Favourites, noFavourites } from '../useProfileStorage';
import { parsed } from './parsed';

const profileStorageQuery = graphql<{ profileStorage: { favouriteInstruments: string[] | null } | null }>(
  'query ProfileStorage_ProfileStorageQuery { profileStorage { favouriteInstruments } }',
);
const pushToFavouritesMutation = graphql<Record<string, boolean | null>, { symbol: string }>(
  'mutation ProfileStorage_PushToFavouritesMutation($symbol: ID!) { pushToFavourites(symbol: $symbol) }',
);
const removeFromFavouritesMutation = graphql<Record<string, boolean | null>, { symbol: string }>(
  'mutation ProfileStorage_RemoveFromFavouritesMutation($symbol: ID!) { removeFromFavourites(symbol: $symbol) }',
);

/** A list that takes longer doesn't hold the screens back. */
const PATIENCE_MS = 3000;

/** The user's favourites at the GraphQL service. A star follows the tap at once; what failed is undone alone. */
export function openProfileStorage(client: ApolloClient) {
  const favourites$ = createStore<Favourites>(() => noFavourites);
  let accepted: readonly string[] = [];
  let pending: readonly FavouritesChange[] = [];
  const show = () =>
    favourites$.setState({
      favouriteInstruments: pending.reduce<readonly string[]>((symbols, change) => change(symbols), accepted),
    });

  const read = async () => {
    const { data } = await client.query({ query: parsed(profileStorageQuery), fetchPolicy: 'network-only' });
    accepted = data?.profileStorage?.favouriteInstruments ?? [];
    show();
  };

  // One after another: two taps on a star must not overtake each other.
  let queue: Promise<unknown> = Promise.resolve();
  const toggle = (symbol: string): Promise<void> => {
    const isStarred = !favourites$.getState().favouriteInstruments.includes(symbol);
    const change = starChange(symbol, isStarred);
    pending = [...pending, change];
    show();
    const send = async () => {
      try {
        const mutation = parsed(isStarred ? pushToFavouritesMutation : removeFromFavouritesMutation);
        const { data } = await client.mutate({ mutation, variables: { symbol }, fetchPolicy: 'no-cache' });
        if (Object.values(data ?? {}).includes(false)) throw new Error(`The favourites refuse ${symbol}`);
        accepted = change(accepted);
        favourites$.setState({ favouritesShouldRefetch: true });
      } catch (error) {
        // Without an answer nobody knows which list the service keeps.
        void read().catch(() => undefined);
        throw error;
      } finally {
        pending = pending.filter((one) => one !== change);
        show();
      }
    };
    const turn = queue.then(send);
    queue = turn.catch(() => undefined);
    return turn;
  };

  const readOrKeep = () => read().catch(() => undefined);
  return {
    favourites$,
    /** Settles when the list has been read once, when that failed, or after a while. */
    ready: Promise.race([readOrKeep(), wait(PATIENCE_MS)]),
    read: readOrKeep,
    toggle,
  };
}
