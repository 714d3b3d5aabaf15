import { type RefObject } from 'react';

let isAsked = false;

export function moveFocus(to?: RefObject<{ focus: () => void } | null>) {
  if (isAsked) return;
  isAsked = true;
  queueMicrotask(() => {
    isAsked = false;
    to?.current?.focus();
  });
}

/** Who gets the focus that would come back to something that has gone. */
const heirs = new WeakMap<Element, HTMLElement>();
export const leaveFocusTo = (heir: HTMLElement, element: Element) => void heirs.set(element, heir);

/** The element itself, or who stands for it when it has gone, alone or with all around it. */
export function heirOf(element: HTMLElement): HTMLElement {
  for (let box: Element | null = element; box && !element.isConnected; box = box.parentElement) {
    const heir = heirs.get(box);
    if (heir) return heirOf(heir);
  }
  return element;
}

/** A page that nobody has touched yet hasn't lost it; older browsers can't tell. */
export const isFocusLost = () =>
  Boolean((navigator as Partial<Navigator>).userActivation?.hasBeenActive) && document.activeElement === document.body;
