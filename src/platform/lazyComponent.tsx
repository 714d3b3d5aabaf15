import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

type LoadResult<P> = { Component: ComponentType<P> } | { error: unknown };

/** `preload` loads it ahead of its mounting. A failure of that is not told: the mounted component tries again. */
export type LazyComponent<P> = ComponentType<P> & { preload?: () => void };

/**
 * A component that is loaded when it is first mounted. A failure goes to the error boundary and is forgotten with
 * the mounted screen, so that a reload tries again (React's own `lazy` keeps it for good).
 */
export function lazyComponent<P extends object>(
  load: () => Promise<ComponentType<P>>,
  /** Stands in its place until then. */
  LoadingIndicator: ComponentType = DefaultLoadingIndicator,
): LazyComponent<P> {
  let cachedResult: LoadResult<P> | undefined;
  const loadAndCache = async () => (cachedResult = { Component: await load() });

  function LazilyLoaded(props: P) {
    const [loaded, setLoaded] = useState(cachedResult);
    useEffect(() => {
      if (loaded) return undefined;
      let isMounted = true;
      const settle = (result: LoadResult<P>) => isMounted && setLoaded(result);
      loadAndCache().then(settle, (error: unknown) => settle({ error }));
      return () => {
        isMounted = false;
      };
    }, [loaded]);
    if (!loaded) return <LoadingIndicator />;
    if ('error' in loaded) throw loaded.error;
    return <loaded.Component {...props} />;
  }
  return Object.assign(LazilyLoaded, { preload: () => void loadAndCache().catch(() => undefined) });
}

/** Stands for a screen whose code is on its way. There is no theme yet, nor any texts. */
const DefaultLoadingIndicator = () => (
  <View style={styles.wait}>
    <ActivityIndicator aria-label="Loading" />
  </View>
);

const styles = StyleSheet.create({ wait: { flexGrow: 1, justifyContent: 'center' } });
