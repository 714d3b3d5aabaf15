import { createContext, type ReactNode, useContext, useMemo, useState, useSyncExternalStore } from 'react';
import {
  type CacheEntry,
  createResponseCache,
  type ResponseCache,
  type ResponseCacheOptions,
} from './createResponseCache';
import { type RestClientCache } from './restClient';

type ResponseCacheContextOptions<Action> = Omit<ResponseCacheOptions<Action>, 'lifetimeMs'> & {
  /**
   * Actions that the REST client dispatches to store a response, and to remove responses that a write has made
   * outdated.
   */
  add: (key: string, value: unknown) => Action;
  remove: (keys: readonly string[]) => readonly Action[];
};

/**
 * Creates the response cache for one back end, with its provider and hooks. The funding and hub pages have separate
 * caches.
 */
export function createResponseCacheContext<Action, Key extends string = string>({
  add,
  remove,
  ...options
}: ResponseCacheContextOptions<Action>) {
  type CachePair = readonly [getFromCache: (key: Key) => CacheEntry | null, dispatch: (action: Action) => void];
  const CacheContext = createContext<CachePair>([() => null, () => null]);
  const ResponseCacheContext = createContext<ResponseCache<Action> | undefined>(undefined);

  /** Creates a cache for `ResponseCacheProvider` that lives as long as the component. */
  const useCreateCache = (lifetimeMs: number) => useState(() => createResponseCache({ ...options, lifetimeMs }))[0];

  function ResponseCacheProvider({ cache, children }: { cache: ResponseCache<Action>; children?: ReactNode }) {
    const state = useSyncExternalStore(cache.subscribe, cache.getState);
    // A new array is created when the cache changes, so that the components that use the cache are re-rendered.
    const pair = useMemo<CachePair>(() => state && [(key) => cache.getFromCache(key), cache.dispatch], [cache, state]);
    return (
      <ResponseCacheContext value={cache}>
        <CacheContext value={pair}>{children}</CacheContext>
      </ResponseCacheContext>
    );
  }

  const useCache = () => useContext(CacheContext);

  /**
   * Returns the cache for the REST client. Unlike `useCache`, this hook doesn't re-render the component with every
   * change to the cache.
   */
  function useClientCache(): RestClientCache | undefined {
    const cache = useContext(ResponseCacheContext);
    return (
      cache && {
        find: (key) => cache.getFromCache(key)?.value,
        onReadStart(key) {
          const isStillFresh = cache.createFreshnessCheck(key);
          return (value) => {
            if (isStillFresh()) cache.dispatch(add(key, value));
          };
        },
        remove: (keys) => remove(keys).forEach(cache.dispatch),
      }
    );
  }

  return { useCreateCache, ResponseCacheProvider, useCache, useClientCache };
}
