import { useCallback, useState, type RefCallback } from 'react';

export interface Hover {
  isHovered: boolean;
  /** Ref for the observed element. */
  hoverRef: RefCallback<unknown>;
}

/** Returns whether a pointer is over an element. Ignores touches, because the element would stay hovered afterwards. */
export function useHover(): Hover {
  const [isHovered, setIsHovered] = useState(false);
  // Memoised manually, because without the React Compiler, a new function would reattach the listeners on each render.
  const hoverRef = useCallback((element: unknown) => {
    // An element that is removed while hovered doesn't fire `pointerleave`.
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
