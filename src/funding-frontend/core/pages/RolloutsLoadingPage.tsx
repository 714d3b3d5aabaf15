import { LoadFailed } from '~/page-kit';
import { useRollout } from '../user/RolloutProvider';
import { LoadingPage } from './LoadingPage';

/** Shown while the rollouts are loading, if the user can't continue without them. Offers a retry after an error. */
export function RolloutsLoadingPage() {
  const { hasFailed, retry } = useRollout();
  return hasFailed ? <LoadFailed onRetry={retry} /> : <LoadingPage />;
}
