/*
 * Keeps back-end responses in a cache that lives as long as `CacheProvider` is mounted, and tells
 * the host about changes. Every change goes through `cacheReducer`, which also records the action
 * under `LAST_ACTION`. `CacheProvider` subscribes to that entry and passes its action to
 * `refresh`.
 */
import { type ReactNode, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { type CacheState, createResponseCacheContext } from '~/page-kit';
import { now } from '~/platform/clock';
import { useSettings } from '../settings/SettingsProvider';

export const CacheKey = {
  USER: 'user',
  ACCOUNTS: 'accounts',
  BANK_ACCOUNTS: 'bank_accounts',
  ACH_BANK_ACCOUNTS: 'ach_bank_accounts',
  CARD_PROFILES: 'card_profiles',
  DEPOSIT_METHODS: 'deposit_methods',
  WITHDRAWAL_METHODS: 'withdrawal_methods',
  EXPERIMENTS: 'EXPERIMENTS',
  /** Last action that changed the cache. `CacheProvider` passes it to `refresh`. */
  LAST_ACTION: 'last_action',
} as const;
export type CacheKey = (typeof CacheKey)[keyof typeof CacheKey];

export const CacheActionType = { ADD: 'ADD_TO_CACHE', REMOVE: 'REMOVE_FROM_CACHE' } as const;
export type CacheAction =
  | { type: typeof CacheActionType.ADD; payload: { key: CacheKey; value: unknown; expirationTime?: number } }
  | { type: typeof CacheActionType.REMOVE; payload: { keys?: readonly CacheKey[] } };

const getAffectedKeys = (action: CacheAction) =>
  action.type === CacheActionType.REMOVE ? (action.payload.keys ?? []) : [action.payload.key];

/**
 * Adding replaces the old entry of the key, and removing ignores keys that aren't cached. Both
 * record the action with the current time.
 */
export function cacheReducer(state: CacheState, action: CacheAction): CacheState {
  const keys = getAffectedKeys(action);
  // Returning the same object means that nothing changed: `LAST_ACTION` keeps its timestamp, so
  // `refresh` isn't called.
  if (keys.length === 0) return state;
  const timestamp = now();
  const next = {
    ...Object.fromEntries(Object.entries(state).filter(([key]) => !(keys as readonly string[]).includes(key))),
    [CacheKey.LAST_ACTION]: { value: action, timestamp, expirationTime: 0 },
  };
  if (action.type === CacheActionType.REMOVE) return next;
  const { key, value, expirationTime } = action.payload;
  return { ...next, [key]: { value, timestamp, expirationTime } };
}

const { useCreateCache, ResponseCacheProvider, useCache, useClientCache } = createResponseCacheContext<
  CacheAction,
  CacheKey
>({
  reducer: cacheReducer,
  // Adding a value reports no removed keys, although the reducer replaces the old entry.
  getRemovedKeys: (action) => (action.type === CacheActionType.REMOVE ? getAffectedKeys(action) : []),
  add: (key, value) => ({ type: CacheActionType.ADD, payload: { key: key as CacheKey, value } }),
  remove: (keys) => [{ type: CacheActionType.REMOVE, payload: { keys: keys as readonly CacheKey[] } }],
});
export { useCache, useClientCache };

type Props = {
  children?: ReactNode;
  /** Called with undefined on mount, and after each change to the cache with the action that caused it. */
  refresh?: (action?: CacheAction) => void;
};

/** Caches responses from the funding back end while mounted. */
export function CacheProvider({ children, refresh }: Props) {
  // The setting is in seconds, but the cache expects milliseconds: 1800 seconds become 1,800,000.
  const cache = useCreateCache(useSettings().cache.expiry_seconds * 1000);
  const lastAction = useSyncExternalStore(cache.subscribe, () => cache.getState()[CacheKey.LAST_ACTION]);
  // An effect event sees the latest `refresh` without being a dependency, so a new callback from
  // the parent doesn't cause another notification.
  const notifyRefresh = useEffectEvent(() => refresh?.(lastAction?.value as CacheAction | undefined));
  // Depends on the timestamp, so `refresh` runs again when the same kind of action is repeated
  // later.
  useEffect(() => notifyRefresh(), [lastAction?.timestamp]);
  return <ResponseCacheProvider cache={cache}>{children}</ResponseCacheProvider>;
}
