/*
 * Builds the swipeable row on the gesture library's Swipeable, with an animated view around it for
 * the fade. It ignores actionWidth, since the library measures the rendered action itself.
 */
import { useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { EASE_IN_QUAD, ROW_FADE_MS, SWIPE_OPEN_DISTANCE, type SwipeableRowProps } from './SwipeableRowProps';

/** Row that reveals an action when swiped left. */
export function SwipeableRow({
  action,
  children,
  isFadingOut,
  onDragStart,
  onSwipeStart,
  onSwipeEnd,
  ref,
}: SwipeableRowProps) {
  const swipeable = useRef<SwipeableMethods>(null);
  // Callers get only close, which does nothing while no Swipeable is mounted.
  useImperativeHandle(ref, () => ({ close: () => swipeable.current?.close() }));
  return (
    <Animated.View style={isFadingOut ? fadeOutStyle : undefined}>
      <Swipeable
        ref={swipeable}
        friction={1}
        rightThreshold={SWIPE_OPEN_DISTANCE}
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

/**
 * The plain opacity of 0 keeps the row invisible after the keyframes end; without it the row would
 * reappear. Presses are blocked from the start of the fade.
 */
const fadeOutStyle = {
  opacity: 0,
  pointerEvents: 'none',
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: ROW_FADE_MS,
  animationTimingFunction: cubicBezier(...EASE_IN_QUAD),
} as const;
