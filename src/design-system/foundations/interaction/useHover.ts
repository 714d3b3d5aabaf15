import { type RefCallback } from 'react';

export interface Hover {
  isHovered: boolean;
  /** To be attached to the element that is watched. */
  hoverRef: RefCallback<unknown>;
}

const notHovered: Hover = { isHovered: false, hoverRef: () => undefined };

/** Whether a pointer is over an element. Phones have none. */
export const useHover = (): Hover => notHovered;
