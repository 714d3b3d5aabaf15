import { createContext, type ReactNode, useContext } from 'react';
import { SegmentProvider, useSegment } from '~/design-system/funding';
import { createTrack, getDeviceId, type Track } from '~/page-kit';
import { now } from '~/platform/clock';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { useLogger } from '../logging/useLogger';
import { type GtmCompletionRecord } from './GTM';
import { usePerformanceMetrics } from './PerformanceMetricsProvider';
import { useTrackerOptions } from './useTrackerOptions';

export type FundingAnalytics = {
  track: Track;
  /** Sends the page's loading time, once for each mounted flow. */
  trackPerformance: Track;
  trackGTM: (record: GtmCompletionRecord) => void;
  page: () => Promise<null>;
};

/** Sends nothing and goes on at once. */
const silentTrack: Track = (_event, callback) => {
  callback?.();
  return Promise.resolve();
};
const trackGTM = () => undefined;
const page = () => Promise.resolve(null);

/** For hosts that send no events, or send them themselves. */
export const AnalyticsContext = createContext<FundingAnalytics>({
  track: silentTrack,
  trackPerformance: silentTrack,
  trackGTM,
  page,
});

export const useAnalytics = () => useContext(AnalyticsContext);

export const ANALYTICS_APP_NAME = 'ff';

type Props = { enabled: boolean; children?: ReactNode };

export const AnalyticsProvider = ({ enabled, children }: Props) => (
  <SegmentProvider {...useTrackerOptions(ANALYTICS_APP_NAME)}>
    <AnalyticsOperations enabled={enabled}>{children}</AnalyticsOperations>
  </SegmentProvider>
);

function AnalyticsOperations({ enabled, children }: Props) {
  const tracker = useSegment();
  const { appEnv } = useAppEnv();
  const { pageStartTime, clearPageStartTime } = usePerformanceMetrics();
  const { logError } = useLogger();

  const getCommonProperties = async () => ({ appEnv, deviceId: await getDeviceId() });

  const trackPerformance: Track = async (event, callback, properties) => {
    if (pageStartTime === null) return;
    const loadingTime = now() - pageStartTime;
    try {
      await tracker.track({ event, properties: { ...properties, ...(await getCommonProperties()), loadingTime } });
      clearPageStartTime();
    } catch (error) {
      logError('[TRACK] Sending analytics from FF component in halvix failed.', error);
      clearPageStartTime();
      return;
    }
    callback?.();
  };

  const analytics = enabled
    ? { track: createTrack({ tracker, getCommonProperties }), trackPerformance, trackGTM, page }
    : { track: silentTrack, trackPerformance: silentTrack, trackGTM, page };
  return <AnalyticsContext value={analytics}>{children}</AnalyticsContext>;
}
