import { TransactionHistory } from '../history/TransactionHistory';
import { FeAdminClientProviders } from './FeAdminProviders';
import { type FeAdminClientProps } from './feAdminTypes';

/** Transaction history of a client, for the staff. */
export const FeAdminTransactionHistory = (host: FeAdminClientProps) => (
  <FeAdminClientProviders {...host}>
    <TransactionHistory showHeader={false} onError={host.onError} />
  </FeAdminClientProviders>
);
