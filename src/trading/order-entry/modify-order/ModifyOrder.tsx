/*
 * Fetches a pending order by id and hands it to one of two form designs, picked by a flag. Until
 * an order is there, the fallback screen takes the form's place. Prices for the order's instrument
 * are subscribed to here, whichever design is shown.
 */
import { useFlag } from '../../data/flags/useFlag';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { createCancelHeader } from '../../screen-kit/navigation/CancelHeader';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { FormFallbackScreen } from '../modify-screen/FormFallbackScreen';
import { usePolledOrder } from '../modify-screen/usePolledOrder';
import { ModifyOrderComponent, type ModifyOrderComponentProps } from './ModifyOrderComponent';

/**
 * Made once at module level: created inside ModifyOrder, it would be a new component type on each
 * render and React would remount the form.
 */
const VintageModifyOrderComponent = lazyScreen(
  async () => (await import('./VintageModifyOrderComponent')).VintageModifyOrderComponent,
  { Header: createCancelHeader('modify') },
);

export type ModifyOrderProps = Omit<ModifyOrderComponentProps, 'order' | 'isGone' | 'refetchRecord'> & {
  orderId: string;
};

/** Screen for modifying or cancelling a pending order. */
export function ModifyOrder({ orderId, onDisplayOrderErrorModal, ...screen }: ModifyOrderProps) {
  const Form = useFlag('currentDesign') ? ModifyOrderComponent : VintageModifyOrderComponent;
  const { order, isGone, fallbackProps, reload, refetchRecord } = usePolledOrder(orderId);
  // Has to come before the early return, as hooks must run on every render; until the order is
  // known the list is empty.
  useSubscribeForInstruments(
    order ? [order.instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: true },
    'ModifyOrder',
  );
  if (!order)
    return <FormFallbackScreen {...fallbackProps} title="modify" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <Form
      {...screen}
      order={order}
      isGone={isGone}
      refetchRecord={refetchRecord}
      onDisplayOrderErrorModal={(reason) => {
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
