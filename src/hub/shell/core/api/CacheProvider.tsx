/*
 * Sets up the response cache that the API client reads and fills. The reducer defines how entries
 * are added and removed, and createResponseCacheContext builds the provider and hooks around it.
 * The lifetime comes from the settings, so CacheProvider must be rendered inside SettingsProvider.
 */
import { type ReactNode } from 'react';
import { type CacheEntry, type CacheState, createResponseCacheContext } from '~/page-kit';
import { now } from '~/platform/clock';
import { useSettings } from '../settings/SettingsProvider';

export const CacheActionType = { ADD: 'add_to_cache', REMOVE: 'remove_from_cache' } as const;
export type CacheAction =
  | { type: typeof CacheActionType.ADD; payload: { key: string; value: unknown; expirationTime?: number } }
  | { type: typeof CacheActionType.REMOVE; payload: { key: string } };

export type HubCacheEntry = CacheEntry;

export function cacheReducer(state: CacheState, action: CacheAction): CacheState {
  const { key } = action.payload;
  if (action.type === CacheActionType.ADD) {
    const { value, expirationTime } = action.payload;
    // Adding an existing key replaces its entry and gives it a new timestamp.
    return { ...state, [key]: { timestamp: now(), expirationTime, value } };
  }
  // Returning the same state object for an unknown key lets React skip a needless update.
  if (!Object.hasOwn(state, key)) return state;
  const { [key]: _removed, ...rest } = state;
  return rest;
}

const { useCreateCache, ResponseCacheProvider, useCache, useClientCache } = createResponseCacheContext<CacheAction>({
  reducer: cacheReducer,
  getRemovedKeys: ({ type, payload }) => (type === CacheActionType.REMOVE ? [payload.key] : []),
  add: (key, value) => ({ type: CacheActionType.ADD, payload: { key, value } }),
  remove: (keys) => keys.map((key) => ({ type: CacheActionType.REMOVE, payload: { key } })),
});
export { useCache, useClientCache };

/** Caches API responses and other values for a limited time. */
export function CacheProvider({ children }: { children?: ReactNode }) {
  // The setting is in seconds and the cache takes milliseconds, so 1800 becomes 1,800,000.
  const { expiry_seconds: lifetime = 0 } = useSettings().cache;
  return <ResponseCacheProvider cache={useCreateCache(lifetime * 1000)}>{children}</ResponseCacheProvider>;
}
