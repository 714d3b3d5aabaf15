import { createContext, useContext } from 'react';

/** What changed the selected date. */
export enum CalendarChangeSource {
  DayPress = 'dayPress',
  WeekSwipe = 'weekSwipe',
  WeekArrowPress = 'weekArrowPress',
  TodayPress = 'todayPress',
}

type CalendarContextValue = {
  /** "yyyy-MM-dd"; empty outside a calendar. */
  date: string;
  setDate: (date: string, source: CalendarChangeSource) => void;
};

/** The selected date of the calendar around. */
export const CalendarContext = createContext<CalendarContextValue>({ date: '', setDate: () => undefined });
export const useCalendarDate = (): CalendarContextValue => useContext(CalendarContext);
