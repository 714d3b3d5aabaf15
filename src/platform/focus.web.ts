import { type RefObject } from 'react';

let isFocusRequested = false;

export function moveFocus(to?: RefObject<{ focus: () => void } | null>) {
  if (isFocusRequested) return;
  isFocusRequested = true;
  queueMicrotask(() => {
    isFocusRequested = false;
    to?.current?.focus();
  });
}

/** Who gets the focus that would come back to something that has gone. */
const focusFallbacks = new WeakMap<Element, HTMLElement>();
export const setFocusFallback = (fallback: HTMLElement, element: Element) => void focusFallbacks.set(element, fallback);

/** The element itself, or who stands for it when it has gone, alone or with all around it. */
export function getFocusTarget(element: HTMLElement): HTMLElement {
  for (let ancestor: Element | null = element; ancestor && !element.isConnected; ancestor = ancestor.parentElement) {
    const fallback = focusFallbacks.get(ancestor);
    if (fallback) return getFocusTarget(fallback);
  }
  return element;
}

/** A page that nobody has touched yet hasn't lost it; older browsers can't tell. */
export const isFocusLost = () =>
  Boolean((navigator as Partial<Navigator>).userActivation?.hasBeenActive) && document.activeElement === document.body;
