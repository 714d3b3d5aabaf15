import { type ReactNode } from 'react';
import { useStore } from 'zustand';
import { ButtonType, InlineNotification, InlineNotificationStatus, Side, useLocale } from '~/design-system';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { sideToTradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { type DisplayConfirmation, type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '../../order-actions/actions/useCancelOrder';
import { useModifyOrder } from '../../order-actions/actions/useModifyOrder';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { FootButton } from '../../order-entry/modify-screen/FootButton';
import { useChangedElsewhere } from '../../order-entry/modify-screen/useChangedElsewhere';
import { type LookAgain } from '../../order-entry/modify-screen/useLookAgain';
import { useLatest } from '../../screen-kit/useLatest';
import { LiveRate, OrderLayout, type OrderScreenProps, type ShownInstrument } from '../order-screen/OrderLayout';
import { PriceAndExpiry } from '../order-screen/PriceAndExpiry';
import { SpotQuantity } from '../order-screen/SpotQuantity';
import { type Settle, useSettledPress } from '../order-screen/useSettledPress';
import { isWrong, type SpotFigures } from '../order-screen/useSpotOrder';
import { withoutAsking } from '../pending-orders/Order';
import { type ChangeableOrder, type ModifyForm, typedOrder } from './modifyForm';

export type PendingOrderSheets = OrderScreenProps & {
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

type Props = PendingOrderSheets & {
  formStore$: ModifyForm;
  order: ChangeableOrder;
  instrument: ShownInstrument & Pick<InstrumentDetails, 'minTradeSize'>;
  figures: SpotFigures;
  settle: Settle;
  /** Of an order whose changes nobody tells. */
  lookAgain?: LookAgain;
  /** It was executed or cancelled meanwhile. */
  isGone: boolean;
  held: number;
  reserved: number;
  /** What is held, as a card. */
  card: ReactNode;
  /** Otherwise the order keeps its own. */
  canChangeSide?: boolean;
  /** In milliseconds. */
  expirationTimeOffset?: number;
};

/** The form of a pending order, whoever works it out. What the user hasn't touched follows the order. */
export function PendingOrderForm({
  formStore$,
  order,
  instrument,
  figures,
  settle,
  lookAgain,
  isGone,
  held,
  reserved,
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
  const { side, price } = typedOrder(form, order);
  const expiry = form.expiry ?? (expiryTime ? undefined : 'NoExpiry');
  const { hasChanged, noteOwn } = useChangedElsewhere(order, displayPrecision);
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
    onModify: noteOwn,
  });
  const { check, isChecking } = useSettledPress({ ...screen, lookAgain, settle });
  const { displayCancelTradeConfirmationModal, cancelOrderLoading } = useCancelOrder({
    ...shared,
    quantity,
    side: order.side,
    orderType: type,
    onDisplayPendingOrderCancelConfirmationModal: withoutAsking,
    onCancelPendingOrderFinish: (hasFailed) => {
      if (!hasFailed) screen.onNavigationGoBack();
    },
  });
  const isBusy = mutationLoading || cancelOrderLoading;
  useLoader(isBusy || isChecking);

  // The form may be edited while the service is waited for.
  const ask = useLatest(({ estimates }: SpotFigures) => {
    if (price) displayConfirmationModal({}, estimates);
  });
  const modify = async () => {
    const settled = await check();
    if (settled) ask.current(settled);
  };
  const notice = isGone ? 'order_gone' : hasChanged ? 'changed_elsewhere' : undefined;
  const expiryText = useDisplayExpiryText()(expiry, expiryTime);
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      direction={sideToTradeDirection(order.side)}
      rate={
        <LiveRate
          instrument={instrument}
          selectedSide={side}
          sellDisabled={canChangeSide ? held === 0 : side === Side.Buy}
          buyDisabled={!canChangeSide && side === Side.Sell}
          onPricePress={(next) => {
            if (canChangeSide && (next === Side.Buy || held > 0)) formStore$.setState({ side: next });
          }}
        />
      }
      actions={
        <>
          <FootButton
            type={ButtonType.Buy}
            title={lang('modify')}
            disabled={isGone || isBusy || isChecking || isWrong(figures) || !quantity || !price}
            onPress={() => void modify()}
          />
          <FootButton
            type={ButtonType.Sell}
            title={lang('cancel_order')}
            disabled={isGone || isBusy}
            onPress={displayCancelTradeConfirmationModal}
          />
        </>
      }
    >
      {notice && <InlineNotification isNews status={InlineNotificationStatus.Warning} body={lang(notice)} />}
      <OrderInfoTemplate
        orderType={type}
        orderQuantity={
          <>
            {card}
            <SpotQuantity
              formStore$={formStore$}
              figures={figures}
              instrument={instrument}
              side={side}
              held={held}
              reserved={reserved}
              showBottomInfo
              fieldsDisabled
            />
          </>
        }
        orderExpiry={
          <PriceAndExpiry
            state={{ ...form, price, expiry }}
            onChange={(change) => formStore$.setState('price' in change ? { price: change.price ?? null } : change)}
            figures={figures}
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
