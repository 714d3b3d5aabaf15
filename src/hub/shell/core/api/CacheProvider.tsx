import { createContext, type ReactNode, useContext, useMemo, useState, useSyncExternalStore } from 'react';
import { type AnswerCache, type CacheEntry, type CacheState, createAnswerCache } from '~/funding-frontend';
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
    return { ...state, [key]: { timestamp: now(), expirationTime, value } };
  }
  if (!Object.hasOwn(state, key)) return state;
  const { [key]: _removed, ...rest } = state;
  return rest;
}

type CachePair = readonly [
  getFromCache: (key: string) => HubCacheEntry | null,
  dispatch: (action: CacheAction) => void,
];

const CacheContext = createContext<CachePair>([() => null, () => null]);
const AnswersContext = createContext<AnswerCache<CacheAction> | undefined>(undefined);

/** Keeps the answers of the hub's back end, and whatever else a screen puts there, while its subtree is mounted. */
export function CacheProvider({ children }: { children?: ReactNode }) {
  const { expiry_seconds: lifetime = 0 } = useSettings().cache;
  const [cache] = useState(() =>
    createAnswerCache<CacheAction>({
      reducer: cacheReducer,
      removedBy: ({ type, payload }) => (type === CacheActionType.REMOVE ? [payload.key] : []),
      lifetimeMs: lifetime * 1000,
    }),
  );
  const state = useSyncExternalStore(cache.subscribe, cache.getState);
  // A new pair tells its readers that something has changed.
  const pair = useMemo<CachePair>(() => state && [(key) => cache.getFromCache(key), cache.dispatch], [cache, state]);
  return (
    <AnswersContext value={cache}>
      <CacheContext value={pair}>{children}</CacheContext>
    </AnswersContext>
  );
}

export const useCache = () => useContext(CacheContext);

/** The cache itself for the client, which isn't made anew with every change. */
export const useAnswers = () => useContext(AnswersContext);
