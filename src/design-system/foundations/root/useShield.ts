import { useLayoutEffect } from 'react';
import { shieldAgainstDoubleTap, shieldMovedContent } from './pressShield';

export { shieldAgainstDoubleTap };

/** Calls `shieldAgainstDoubleTap` when content closes, whatever closed it. */
export function useShieldAfter(isOpen: boolean) {
  useLayoutEffect(() => (isOpen ? () => shieldAgainstDoubleTap() : undefined), [isOpen]);
}

/** Calls `shieldMovedContent` when the value changes and on unmount, for components that move other content. */
export function useShieldAtChange(value: unknown) {
  useLayoutEffect(() => shieldMovedContent, [value]);
}
