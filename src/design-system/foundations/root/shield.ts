import { createContext, useContext, useLayoutEffect } from 'react';
import { shieldPage } from './pageShield';

/** Covers the place of the last press, or on phones everything when that was in another window. */
type LayShield = (wasInWindow?: boolean) => void;

/** Of the nearest ground. Whoever gives another one keeps it the same at each drawing, since effects hang on it. */
export const ShieldContext = createContext<LayShield>(shieldPage);

/**
 * For what goes under the finger, such as a notice with its "×": call it as the press is heard, and the second tap of a
 * double tap doesn't press what comes up there.
 */
export function useShield(): () => void {
  const lay = useContext(ShieldContext);
  return () => lay();
}

/** The same for what closes, whatever closes it. */
export function useShieldAfter(isOpen: boolean) {
  const lay = useContext(ShieldContext);
  useLayoutEffect(() => (isOpen ? () => lay() : undefined), [isOpen, lay]);
}

/** The same for what moves something with each change of a value, and as it goes. */
export function useShieldAtChange(value: unknown) {
  const lay = useContext(ShieldContext);
  useLayoutEffect(() => () => lay(), [value, lay]);
}
