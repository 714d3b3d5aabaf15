/*
 * Announces and shows how many rows were added above, and reports a press to the parent.
 */
import { StyleSheet } from 'react-native';
import { Pill, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';

/** Floating button with the number of new rows above the visible area. */
export function NewRowsPill({ count, onPress }: { count: number; onPress: () => void }) {
  const { lang } = useLocale();
  // For a count of 0 this is `false`: the button disappears and the message is undefined, while
  // the live region itself stays mounted.
  const text = count > 0 && lang('new_item', { count });
  return (
    <LiveRegion message={text || undefined} style={styles.container}>
      {text && <Pill onPress={onPress}>{text}</Pill>}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    top: 10,
    left: 0,
    right: 0,
    zIndex: 100,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
