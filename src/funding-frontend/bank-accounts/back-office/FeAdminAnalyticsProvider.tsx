/*
 * Supplies an analytics context whose functions resolve to null, so that components below it can
 * make their usual tracking calls without effect.
 */
import { type ReactNode } from 'react';
import { AnalyticsContext, type FundingAnalytics } from '../../core/analytics/AnalyticsProvider';

/** Discards all analytics data without calling any callbacks. */
const muteAnalytics = () => Promise.resolve(null) as Promise<never>;

/**
 * Created once, so that rendering the provider again doesn't update the context's consumers.
 */
const analytics: FundingAnalytics = {
  track: muteAnalytics,
  page: muteAnalytics,
  trackPerformance: muteAnalytics,
  trackGTM: muteAnalytics,
};

export const FeAdminAnalyticsProvider = ({ children }: { children?: ReactNode }) => (
  <AnalyticsContext value={analytics}>{children}</AnalyticsContext>
);
