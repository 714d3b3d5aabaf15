import { useIsMounted } from '~/platform/useIsMounted';

/** Does something only while its component shows: whoever has left meanwhile isn't taken back, or out of a payment. */
export function useRunIfMounted() {
  const isMounted = useIsMounted();
  return (action: () => void, otherwise?: () => void) => {
    if (isMounted.current) action();
    else otherwise?.();
  };
}
