import { useEffect, useEffectEvent } from 'react';
import { onCloseRequest } from './closeRequests';

/** What dismisses each open overlay, the topmost last. */
const dismissals: (() => void)[] = [];

/** Dismisses the topmost overlay; false when none is open. */
export function dismissTop(): boolean {
  const dismiss = dismissals.at(-1);
  dismiss?.();
  return !!dismiss;
}

/** While active, Escape or the back button dismisses this overlay, unless a newer one is open. */
export function useDismissal(onDismiss: () => void, isActive = true) {
  const dismiss = useEffectEvent(onDismiss);
  useEffect(() => {
    if (!isActive) return undefined;
    const own = () => dismiss();
    dismissals.push(own);
    const stopListening = onCloseRequest(dismissTop);
    return () => {
      stopListening();
      dismissals.splice(dismissals.indexOf(own), 1);
    };
  }, [isActive]);
}
