/*
 * Wraps the ticket header in a tap area that shares the chart's store, and passes the remaining
 * props on to the header unchanged.
 */
import { type ComponentProps } from 'react';
import { type ChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { ChartLogTapArea } from './ChartLogTapArea';
import { TicketHeader } from './TicketHeader';

type Props = ComponentProps<typeof TicketHeader> & { chartStore$: ChartStore };

export const TicketHeaderWithDevMenu = ({ chartStore$, ...header }: Props) => (
  <ChartLogTapArea chartStore$={chartStore$}>
    <TicketHeader {...header} />
  </ChartLogTapArea>
);
