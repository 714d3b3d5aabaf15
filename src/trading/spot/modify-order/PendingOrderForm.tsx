import { type ReactNode } from 'react';
import { useStore } from 'zustand';
import { ButtonType, InlineNotification, InlineNotificationStatus, Side, useLocale } from '~/design-system';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { sideToTradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '../../order-actions/actions/useCancelOrder';
import { useModifyOrder } from '../../order-actions/actions/useModifyOrder';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { FooterButton } from '../../order-entry/modify-screen/FooterButton';
import { useDetectExternalChanges } from '../../order-entry/modify-screen/useDetectExternalChanges';
import { type RefetchRecord } from '../../order-entry/modify-screen/useRefetchRecord';
import { useLatest } from '../../screen-kit/useLatest';
import {
  LiveInstrumentRate,
  OrderLayout,
  type OrderScreenInstrument,
  type OrderScreenProps,
} from '../order-screen/OrderLayout';
import { PriceAndExpiryFields } from '../order-screen/PriceAndExpiryFields';
import { SpotQuantityFields } from '../order-screen/SpotQuantityFields';
import {
  type GetLatestSpotOrder,
  useCheckSpotOrderBeforeConfirm,
} from '../order-screen/useCheckSpotOrderBeforeConfirm';
import { type CalculatedSpotOrder, hasInvalidField } from '../order-screen/useCalculatedSpotOrder';
import { skipConfirmation } from '../pending-orders/Order';
import { type EditableSpotOrder, getEditedOrder, type ModifySpotOrderFormStore } from './modifySpotOrderFormStore';

export type PendingOrderScreenProps = OrderScreenProps & {
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

type Props = PendingOrderScreenProps & {
  formStore$: ModifySpotOrderFormStore;
  order: EditableSpotOrder;
  instrument: OrderScreenInstrument & Pick<InstrumentDetails, 'minTradeSize'>;
  calculatedOrder: CalculatedSpotOrder;
  getLatestOrder: GetLatestSpotOrder;
  /** Reloads the order before it is modified. Only necessary if changes to the order aren't streamed. */
  refetchRecord?: RefetchRecord;
  /** Whether the order is no longer pending, for example because it has been executed or cancelled. */
  isGone: boolean;
  heldQuantity: number;
  reservedQuantity: number;
  /** Card with the holding's quantity and value. */
  card: ReactNode;
  /** Whether the user can switch between buying and selling. Defaults to false. */
  canChangeSide?: boolean;
  /** In milliseconds. */
  expirationTimeOffset?: number;
};

/**
 * Form for a pending spot order. Works with data from the gateway and the GraphQL service. Unedited fields show the
 * order's current values.
 */
export function PendingOrderForm({
  formStore$,
  order,
  instrument,
  calculatedOrder,
  getLatestOrder,
  refetchRecord,
  isGone,
  heldQuantity,
  reservedQuantity,
  card,
  canChangeSide = false,
  expirationTimeOffset,
  onDisplayExpirySelectorModal,
  ...screen
}: Props) {
  const { lang } = useLocale();
  const { id: orderId, type, quantity, expiryTime } = order;
  const { id: symbol, name, displayPrecision } = instrument;
  const form = useStore(formStore$);
  const { side, price } = getEditedOrder(form, order);
  const expiry = form.expiry ?? (expiryTime ? undefined : 'NoExpiry');
  const { hasChanged, recordOwnChange } = useDetectExternalChanges(order, displayPrecision);
  const shared = { ...screen, orderId, symbol, name };
  const { displayConfirmationModal, mutationLoading } = useModifyOrder({
    ...shared,
    selectedSide: side,
    selectedOrderType: type,
    amount: quantity,
    price,
    expiry,
    originalExpiryDate: expiryTime,
    displayPrecision,
    expirationTimeOffset,
    onModify: recordOwnChange,
  });
  const { check, isChecking } = useCheckSpotOrderBeforeConfirm({ ...screen, refetchRecord, getLatestOrder });
  const { displayCancelTradeConfirmationModal, cancelOrderLoading } = useCancelOrder({
    ...shared,
    quantity,
    side: order.side,
    orderType: type,
    onDisplayPendingOrderCancelConfirmationModal: skipConfirmation,
    onCancelPendingOrderFinish: (hasFailed) => {
      if (!hasFailed) screen.onNavigationGoBack();
    },
  });
  const isBusy = mutationLoading || cancelOrderLoading;
  useLoader(isBusy || isChecking);

  // Uses the latest values of the form, because the user may edit it while the app waits for the service.
  const openConfirmation = useLatest(({ estimates }: CalculatedSpotOrder) => {
    if (price) displayConfirmationModal({}, estimates);
  });
  const modify = async () => {
    const latestOrder = await check();
    if (latestOrder) openConfirmation.current(latestOrder);
  };
  const warning = isGone ? 'order_gone' : hasChanged ? 'changed_elsewhere' : undefined;
  const expiryText = useDisplayExpiryText()(expiry, expiryTime);
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      direction={sideToTradeDirection(order.side)}
      rate={
        <LiveInstrumentRate
          instrument={instrument}
          selectedSide={side}
          sellDisabled={canChangeSide ? heldQuantity === 0 : side === Side.Buy}
          buyDisabled={!canChangeSide && side === Side.Sell}
          onPricePress={(newSide) => {
            if (canChangeSide && (newSide === Side.Buy || heldQuantity > 0)) formStore$.setState({ side: newSide });
          }}
        />
      }
      actions={
        <>
          <FooterButton
            type={ButtonType.Buy}
            title={lang('modify')}
            disabled={isGone || isBusy || isChecking || hasInvalidField(calculatedOrder) || !quantity || !price}
            onPress={() => void modify()}
          />
          <FooterButton
            type={ButtonType.Sell}
            title={lang('cancel_order')}
            disabled={isGone || isBusy}
            onPress={displayCancelTradeConfirmationModal}
          />
        </>
      }
    >
      {warning && <InlineNotification shouldAnnounce status={InlineNotificationStatus.Warning} body={lang(warning)} />}
      <OrderInfoTemplate
        orderType={type}
        orderQuantity={
          <>
            {card}
            <SpotQuantityFields
              formStore$={formStore$}
              calculatedOrder={calculatedOrder}
              instrument={instrument}
              side={side}
              orderType={type}
              price={price}
              heldQuantity={heldQuantity}
              reservedQuantity={reservedQuantity}
              fieldsDisabled
            />
          </>
        }
        orderExpiry={
          <PriceAndExpiryFields
            state={{ ...form, price, expiry }}
            onChange={(change) => formStore$.setState('price' in change ? { price: change.price ?? null } : change)}
            calculatedOrder={calculatedOrder}
            instrument={instrument}
            side={side}
            expiryText={expiryText}
            onDisplayExpirySelectorModal={onDisplayExpirySelectorModal}
          />
        }
      />
    </OrderLayout>
  );
}
