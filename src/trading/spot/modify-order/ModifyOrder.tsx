import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { ButtonType, InlineNotification, InlineNotificationStatus, Side, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { homeRateFor } from '../../data/calculations/marginOrder';
import { isSideBuy } from '../../data/calculations/orderUtilities';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { calculateSpotOrderEstimates } from '../../data/calculations/spotOrder';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { sideToTradeDirection } from '../../data/enumerations/trading';
import { useLoader } from '../../data/loader/loaders';
import { usePortfolioPositionByInstrumentQuery } from '../../data/portfolio/useOpenPositions';
import { type useOrderData, useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { useHomeConversion } from '../../data/prices/usePrices';
import { type DisplayConfirmation, type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '../../order-actions/actions/useCancelOrder';
import { useModifyOrder } from '../../order-actions/actions/useModifyOrder';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { FootButton } from '../../order-entry/modify-screen/FootButton';
import { Missing } from '../../order-entry/modify-screen/Missing';
import { useChangedElsewhere } from '../../order-entry/modify-screen/useChangedElsewhere';
import { useWatchedOrder } from '../../order-entry/modify-screen/useWatchedOrder';
import { conversionOf } from '../conversion';
import { type CoinsAndCash } from '../order-screen/coinsAndCash';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { LiveRate, OrderLayout, type OrderScreenProps } from '../order-screen/OrderLayout';
import { PriceAndExpiry } from '../order-screen/PriceAndExpiry';
import { SpotQuantity } from '../order-screen/SpotQuantity';
import { useSpotOrder } from '../order-screen/useSpotOrder';
import { withoutAsking } from '../pending-orders/Order';

type Sheets = OrderScreenProps & {
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

export type ModifyOrderProps = Sheets & { orderId: string };

/** Changes a pending order for coins, or takes it back. */
export function ModifyOrder({ orderId, onDisplayOrderErrorModal, ...screen }: ModifyOrderProps) {
  const { order, isGone, missing, readAgain } = useWatchedOrder(orderId);
  if (!order) return <Missing {...missing} title="modify" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <Form
      {...screen}
      order={order}
      isGone={isGone}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}

type Order = NonNullable<ReturnType<typeof useOrderData>['data']>;

/** What the user has done so far. What is missing follows the order. */
type FormState = CoinsAndCash & {
  side?: Side;
  /** Null while the field is empty. */
  price?: number | null;
  expiry?: OrderExpiryDate;
  isExpirySelectorOpen: boolean;
};

/** What an order to buy holds back, in the account's currency. */
function useOwnReserve({ side, type, price, quantity, instrument }: Order): number {
  const { currency } = useAccount();
  const conversion = conversionOf(useHomeConversion(instrument.id), instrument.profitCurrency, currency);
  const { estimatedTotal } = calculateSpotOrderEstimates({
    volume: quantity,
    orderType: type,
    side,
    price,
    bid: price,
    offer: price,
    contractSize: instrument.contractSize,
    instrumentCommissionPercent: instrument.commission,
    homeRate: homeRateFor(side, conversion),
  });
  return isSideBuy(side) ? (estimatedTotal ?? 0) : 0;
}

function Form({ order, isGone, onDisplayExpirySelectorModal, ...screen }: Sheets & { order: Order; isGone: boolean }) {
  const { lang } = useLocale();
  const { id: orderId, instrument, type, quantity, expiryTime } = order;
  const { id: symbol, name, displayPrecision } = instrument;
  const [formStore$] = useState(() => createStore<FormState>(() => ({ isExpirySelectorOpen: false })));
  const form = useStore(formStore$);
  const { side = order.side, expiry } = form;
  const price = form.price === undefined ? order.price : (form.price ?? undefined);
  const position = usePortfolioPositionByInstrumentQuery(symbol);
  const held = position.data?.data?.long?.quantity ?? 0;
  const { data: reserved = 0 } = useReservedFromPendingOrdersQuery(symbol, order.side);
  const figures = useSpotOrder({ side, orderType: type, price, coins: quantity, source: 'UNIT' }, instrument, {
    quantity: held,
    ownReserve: useOwnReserve(order),
  });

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
  });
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
  useLoader(isBusy || position.isLoading);

  const isWrong = Object.values(figures.checks).some(({ valid }) => valid === false);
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
          sellDisabled={held === 0}
          onPricePress={(next) => {
            if (next === Side.Buy || held > 0) formStore$.setState({ side: next });
          }}
        />
      }
      actions={
        <>
          <FootButton
            type={ButtonType.Buy}
            title={lang('modify')}
            disabled={isGone || isBusy || isWrong || !quantity || !price}
            onPress={() => {
              noteOwn({ price });
              displayConfirmationModal({});
            }}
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
      {notice && <InlineNotification status={InlineNotificationStatus.Warning} body={lang(notice)} />}
      <OrderInfoTemplate
        orderType={type}
        orderQuantity={
          <>
            <HoldingAmountCard instrument={instrument} />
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
            state={{ ...form, price }}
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
