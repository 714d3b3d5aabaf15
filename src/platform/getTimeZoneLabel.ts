import { now } from './clock';
import { deviceInfo } from './deviceInfo';

/** The short name of the device's time zone at that moment, "CET" for example; without a locale in the device's own. */
export function getTimeZoneLabel(locale?: string, time = now()): string {
  const date = new Date(time);
  // Android's own formatter knows no zone names; its text of the time ends with one.
  const parseTimeString = () => date.toTimeString().split(' ').at(-1) ?? '';
  if (deviceInfo.platform === 'android') return parseTimeString();
  const parts = new Intl.DateTimeFormat(locale, { timeZoneName: 'short' }).formatToParts(date);
  const name = parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
  // iPhones leave away by how much a zone without a name of its own differs from GMT.
  return name === 'GMT' && date.getTimezoneOffset() !== 0 ? parseTimeString() : name;
}
