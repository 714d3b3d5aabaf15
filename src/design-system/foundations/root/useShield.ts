import { useLayoutEffect } from 'react';
import { shieldAgainstDoubleTap, shieldMovedContent } from './pressShield';

export { shieldAgainstDoubleTap };

/** The same for what closes, whatever closes it. */
export function useShieldAfter(isOpen: boolean) {
  useLayoutEffect(() => (isOpen ? () => shieldAgainstDoubleTap() : undefined), [isOpen]);
}

/** The same for what moves something with each change of a value, and as it goes. */
export function useShieldAtChange(value: unknown) {
  useLayoutEffect(() => shieldMovedContent, [value]);
}
