import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { CandlesInterval } from '../../data/enumerations/candles';
import { useAsyncStorage } from '../../data/storage/useAsyncStorage';

type StoredInterval = { interval: CandlesInterval };
const defaultInterval: StoredInterval = { interval: CandlesInterval.D1 };

/** What an older or foreign app has stored is no interval of ours, perhaps. */
const toValidInterval = (stored: Partial<StoredInterval> | null): StoredInterval =>
  stored?.interval && Object.hasOwn(CandlesInterval, stored.interval) ? { interval: stored.interval } : defaultInterval;

/** The size of candles that the user chose last. Each chart has its own; they share what is stored. */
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
    /** Resolves once it is known what was stored. */
    loadInterval: async () => {
      await hasLoaded;
      return interval$.getState().interval;
    },
    selectInterval: (interval: CandlesInterval) => {
      interval$.setState({ interval });
      // The chart has it already; whether the next one has it too is worth no word.
      storeInterval({ interval }).catch(() => undefined);
    },
  };
}
