import {
  type EconomicCalendarItem,
  type EconomicCalendarItems,
  type EventImportanceLevel,
  getEventImportanceLevel,
} from './EconomicCalendarItem';

export type EconomicCalendarSection = { title: string; data: (EconomicCalendarItem & { listKey?: string })[] };

export const itemsToSections = (items: EconomicCalendarItems): EconomicCalendarSection[] =>
  Object.entries(items)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([title, data]) => ({ title, data }));

/** Returns the event's id, or a substitute if it has none. Several events may have the same id. */
export const itemListKey = (title: string, item: Partial<EconomicCalendarItem>, index: number): string =>
  item.id || [title, item.time, item.title, index].join('-');

/** Keeps only events of the given importance levels, and days that still have events. */
export const filterSectionsByImportance = (
  sections: EconomicCalendarSection[],
  levels: readonly EventImportanceLevel[],
): EconomicCalendarSection[] =>
  sections
    .map(({ title, data }) => ({
      title,
      data: data
        .filter(({ impactLevels }) => levels.includes(getEventImportanceLevel(impactLevels)))
        .map((item, index) => ({ ...item, listKey: itemListKey(title, item, index) })),
    }))
    .filter(({ data }) => data.length > 0);
