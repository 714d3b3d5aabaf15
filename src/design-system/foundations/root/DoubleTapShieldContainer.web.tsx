import { type ReactNode, useEffect } from 'react';
import { trackPresses } from './pressShield';

/**
 * Browsers need only one shield for the whole page. Tracks presses from the start, because the shield covers the
 * position of the last one.
 */
export function DoubleTapShieldContainer({ children }: { isOpen?: boolean; children?: ReactNode }) {
  useEffect(() => trackPresses(), []);
  return children;
}
