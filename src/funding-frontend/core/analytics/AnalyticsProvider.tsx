/*
 * Gives descendants functions that send analytics events, or no-ops if analytics is disabled or
 * there is no provider. Events go through the tracker from `SegmentProvider`, with the app
 * environment and device ID added to the caller's properties. `trackPerformance` also depends on
 * the start time from `PerformanceMetricsProvider`, which must therefore be an ancestor. It clears
 * that shared time after an attempt to send.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { SegmentProvider, useSegment } from '~/design-system/funding';
import { createTrackFunction, getDeviceId, type TrackEvent } from '~/page-kit';
import { now } from '~/platform/clock';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { useLogger } from '../logging/useLogger';
import { type GtmCompletionRecord } from './GTM';
import { usePerformanceMetrics } from './PerformanceMetricsProvider';
import { useEventTrackerOptions } from './useEventTrackerOptions';

export type FundingAnalytics = {
  track: TrackEvent;
  /**
   * Tracks an event with the page's loading time, once per mounted flow. No-op without a `PerformanceMetricsProvider`.
   */
  trackPerformance: TrackEvent;
  trackGTM: (record: GtmCompletionRecord) => void;
  page: () => Promise<null>;
};

/** Doesn't send the event, and calls the callback immediately. */
const noopTrack: TrackEvent = (_event, callback) => {
  callback?.();
  return Promise.resolve();
};
const trackGTM = () => undefined;
const page = () => Promise.resolve(null);

/** Sends no events by default, because some hosts don't use analytics or send the events themselves. */
export const AnalyticsContext = createContext<FundingAnalytics>({
  track: noopTrack,
  trackPerformance: noopTrack,
  trackGTM,
  page,
});

export const useAnalytics = () => useContext(AnalyticsContext);

export const ANALYTICS_APP_NAME = 'ff';

type Props = { enabled: boolean; children?: ReactNode };

/**
 * `AnalyticsContextProvider` is a separate component because `useSegment` must run below the
 * `SegmentProvider` that is rendered here.
 */
export const AnalyticsProvider = ({ enabled, children }: Props) => (
  <SegmentProvider {...useEventTrackerOptions(ANALYTICS_APP_NAME)}>
    <AnalyticsContextProvider enabled={enabled}>{children}</AnalyticsContextProvider>
  </SegmentProvider>
);

function AnalyticsContextProvider({ enabled, children }: Props) {
  const tracker = useSegment();
  const { appEnv } = useAppEnv();
  const { pageStartTime, clearPageStartTime } = usePerformanceMetrics();
  const { logError } = useLogger();

  const getCommonProperties = async () => ({ appEnv, deviceId: await getDeviceId() });

  const trackPerformance: TrackEvent = async (event, callback, properties) => {
    if (pageStartTime === null) return;
    // Calculated before waiting for the device ID, so that reading the ID doesn't add to the
    // loading time.
    const loadingTime = now() - pageStartTime;
    try {
      // The order of the spreads matters: common properties and `loadingTime` replace properties
      // of the same name from the caller.
      await tracker.track({ event, properties: { ...properties, ...(await getCommonProperties()), loadingTime } });
      clearPageStartTime();
    } catch (error) {
      logError('[TRACK] Sending analytics from FF component in halvix failed.', error);
      // A failed attempt also uses up the start time. Otherwise, a later event would report a
      // loading time that includes the time since the failure.
      clearPageStartTime();
      return;
    }
    callback?.();
  };

  const analytics = enabled
    ? { track: createTrackFunction({ tracker, getCommonProperties }), trackPerformance, trackGTM, page }
    : { track: noopTrack, trackPerformance: noopTrack, trackGTM, page };
  return <AnalyticsContext value={analytics}>{children}</AnalyticsContext>;
}
