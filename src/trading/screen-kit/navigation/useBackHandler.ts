import { useEffect, useEffectEvent } from 'react';
import { handleBackButton } from '~/platform/backButton';

/** Gives what lies over a screen without being a route its own step of a browser's back button, so that the next step leaves the screen and not the page. */
export function useBackHandler(isOpen: boolean, onBack: () => void) {
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!isOpen) return undefined;
    const button = handleBackButton(() => goBack());
    button.setSteps(1);
    return () => button.stop();
  }, [isOpen]);
}
