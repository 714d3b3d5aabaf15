import { useRef } from 'react';
import { useAnalytics } from './AnalyticsProvider';
import { type HubEventName } from './events';

/** Tells of a press, and then goes on. A second press meanwhile does nothing. */
export function useTrackedPressHandler(event: HubEventName, goOn: () => void) {
  const { track } = useAnalytics();
  const isTelling = useRef(false);
  return () => {
    if (isTelling.current) return;
    isTelling.current = true;
    void track(event, () => {
      isTelling.current = false;
      goOn();
    });
  };
}
