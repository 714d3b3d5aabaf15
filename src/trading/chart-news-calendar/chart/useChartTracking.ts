import { useRef } from 'react';
import { useSegment } from '~/design-system';
import { type TimerData, useBaseLatencyTracker, useTimeTracker } from '../../data/tracking/useLatencyTracker';

/** If a chart sends this many candle requests before it is ready, an event is tracked. */
const REQUEST_THRESHOLD = 3;

type ChartEventProperties = {
  fullScreen: boolean;
  localWebCharts: true;
  /** "UNDEFINED" until the instrument has loaded. */
  assetClass: string;
  symbol: string;
  /** Label of the interval. */
  interval: string;
};

const createTrackingState = () => ({
  requests: 0,
  isThresholdReported: false,
  isReadyReported: false,
  /** When the page requested its symbol. Undefined before that. */
  initiatedAt: undefined as number | undefined,
});

const useRenderLatencyTracker = () =>
  useBaseLatencyTracker<{ component: string }>('rendering', ({ duration, data }) => ({
    durationMs: duration,
    ...data,
  }));

/** Tracks the time between `startTimer` and the moment when the candles of a chart are visible. */
export function useChartTracking(context: ChartEventProperties) {
  const { track } = useSegment();
  const timer = useTimeTracker();
  const initiated = useRenderLatencyTracker();
  const ready = useRenderLatencyTracker();
  const tracking = useRef(createTrackingState());

  const trackChartEvent = (event: string, { startTime, endTime, duration }: TimerData, extraProperties?: object) => {
    const properties = { start: startTime, end: endTime, duration, ...extraProperties, ...context };
    // The chart doesn't depend on analytics, so errors are ignored.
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
