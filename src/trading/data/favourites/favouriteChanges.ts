import { CancelledError, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { createStore } from 'zustand/vanilla';
import { resolveWithin } from '~/platform/clock';

/** The gateway's answer, and what the query cache keeps: the ids in the user's order. */
export type FavouritesReply = { data: { id: string }[] };

/** What a change makes of the list that the gateway keeps. */
export type FavouritesChange = (ids: readonly string[]) => string[];

export const createStarChange =
  (id: string, isStarred: boolean): FavouritesChange =>
  (ids) =>
    isStarred ? (ids.includes(id) ? [...ids] : [...ids, id]) : ids.filter((other) => other !== id);

/** A list that was put in order by hand. What was starred or unstarred meanwhile isn't undone by it. */
export const createReorderChange =
  (list: readonly string[], basis: readonly string[]): FavouritesChange =>
  (ids) => [
    ...list.filter((id) => ids.includes(id) || !basis.includes(id)),
    ...ids.filter((id) => !list.includes(id) && !basis.includes(id)),
  ];

type PendingChange = { account: string; change: FavouritesChange };

/** Changes on their way, oldest first. Stars show them already. */
export const pendingFavouriteChanges$ = createStore<readonly PendingChange[]>(() => []);

export const applyPendingChanges = (
  account: string,
  ids: readonly string[],
  pending: readonly PendingChange[],
): readonly string[] =>
  pending.filter((item) => item.account === account).reduce<readonly string[]>((list, { change }) => change(list), ids);

type FavouritesBackend = {
  cache: QueryClient;
  queryKey: QueryKey;
  load: () => Promise<FavouritesReply>;
  save: (list: FavouritesReply['data']) => Promise<unknown>;
};

/** Under which the query cache keeps an account's list. */
export const getFavouritesQueryKey = (server?: string, id?: string): QueryKey => ['favorites', server, id];

/** The user waits for his change, not for what others did. */
const REFETCH_TIMEOUT_MS = 2000;

const changeQueues = new Map<string, Promise<unknown>>();

/**
 * Changes of an account's favourites wait for each other, whichever back end they go to: both may keep the same list,
 * and the gateway only takes whole ones.
 */
export function queueFavouritesChange<Result>(account: string, task: () => Promise<Result>): Promise<Result> {
  const result = (changeQueues.get(account) ?? Promise.resolve()).then(task, task);
  changeQueues.set(account, result);
  return result;
}

/**
 * Changes an account's favourites at the gateway. Each change waits for the one before
 * and starts from what the gateway keeps, or at least has kept: nothing is lost of a list that hasn't been loaded yet,
 * is about to change or was changed on another device.
 */
export function changeFavourites(account: string, change: FavouritesChange, backend: FavouritesBackend): Promise<void> {
  const pending: PendingChange = { account, change };
  pendingFavouriteChanges$.setState((changes) => [...changes, pending], true);

  const { cache, queryKey, load, save } = backend;
  const run = async () => {
    try {
      const fetchCached = () => cache.fetchQuery<FavouritesReply>({ queryKey, queryFn: load, staleTime: Infinity });
      const fetchCachedWithRetry = () =>
        // A reading that a screen had begun ends with that screen.
        fetchCached().catch((error) => (error instanceof CancelledError ? fetchCached() : Promise.reject(error)));
      // Another device may have changed the list since it was read here.
      const isCached = cache.getQueryData(queryKey) !== undefined;
      const latest = (isCached && (await resolveWithin(REFETCH_TIMEOUT_MS, load()))) || (await fetchCachedWithRetry());
      const data = change(latest.data.map(({ id }) => id)).map((id) => ({ id }));
      await save(data);
      // An answer under way may still tell the list of before.
      await cache.cancelQueries({ queryKey });
      cache.setQueryData<FavouritesReply>(queryKey, { data });
    } catch (error) {
      // Without an answer nobody knows which list the gateway keeps.
      void cache.invalidateQueries({ queryKey });
      throw error;
    } finally {
      pendingFavouriteChanges$.setState((changes) => changes.filter((item) => item !== pending), true);
    }
  };
  return queueFavouritesChange(account, run);
}
