import { StyleSheet, View } from 'react-native';
import { Pill, useLocale } from '~/design-system';

/** Floats above a list that has got new rows at its top, out of sight. */
export function NewRowsPill({ count, onPress }: { count: number; onPress: () => void }) {
  const { lang } = useLocale();
  if (count === 0) return null;
  return (
    <View role="status" style={styles.place}>
      <Pill onPress={onPress}>{lang('new_item', { count })}</Pill>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 10,
    left: 0,
    right: 0,
    zIndex: 100,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
