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
  isThresholdTold: false,
  isReadyTold: false,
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
  const counts = useRef(createTrackingState());

  const tell = (event: string, { startTime, endTime, duration }: TimerData, more?: object) => {
    const properties = { start: startTime, end: endTime, duration, ...more, ...context };
    // Nobody's chart waits for analytics.
    track({ event: `Chart | ${event}`, properties }).catch(() => undefined);
  };

  return {
    startTimer: () => {
      counts.current = createTrackingState();
      timer.startTimer();
      initiated.start();
      ready.start();
    },
    incrementNumberOfRequests: () => {
      counts.current.requests += 1;
      if (counts.current.isThresholdTold || counts.current.requests < REQUEST_THRESHOLD) return;
      const time = timer.getCurrentTimerData();
      if (!time) return;
      counts.current.isThresholdTold = true;
      tell('RequestThresholdReached', time, { numberOfRequests: counts.current.requests });
    },
    chartInitiated: () => {
      const time = timer.getCurrentTimerData();
      if (!time || counts.current.initiatedAt !== undefined) return;
      counts.current.initiatedAt = time.endTime;
      initiated.finish({ component: 'ChartInitiated' });
      tell('Initiated', time);
    },
    chartReady: () => {
      if (counts.current.isReadyTold) return;
      const time = timer.finishTimer();
      if (!time) return;
      counts.current.isReadyTold = true;
      ready.finish({ component: 'ChartReady' });
      tell('Ready', time, {
        durationFromChartInitialized: time.endTime - (counts.current.initiatedAt ?? time.startTime),
        numberOfRequests: counts.current.requests,
      });
    },
  };
}
