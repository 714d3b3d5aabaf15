import { createContext, useContext, useLayoutEffect } from 'react';

/** Lays a shield where the last press was, or on phones over everything when that was in another window. */
type LayShield = (wasInWindow: boolean) => void;

/** Nothing outside of a ground. */
export const ShieldContext = createContext<LayShield | undefined>(undefined);

/** As far around the last press as the second tap of a double tap may land. */
export const REACH = 48;

const nothing = () => undefined;

/**
 * For what goes under the finger, such as a notice with its "×": call it as the press is heard, and the second tap of a
 * double tap doesn't press what comes up there.
 */
export function useShield(): () => void {
  const lay = useContext(ShieldContext) ?? nothing;
  return () => lay(false);
}

/** The same for what opens and closes, whatever closes it. `isWindow` is for what has a window of its own on phones. */
export function useShieldAfter(isOpen: boolean, isWindow = false) {
  const lay = useContext(ShieldContext) ?? nothing;
  useLayoutEffect(() => (isOpen ? () => lay(isWindow) : undefined), [isOpen, isWindow, lay]);
}
