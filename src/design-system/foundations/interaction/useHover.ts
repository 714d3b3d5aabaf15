import { type RefCallback } from 'react';

export interface Hover {
  isHovered: boolean;
  /** Attach this to the observed element. */
  hoverRef: RefCallback<unknown>;
}

const notHovered: Hover = { isHovered: false, hoverRef: () => undefined };

/** Returns whether a pointer is over an element, which is never the case on phones. */
export const useHover = (): Hover => notHovered;
