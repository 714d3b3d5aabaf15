import { type Locale } from '~/design-system';
import { now } from '~/platform/clock';
import { deviceFacts } from '~/platform/deviceFacts';

/** The short name of the device's time zone, "CET" for example. */
export function timeZoneLabel(locale: Locale): string {
  const date = new Date(now());
  // Android's own formatter knows no zone names; its text of the time ends with one.
  if (deviceFacts.platform === 'android') return date.toTimeString().split(' ').at(-1) ?? '';
  const parts = new Intl.DateTimeFormat(locale, { timeZoneName: 'short' }).formatToParts(date);
  return parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
}
