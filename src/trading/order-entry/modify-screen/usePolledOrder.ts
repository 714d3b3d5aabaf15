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

/** Loads a pending order for editing and keeps it up to date. */
export function usePolledOrder(orderId: string) {
  const { data: order, error, isLoading, isFetching, failureCount, refetch } = useOrderData(orderId);
  useLoader(isLoading);
  const hasEnded = isNotFoundError(error) || Boolean(order && endedStatuses.includes(order.status));
  usePeriodicRefetch(refetch, Boolean(order) && !hasEnded, error);
  const reload = () => void refetch();
  return {
    order,
    isGone: hasEnded,
    /** Props for `FormFallbackScreen` while there is no order. */
    fallbackProps: { error, isFetching, notFoundMessageKey: 'order_gone' as const, onRetry: reload },
    /** Reloads the order after a failed request, which may have failed because the order has changed. */
    reload,
    /** Reloads the order before a change is sent. */
    refetchRecord: useRefetchRecord({ refetch, failureCount }, hasEnded),
  };
}
