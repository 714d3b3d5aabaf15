import { type RefObject } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';
import { runAfter } from './clock';

let isFocusRequested = false;

/**
 * Moves the focus to a view, or leaves it where it is if there is none. Only the first call in a turn of the event loop
 * counts, so the parts of a screen take precedence over the screen.
 */
export function moveFocus(to?: RefObject<HostInstance | null>) {
  if (isFocusRequested) return;
  isFocusRequested = true;
  queueMicrotask(() => (isFocusRequested = false));
  // New views are created natively after this turn and couldn't be found earlier.
  runAfter(0, () => {
    if (to?.current) AccessibilityInfo.sendAccessibilityEvent(to.current, 'focus');
  });
}

/**
 * Whether the focused element was removed, for example with its page. Always false on phones, which move the focus
 * themselves.
 */
export const isFocusLost = () => false;
