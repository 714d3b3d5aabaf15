import { createStore } from 'zustand/vanilla';
import { isOpenAt, nextChangeAfter, type OpeningHours } from '~/design-system';
import { after, type Cancel, serverNow } from '~/platform/clock';
import { createLiveMap } from '../observable/createLiveMap';
import { type StreamMessage } from '../streams/StreamEvents';
import { type InstrumentDetails } from './InstrumentDetails';

/** What a list needs to name an instrument. */
export type InstrumentBase = { id: string; name: string; description?: string; icons?: string[] };

export type InstrumentEntry = Partial<InstrumentBase> & { isMarketOpen?: boolean };

/** Each instrument that was met, with its market's present state. */
export const instrumentStore$ = createLiveMap<InstrumentEntry>();

/** "ready" once instruments have arrived. */
export const instrumentsBaseStatus$ = createStore<'loading' | 'ready'>(() => 'loading');

// The hours of the price list say when a market opens and closes; the stream knows better, while it runs.
const hours = new Map<string, OpeningHours>();
const toldByStream = new Set<string>();
let cancelNextChange: Cancel | undefined;

const DAY_MS = 86_400_000;

const setOpen = (id: string, isMarketOpen: boolean) => {
  const entry = instrumentStore$.get(id);
  if (entry?.isMarketOpen !== isMarketOpen) instrumentStore$.set(id, { ...entry, isMarketOpen });
};

function followHours() {
  cancelNextChange?.();
  const time = serverNow();
  const next = Math.min(...[...hours.values()].map((times) => nextChangeAfter(times, time) ?? Infinity));
  if (next === Infinity) return;
  // A machine's timer can't wait for weeks.
  cancelNextChange = after(Math.min(next - time, DAY_MS), () => {
    instrumentStore$.batch(() => {
      for (const [id, times] of hours) if (!toldByStream.has(id)) setOpen(id, isOpenAt(times, serverNow()));
    });
    followHours();
  });
}

/** Notes instruments whose details have arrived. */
export function fileInstruments(instruments: readonly InstrumentDetails[]) {
  if (instruments.length === 0) return;
  instrumentStore$.batch(() => {
    for (const { id, name, description, icons, marketHours } of instruments) {
      hours.set(id, marketHours);
      const isMarketOpen = toldByStream.has(id)
        ? instrumentStore$.get(id)?.isMarketOpen
        : isOpenAt(marketHours, serverNow());
      instrumentStore$.set(id, { id, name, description, icons, isMarketOpen });
    }
  });
  instrumentsBaseStatus$.setState('ready', true);
  followHours();
}

export function applyInstrumentStreamEvent({ type, data }: StreamMessage<{ instrument?: string }>) {
  if (!data.instrument || (type !== 'MarketOpen' && type !== 'MarketClosed')) return;
  toldByStream.add(data.instrument);
  setOpen(data.instrument, type === 'MarketOpen');
}

/** Without the stream the hours decide again, until it tells the present state anew. */
export const forgetStreamedStates = () => toldByStream.clear();

/** Ends with the trading app: nothing of it stays, no timer either. */
export function clearInstrumentStore() {
  cancelNextChange?.();
  cancelNextChange = undefined;
  hours.clear();
  toldByStream.clear();
  instrumentStore$.clear();
  instrumentsBaseStatus$.setState('loading', true);
}
