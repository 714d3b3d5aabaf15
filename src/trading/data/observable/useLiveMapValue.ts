import { useSyncExternalStore } from 'react';
import { type LiveMap } from './createLiveMap';

/** Returns a value from one entry. The component only re-renders when this value changes. */
export function useLiveMapValue<Entry extends object, Value>(
  map: LiveMap<Entry>,
  id: string,
  field: keyof Entry | '*',
  select: (entry: Entry | undefined) => Value,
): Value {
  const snapshot = () => select(map.get(id));
  return useSyncExternalStore((listener) => map.subscribe(id, field, listener), snapshot, snapshot);
}
