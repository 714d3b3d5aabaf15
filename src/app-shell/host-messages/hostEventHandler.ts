import { type RefObject, useEffect, useRef } from 'react';
import { getHostBridge } from '~/platform/hostBridge';
import { type NativeHostEvent } from './events';

export type HostEventHandler = (event: NativeHostEvent) => void;

/** Ref to the handler that currently receives the host's events. */
export type DispatchListenerRef = RefObject<HostEventHandler | undefined>;

/** Returns a ref for the handler that receives all host events. Root screens pass it to their flows. */
export function useDispatchListenerRef(): DispatchListenerRef {
  const handlerRef = useRef<HostEventHandler | undefined>(undefined);
  useEffect(() => getHostBridge().listen((event) => handlerRef.current?.(event)), []);
  return handlerRef;
}

/** Handles host events while the calling component is mounted, unless another component registers a handler later. */
export function useHostEventHandler(handlerRef: DispatchListenerRef | undefined, handler: HostEventHandler) {
  const latestHandler = useRef(handler);
  useEffect(() => {
    latestHandler.current = handler;
  });
  useEffect(() => {
    if (!handlerRef) return undefined;
    const handleEvent: HostEventHandler = (event) => latestHandler.current(event);
    handlerRef.current = handleEvent;
    return () => {
      if (handlerRef.current === handleEvent) handlerRef.current = undefined;
    };
  }, [handlerRef]);
}
