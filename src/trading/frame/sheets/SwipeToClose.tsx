import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** A swipe this long, in pixels, or this fast, in pixels per second, means it. */
const MIN_SWIPE_DISTANCE = 80;
const MIN_SWIPE_SPEED = 600;

type Props = {
  /** A sheet goes back over the edge from which it came. */
  towards: 'top' | 'bottom';
  onClose: () => void;
  children?: ReactNode;
};

/** Closes a sheet that is swiped away. What scrolls inside it goes on scrolling. */
export function SwipeToClose({ towards, onClose, children }: Props) {
  const sign = towards === 'bottom' ? 1 : -1;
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
