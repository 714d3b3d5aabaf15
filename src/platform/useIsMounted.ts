import { type RefObject, useEffect, useRef } from 'react';

/** Whether the component is still on the screen, for what goes on after a wait. */
export function useIsMounted(): RefObject<boolean> {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}
