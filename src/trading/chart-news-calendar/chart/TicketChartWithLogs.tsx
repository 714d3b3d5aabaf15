import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { useLocale, useTheme } from '~/design-system';
import { ChartMode } from '../../data/enumerations/trading';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { type ChartProps } from './Chart';
import { ChartLoader } from './loader/ChartLoader';

/** State shared by a ticket and its chart. */
export type ChartStore = StoreApi<{ isShowingChartLogs: boolean }>;
export const createChartStore = (): ChartStore => createStore(() => ({ isShowingChartLogs: false }));

const Chart = lazyScreen<ChartProps>(async () => (await import('./Chart')).Chart, {
  Loading: () => <ChartLoader chartMode={ChartMode.Container} />,
  Failed: LoadFailedBanner,
});

type Props = Pick<ChartProps, 'symbol' | 'handleFullScreen' | 'onDisplayCandleIntervalSelectorModal'> & {
  /** If omitted, the chart log can't be opened. */
  chartStore$?: ChartStore;
  chartMode?: ChartMode;
};

const defaultChartStore$ = createChartStore();

/**
 * Ticket chart, for use inside `TicketChartWrapper`. Theme and language changes remount the chart, because its page
 * reads them only once.
 */
export function TicketChartWithLogs({
  chartStore$ = defaultChartStore$,
  chartMode = ChartMode.Container,
  ...chart
}: Props) {
  const { locale } = useLocale();
  const { type } = useTheme();
  const isShowingChartLogs = useStore(chartStore$, (state) => state.isShowingChartLogs);
  return (
    <Chart
      key={[chart.symbol, type, locale].join()}
      {...chart}
      chartMode={chartMode}
      isShowingChartLogs={isShowingChartLogs}
      onCloseChartLogs={() => chartStore$.setState({ isShowingChartLogs: !isShowingChartLogs })}
    />
  );
}
