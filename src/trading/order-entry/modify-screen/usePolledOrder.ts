import { OrderStatus } from '~/design-system';
import { isNotFoundError } from '../../data/gateway/responseParsers';
import { useLoader } from '../../data/loader/loaders';
import { useOrderData } from '../../data/portfolio/usePortfolioOrders';
import { usePeriodicRefetch } from './usePeriodicRefetch';
import { useRefetchRecord } from './useRefetchRecord';

const endedStatuses: OrderStatus[] = [
  OrderStatus.PARTIALLY_FILLED,
  OrderStatus.FILLED,
  OrderStatus.CANCELED,
  OrderStatus.REJECTED,
  OrderStatus.EXPIRED,
];

/** A pending order for the screen that changes it: freshly loaded, and kept fresh. */
export function usePolledOrder(orderId: string) {
  const { data: order, error, isLoading, isFetching, failureCount, refetch } = useOrderData(orderId);
  useLoader(isLoading);
  const hasEnded = isNotFoundError(error) || Boolean(order && endedStatuses.includes(order.status));
  usePeriodicRefetch(refetch, Boolean(order) && !hasEnded, error);
  const reload = () => void refetch();
  return {
    order,
    isGone: hasEnded,
    /** For `Missing`, while the order isn't there. */
    fallbackProps: { error, isFetching, goneText: 'order_gone' as const, onRetry: reload },
    /** After a failure: it may have come because the order isn't any more what it was. */
    reload,
    /** Before a change is sent. */
    refetchRecord: useRefetchRecord({ refetch, failureCount }, hasEnded),
  };
}
