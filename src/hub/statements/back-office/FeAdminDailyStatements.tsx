import { DailyStatements } from '../daily/DailyStatements';
import { FeAdminAnalyticsProvider } from './FeAdminAnalyticsProvider';
import { FeAdminClientProviders } from './FeAdminProviders';
import { type FeAdminClientProps } from './feAdminTypes';

const headers = { canonboardmt5: 'true' };

/** The confirmations of a client's trades, a day at a time, for the staff. */
export const FeAdminDailyStatements = (host: FeAdminClientProps) => (
  <FeAdminClientProviders {...host} headers={headers}>
    <FeAdminAnalyticsProvider>
      <DailyStatements showHeader={false} isDTC />
    </FeAdminAnalyticsProvider>
  </FeAdminClientProviders>
);
