import { useSyncExternalStore } from 'react';
import { useStore } from 'zustand';
import { useLiveMapValue } from '../observable/useLiveMapValue';
import { type InstrumentEntry, instrumentsBaseStatus$, instrumentStore$ } from './instrumentStore';

/** Whether the instrument's market is open now. False if unknown. */
export const useIsMarketOpen = (id: string): boolean =>
  useLiveMapValue(instrumentStore$, id, 'isMarketOpen', (entry) => Boolean(entry?.isMarketOpen));

export const useInstrumentsBaseStatus = () => useStore(instrumentsBaseStatus$);
export const useInstrumentsBaseReady = (): boolean => useInstrumentsBaseStatus() === 'ready';

/**
 * Returns the entries for the given instruments, in the order of `ids`. Entries of unknown instruments are undefined.
 */
export function useInstrumentsBase(ids: readonly string[]): (InstrumentEntry | undefined)[] {
  const subscribe = (listener: () => void) => {
    const unsubscribeFunctions = ids.map((id) => instrumentStore$.subscribe(id, '*', listener));
    return () => unsubscribeFunctions.forEach((unsubscribe) => unsubscribe());
  };
  // Compare the entries as a string, so that the component only re-renders when one of them changes.
  const snapshot = () => JSON.stringify(ids.map((id) => instrumentStore$.get(id) ?? null));
  const entries = useSyncExternalStore(subscribe, snapshot, snapshot);
  return (JSON.parse(entries) as (InstrumentEntry | null)[]).map((entry) => entry ?? undefined);
}

export function useInstrumentsBaseByIds(ids: readonly string[]): { data: InstrumentEntry[]; isLoading: boolean } {
  const data = useInstrumentsBase(ids).filter((entry) => entry !== undefined);
  return { data, isLoading: !useInstrumentsBaseReady() };
}
