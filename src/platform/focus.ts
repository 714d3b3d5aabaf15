import { type RefObject } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';
import { runAfter } from './clock';

let isFocusRequested = false;

/**
 * Moves the focus to the given view, if there is one. Only the first call in a turn of the event loop counts, so the
 * parts of a screen take precedence over the screen.
 */
export function moveFocus(to?: RefObject<HostInstance | null>) {
  if (isFocusRequested) return;
  isFocusRequested = true;
  queueMicrotask(() => (isFocusRequested = false));
  // New views are created natively after this turn, so they couldn't be found earlier.
  runAfter(0, () => {
    if (to?.current) AccessibilityInfo.sendAccessibilityEvent(to.current, 'focus');
  });
}

/**
 * Whether the focused element was unmounted, for example with its page. Always false on native platforms, which manage
 * the focus themselves.
 */
export const isFocusLost = () => false;
