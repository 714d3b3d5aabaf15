import { createStore } from 'zustand/vanilla';
import { getNextOpenOrCloseTime, isMarketOpenAt, type OpeningHours } from '~/design-system';
import { type Cancel, getServerTime, runAfter } from '~/platform/clock';
import { createLiveMap } from '../observable/createLiveMap';
import { type StreamMessage } from '../streams/StreamEvents';
import { type InstrumentDetails } from './InstrumentDetails';

export type InstrumentBase = { id: string; name: string; description?: string; icons?: string[] };

export type InstrumentEntry = Partial<InstrumentBase> & { isMarketOpen?: boolean };

/** All loaded instruments, with their current market state. */
export const instrumentStore$ = createLiveMap<InstrumentEntry>();

/** "ready" once the first instruments have been loaded. */
export const instrumentsBaseStatus$ = createStore<'loading' | 'ready'>(() => 'loading');

// Market hours determine when a market opens and closes. While the stream is connected, its events take precedence.
const marketHoursById = new Map<string, OpeningHours>();
const idsWithStreamedState = new Set<string>();
let cancelMarketHoursCheck: Cancel | undefined;

const DAY_MS = 86_400_000;

const setMarketOpen = (id: string, isMarketOpen: boolean) => {
  const entry = instrumentStore$.get(id);
  if (entry?.isMarketOpen !== isMarketOpen) instrumentStore$.set(id, { ...entry, isMarketOpen });
};

function scheduleMarketHoursCheck() {
  cancelMarketHoursCheck?.();
  const time = getServerTime();
  const next = Math.min(
    ...[...marketHoursById.values()].map((times) => getNextOpenOrCloseTime(times, time) ?? Infinity),
  );
  if (next === Infinity) return;
  // Timers can't run for weeks, so check at least once a day.
  cancelMarketHoursCheck = runAfter(Math.min(next - time, DAY_MS), () => {
    instrumentStore$.batch(() => {
      for (const [id, times] of marketHoursById)
        if (!idsWithStreamedState.has(id)) setMarketOpen(id, isMarketOpenAt(times, getServerTime()));
    });
    scheduleMarketHoursCheck();
  });
}

export function storeInstruments(instruments: readonly InstrumentDetails[]) {
  if (instruments.length === 0) return;
  instrumentStore$.batch(() => {
    for (const { id, name, description, icons, marketHours } of instruments) {
      marketHoursById.set(id, marketHours);
      const isMarketOpen = idsWithStreamedState.has(id)
        ? instrumentStore$.get(id)?.isMarketOpen
        : isMarketOpenAt(marketHours, getServerTime());
      instrumentStore$.set(id, { id, name, description, icons, isMarketOpen });
    }
  });
  instrumentsBaseStatus$.setState('ready', true);
  scheduleMarketHoursCheck();
}

export function applyInstrumentStreamEvent({ type, data }: StreamMessage<{ instrument?: string }>) {
  if (!data.instrument || (type !== 'MarketOpen' && type !== 'MarketClosed')) return;
  idsWithStreamedState.add(data.instrument);
  setMarketOpen(data.instrument, type === 'MarketOpen');
}

/**
 * Called when the stream is disconnected. Until the stream reports a market's state again, its market hours determine
 * whether it is open.
 */
export const clearStreamedMarketStates = () => idsWithStreamedState.clear();

/** Clears the store and stops its timer when the trading app closes. */
export function clearInstrumentStore() {
  cancelMarketHoursCheck?.();
  cancelMarketHoursCheck = undefined;
  marketHoursById.clear();
  idsWithStreamedState.clear();
  instrumentStore$.clear();
  instrumentsBaseStatus$.setState('loading', true);
}
