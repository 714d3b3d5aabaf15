import { type RefObject, useEffect, useEffectEvent } from 'react';
import { type View } from 'react-native';
import { subscribeToTouches } from '../../foundations/root/touches';

/**
 * Tells when what stands beside a control may lose it: phones don't tell of all that scrolls, but a finger touches it
 * first. Touches of the control itself have to end there.
 */
export function useAnchorMoveListener(_anchor: RefObject<View | null>, onMove: () => void) {
  const report = useEffectEvent(onMove);
  useEffect(() => subscribeToTouches(() => report()), []);
}
