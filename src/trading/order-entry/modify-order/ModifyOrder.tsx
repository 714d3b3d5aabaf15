import { useFlag } from '../../data/flags/useFlag';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { cancelRowTitled } from '../../screen-kit/navigation/CancelRow';
import { late } from '../../screen-kit/navigation/late';
import { Missing } from '../modify-screen/Missing';
import { useWatchedOrder } from '../modify-screen/useWatchedOrder';
import { ModifyOrderComponent, type ModifyOrderComponentProps } from './ModifyOrderComponent';

const VintageModifyOrderComponent = late(
  async () => (await import('./VintageModifyOrderComponent')).VintageModifyOrderComponent,
  { Header: cancelRowTitled('modify') },
);

export type ModifyOrderProps = Omit<ModifyOrderComponentProps, 'order' | 'isGone' | 'lookAgain'> & {
  orderId: string;
};

/** Changes or cancels a pending order. */
export function ModifyOrder({ orderId, onDisplayOrderErrorModal, ...screen }: ModifyOrderProps) {
  const Form = useFlag('currentDesign') ? ModifyOrderComponent : VintageModifyOrderComponent;
  const { order, isGone, missing, readAgain, lookAgain } = useWatchedOrder(orderId);
  useSubscribeForInstruments(
    order ? [order.instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: true },
    'ModifyOrder',
  );
  if (!order) return <Missing {...missing} title="modify" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <Form
      {...screen}
      order={order}
      isGone={isGone}
      lookAgain={lookAgain}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
