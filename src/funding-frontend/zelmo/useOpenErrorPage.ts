import { useErrorDisplay } from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { isSignedOutError } from './fieldErrors';

/**
 * Leads to the error page, but not those who have left the flow meanwhile, nor those whose session has ended: their page
 * says so, and after a new login they go on with what they have typed.
 */
export function useOpenErrorPage() {
  const { openErrorPage } = useErrorDisplay();
  const isMounted = useIsMounted();
  return (failure: unknown) => {
    if (isMounted.current && !isSignedOutError(failure)) openErrorPage();
  };
}
