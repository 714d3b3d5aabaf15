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
