import { createContext, type ReactNode, useContext, useState } from 'react';
import { SegmentProvider } from '~/design-system/funding';
import { now } from '~/platform/clock';
import { useEventTrackerOptions } from './useEventTrackerOptions';

type PerformanceMetrics = {
  /** Time when the screen started to load, or null once the loading time has been reported. */
  pageStartTime: number | null;
  clearPageStartTime: () => void;
};

const PerformanceMetricsContext = createContext<PerformanceMetrics>({
  pageStartTime: null,
  clearPageStartTime: () => undefined,
});

export const usePerformanceMetrics = () => useContext(PerformanceMetricsContext);

/** Measures the page load time, starting when this provider is mounted. */
export function PerformanceMetricsProvider({ children }: { children?: ReactNode }) {
  const [pageStartTime, setPageStartTime] = useState<number | null>(now);
  const clearPageStartTime = () => setPageStartTime(null);
  return (
    <PerformanceMetricsContext value={{ pageStartTime, clearPageStartTime }}>
      <SegmentProvider {...useEventTrackerOptions('FundingFrontend')}>{children}</SegmentProvider>
    </PerformanceMetricsContext>
  );
}
