import { createContext, useContext } from 'react';

/** Interaction that changed the selected date. */
export enum CalendarChangeSource {
  DayPress = 'dayPress',
  WeekSwipe = 'weekSwipe',
  WeekArrowPress = 'weekArrowPress',
  TodayPress = 'todayPress',
}

type CalendarContextValue = {
  /** Selected date as "yyyy-MM-dd". Empty if there is no `CalendarContext` above the component. */
  date: string;
  setDate: (date: string, source: CalendarChangeSource) => void;
};

/** Shares the selected date between a calendar's components. */
export const CalendarContext = createContext<CalendarContextValue>({ date: '', setDate: () => undefined });
export const useCalendarDate = (): CalendarContextValue => useContext(CalendarContext);
