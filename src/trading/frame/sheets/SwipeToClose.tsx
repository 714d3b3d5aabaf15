import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** A swipe closes the sheet if it exceeds this distance in pixels or this speed in pixels per second. */
const MIN_SWIPE_DISTANCE = 80;
const MIN_SWIPE_SPEED = 600;

type Props = {
  /** Edge of the screen from which the sheet has opened. */
  edge: 'top' | 'bottom';
  onClose: () => void;
  children?: ReactNode;
};

/** Closes a sheet when the user swipes it off the screen. Content inside the sheet can still be scrolled. */
export function SwipeToClose({ edge, onClose, children }: Props) {
  const sign = edge === 'bottom' ? 1 : -1;
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetY(sign * 15)
    .failOffsetX([-25, 25])
    .onEnd(({ translationY, velocityY }) => {
      if (sign * translationY > MIN_SWIPE_DISTANCE || sign * velocityY > MIN_SWIPE_SPEED) onClose();
    });
  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.sheet}>{children}</View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ sheet: { flexShrink: 1, flexGrow: 1 } });
