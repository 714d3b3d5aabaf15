import { useLayoutEffect } from 'react';
import { shieldAgainstDoubleTap, shieldMovedContent } from './pressShield';

export { shieldAgainstDoubleTap };

/** Calls `shieldAgainstDoubleTap` when content closes, regardless of what closed it. */
export function useShieldAfterClosing(isOpen: boolean) {
  useLayoutEffect(() => (isOpen ? () => shieldAgainstDoubleTap() : undefined), [isOpen]);
}

/** Calls `shieldMovedContent` when the value changes and on unmount, for components that move other content. */
export function useShieldOnChange(value: unknown) {
  useLayoutEffect(() => shieldMovedContent, [value]);
}
