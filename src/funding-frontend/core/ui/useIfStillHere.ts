import { useIsThere } from '~/platform/useIsThere';

/** Does something only while its component shows: whoever has left meanwhile isn't taken back, or out of a payment. */
export function useIfStillHere() {
  const isThere = useIsThere();
  return (act: () => void, otherwise?: () => void) => {
    if (isThere.current) act();
    else otherwise?.();
  };
}
