import { useLocale } from '~/design-system';
import { now } from '~/platform/clock';
import { dateTag } from '~/platform/dateTag';

export function useDateFormatters() {
  const { locale } = useLocale();
  const format = (time: Date, options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(dateTag(locale), options).format(time);
  return {
    /** "1/5/2024" */
    formatDay: (time: Date | string | number) =>
      format(new Date(time), { day: 'numeric', month: 'numeric', year: 'numeric' }),
    /** "02:07:09 PM" */
    formatTime: (time: Date | string | number) =>
      format(new Date(time), { hour: '2-digit', minute: '2-digit', second: '2-digit' }),
    /** "January 5, 2024 2:07 PM" */
    formatDateTime: (time: Date | string | number = now()) => {
      const moment = new Date(time);
      const day = format(moment, { month: 'long', day: 'numeric', year: 'numeric' });
      return `${day} ${format(moment, { hour: 'numeric', minute: 'numeric' })}`;
    },
  };
}
