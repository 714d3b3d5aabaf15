import { type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { type ChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { useDeveloperMenu } from '../../data/developerMenu/useDeveloperMenu';

/** Wrapper for the ticket's header. Opens the chart log after five quick taps by a staff member. */
export function ChartLogTapArea({ chartStore$, children }: { chartStore$: ChartStore; children: ReactNode }) {
  const { handleEmailTap } = useDeveloperMenu(() => chartStore$.setState({ isShowingChartLogs: true }));
  return (
    // Keyboards and screen readers skip this, because pressing it only has an effect for staff members.
    <Pressable accessible={false} tabIndex={-1} onPress={handleEmailTap}>
      {children}
    </Pressable>
  );
}
