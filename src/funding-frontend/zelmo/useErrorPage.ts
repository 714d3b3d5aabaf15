import { useErrorDisplay } from '~/page-kit';
import { useIsThere } from '~/platform/useIsThere';
import { isSignedOut } from './fieldErrors';

/**
 * Leads to the error page, but not those who have left the flow meanwhile, nor those whose session has ended: their page
 * says so, and after a new login they go on with what they have typed.
 */
export function useErrorPage() {
  const { leadToErrorPage } = useErrorDisplay();
  const isThere = useIsThere();
  return (failure: unknown) => {
    if (isThere.current && !isSignedOut(failure)) leadToErrorPage();
  };
}
