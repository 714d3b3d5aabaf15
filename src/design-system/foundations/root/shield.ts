import { useLayoutEffect } from 'react';
import { shieldMove, shieldPress } from './pageShield';

export { shieldPress };

/** The same for what closes, whatever closes it. */
export function useShieldAfter(isOpen: boolean) {
  useLayoutEffect(() => (isOpen ? () => shieldPress() : undefined), [isOpen]);
}

/** The same for what moves something with each change of a value, and as it goes. */
export function useShieldAtChange(value: unknown) {
  useLayoutEffect(() => shieldMove, [value]);
}
