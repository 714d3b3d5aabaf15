import { createContext, type ReactNode, useContext, useMemo, useState, useSyncExternalStore } from 'react';
import {
  type CacheEntry,
  createResponseCache,
  type ResponseCache,
  type ResponseCacheOptions,
} from './createResponseCache';
import { type RestClientCache } from './restClient';

type ResponseCacheContextOptions<Action> = Omit<ResponseCacheOptions<Action>, 'lifetimeMs'> & {
  /** What the client does to the cache: it keeps an answer, or forgets those that a write has outdated. */
  add: (key: string, value: unknown) => Action;
  remove: (keys: readonly string[]) => readonly Action[];
};

/** The cache of one back end: the provider that keeps it, and the ways to it. Funding and hub each have their own. */
export function createResponseCacheContext<Action, Key extends string = string>({
  add,
  remove,
  ...options
}: ResponseCacheContextOptions<Action>) {
  type CachePair = readonly [getFromCache: (key: Key) => CacheEntry | null, dispatch: (action: Action) => void];
  const CacheContext = createContext<CachePair>([() => null, () => null]);
  const ResponseCacheContext = createContext<ResponseCache<Action> | undefined>(undefined);

  /** A cache that lives as long as the component, for its `ResponseCacheProvider`. */
  const useCreateCache = (lifetimeMs: number) => useState(() => createResponseCache({ ...options, lifetimeMs }))[0];

  function ResponseCacheProvider({ cache, children }: { cache: ResponseCache<Action>; children?: ReactNode }) {
    const state = useSyncExternalStore(cache.subscribe, cache.getState);
    // A new pair tells its readers that something has changed.
    const pair = useMemo<CachePair>(() => state && [(key) => cache.getFromCache(key), cache.dispatch], [cache, state]);
    return (
      <ResponseCacheContext value={cache}>
        <CacheContext value={pair}>{children}</CacheContext>
      </ResponseCacheContext>
    );
  }

  const useCache = () => useContext(CacheContext);

  /** The cache itself, which isn't made anew with every change, as the client wants it. */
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
