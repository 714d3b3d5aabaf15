import { DEFAULT_INSTRUMENT_PRECISION, type OrderStatus, OrderType, type Side, useLocale } from '~/design-system';
import { type OrderDetailsProps } from './OrderDetails';
import { orderStatusMessageKeys, orderTypeMessageKeys } from './orderMessageKeys';

export type PastOrder = OrderDetailsProps & {
  id: string;
  instrumentName: string;
  side: Side;
  status: OrderStatus;
  price?: number;
  /** Price at which the order was filled. */
  executionPrice?: number;
};

/**
 * Returns the formatted type, status and price of a past order. Unknown types are labelled "order", and unknown statuses
 * are omitted.
 */
export function useFormattedPastOrder({ orderType, status, price, executionPrice, precision }: PastOrder) {
  const { lang, num } = useLocale();
  // For market orders, `price` is the fill price.
  const fillPrice = orderType === OrderType.Market ? price : (executionPrice ?? price);
  return {
    orderTypeT: lang(orderType && orderType in orderTypeMessageKeys ? orderTypeMessageKeys[orderType] : 'order'),
    statusT: status in orderStatusMessageKeys ? lang(orderStatusMessageKeys[status]) : '',
    priceT: num(fillPrice, precision ?? DEFAULT_INSTRUMENT_PRECISION) || '-',
  };
}
