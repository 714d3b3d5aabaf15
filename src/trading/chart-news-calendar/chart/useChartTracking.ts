import { useRef } from 'react';
import { useSegment } from '~/design-system';
import { type TimerData, useBaseLatencyTracker, useTimeTracker } from '../../data/tracking/useLatencyTracker';

/** So many candle requests before a chart is ready are worth an event. */
const REQUEST_THRESHOLD = 3;

type ChartEventProperties = {
  fullScreen: boolean;
  localWebCharts: true;
  /** "UNDEFINED" while the instrument isn't known. */
  assetClass: string;
  symbol: string;
  /** The interval's label. */
  interval: string;
};

const createTrackingState = () => ({
  requests: 0,
  isThresholdReported: false,
  isReadyReported: false,
  /** When the page asked for its symbol; nothing before that. */
  initiatedAt: undefined as number | undefined,
});

const useRenderLatencyTracker = () =>
  useBaseLatencyTracker<{ component: string }>('rendering', ({ duration, data }) => ({
    durationMs: duration,
    ...data,
  }));

/** Measures how long a chart takes from its first drawing, or a change of its symbol, until its candles are seen. */
export function useChartTracking(context: ChartEventProperties) {
  const { track } = useSegment();
  const timer = useTimeTracker();
  const initiated = useRenderLatencyTracker();
  const ready = useRenderLatencyTracker();
  const tracking = useRef(createTrackingState());

  const trackChartEvent = (event: string, { startTime, endTime, duration }: TimerData, extraProperties?: object) => {
    const properties = { start: startTime, end: endTime, duration, ...extraProperties, ...context };
    // Nobody's chart waits for analytics.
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
