export type NotificationInAppData = { deeplink?: string; actionLabel?: string };

const fields = ['deeplink', 'actionLabel'] as const;

/** Parses a message's additional data, which can be an object or a JSON string. Ignores invalid fields. */
export function parseNotificationInAppData(data: unknown): NotificationInAppData {
  const record = typeof data === 'string' ? parseJson(data) : data;
  if (typeof record !== 'object' || record === null) return {};
  const parsed: NotificationInAppData = {};
  for (const field of fields) {
    const value = (record as Record<string, unknown>)[field];
    if (typeof value === 'string' && value.trim()) parsed[field] = value.trim();
  }
  return parsed;
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
