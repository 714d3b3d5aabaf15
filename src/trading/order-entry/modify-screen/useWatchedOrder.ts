import { OrderStatus } from '~/design-system';
import { isGone } from '../../data/gateway/answers';
import { useLoader } from '../../data/loader/loaders';
import { useOrderData } from '../../data/portfolio/usePortfolioOrders';
import { useKeepFresh } from './useKeepFresh';
import { useLookAgain } from './useLookAgain';

const ended: OrderStatus[] = [
  OrderStatus.PARTIALLY_FILLED,
  OrderStatus.FILLED,
  OrderStatus.CANCELED,
  OrderStatus.REJECTED,
  OrderStatus.EXPIRED,
];

/** A pending order for the screen that changes it: freshly loaded, and kept fresh. */
export function useWatchedOrder(orderId: string) {
  const { data: order, error, isLoading, isFetching, failureCount, refetch } = useOrderData(orderId);
  useLoader(isLoading);
  const hasEnded = isGone(error) || Boolean(order && ended.includes(order.status));
  useKeepFresh(refetch, Boolean(order) && !hasEnded, error);
  const readAgain = () => void refetch();
  return {
    order,
    isGone: hasEnded,
    /** For `Missing`, while the order isn't there. */
    missing: { error, isFetching, goneText: 'order_gone' as const, onRetry: readAgain },
    /** After a failure: it may have come because the order isn't any more what it was. */
    readAgain,
    /** Before a change is sent. */
    lookAgain: useLookAgain({ refetch, failureCount }, hasEnded),
  };
}
