/** Economic event as returned by the gateway. */
export type EconomicCalendarEvent = {
  id: number | string;
  /** Seconds since the epoch, sometimes as a string. */
  timestamp: number | string;
  event: string;
  country: string;
  icon: string;
  /** Importance from 1 to 3. Higher values count as 3. */
  priority?: number | null;
  actual?: string | null;
  forecast?: string | null;
  previous?: string | null;
};

/** Event as shown in the calendar. */
export type EconomicCalendarItem = {
  id: string;
  /** UTC time as "HH:mm". */
  time: string;
  title: string;
  countryCode: string;
  iconUrl: string;
  impactLevels: boolean[];
  actual: string;
  forecast: string;
  previous: string;
};

/** Events by UTC date, formatted as "yyyy-MM-dd". */
export type EconomicCalendarItems = Record<string, EconomicCalendarItem[]>;

const toIsoDateTime = (timestamp: number | string) => new Date(Number(timestamp) * 1000).toISOString();

export const toIsoDate = (timestamp: number | string): string => toIsoDateTime(timestamp).slice(0, 10);
export const toUtcTime = (timestamp: number | string): string => toIsoDateTime(timestamp).slice(11, 16);

export const priorityToImpactLevels = (priority: number | null | undefined): boolean[] =>
  [1, 2, 3].map((level) => (priority ?? 0) >= level);

/** Throws if an event has an invalid time, because leaving events out would be misleading. */
export function transformCalendarResponse(events: EconomicCalendarEvent[]): EconomicCalendarItems {
  const items: EconomicCalendarItems = {};
  for (const event of events) {
    (items[toIsoDate(event.timestamp)] ??= []).push({
      id: String(event.id),
      time: toUtcTime(event.timestamp),
      title: event.event,
      countryCode: event.country,
      iconUrl: event.icon,
      impactLevels: priorityToImpactLevels(event.priority),
      actual: event.actual ?? '-',
      forecast: event.forecast ?? '-',
      previous: event.previous ?? '-',
    });
  }
  return items;
}

export const eventImportanceLevels = ['low', 'medium', 'high'] as const;
export type EventImportanceLevel = (typeof eventImportanceLevels)[number];

export function getEventImportanceLevel(impactLevels: readonly boolean[] | undefined): EventImportanceLevel {
  const count = impactLevels?.filter(Boolean).length ?? 0;
  return count >= 3 ? 'high' : count === 2 ? 'medium' : 'low';
}
