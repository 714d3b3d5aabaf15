import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';

/** Card around a single open trade or around all trades of an instrument. */
export function OpenPositionsFrame(props: { ref?: Ref<View>; children: ReactNode }) {
  const { backgroundPrimary, borderSecondary } = useTheme().colors;
  return (
    <View {...props} style={[styles.frame, { backgroundColor: backgroundPrimary, borderColor: borderSecondary }]} />
  );
}

const styles = StyleSheet.create({ frame: { borderWidth: 1, borderRadius: GridBasis, overflow: 'hidden' } });
