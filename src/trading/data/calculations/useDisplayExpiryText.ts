import { DateFormat, useLocale } from '~/design-system';
import { type OrderExpiryDate, OrderExpiryDates } from './orderExpiry';

/**
 * Returns a function that formats the expiry of an order: the selected duration or, for an existing order, its expiry
 * time.
 */
export function useDisplayExpiryText() {
  const { lang, date } = useLocale();
  return (choice?: OrderExpiryDate | null, expiryTime?: number | null): string => {
    if (!choice && expiryTime)
      return ` ${date(expiryTime, DateFormat.DateAbrv)} \n ${date(expiryTime, DateFormat.Time)}`;
    const { unit, count } = OrderExpiryDates[choice ?? 'NoExpiry'];
    return lang(unit, { count });
  };
}
