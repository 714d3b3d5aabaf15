import { type LocaleRecord, useLocale } from '~/design-system';
import { now } from '~/platform/clock';
import { getDateLocale } from '~/platform/getDateLocale';

type Time = Date | string | number;

/** Returns functions that format dates and times. Invalid values are formatted as "-". */
export const useDateFormatters = () => createDateFormatters(useLocale());

/**
 * Takes the whole locale record instead of only the locale, because times also have to be reformatted when the time
 * zone in the record changes.
 */
function createDateFormatters({ locale }: LocaleRecord) {
  const format = (time: Time, ...parts: Intl.DateTimeFormatOptions[]) => {
    const date = new Date(time);
    if (Number.isNaN(date.getTime())) return '-';
    return parts.map((part) => new Intl.DateTimeFormat(getDateLocale(locale), part).format(date)).join(' ');
  };
  return {
    /** For example, "1/5/2024". */
    formatDay: (time: Time) => format(time, { day: 'numeric', month: 'numeric', year: 'numeric' }),
    /** For example, "02:07:09 PM". */
    formatTime: (time: Time) => format(time, { hour: '2-digit', minute: '2-digit', second: '2-digit' }),
    /** For example, "January 5, 2024 2:07 PM". */
    formatDateTime: (time: Time = now()) =>
      format(time, { month: 'long', day: 'numeric', year: 'numeric' }, { hour: 'numeric', minute: 'numeric' }),
  };
}
