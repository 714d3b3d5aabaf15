import { useSyncExternalStore } from 'react';
import { subscribeWithBatching } from './subscribeWithBatching';
import { type MaybeLive, toLiveValue } from './LiveValue';

/** The value itself; its caller is drawn again when it has changed, together with all others that follow a figure. */
export function useLiveValue<Value>(source: MaybeLive<Value>): Value {
  const { get, subscribe } = toLiveValue(source);
  return useSyncExternalStore((onChange) => subscribeWithBatching(subscribe, onChange), get, get);
}
