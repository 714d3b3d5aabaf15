import { type ReactNode, useEffect } from 'react';
import { trackPresses } from './pressShield';

/**
 * A page has a single shield for all of its content. It needs the position of every press, starting with the first one.
 */
export function DoubleTapShieldContainer({ children }: { isOpen?: boolean; children?: ReactNode }) {
  useEffect(() => trackPresses(), []);
  return children;
}
