/*
 * Wraps a screen in a view padded by the device's insets, and tells its descendants through a
 * context that this was done. Wrap a component once, outside rendering: each call creates a new
 * component type, which React would mount afresh.
 */
import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsInSafeAreaContext, useSafeArea } from './useSafeArea';

/** Adds padding for the device's safe area to a screen. */
export const withSafeArea = <Props extends object>(Component: ComponentType<Props>) =>
  function SafeScreen(props: Props) {
    // The context sets only the flag; `useSafeArea` still returns the full insets further down.
    const { top, bottom, left, right } = useSafeArea();
    const edges = { paddingTop: top, paddingBottom: bottom, paddingLeft: left, paddingRight: right };
    return (
      <View style={[styles.screen, edges]}>
        <IsInSafeAreaContext value>
          <Component {...props} />
        </IsInSafeAreaContext>
      </View>
    );
  };

const styles = StyleSheet.create({ screen: { flex: 1 } });
