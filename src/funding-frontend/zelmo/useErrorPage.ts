import { useErrorDisplay } from '~/page-kit';
import { useIsThere } from '~/platform/useIsThere';

/** Leads to the error page, but not those who have left the flow meanwhile. */
export function useErrorPage() {
  const { leadToErrorPage } = useErrorDisplay();
  const isThere = useIsThere();
  return () => {
    if (isThere.current) leadToErrorPage();
  };
}
