import { useEffect, useEffectEvent, useRef } from 'react';
import { cancelAnimation, Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { getElapsedTime, runAfter } from '~/platform/clock';

/**
 * Counts down while `isRunning` is true. Returns a shared value for the progress bar, with the remaining time as a
 * percentage.
 */
export function useToastTimer(timeout: number, isRunning: boolean, onEnd: () => void) {
  const progress = useSharedValue(100);
  const remaining = useRef(timeout);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    remaining.current = timeout;
  }, [timeout]);
  useEffect(() => {
    if (!isRunning || timeout <= 0) return undefined;
    const duration = remaining.current;
    const start = getElapsedTime();
    progress.set(withTiming(0, { duration, easing: Easing.linear }));
    const cancel = runAfter(duration, () => end());
    return () => {
      cancel();
      cancelAnimation(progress);
      remaining.current = Math.max(0, duration - (getElapsedTime() - start));
    };
  }, [isRunning, timeout, progress]);
  return progress;
}
