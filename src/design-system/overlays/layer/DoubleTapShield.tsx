import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { after } from '~/platform/clock';

/** As long as the second tap of a double tap may take: half a second, and a busy device hands it over late. */
const DOUBLE_TAP_MS = 600;

/** Lies over what has just opened: the second tap on what opened it must neither close it nor press what is there now. */
export function DoubleTapShield() {
  const [isDue, setIsDue] = useState(true);
  useEffect(() => after(DOUBLE_TAP_MS, () => setIsDue(false)), []);
  // Phones leave out a view that shows nothing, unless it may not collapse.
  return isDue && <View testID="double_tap_shield" collapsable={false} style={styles.shield} />;
}

const styles = StyleSheet.create({
  // Headers lie above what follows them, and the shield above those. A double click on it selects no text.
  shield: { ...StyleSheet.absoluteFill, zIndex: 2, userSelect: 'none' },
});
