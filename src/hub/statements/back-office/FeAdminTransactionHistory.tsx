import { TransactionHistory } from '../history/TransactionHistory';
import { FeAdminClientFrame } from './FeAdminFrame';
import { type FeAdminClientProps } from './feAdminHost';

/** A client's transactions, for the staff. */
export const FeAdminTransactionHistory = (host: FeAdminClientProps) => (
  <FeAdminClientFrame {...host}>
    <TransactionHistory showHeader={false} onError={host.onError} />
  </FeAdminClientFrame>
);
