import { DateFormat, useLocale } from '~/design-system';
import { type OrderExpiryDate, OrderExpiryDates } from './orderExpiry';

/** Writes out how long an order lives: by the choice, else by the time at which an existing order ends. */
export function useDisplayExpiryText() {
  const { lang, date } = useLocale();
  return (choice?: OrderExpiryDate | null, expiryTime?: number | null): string => {
    if (!choice && expiryTime)
      return ` ${date(expiryTime, DateFormat.DateAbrv)} \n ${date(expiryTime, DateFormat.Time)}`;
    const { unit, count } = OrderExpiryDates[choice ?? 'NoExpiry'];
    return lang(unit, { count });
  };
}
