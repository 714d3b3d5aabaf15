import { type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { type ChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { useDeveloperMenu } from '../../data/developerMenu/useDeveloperMenu';

/** A ticket's header, on which five quick taps by a member of the staff open the chart's log. */
export function ChartLogTapArea({ chartStore$, children }: { chartStore$: ChartStore; children: ReactNode }) {
  const { handleEmailTap } = useDeveloperMenu(() => chartStore$.setState({ isShowingChartLogs: true }));
  return (
    // No control for anybody else, so neither the keyboard nor a screen reader stops here.
    <Pressable accessible={false} tabIndex={-1} onPress={handleEmailTap}>
      {children}
    </Pressable>
  );
}
