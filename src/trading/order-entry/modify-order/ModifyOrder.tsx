import { OrderStatus } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { isGone } from '../../data/gateway/answers';
import { useLoader } from '../../data/loader/loaders';
import { useOrderData } from '../../data/portfolio/usePortfolioOrders';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { cancelRowTitled } from '../../screen-kit/navigation/CancelRow';
import { late } from '../../screen-kit/navigation/late';
import { Missing } from '../modify-screen/Missing';
import { useKeepFresh } from '../modify-screen/useKeepFresh';
import { ModifyOrderComponent, type ModifyOrderComponentProps } from './ModifyOrderComponent';

const VintageModifyOrderComponent = late(
  async () => (await import('./VintageModifyOrderComponent')).VintageModifyOrderComponent,
  { Header: cancelRowTitled('modify') },
);

export type ModifyOrderProps = Omit<ModifyOrderComponentProps, 'order' | 'isGone'> & {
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
  const Form = useFlag('currentDesign') ? ModifyOrderComponent : VintageModifyOrderComponent;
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
    <Form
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
