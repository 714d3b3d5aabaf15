import { type ReactNode, useEffect } from 'react';
import { trackPresses } from './pressShield';

/** A page has one shield for all that lies on it, which has to hear of each press from the first one on. */
export function DoubleTapShieldContainer({ children }: { isOpen?: boolean; children?: ReactNode }) {
  useEffect(() => trackPresses(), []);
  return children;
}
