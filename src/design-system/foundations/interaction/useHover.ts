import { type RefCallback } from 'react';

export interface Hover {
  isHovered: boolean;
  /** Ref for the observed element. */
  hoverRef: RefCallback<unknown>;
}

const notHovered: Hover = { isHovered: false, hoverRef: () => undefined };

/** Returns whether a pointer is over an element. Always false on phones. */
export const useHover = (): Hover => notHovered;
