import { TransactionHistory } from '../history/TransactionHistory';
import { FeAdminClientFrame } from './FeAdminFrame';
import { type FeAdminUser, type OnFeAdminError } from './feAdminHost';

/** A client's transactions, for the staff. */
export const FeAdminTransactionHistory = (host: { user: FeAdminUser; onError: OnFeAdminError }) => (
  <FeAdminClientFrame {...host}>
    <TransactionHistory showHeader={false} onError={host.onError} />
  </FeAdminClientFrame>
);
