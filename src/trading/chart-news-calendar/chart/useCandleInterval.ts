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
  const [read, write] = useAsyncStorage<Partial<StoredInterval> | null>('LAST_CANDLE_INTERVAL', defaultInterval);
  const [{ chosen$, stored }] = useState(() => {
    const created$ = createStore(() => defaultInterval);
    return { chosen$: created$, stored: read().then((record) => created$.setState(toValidInterval(record))) };
  });
  return {
    interval: useStore(chosen$, ({ interval }) => interval),
    /** Resolves once it is known what was stored. */
    knownInterval: async () => {
      await stored;
      return chosen$.getState().interval;
    },
    selectInterval: (interval: CandlesInterval) => {
      chosen$.setState({ interval });
      // The chart has it already; whether the next one has it too is worth no word.
      write({ interval }).catch(() => undefined);
    },
  };
}
