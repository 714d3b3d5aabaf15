import { type ReactNode } from 'react';
import { AnalyticsContext, noopAnalytics } from '../../shell/core/analytics/AnalyticsProvider';

/** Disables analytics, so that actions of the staff aren't tracked as the client's. */
export const FeAdminAnalyticsProvider = ({ children }: { children: ReactNode }) => (
  <AnalyticsContext value={noopAnalytics}>{children}</AnalyticsContext>
);
