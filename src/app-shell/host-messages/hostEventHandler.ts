import { type RefObject, useEffect, useRef } from 'react';
import { getHostBridge } from '~/platform/hostBridge';
import { type NativeHostEvent } from './events';

export type HostEventHandler = (event: NativeHostEvent) => void;

/** Holds the handler of the flow that hears the host's events now: the one that came last. */
export type DispatchListenerRef = RefObject<HostEventHandler | undefined>;

/** For a root adapter: a slot whose handler gets every event of the host, as it came. */
export function useDispatchListenerRef(): DispatchListenerRef {
  const slot = useRef<HostEventHandler | undefined>(undefined);
  useEffect(() => getHostBridge().listen((event) => slot.current?.(event)), []);
  return slot;
}

/** For a flow: hears the host's events while it is mounted, unless a later flow took the slot over. */
export function useHostEventHandler(slotRef: DispatchListenerRef | undefined, handler: HostEventHandler) {
  const latestHandler = useRef(handler);
  useEffect(() => {
    latestHandler.current = handler;
  });
  useEffect(() => {
    if (!slotRef) return undefined;
    const handleEvent: HostEventHandler = (event) => latestHandler.current(event);
    slotRef.current = handleEvent;
    return () => {
      if (slotRef.current === handleEvent) slotRef.current = undefined;
    };
  }, [slotRef]);
}
