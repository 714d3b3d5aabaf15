import { CancelledError, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { createStore } from 'zustand/vanilla';
import { resolveWithin } from '~/platform/clock';

/** Gateway response with the IDs in the user's order. Also stored in the query cache. */
export type FavouritesReply = { data: { id: string }[] };

/** Applies a change to the list of saved favourites. */
export type FavouritesChange = (ids: readonly string[]) => string[];

export const createAddOrRemoveChange =
  (id: string, isStarred: boolean): FavouritesChange =>
  (ids) =>
    isStarred ? (ids.includes(id) ? [...ids] : [...ids, id]) : ids.filter((other) => other !== id);

/**
 * Applies the order in which the user has arranged the favourites. `basis` is the list before the user changed it, so
 * favourites added or removed in the meantime stay added or removed.
 */
export const createReorderChange =
  (list: readonly string[], basis: readonly string[]): FavouritesChange =>
  (ids) => [
    ...list.filter((id) => ids.includes(id) || !basis.includes(id)),
    ...ids.filter((id) => !list.includes(id) && !basis.includes(id)),
  ];

type PendingChange = { account: string; change: FavouritesChange };

/** Changes that are still being saved, oldest first. The stars already reflect them. */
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

export const getFavouritesQueryKey = (server?: string, id?: string): QueryKey => ['favorites', server, id];

/** Maximum time to wait for the latest list before a change is applied to the cached one, in milliseconds. */
const REFETCH_TIMEOUT_MS = 2000;

const changeQueues = new Map<string, Promise<unknown>>();

/**
 * Runs changes to an account's favourites sequentially, even if they are saved in different back ends. The back ends
 * may share the same list, and the gateway only accepts complete lists, so parallel changes could overwrite each other.
 */
export function queueFavouritesChange<Result>(account: string, task: () => Promise<Result>): Promise<Result> {
  const result = (changeQueues.get(account) ?? Promise.resolve()).then(task, task);
  changeQueues.set(account, result);
  return result;
}

/**
 * Saves a change to an account's favourites in the gateway. The change waits for earlier ones and is applied to the
 * latest list, or to the cached one if the latest can't be loaded in time. This prevents lost favourites if the list
 * hasn't loaded yet, has pending changes or was changed on another device.
 */
export function changeFavourites(account: string, change: FavouritesChange, backend: FavouritesBackend): Promise<void> {
  const pending: PendingChange = { account, change };
  pendingFavouriteChanges$.setState((changes) => [...changes, pending], true);

  const { cache, queryKey, load, save } = backend;
  const run = async () => {
    try {
      const fetchCached = () => cache.fetchQuery<FavouritesReply>({ queryKey, queryFn: load, staleTime: Infinity });
      const fetchCachedWithRetry = () =>
        // Retry if the request was cancelled because the screen that started it was closed.
        fetchCached().catch((error) => (error instanceof CancelledError ? fetchCached() : Promise.reject(error)));
      // Another device may have changed the list since it was cached.
      const isCached = cache.getQueryData(queryKey) !== undefined;
      const latest = (isCached && (await resolveWithin(REFETCH_TIMEOUT_MS, load()))) || (await fetchCachedWithRetry());
      const data = change(latest.data.map(({ id }) => id)).map((id) => ({ id }));
      await save(data);
      // Cancel pending requests, because their responses may still contain the old list.
      await cache.cancelQueries({ queryKey });
      cache.setQueryData<FavouritesReply>(queryKey, { data });
    } catch (error) {
      // Without a response, it is unknown whether the gateway has saved the change.
      void cache.invalidateQueries({ queryKey });
      throw error;
    } finally {
      pendingFavouriteChanges$.setState((changes) => changes.filter((item) => item !== pending), true);
    }
  };
  return queueFavouritesChange(account, run);
}
