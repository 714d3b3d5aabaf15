import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

type Outcome<P> = { Component: ComponentType<P> } | { error: unknown };

/**
 * A component that is loaded when it is first mounted. A failure goes to the error boundary and is forgotten with
 * the mounted screen, so that a reload tries again (React's own `lazy` keeps it for good).
 */
export function lateComponent<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let known: Outcome<P> | undefined;
  return function LateComponent(props: P) {
    const [outcome, setOutcome] = useState(known);
    useEffect(() => {
      if (outcome) return undefined;
      let mounted = true;
      const settle = (result: Outcome<P>) => mounted && setOutcome(result);
      load().then(
        (Component) => settle((known = { Component })),
        (error: unknown) => settle({ error }),
      );
      return () => {
        mounted = false;
      };
    }, [outcome]);
    if (!outcome)
      return (
        <View style={styles.wait}>
          <ActivityIndicator aria-label="Loading" />
        </View>
      );
    if ('error' in outcome) throw outcome.error;
    return <outcome.Component {...props} />;
  };
}

const styles = StyleSheet.create({ wait: { flexGrow: 1, justifyContent: 'center' } });
