import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

type LoadResult<P> = { Component: ComponentType<P> } | { error: unknown };

/** `preload` loads the component before it is mounted. If that fails, mounting the component tries again. */
export type LazyComponent<P> = ComponentType<P> & { preload?: () => void };

/**
 * Creates a component that is loaded when it is first mounted. If loading fails, the error is passed to the error
 * boundary. Unlike with React's `lazy`, the error isn't cached, so remounting tries again.
 */
export function lazyComponent<P extends object>(
  load: () => Promise<ComponentType<P>>,
  /** Rendered until the component is loaded. */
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

/** Doesn't use the theme or translations, because they aren't available yet. */
const DefaultLoadingIndicator = () => (
  <View style={styles.wait}>
    <ActivityIndicator aria-label="Loading" />
  </View>
);

const styles = StyleSheet.create({ wait: { flexGrow: 1, justifyContent: 'center' } });
