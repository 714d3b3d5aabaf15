/*
 * Shows the daily statements without their own header, inside the client's providers and with
 * analytics disabled.
 */
import { DailyStatements } from '../daily/DailyStatements';
import { FeAdminAnalyticsProvider } from './FeAdminAnalyticsProvider';
import { FeAdminClientProviders } from './FeAdminProviders';
import { type FeAdminClientProps } from './feAdminTypes';

/**
 * Kept outside the component, so that each render passes the same object. These are merged over
 * the headers that identify the client.
 */
const headers = { canonboardmt5: 'true' };

/** Daily trade confirmations for a client, embedded in the back office. */
export const FeAdminDailyStatements = (host: FeAdminClientProps) => (
  <FeAdminClientProviders {...host} headers={headers}>
    <FeAdminAnalyticsProvider>
      <DailyStatements showHeader={false} isDTC />
    </FeAdminAnalyticsProvider>
  </FeAdminClientProviders>
);
