import { type ReactNode, useEffect } from 'react';
import { followPresses } from './pageShield';

/** A page has one shield for all that lies on it, which has to hear of each press from the first one on. */
export function ShieldGround({ children }: { isOpen?: boolean; children?: ReactNode }) {
  useEffect(() => followPresses(), []);
  return children;
}
