import { createStore } from 'zustand/vanilla';
import { type EventImportanceLevel, eventImportanceLevels } from './EconomicCalendarItem';

type CalendarViewSettings = {
  /** Every row shows its figures. */
  extended: boolean;
  filterSheetVisible: boolean;
  infoSheetVisible: boolean;
  /** Events of other levels aren't shown. */
  importanceFilter: readonly EventImportanceLevel[];
};

/** How the user wants to see the calendar, for as long as the app runs. */
export const economicCalendarStore$ = createStore<CalendarViewSettings>(() => ({
  extended: false,
  filterSheetVisible: false,
  infoSheetVisible: false,
  importanceFilter: eventImportanceLevels,
}));

export const ECONOMIC_CALENDAR_ALL_LEVELS_SIZE = eventImportanceLevels.length;
