import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fills its place. Hidden, it is out of sight and reach but keeps its size: a list must know that to draw its rows. */
export const HideableView = ({ isHidden, children }: { isHidden: boolean; children: ReactNode }) => (
  <View aria-hidden={isHidden} collapsable={false} style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: 'none' } });
