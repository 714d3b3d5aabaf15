import { useEffect, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { runAfter } from '~/platform/clock';
import { DOUBLE_TAP_MS } from './doubleTap';

type Props = {
  /** Without it, the parent is covered. */
  position?: StyleProp<ViewStyle>;
  ms?: number;
};

/**
 * Takes all presses on its place for as long as the second tap of a double tap may take. For what comes by itself, while
 * a finger may be on its way: what opens by a press has a `DoubleTapShield`.
 */
export function DoubleTapCover({ position = StyleSheet.absoluteFill, ms = DOUBLE_TAP_MS }: Props) {
  const [isActive, setIsActive] = useState(true);
  useEffect(() => runAfter(ms, () => setIsActive(false)), [ms]);
  // Phones leave out a view that shows nothing, unless it may not collapse.
  return (
    isActive && (
      <View {...keepFocusProps} testID="double_tap_shield" collapsable={false} style={[styles.cover, position]} />
    )
  );
}

/** Whoever is about to type can go on, and a double click selects no text. */
const keepFocusProps = Platform.select<object>({
  web: { onMouseDown: (event: MouseEvent) => event.preventDefault() },
  default: {},
});

const styles = StyleSheet.create({
  // Headers lie above what follows them, and the cover above those.
  cover: { zIndex: 2 },
});
