import { useIsThere } from '~/platform/useIsThere';
import { useErrorDisplay } from '../core/errors/ErrorHandlingContext';

/** Leads to the error page, but not those who have left the flow meanwhile. */
export function useErrorPage() {
  const { leadToErrorPage } = useErrorDisplay();
  const isThere = useIsThere();
  return () => {
    if (isThere.current) leadToErrorPage();
  };
}
