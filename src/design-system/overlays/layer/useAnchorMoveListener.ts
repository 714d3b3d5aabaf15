import { type RefObject, useEffect, useEffectEvent } from 'react';
import { type View } from 'react-native';
import { subscribeToTouches } from '../../foundations/root/touches';

/**
 * Calls `onMove` when a control may move away from the content anchored to it. Phones don't report all scrolling, so
 * this reacts to the touch that precedes it. While the content is open, touches on the control itself must not
 * propagate. Otherwise, they would call `onMove`, which closes the content, and the press that follows would reopen it.
 */
export function useAnchorMoveListener(_anchor: RefObject<View | null>, onMove: () => void) {
  const report = useEffectEvent(onMove);
  useEffect(() => subscribeToTouches(() => report()), []);
}
