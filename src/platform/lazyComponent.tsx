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
  Waiting: ComponentType = DefaultLoadingIndicator,
): LazyComponent<P> {
  let known: LoadResult<P> | undefined;
  const loadAndKeep = async () => (known = { Component: await load() });

  function Late(props: P) {
    const [outcome, setOutcome] = useState(known);
    useEffect(() => {
      if (outcome) return undefined;
      let mounted = true;
      const settle = (result: LoadResult<P>) => mounted && setOutcome(result);
      loadAndKeep().then(settle, (error: unknown) => settle({ error }));
      return () => {
        mounted = false;
      };
    }, [outcome]);
    if (!outcome) return <Waiting />;
    if ('error' in outcome) throw outcome.error;
    return <outcome.Component {...props} />;
  }
  return Object.assign(Late, { preload: () => void loadAndKeep().catch(() => undefined) });
}

/** Stands for a screen whose code is on its way. There is no theme yet, nor any texts. */
const DefaultLoadingIndicator = () => (
  <View style={styles.wait}>
    <ActivityIndicator aria-label="Loading" />
  </View>
);

const styles = StyleSheet.create({ wait: { flexGrow: 1, justifyContent: 'center' } });
