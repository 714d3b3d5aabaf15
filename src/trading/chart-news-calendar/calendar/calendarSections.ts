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

/**
 * Returns the event's ID, or a generated key if it has none. Keys aren't necessarily unique, because several events can
 * have the same ID.
 */
export const itemListKey = (title: string, item: Partial<EconomicCalendarItem>, index: number): string =>
  item.id || [title, item.time, item.title, index].join('-');

/** Removes events with other importance levels, and days without any remaining events. */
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
