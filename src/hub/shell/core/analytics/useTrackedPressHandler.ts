import { useRef } from 'react';
import { useAnalytics } from './AnalyticsProvider';
import { type HubEventName } from './events';

/**
 * Returns a press handler that tracks an event before it calls `onTracked`. Further presses in the meantime are
 * ignored.
 */
export function useTrackedPressHandler(event: HubEventName, onTracked: () => void) {
  const { track } = useAnalytics();
  const isTracking = useRef(false);
  return () => {
    if (isTracking.current) return;
    isTracking.current = true;
    void track(event, () => {
      isTracking.current = false;
      onTracked();
    });
  };
}
