import { useCallback, useState, type RefCallback } from 'react';

export interface Hover {
  isHovered: boolean;
  /** Attach this to the observed element. */
  hoverRef: RefCallback<unknown>;
}

/** Returns whether a pointer is over an element. Touches are ignored, because the element would stay hovered. */
export function useHover(): Hover {
  const [isHovered, setIsHovered] = useState(false);
  // Memoised manually, because without the React Compiler, a new function would detach and attach the listeners on each
  // render.
  const hoverRef = useCallback((element: unknown) => {
    // An element that is removed while it is hovered reports no `pointerleave` event.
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
