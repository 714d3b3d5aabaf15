import { StyleSheet, Text } from 'react-native';
import { LiveRegion } from '~/platform/LiveRegion';

/** Says what a press has brought, to those who don't see it come. */
export const ScreenReaderMessage = ({ children = '' }: { children?: string }) => (
  <LiveRegion message={children} style={styles.unseen}>
    <Text>{children}</Text>
  </LiveRegion>
);

const styles = StyleSheet.create({
  // Android reads nothing that is wholly clear.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
