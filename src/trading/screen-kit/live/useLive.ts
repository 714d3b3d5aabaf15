import { useSyncExternalStore } from 'react';
import { type Live, toFigure } from './Figure';

/** The value itself; its caller is drawn again with each change. */
export function useLive<Value>(source: Live<Value>): Value {
  const { get, subscribe } = toFigure(source);
  return useSyncExternalStore(subscribe, get, get);
}
