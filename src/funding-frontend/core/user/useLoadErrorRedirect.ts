import { useNavigate } from '~/page-kit';
import { events } from '../analytics/events';
import { useAnalytics } from '../analytics/AnalyticsProvider';
import { ERROR_PATH } from '../settings/constants';

/** What happens when something that every screen needs can't be loaded: the event goes out, then the error page shows. */
export function useLoadErrorRedirect(error: string) {
  const { track } = useAnalytics();
  const navigate = useNavigate();
  return () => void track(events.UNEXPECTED_ERROR, () => navigate(ERROR_PATH), { error });
}
