import { type ReactNode } from 'react';
import { AnalyticsContext, noopAnalytics } from '../../shell/core/analytics/AnalyticsProvider';

/** Disables analytics, so that staff actions aren't attributed to the client. */
export const FeAdminAnalyticsProvider = ({ children }: { children: ReactNode }) => (
  <AnalyticsContext value={noopAnalytics}>{children}</AnalyticsContext>
);
