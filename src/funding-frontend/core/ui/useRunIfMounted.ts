import { useIsMounted } from '~/platform/useIsMounted';

/** Does something only while its component shows: whoever has left meanwhile isn't taken back, or out of a payment. */
export function useRunIfMounted() {
  const isThere = useIsMounted();
  return (act: () => void, otherwise?: () => void) => {
    if (isThere.current) act();
    else otherwise?.();
  };
}
