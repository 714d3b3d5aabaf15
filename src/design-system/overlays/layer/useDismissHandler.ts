import { useEffect, useEffectEvent } from 'react';
import { subscribeToCloseRequests } from './subscribeToCloseRequests';

/** Dismiss functions for the open overlays, topmost last. */
const dismissHandlers: (() => void)[] = [];

/** Dismisses the topmost overlay. Returns false if none is open. */
export function dismissTopOverlay(): boolean {
  const dismiss = dismissHandlers.at(-1);
  dismiss?.();
  return !!dismiss;
}

/** While active, Escape or the back button dismisses this overlay, unless a newer one is open. */
export function useDismissHandler(onDismiss: () => void, isActive = true) {
  const dismiss = useEffectEvent(onDismiss);
  useEffect(() => {
    if (!isActive) return undefined;
    const handler = () => dismiss();
    dismissHandlers.push(handler);
    const stopListening = subscribeToCloseRequests(dismissTopOverlay);
    return () => {
      stopListening();
      dismissHandlers.splice(dismissHandlers.indexOf(handler), 1);
    };
  }, [isActive]);
}
