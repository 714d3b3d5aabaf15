import { useSyncExternalStore } from 'react';
import { useStore } from 'zustand';
import { useLiveMapValue } from '../observable/useLiveMapValue';
import { type InstrumentEntry, instrumentsBaseStatus$, instrumentStore$ } from './instrumentStore';

/** Whether the instrument's market is open now; false while nothing is known of it. */
export const useIsMarketOpen = (id: string): boolean =>
  useLiveMapValue(instrumentStore$, id, 'isMarketOpen', (entry) => Boolean(entry?.isMarketOpen));

export const useInstrumentsBaseStatus = () => useStore(instrumentsBaseStatus$);
export const useInstrumentsBaseReady = (): boolean => useInstrumentsBaseStatus() === 'ready';

/** The entries of the instruments, in their order; nothing for one that isn't known. */
export function useInstrumentsBase(ids: readonly string[]): (InstrumentEntry | undefined)[] {
  const subscribe = (listener: () => void) => {
    const stops = ids.map((id) => instrumentStore$.subscribe(id, '*', listener));
    return () => stops.forEach((stop) => stop());
  };
  // A text is the same as long as the entries are: only then nobody needs to be drawn again.
  const snapshot = () => JSON.stringify(ids.map((id) => instrumentStore$.get(id) ?? null));
  const entries = useSyncExternalStore(subscribe, snapshot, snapshot);
  return (JSON.parse(entries) as (InstrumentEntry | null)[]).map((entry) => entry ?? undefined);
}

export function useInstrumentsBaseByIds(ids: readonly string[]): { data: InstrumentEntry[]; isLoading: boolean } {
  const data = useInstrumentsBase(ids).filter((entry) => entry !== undefined);
  return { data, isLoading: !useInstrumentsBaseReady() };
}
