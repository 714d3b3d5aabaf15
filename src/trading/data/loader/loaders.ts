import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

const activeLoaders$ = createStore<ReadonlySet<object>>(() => new Set());

const setLoaderActive = (loader: object, isBusy: boolean) =>
  activeLoaders$.setState((loaders) => {
    if (loaders.has(loader) === isBusy) return loaders;
    const next = new Set(loaders);
    if (isBusy) next.add(loader);
    else next.delete(loader);
    return next;
  }, true);

/** Shows the app-wide loading indicator while the caller is mounted and loading. */
export function useLoader(isLoading: boolean | undefined) {
  const [loader] = useState(() => ({}));
  useEffect(() => setLoaderActive(loader, Boolean(isLoading)), [loader, isLoading]);
  useEffect(() => () => setLoaderActive(loader, false), [loader]);
}

export const useLoaderState = () => ({ isLoading: useStore(activeLoaders$, ({ size }) => size > 0) });
