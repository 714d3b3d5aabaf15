import { useEffect, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { runAfter } from '~/platform/clock';
import { DOUBLE_TAP_MS } from './doubleTap';

type Props = {
  /** If omitted, the cover fills its parent. */
  position?: StyleProp<ViewStyle>;
  ms?: number;
};

/**
 * Blocks presses in its area for the duration of a double tap. Use this for content that appears on its own, while the
 * user may be about to tap. For content that opens on a press, use `DoubleTapShield`.
 */
export function DoubleTapCover({ position = StyleSheet.absoluteFill, ms = DOUBLE_TAP_MS }: Props) {
  const [isActive, setIsActive] = useState(true);
  useEffect(() => runAfter(ms, () => setIsActive(false)), [ms]);
  // Phones remove views without visible content, unless `collapsable` is false.
  return (
    isActive && (
      <View {...keepFocusProps} testID="double_tap_shield" collapsable={false} style={[styles.cover, position]} />
    )
  );
}

/** Keeps focus in the current field, and prevents a double click from selecting text. */
const keepFocusProps = Platform.select<object>({
  web: { onMouseDown: (event: MouseEvent) => event.preventDefault() },
  default: {},
});

const styles = StyleSheet.create({
  // Headers are above the content that follows them, and the cover has to be above the headers.
  cover: { zIndex: 2 },
});
