import { useErrorDisplay } from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { isSignedOutError } from './fieldErrors';

/**
 * Returns a function that opens the error page. No-op if the user has left the flow. Also a no-op if the session has
 * expired, because the page reports that itself and keeps the entered data for after the next login.
 */
export function useOpenErrorPage() {
  const { openErrorPage } = useErrorDisplay();
  const isMounted = useIsMounted();
  return (failure: unknown) => {
    if (isMounted.current && !isSignedOutError(failure)) openErrorPage();
  };
}
