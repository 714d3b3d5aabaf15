import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { CandlesInterval } from '../../data/enumerations/candles';
import { useAsyncStorage } from '../../data/storage/useAsyncStorage';

type StoredInterval = { interval: CandlesInterval };
const defaultInterval: StoredInterval = { interval: CandlesInterval.D1 };

/** Falls back to the default if another app version has stored an interval that this one doesn't support. */
const toValidInterval = (stored: Partial<StoredInterval> | null): StoredInterval =>
  stored?.interval && Object.hasOwn(CandlesInterval, stored.interval) ? { interval: stored.interval } : defaultInterval;

/** Returns a chart's candle interval. New charts start with the last interval passed to `selectInterval`. */
export function useCandleInterval() {
  const [readStoredInterval, storeInterval] = useAsyncStorage<Partial<StoredInterval> | null>(
    'LAST_CANDLE_INTERVAL',
    defaultInterval,
  );
  const [{ interval$, hasLoaded }] = useState(() => {
    const created$ = createStore(() => defaultInterval);
    return {
      interval$: created$,
      hasLoaded: readStoredInterval().then((record) => created$.setState(toValidInterval(record))),
    };
  });
  return {
    interval: useStore(interval$, ({ interval }) => interval),
    /** Resolves to the current interval once the stored one has loaded. */
    loadInterval: async () => {
      await hasLoaded;
      return interval$.getState().interval;
    },
    selectInterval: (interval: CandlesInterval) => {
      interval$.setState({ interval });
      // The chart already uses the new interval. If storing it fails, only the next chart is affected.
      storeInterval({ interval }).catch(() => undefined);
    },
  };
}
