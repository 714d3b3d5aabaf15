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

/** Two events may have the same id, and one may have none. */
export const itemListKey = (title: string, item: Partial<EconomicCalendarItem>, index: number): string =>
  item.id || [title, item.time, item.title, index].join('-');

/** Without any level chosen there is nothing to show. */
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
