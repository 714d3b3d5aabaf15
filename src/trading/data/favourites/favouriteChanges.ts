import { CancelledError, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { createStore } from 'zustand/vanilla';

/** The gateway's answer, and what the query cache keeps: the ids in the user's order. */
export type FavouritesReply = { data: { id: string }[] };

/** What a change makes of the list that the gateway accepted last. */
export type FavouritesChange = (ids: readonly string[]) => string[];

export const starChange =
  (id: string, isStarred: boolean): FavouritesChange =>
  (ids) =>
    isStarred ? (ids.includes(id) ? [...ids] : [...ids, id]) : ids.filter((other) => other !== id);

/** A list that was put in order by hand. What was starred or unstarred meanwhile isn't undone by it. */
export const listChange =
  (list: readonly string[], basis: readonly string[]): FavouritesChange =>
  (ids) => [
    ...list.filter((id) => ids.includes(id) || !basis.includes(id)),
    ...ids.filter((id) => !list.includes(id) && !basis.includes(id)),
  ];

type Pending = { account: string; change: FavouritesChange };

/** Changes on their way, oldest first. Stars show them already. */
export const pendingFavourites$ = createStore<readonly Pending[]>(() => []);

export const withPending = (account: string, ids: readonly string[], pending: readonly Pending[]): readonly string[] =>
  pending.filter((one) => one.account === account).reduce<readonly string[]>((list, { change }) => change(list), ids);

type Place = {
  cache: QueryClient;
  queryKey: QueryKey;
  load: () => Promise<FavouritesReply>;
  save: (list: FavouritesReply['data']) => Promise<unknown>;
};

const queues = new Map<string, Promise<unknown>>();

/**
 * Changes an account's favourites. The gateway only takes whole lists, so each change waits for the one before
 * and starts from what was accepted last: a list that hasn't been loaded yet, or is about to change, loses nothing.
 */
export function changeFavourites(account: string, change: FavouritesChange, place: Place): Promise<void> {
  const pending: Pending = { account, change };
  pendingFavourites$.setState((all) => [...all, pending], true);

  const { cache, queryKey, load, save } = place;
  const run = async () => {
    try {
      const read = () => cache.fetchQuery<FavouritesReply>({ queryKey, queryFn: load, staleTime: Infinity });
      // A reading that a screen had begun ends with that screen.
      const known = await read().catch((error) => (error instanceof CancelledError ? read() : Promise.reject(error)));
      const data = change(known.data.map(({ id }) => id)).map((id) => ({ id }));
      await save(data);
      // An answer under way may still tell the list of before.
      await cache.cancelQueries({ queryKey });
      cache.setQueryData<FavouritesReply>(queryKey, { data });
    } catch (error) {
      // Without an answer nobody knows which list the gateway keeps.
      void cache.invalidateQueries({ queryKey });
      throw error;
    } finally {
      pendingFavourites$.setState((all) => all.filter((one) => one !== pending), true);
    }
  };
  const turn = (queues.get(account) ?? Promise.resolve()).then(run, run);
  queues.set(account, turn);
  return turn;
}
