import { now } from '~/platform/clock';

export type CacheEntry = {
  timestamp: number;
  /** Its own lifetime in milliseconds; without one the cache's holds. */
  expirationTime?: number;
  value: unknown;
};
export type CacheState = Readonly<Record<string, CacheEntry>>;

export type ResponseCacheOptions<Action> = {
  reducer: (state: CacheState, action: Action) => CacheState;
  /** The keys that an action takes out, present or not. */
  getRemovedKeys: (action: Action) => readonly string[];
  lifetimeMs: number;
};

/**
 * Keeps answers of a back end for a while. It lives outside React, so that a reader sees at once what a write has
 * taken out.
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
      // Below 0 the device's clock was set back, and nobody knows the age.
      return age >= 0 && age < (entry.expirationTime || lifetimeMs) ? entry : null;
    },
    /** Asked when a read goes out; tells later whether its answer is still good, or older than a write. */
    createFreshnessCheck(key: string) {
      const initialRemovals = removals.get(key);
      return () => removals.get(key) === initialRemovals;
    },
  };
}
export type ResponseCache<Action> = ReturnType<typeof createResponseCache<Action>>;
