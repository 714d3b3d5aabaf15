import { useLayoutEffect } from 'react';
import { shieldPage } from './pageShield';

/**
 * Covers the place of the last press, or on phones everything when that was in another window. For what goes under the
 * finger, such as a notice with its "×": call it as the press is heard, and the second tap of a double tap doesn't press
 * what comes up there.
 */
export const shieldPress: (wasInWindow?: boolean) => void = shieldPage;

/** The same for what closes, whatever closes it. */
export function useShieldAfter(isOpen: boolean) {
  useLayoutEffect(() => (isOpen ? () => shieldPress() : undefined), [isOpen]);
}

/** The same for what moves something with each change of a value, and as it goes. */
export function useShieldAtChange(value: unknown) {
  useLayoutEffect(() => () => shieldPress(), [value]);
}
