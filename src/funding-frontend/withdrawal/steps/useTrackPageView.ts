import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';

/** Tells each time that a page appears. */
export function useTrackPageView(event: string | undefined) {
  const { track } = useAnalytics();
  const report = useEffectEvent(() => {
    if (event) void track(event);
  });
  useEffect(() => report(), []);
}
