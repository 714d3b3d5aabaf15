type WeekInfo = { firstDay: number };
type LocaleWithWeekInfo = { getWeekInfo?: () => WeekInfo; weekInfo?: WeekInfo };
type LocaleConstructor = new (tag: string) => LocaleWithWeekInfo;

/** Phones have none. */
// oxlint-disable-next-line no-restricted-properties -- there the language alone decides
const IntlLocale = (Intl as { Locale?: LocaleConstructor }).Locale;

/** 0 for Sunday to 6 for Saturday. */
export function getFirstDayOfWeekFromLocale(locale: string, Locale = IntlLocale): number {
  try {
    const localeInfo = Locale && new Locale(locale);
    const week = localeInfo?.getWeekInfo?.() ?? localeInfo?.weekInfo;
    if (week) return week.firstDay % 7;
  } catch {
    // No language of which this device knows.
  }
  return /^en-(us|ca)/i.test(locale) ? 0 : 1;
}
