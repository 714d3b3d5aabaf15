import { useCallback, useState, type RefCallback } from 'react';

export interface Hover {
  isHovered: boolean;
  /** To be attached to the element that is watched. */
  hoverRef: RefCallback<unknown>;
}

/** Whether a pointer is over an element. A touch doesn't count: it would leave the element hovered. */
export function useHover(): Hover {
  const [isHovered, setIsHovered] = useState(false);
  // A new function would detach and attach the listeners at each drawing, also where nothing memoises.
  const hoverRef = useCallback((element: unknown) => {
    // An element that goes under the pointer reports no leaving.
    setIsHovered(false);
    if (!(element instanceof HTMLElement)) return undefined;
    const enter = (event: PointerEvent) => setIsHovered(event.pointerType !== 'touch');
    const leave = () => setIsHovered(false);
    element.addEventListener('pointerenter', enter);
    element.addEventListener('pointerleave', leave);
    return () => {
      element.removeEventListener('pointerenter', enter);
      element.removeEventListener('pointerleave', leave);
    };
  }, []);
  return { isHovered, hoverRef };
}
