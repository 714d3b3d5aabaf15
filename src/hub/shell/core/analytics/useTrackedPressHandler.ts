import { useRef } from 'react';
import { useAnalytics } from './AnalyticsProvider';
import { type HubEventName } from './events';

/** Tells of a press, and then goes on. A second press meanwhile does nothing. */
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
