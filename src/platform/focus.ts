import { type RefObject } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';
import { runAfter } from './clock';

let isFocusRequested = false;

/**
 * Leads keyboard and screen reader to a view; without one they stay where they are. Of several that ask in the same turn
 * the first one gets them: the parts of a screen speak before the screen.
 */
export function moveFocus(to?: RefObject<HostInstance | null>) {
  if (isFocusRequested) return;
  isFocusRequested = true;
  queueMicrotask(() => (isFocusRequested = false));
  // The phone makes the views of this turn when it is over, and wouldn't find them sooner.
  runAfter(0, () => {
    if (to?.current) AccessibilityInfo.sendAccessibilityEvent(to.current, 'focus');
  });
}

/** Whether what had the focus has gone, as with the page on which it stood. A phone finds a new place by itself. */
export const isFocusLost = () => false;
