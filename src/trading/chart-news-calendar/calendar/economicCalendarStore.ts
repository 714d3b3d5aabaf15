import { createStore } from 'zustand/vanilla';
import { type EventImportanceLevel, eventImportanceLevels } from './EconomicCalendarItem';

type CalendarViewSettings = {
  /** Whether all event rows show their values. */
  extended: boolean;
  filterSheetVisible: boolean;
  infoSheetVisible: boolean;
  importanceFilter: readonly EventImportanceLevel[];
};

/** Calendar view settings, kept until the app is closed. */
export const economicCalendarStore$ = createStore<CalendarViewSettings>(() => ({
  extended: false,
  filterSheetVisible: false,
  infoSheetVisible: false,
  importanceFilter: eventImportanceLevels,
}));

export const ECONOMIC_CALENDAR_ALL_LEVELS_SIZE = eventImportanceLevels.length;
