import { useIsThere } from '~/platform/useIsThere';
import { useNavigate } from '../core/router';
import { ERROR_PATH } from '../core/settings/constants';

/** Leads to the error page, but not those who have left the flow meanwhile. */
export function useErrorPage() {
  const navigate = useNavigate();
  const isThere = useIsThere();
  return () => {
    if (isThere.current) navigate(ERROR_PATH);
  };
}
