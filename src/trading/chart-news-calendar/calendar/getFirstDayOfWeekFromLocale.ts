type WeekInfo = { firstDay: number };
type LocaleWithWeek = { getWeekInfo?: () => WeekInfo; weekInfo?: WeekInfo };
type LocaleParser = new (tag: string) => LocaleWithWeek;

/** Phones have none. */
// oxlint-disable-next-line no-restricted-properties -- there the language alone decides
const parser = (Intl as { Locale?: LocaleParser }).Locale;

/** 0 for Sunday to 6 for Saturday. */
export function getFirstDayOfWeekFromLocale(locale: string, Locale = parser): number {
  try {
    const known = Locale && new Locale(locale);
    const week = known?.getWeekInfo?.() ?? known?.weekInfo;
    if (week) return week.firstDay % 7;
  } catch {
    // No language of which this device knows.
  }
  return /^en-(us|ca)/i.test(locale) ? 0 : 1;
}
