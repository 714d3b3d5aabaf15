import { type ComponentProps } from 'react';
import { OrderStatus } from '~/design-system';
import { isGone } from '../../data/gateway/answers';
import { useLoader } from '../../data/loader/loaders';
import { useOrderData } from '../../data/portfolio/usePortfolioOrders';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { Missing } from '../modify-screen/Missing';
import { useKeepFresh } from '../modify-screen/useKeepFresh';
import { ModifyOrderComponent } from './ModifyOrderComponent';

export type ModifyOrderProps = Omit<ComponentProps<typeof ModifyOrderComponent>, 'order' | 'isGone'> & {
  orderId: string;
};

const ended: OrderStatus[] = [
  OrderStatus.PARTIALLY_FILLED,
  OrderStatus.FILLED,
  OrderStatus.CANCELED,
  OrderStatus.REJECTED,
  OrderStatus.EXPIRED,
];

/** Changes or cancels a pending order. */
export function ModifyOrder({ orderId, onDisplayOrderErrorModal, ...screen }: ModifyOrderProps) {
  const { data: order, error, isLoading, isFetching, refetch } = useOrderData(orderId);
  useLoader(isLoading);
  const hasEnded = isGone(error) || Boolean(order && ended.includes(order.status));
  useKeepFresh(refetch, Boolean(order) && !hasEnded);
  useSubscribeForInstruments(
    order ? [order.instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: true },
    'ModifyOrder',
  );

  if (!order)
    return (
      <Missing
        title="modify"
        error={error}
        isFetching={isFetching}
        goneText="order_gone"
        onRetry={() => void refetch()}
        onNavigationGoBack={screen.onNavigationGoBack}
      />
    );
  return (
    <ModifyOrderComponent
      {...screen}
      order={order}
      isGone={hasEnded}
      onDisplayOrderErrorModal={(reason) => {
        // The order may have been refused because it isn't any more what it was.
        void refetch();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
