import { useErrorDisplay } from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { isSignedOutError } from './fieldErrors';

/**
 * Returns a function that opens the error page, unless the user has left the flow or the session has expired. If the
 * session has expired, the current page says so and keeps the entered data, so that the user can continue after logging
 * in again.
 */
export function useOpenErrorPage() {
  const { openErrorPage } = useErrorDisplay();
  const isMounted = useIsMounted();
  return (failure: unknown) => {
    if (isMounted.current && !isSignedOutError(failure)) openErrorPage();
  };
}
