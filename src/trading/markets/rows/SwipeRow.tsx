import { useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { OPENING_DISTANCE, type SwipeRowProps } from './SwipeRowProps';

/** A row that slides to the left and shows an action. */
export function SwipeRow({ action, children, onDragStart, onSwipeStart, onSwipeEnd, ref }: SwipeRowProps) {
  const swipeable = useRef<SwipeableMethods>(null);
  useImperativeHandle(ref, () => ({ close: () => swipeable.current?.close() }));
  return (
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
  );
}
