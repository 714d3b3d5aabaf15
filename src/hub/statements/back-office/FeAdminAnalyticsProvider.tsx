import { type ReactNode } from 'react';
import { AnalyticsContext, noopAnalytics } from '../../shell/core/analytics/AnalyticsProvider';

/** What the staff does is no event of the customer's. */
export const FeAdminAnalyticsProvider = ({ children }: { children: ReactNode }) => (
  <AnalyticsContext value={noopAnalytics}>{children}</AnalyticsContext>
);
