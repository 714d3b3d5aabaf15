import { LoadFailed } from '~/page-kit';
import { useRollout } from '../user/RolloutProvider';
import { LoadingPage } from './LoadingPage';

/** Shown to users who can't continue until the feature rollouts have been loaded. Offers a retry after an error. */
export function RolloutsLoadingPage() {
  const { hasFailed, retry } = useRollout();
  return hasFailed ? <LoadFailed onRetry={retry} /> : <LoadingPage />;
}
