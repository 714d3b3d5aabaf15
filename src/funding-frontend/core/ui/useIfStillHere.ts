import { useEffect, useRef } from 'react';

/** Does something only while its component shows: whoever has left meanwhile isn't taken back, or out of a payment. */
export function useIfStillHere() {
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return (act: () => void, otherwise?: () => void) => {
    if (isHere.current) act();
    else otherwise?.();
  };
}
