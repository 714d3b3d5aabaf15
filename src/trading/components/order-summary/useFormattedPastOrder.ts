import { DEFAULT_INSTRUMENT_PRECISION, type OrderStatus, OrderType, type Side, useLocale } from '~/design-system';
import { type OrderDetailsProps } from './OrderDetails';
import { orderStatusMessageKeys, orderTypeMessageKeys } from './orderMessageKeys';

export type PastOrder = OrderDetailsProps & {
  id: string;
  instrumentName: string;
  side: Side;
  status: OrderStatus;
  price?: number;
  /** At which it was filled. */
  executionPrice?: number;
};

/** What every card of a past order says in the same words. A type or state that isn't known here is left unsaid. */
export function useFormattedPastOrder({ orderType, status, price, executionPrice, precision }: PastOrder) {
  const { lang, num } = useLocale();
  // An order at the market was filled at its own price.
  const fillPrice = orderType === OrderType.Market ? price : (executionPrice ?? price);
  return {
    orderTypeT: lang(orderType && orderType in orderTypeMessageKeys ? orderTypeMessageKeys[orderType] : 'order'),
    statusT: status in orderStatusMessageKeys ? lang(orderStatusMessageKeys[status]) : '',
    priceT: num(fillPrice, precision ?? DEFAULT_INSTRUMENT_PRECISION) || '-',
  };
}
