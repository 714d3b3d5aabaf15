import { DailyStatements } from '../daily/DailyStatements';
import { FeAdminAnalyticsProvider } from './FeAdminAnalyticsProvider';
import { FeAdminClientFrame } from './FeAdminFrame';
import { type FeAdminClientProps } from './feAdminHost';

const headers = { canonboardmt5: 'true' };

/** The confirmations of a client's trades, a day at a time, for the staff. */
export const FeAdminDailyStatements = (host: FeAdminClientProps) => (
  <FeAdminClientFrame {...host} headers={headers}>
    <FeAdminAnalyticsProvider>
      <DailyStatements showHeader={false} isDTC />
    </FeAdminAnalyticsProvider>
  </FeAdminClientFrame>
);
