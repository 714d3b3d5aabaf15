import { useRef } from 'react';
import { useSegment } from '~/design-system';
import { type TimerData, useBaseLatencyTracker, useTimeTracker } from '../../data/tracking/useLatencyTracker';

/** Number of candle requests after which a tracking event is sent if the chart still isn't ready. */
const REQUEST_THRESHOLD = 3;

type ChartEventProperties = {
  fullScreen: boolean;
  localWebCharts: true;
  /** "UNDEFINED" until the instrument has loaded. */
  assetClass: string;
  symbol: string;
  /** Interval label, such as "15M". */
  interval: string;
};

const createTrackingState = () => ({
  requests: 0,
  isThresholdReported: false,
  isReadyReported: false,
  /** Time at which the page requested its symbol, or undefined if it hasn't yet. */
  initiatedAt: undefined as number | undefined,
});

const useRenderLatencyTracker = () =>
  useBaseLatencyTracker<{ component: string }>('rendering', ({ duration, data }) => ({
    durationMs: duration,
    ...data,
  }));

/** Tracks the time from `startTimer` until a chart's candles are visible. */
export function useChartTracking(context: ChartEventProperties) {
  const { track } = useSegment();
  const timer = useTimeTracker();
  const initiated = useRenderLatencyTracker();
  const ready = useRenderLatencyTracker();
  const tracking = useRef(createTrackingState());

  const trackChartEvent = (event: string, { startTime, endTime, duration }: TimerData, extraProperties?: object) => {
    const properties = { start: startTime, end: endTime, duration, ...extraProperties, ...context };
    // Ignores errors, because the chart doesn't depend on analytics.
    track({ event: `Chart | ${event}`, properties }).catch(() => undefined);
  };

  return {
    startTimer: () => {
      tracking.current = createTrackingState();
      timer.startTimer();
      initiated.start();
      ready.start();
    },
    incrementNumberOfRequests: () => {
      tracking.current.requests += 1;
      if (tracking.current.isThresholdReported || tracking.current.requests < REQUEST_THRESHOLD) return;
      const time = timer.getCurrentTimerData();
      if (!time) return;
      tracking.current.isThresholdReported = true;
      trackChartEvent('RequestThresholdReached', time, { numberOfRequests: tracking.current.requests });
    },
    chartInitiated: () => {
      const time = timer.getCurrentTimerData();
      if (!time || tracking.current.initiatedAt !== undefined) return;
      tracking.current.initiatedAt = time.endTime;
      initiated.finish({ component: 'ChartInitiated' });
      trackChartEvent('Initiated', time);
    },
    chartReady: () => {
      if (tracking.current.isReadyReported) return;
      const time = timer.finishTimer();
      if (!time) return;
      tracking.current.isReadyReported = true;
      ready.finish({ component: 'ChartReady' });
      trackChartEvent('Ready', time, {
        durationFromChartInitialized: time.endTime - (tracking.current.initiatedAt ?? time.startTime),
        numberOfRequests: tracking.current.requests,
      });
    },
  };
}
