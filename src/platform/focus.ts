import { type RefObject } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';
import { runAfter } from './clock';

let isFocusRequested = false;

/**
 * Moves focus to the given view, if there is one. If several parts of a screen call this in the same turn of the event
 * loop, only the first call has an effect. This gives the parts of a screen precedence over the screen itself.
 */
export function moveFocus(to?: RefObject<HostInstance | null>) {
  if (isFocusRequested) return;
  isFocusRequested = true;
  queueMicrotask(() => (isFocusRequested = false));
  // A new view can't receive focus yet, because it is only created natively after the current turn of the event loop.
  runAfter(0, () => {
    if (to?.current) AccessibilityInfo.sendAccessibilityEvent(to.current, 'focus');
  });
}

/**
 * Whether the focused element was unmounted, for example with its page. Always false on native platforms, which manage
 * focus themselves.
 */
export const isFocusLost = () => false;
