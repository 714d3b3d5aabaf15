/** One event as the gateway sends it. */
export type EconomicCalendarEvent = {
  id: number | string;
  /** Seconds since the epoch; some arrive as text. */
  timestamp: number | string;
  event: string;
  country: string;
  icon: string;
  /** 1 to 3, and more counts as 3. */
  priority?: number | null;
  actual?: string | null;
  forecast?: string | null;
  previous?: string | null;
};

/** One row of the calendar. */
export type EconomicCalendarItem = {
  id: string;
  /** "HH:mm" in UTC. */
  time: string;
  title: string;
  countryCode: string;
  iconUrl: string;
  impactLevels: boolean[];
  actual: string;
  forecast: string;
  previous: string;
};

/** The rows of each UTC day, by its date as "yyyy-MM-dd". */
export type EconomicCalendarItems = Record<string, EconomicCalendarItem[]>;

const toIsoDateTime = (timestamp: number | string) => new Date(Number(timestamp) * 1000).toISOString();

export const toIsoDate = (timestamp: number | string): string => toIsoDateTime(timestamp).slice(0, 10);
export const toUtcTime = (timestamp: number | string): string => toIsoDateTime(timestamp).slice(11, 16);

export const priorityToImpactLevels = (priority: number | null | undefined): boolean[] =>
  [1, 2, 3].map((level) => (priority ?? 0) >= level);

/** Fails for an event without a readable time: a day that lacks some of its events would be a lie. */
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
