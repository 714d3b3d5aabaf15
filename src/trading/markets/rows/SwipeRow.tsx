/*
 * Wraps the gesture library's Swipeable, so that a list row can be dragged left to uncover the
 * action behind it. The drag's start, the opening and the closing are passed on to the caller's
 * callbacks, and the caller can close the row through the ref.
 */
import { useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { EASE_IN_QUAD, FADE_MS, OPENING_DISTANCE, type SwipeRowProps } from './SwipeRowProps';

/** A row that slides to the left and shows an action. */
export function SwipeRow({ action, children, isLeaving, onDragStart, onSwipeStart, onSwipeEnd, ref }: SwipeRowProps) {
  const swipeable = useRef<SwipeableMethods>(null);
  // Exposes close alone instead of the library's whole set of methods. The optional call makes it
  // do nothing while no Swipeable is mounted.
  useImperativeHandle(ref, () => ({ close: () => swipeable.current?.close() }));
  return (
    <Animated.View style={isLeaving ? gone : undefined}>
      <Swipeable
        ref={swipeable}
        friction={1}
        rightThreshold={OPENING_DISTANCE}
        overshootRight={Platform.OS === 'ios'}
        overshootFriction={2}
        onSwipeableOpenStartDrag={onDragStart}
        onSwipeableOpen={onSwipeStart}
        onSwipeableClose={onSwipeEnd}
        renderRightActions={() => action}
      >
        {children}
      </Swipeable>
    </Animated.View>
  );
}

const gone = {
  opacity: 0,
  pointerEvents: 'none',
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: FADE_MS,
  animationTimingFunction: cubicBezier(...EASE_IN_QUAD),
} as const;
