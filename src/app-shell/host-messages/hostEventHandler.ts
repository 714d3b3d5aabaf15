import { type RefObject, useEffect, useRef } from 'react';
import { getHostBridge } from '~/platform/hostBridge';
import { type NativeHostEvent } from './events';

export type HostEventHandler = (event: NativeHostEvent) => void;

/** Contains the event handler of the flow that was mounted last. */
export type DispatchListenerRef = RefObject<HostEventHandler | undefined>;

/** For root adapters. Returns a ref whose handler receives every event of the host unchanged. */
export function useDispatchListenerRef(): DispatchListenerRef {
  const slot = useRef<HostEventHandler | undefined>(undefined);
  useEffect(() => getHostBridge().listen((event) => slot.current?.(event)), []);
  return slot;
}

/** For flows. Handles the host's events while the flow is mounted, unless another flow is mounted later. */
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
