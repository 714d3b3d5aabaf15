type WeekInfo = { firstDay: number };
type LocaleWithWeekInfo = { getWeekInfo?: () => WeekInfo; weekInfo?: WeekInfo };
type LocaleConstructor = new (tag: string) => LocaleWithWeekInfo;

/** `Intl.Locale` isn't available on phones. */
// oxlint-disable-next-line no-restricted-properties -- phones use the fallback below
const IntlLocale = (Intl as { Locale?: LocaleConstructor }).Locale;

/** Returns the first day of the week, from 0 for Sunday to 6 for Saturday. */
export function getFirstDayOfWeekFromLocale(locale: string, Locale = IntlLocale): number {
  try {
    const localeInfo = Locale && new Locale(locale);
    const week = localeInfo?.getWeekInfo?.() ?? localeInfo?.weekInfo;
    if (week) return week.firstDay % 7;
  } catch {
    // The device doesn't support the locale.
  }
  return /^en-(us|ca)/i.test(locale) ? 0 : 1;
}
