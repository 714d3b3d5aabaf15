import { DateFormat, useLocale } from '~/design-system';
import { type OrderExpiryDate, OrderExpiryDates } from './orderExpiry';

/**
 * Returns a function that formats an order's expiry: the selected duration, or the expiry time of an existing order.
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
