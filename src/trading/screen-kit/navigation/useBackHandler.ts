import { useEffect, useEffectEvent } from 'react';
import { registerBackHandler } from '~/platform/backButton';

/** Lets the browser's back button close an overlay that isn't a route. */
export function useBackHandler(isOpen: boolean, onBack: () => void) {
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!isOpen) return undefined;
    const button = registerBackHandler(() => goBack());
    button.setSteps(1);
    return () => button.stop();
  }, [isOpen]);
}
