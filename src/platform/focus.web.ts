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

let hasBeenSet = false;
addEventListener('focusin', () => (hasBeenSet = true), { capture: true, once: true });

export const isFocusLost = () => hasBeenSet && document.activeElement === document.body;
