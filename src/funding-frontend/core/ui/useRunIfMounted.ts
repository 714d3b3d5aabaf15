import { useIsMounted } from '~/platform/useIsMounted';

/**
 * Returns a function that runs an action only while the component is mounted, to avoid redirecting users who have left
 * the page.
 */
export function useRunIfMounted() {
  const isMounted = useIsMounted();
  return (action: () => void, otherwise?: () => void) => {
    if (isMounted.current) action();
    else otherwise?.();
  };
}
