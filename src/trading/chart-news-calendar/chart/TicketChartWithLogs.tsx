import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { useLocale, useTheme } from '~/design-system';
import { ChartMode } from '../../data/enumerations/trading';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { type ChartProps } from './Chart';
import { ChartLoader } from './loader/ChartLoader';

/** What a ticket knows of its chart. */
export type ChartStore = StoreApi<{ isShowingChartLogs: boolean }>;
export const createChartStore = (): ChartStore => createStore(() => ({ isShowingChartLogs: false }));

const Chart = lazyScreen<ChartProps>(async () => (await import('./Chart')).Chart, {
  Loading: () => <ChartLoader chartMode={ChartMode.Container} />,
  Failed: LoadFailedBanner,
});

type Props = Pick<ChartProps, 'symbol' | 'handleFullScreen' | 'onDisplayCandleIntervalSelectorModal'> & {
  /** Without one the chart has no log list. */
  chartStore$?: ChartStore;
  chartMode?: ChartMode;
};

const defaultChartStore$ = createChartStore();

/** The chart of a ticket, which stands in `TicketChartWrapper`. The page inside learns its looks once, so new ones need a new chart. */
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
