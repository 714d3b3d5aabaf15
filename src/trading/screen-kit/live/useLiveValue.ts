import { useSyncExternalStore } from 'react';
import { subscribeWithBatching } from './subscribeWithBatching';
import { type MaybeLive, toLiveValue } from './LiveValue';

/**
 * Returns the current value. When it changes, the component re-renders together with all others that use live values.
 */
export function useLiveValue<Value>(source: MaybeLive<Value>): Value {
  const { get, subscribe } = toLiveValue(source);
  return useSyncExternalStore((onChange) => subscribeWithBatching(subscribe, onChange), get, get);
}
