import { useRef } from 'react';
import { useAnalytics } from './AnalyticsProvider';
import { type HubEventName } from './events';

/**
 * Returns a press handler that tracks an event and then calls `onTracked`. Presses are ignored while the event is being
 * sent.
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
