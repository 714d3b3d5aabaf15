import { LoadFailed } from '~/page-kit';
import { useRollout } from '../user/RolloutProvider';
import { LoadingPage } from './LoadingPage';

/** Stands where nobody can go on before it is known what is on for the user. */
export function RolloutsLoadingPage() {
  const { hasFailed, retry } = useRollout();
  return hasFailed ? <LoadFailed onRetry={retry} /> : <LoadingPage />;
}
