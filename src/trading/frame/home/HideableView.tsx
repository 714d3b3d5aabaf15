import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fills its parent. Keeps its size while hidden, because lists can't render their rows without a size. */
export const HideableView = ({ isHidden, children }: { isHidden: boolean; children: ReactNode }) => (
  <View aria-hidden={isHidden} collapsable={false} style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: 'none' } });
