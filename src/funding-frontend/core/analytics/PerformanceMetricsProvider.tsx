import { createContext, type ReactNode, useContext, useState } from 'react';
import { SegmentProvider } from '~/design-system/funding';
import { now } from '~/platform/clock';
import { useEventTrackerOptions } from './useEventTrackerOptions';

type PerformanceMetrics = {
  /** When the screen began to load; null once that is reported. */
  pageStartTime: number | null;
  clearPageStartTime: () => void;
};

const PerformanceMetricsContext = createContext<PerformanceMetrics>({
  pageStartTime: null,
  clearPageStartTime: () => undefined,
});

export const usePerformanceMetrics = () => useContext(PerformanceMetricsContext);

/** Measures from its own mounting how long a page takes. */
export function PerformanceMetricsProvider({ children }: { children?: ReactNode }) {
  const [pageStartTime, setPageStartTime] = useState<number | null>(now);
  const clearPageStartTime = () => setPageStartTime(null);
  return (
    <PerformanceMetricsContext value={{ pageStartTime, clearPageStartTime }}>
      <SegmentProvider {...useEventTrackerOptions('FundingFrontend')}>{children}</SegmentProvider>
    </PerformanceMetricsContext>
  );
}
