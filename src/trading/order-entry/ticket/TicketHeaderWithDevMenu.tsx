import { type ComponentProps } from 'react';
import { type ChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { ChartLogTaps } from './ChartLogTaps';
import { TicketHeader } from './TicketHeader';

type Props = ComponentProps<typeof TicketHeader> & { chartStore$: ChartStore };

export const TicketHeaderWithDevMenu = ({ chartStore$, ...header }: Props) => (
  <ChartLogTaps chartStore$={chartStore$}>
    <TicketHeader {...header} />
  </ChartLogTaps>
);
