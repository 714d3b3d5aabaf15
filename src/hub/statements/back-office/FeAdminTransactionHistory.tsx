import { TransactionHistory } from '../history/TransactionHistory';
import { FeAdminClientProviders } from './FeAdminProviders';
import { type FeAdminClientProps } from './feAdminTypes';

/** Transaction history for a client, embedded in the back office. */
export const FeAdminTransactionHistory = (host: FeAdminClientProps) => (
  <FeAdminClientProviders {...host}>
    <TransactionHistory showHeader={false} onError={host.onError} />
  </FeAdminClientProviders>
);
