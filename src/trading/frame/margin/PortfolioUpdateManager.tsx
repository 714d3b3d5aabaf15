import { ToastSeverity } from '~/design-system';
import { usePortfolioUpdate } from '../../data/portfolio/usePortfolioUpdate';
import { useGlobalToasts } from '../toasts/GlobalToastsProvider';

/** Follows what happens to the account's orders and trades: lists are read again, and a notice tells of it. */
export function PortfolioUpdateManager() {
  const post = useGlobalToasts();
  usePortfolioUpdate((message, { severity, onPress }) => post(message, { severity: ToastSeverity[severity], onPress }));
  return null;
}
