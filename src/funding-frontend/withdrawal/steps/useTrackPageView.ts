import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';

/** Tracks an event each time the page is opened. */
export function useTrackPageView(event: string | undefined) {
  const { track } = useAnalytics();
  const report = useEffectEvent(() => {
    if (event) void track(event);
  });
  useEffect(() => report(), []);
}
