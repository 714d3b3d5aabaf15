import { StyleSheet, Text } from 'react-native';
import { LiveRegion } from '~/platform/LiveRegion';

/** Visually hidden message that screen readers announce. */
export const ScreenReaderMessage = ({ children = '' }: { children?: string }) => (
  <LiveRegion message={children} style={styles.unseen}>
    <Text>{children}</Text>
  </LiveRegion>
);

const styles = StyleSheet.create({
  // Not fully transparent, because Android's screen reader ignores transparent views.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
