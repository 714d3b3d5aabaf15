import { useSyncExternalStore } from 'react';
import { subscribeWithBatching } from './subscribeWithBatching';
import { type MaybeLive, toLiveValue } from './LiveValue';

/** Returns the current value and re-renders the component when it changes. Updates from all live values are batched. */
export function useLiveValue<Value>(source: MaybeLive<Value>): Value {
  const { get, subscribe } = toLiveValue(source);
  return useSyncExternalStore((onChange) => subscribeWithBatching(subscribe, onChange), get, get);
}
