import { type RefObject, useEffect, useRef } from 'react';

/** Whether the component is still on the screen, for what goes on after a wait. */
export function useIsMounted(): RefObject<boolean> {
  const isThere = useRef(false);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return isThere;
}
