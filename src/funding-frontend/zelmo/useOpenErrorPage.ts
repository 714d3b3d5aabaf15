import { useErrorDisplay } from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { isSignedOutError } from './fieldErrors';

/**
 * Returns a function that opens the error page. It does nothing if the user has left the flow. It also does nothing if
 * the session has expired, because the page says so itself, and the user can continue with the entered data after a new
 * login.
 */
export function useOpenErrorPage() {
  const { openErrorPage } = useErrorDisplay();
  const isMounted = useIsMounted();
  return (failure: unknown) => {
    if (isMounted.current && !isSignedOutError(failure)) openErrorPage();
  };
}
