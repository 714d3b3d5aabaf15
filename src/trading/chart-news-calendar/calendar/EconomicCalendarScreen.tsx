/*
 * Keeps the selected day as local state and turns it into the millisecond range for the query, so
 * picking another day in the calendar loads that day's events.
 */
import { useState } from 'react';
import { useCachedUser } from '../../data/account/useUserExtendedQuery';
import { getDayRange, getTodayUTC } from './calendarDates';
import { EconomicCalendar } from './EconomicCalendar';
import { useEconomicCalendarQuery } from './useEconomicCalendarQuery';

/** Economic calendar that loads the selected day's events. */
export function EconomicCalendarScreen() {
  const [day, setDay] = useState(getTodayUTC);
  const { from, to } = getDayRange(day);
  const user = useCachedUser();
  const { items, isLoaded, isLoading, isFetching, refetch } = useEconomicCalendarQuery(user?.division ?? 0, from, to);
  // Without a division the query sends no request, so missing data isn't a failure then.
  const hasFailed = !isLoaded && !isFetching && Boolean(user?.division);
  return (
    <EconomicCalendar
      items={items}
      isLoading={!user || isLoading || (!isLoaded && isFetching)}
      onRetry={hasFailed ? () => void refetch() : undefined}
      onDayChange={setDay}
    />
  );
}
