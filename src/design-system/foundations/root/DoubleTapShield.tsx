import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { after } from '~/platform/clock';

/** As long as the second tap of a double tap may take: half a second, and a busy device hands it over late. */
const DOUBLE_TAP_MS = 600;

/**
 * Lies over what has just opened or moved: the second tap on what did it must press nothing there. Without a place of
 * its own it covers its parent.
 */
export function DoubleTapShield({ place = StyleSheet.absoluteFill }: { place?: StyleProp<ViewStyle> }) {
  const [isDue, setIsDue] = useState(true);
  useEffect(() => after(DOUBLE_TAP_MS, () => setIsDue(false)), []);
  // Phones leave out a view that shows nothing, unless it may not collapse.
  return isDue && <View testID="double_tap_shield" collapsable={false} style={[styles.shield, place]} />;
}

const styles = StyleSheet.create({
  // Headers lie above what follows them, and the shield above those. A double click on it selects no text.
  shield: { zIndex: 2, userSelect: 'none' },
});
