import { useSyncExternalStore } from 'react';
import { followTogether } from './drawTogether';
import { type Live, toFigure } from './Figure';

/** The value itself; its caller is drawn again when it has changed, together with all others that follow a figure. */
export function useLive<Value>(source: Live<Value>): Value {
  const { get, subscribe } = toFigure(source);
  return useSyncExternalStore((draw) => followTogether(subscribe, draw), get, get);
}
