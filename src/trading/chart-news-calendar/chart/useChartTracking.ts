import { useState } from 'react';
import { useSegment } from '~/design-system';
import { type TimerData, useBaseLatencyTracker, useTimeTracker } from '../../data/tracking/useLatencyTracker';

/** So many candle requests before a chart is ready are worth an event. */
const REQUEST_THRESHOLD = 3;

type ChartContext = {
  fullScreen: boolean;
  localWebCharts: true;
  /** "UNDEFINED" while the instrument isn't known. */
  assetClass: string;
  symbol: string;
  /** The interval's label. */
  interval: string;
};

const createCounts = () => ({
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
export function useChartTracking(context: ChartContext) {
  const { track } = useSegment();
  const timer = useTimeTracker();
  const initiated = useRenderLatencyTracker();
  const ready = useRenderLatencyTracker();
  const [counts] = useState(createCounts);

  const tell = (event: string, { startTime, endTime, duration }: TimerData, more?: object) => {
    const properties = { start: startTime, end: endTime, duration, ...more, ...context };
    // Nobody's chart waits for analytics.
    track({ event: `Chart | ${event}`, properties }).catch(() => undefined);
  };

  return {
    startTimer() {
      Object.assign(counts, createCounts());
      timer.startTimer();
      initiated.start();
      ready.start();
    },
    incrementNumberOfRequests() {
      counts.requests += 1;
      if (counts.isThresholdTold || counts.requests < REQUEST_THRESHOLD) return;
      const time = timer.getCurrentTimerData();
      if (!time) return;
      counts.isThresholdTold = true;
      tell('RequestThresholdReached', time, { numberOfRequests: counts.requests });
    },
    chartInitiated() {
      const time = timer.getCurrentTimerData();
      if (!time || counts.initiatedAt !== undefined) return;
      counts.initiatedAt = time.endTime;
      initiated.finish({ component: 'ChartInitiated' });
      tell('Initiated', time);
    },
    chartReady() {
      if (counts.isReadyTold) return;
      const time = timer.finishTimer();
      if (!time) return;
      counts.isReadyTold = true;
      ready.finish({ component: 'ChartReady' });
      tell('Ready', time, {
        durationFromChartInitialized: time.endTime - (counts.initiatedAt ?? time.startTime),
        numberOfRequests: counts.requests,
      });
    },
  };
}
