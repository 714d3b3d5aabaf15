import { useNavigate } from '~/page-kit';
import { events } from '../analytics/events';
import { useAnalytics } from '../analytics/AnalyticsProvider';
import { ERROR_PATH } from '../settings/constants';

/** Returns a function that tracks a loading error and then opens the error page. */
export function useLoadErrorRedirect(error: string) {
  const { track } = useAnalytics();
  const navigate = useNavigate();
  return () => void track(events.UNEXPECTED_ERROR, () => navigate(ERROR_PATH), { error });
}
