import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { CandlesInterval } from '../../data/enumerations/candles';
import { useAsyncStorage } from '../../data/storage/useAsyncStorage';

type StoredInterval = { interval: CandlesInterval };
const defaultInterval: StoredInterval = { interval: CandlesInterval.D1 };

/**
 * Falls back to the default interval, because another version of the app may have stored one that doesn't exist here.
 */
const toValidInterval = (stored: Partial<StoredInterval> | null): StoredInterval =>
  stored?.interval && Object.hasOwn(CandlesInterval, stored.interval) ? { interval: stored.interval } : defaultInterval;

/** Returns the candle interval of a chart. A new chart starts with the interval that the user selected last. */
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
    /** Resolves to the current interval once the stored one has been read. */
    loadInterval: async () => {
      await hasLoaded;
      return interval$.getState().interval;
    },
    selectInterval: (interval: CandlesInterval) => {
      interval$.setState({ interval });
      // The chart already uses the new interval. If it can't be stored, only the next chart is affected.
      storeInterval({ interval }).catch(() => undefined);
    },
  };
}
