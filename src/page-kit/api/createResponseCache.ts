import { now } from '~/platform/clock';

export type CacheEntry = {
  timestamp: number;
  /** Lifetime of this entry in milliseconds. Defaults to the cache's lifetime. */
  expirationTime?: number;
  value: unknown;
};
export type CacheState = Readonly<Record<string, CacheEntry>>;

export type ResponseCacheOptions<Action> = {
  reducer: (state: CacheState, action: Action) => CacheState;
  /** Returns the keys that an action removes, even if they aren't in the cache. */
  getRemovedKeys: (action: Action) => readonly string[];
  lifetimeMs: number;
};

/**
 * Caches back-end responses for a limited time. The cache isn't React state, because code that reads it has to notice
 * immediately when a write has removed an entry.
 */
export function createResponseCache<Action>({ reducer, getRemovedKeys, lifetimeMs }: ResponseCacheOptions<Action>) {
  const listeners = new Set<() => void>();
  const removals = new Map<string, number>();
  let state: CacheState = {};

  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };

  return {
    getState: () => state,
    subscribe,
    dispatch: (action: Action) => {
      for (const key of getRemovedKeys(action)) removals.set(key, (removals.get(key) ?? 0) + 1);
      const next = reducer(state, action);
      if (next === state) return;
      state = next;
      listeners.forEach((listener) => listener());
    },
    getFromCache(key: string): CacheEntry | null {
      const entry = Object.hasOwn(state, key) ? state[key] : undefined;
      if (!entry) return null;
      const age = now() - entry.timestamp;
      // A negative age means that the device's clock was set back, so the real age is unknown.
      return age >= 0 && age < (entry.expirationTime || lifetimeMs) ? entry : null;
    },
    /**
     * Call this when a read is sent. The returned function checks whether its response may be cached. It returns false
     * if a write has removed the key since then, because the response may be outdated.
     */
    createFreshnessCheck(key: string) {
      const initialRemovals = removals.get(key);
      return () => removals.get(key) === initialRemovals;
    },
  };
}
export type ResponseCache<Action> = ReturnType<typeof createResponseCache<Action>>;
