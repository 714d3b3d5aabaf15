/*
 * Lets the user modify or cancel a pending order that is polled from the gateway, with the
 * estimates calculated in the app. The form store holds the edits, and `getEditedOrder` merges
 * them with the polled order into the input for the calculation. Held coins, reserved coins and
 * the cash that the saved order already reserves go into the checks or the form. The outer
 * component handles loading, so the inner one can rely on an order.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { useAccount } from '../../data/account/AccountProvider';
import { getHomeRate } from '../../data/calculations/marginOrderCalculations';
import { isSideBuy } from '../../data/calculations/orderUtilities';
import { calculateSpotOrderEstimates } from '../../data/calculations/calculateSpotOrderEstimates';
import { usePortfolioPositionByInstrumentQuery } from '../../data/portfolio/useOpenPositions';
import { type useOrderData, useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { useHomeConversion } from '../../data/prices/usePrices';
import { FormFallbackScreen } from '../../order-entry/modify-screen/FormFallbackScreen';
import { type RefetchRecord } from '../../order-entry/modify-screen/useRefetchRecord';
import { usePolledOrder } from '../../order-entry/modify-screen/usePolledOrder';
import { getHomeConversion } from '../../data/calculations/getHomeConversion';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { useCalculatedSpotOrder } from '../order-screen/useCalculatedSpotOrder';
import { createModifySpotOrderFormStore, getEditedOrder } from './modifySpotOrderFormStore';
import { PendingOrderForm, type PendingOrderScreenProps } from './PendingOrderForm';

export type ModifyOrderProps = PendingOrderScreenProps & { orderId: string };

/** Screen for modifying or cancelling a pending spot order. */
export function ModifyOrder({ orderId, onDisplayOrderErrorModal, ...screen }: ModifyOrderProps) {
  const { order, isGone, fallbackProps, reload, refetchRecord } = usePolledOrder(orderId);
  if (!order)
    return <FormFallbackScreen {...fallbackProps} title="modify" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <ModifyOrderForm
      {...screen}
      order={order}
      isGone={isGone}
      refetchRecord={refetchRecord}
      onDisplayOrderErrorModal={(reason) => {
        // The order is reloaded because an error can mean that it has changed or been filled in
        // the meantime.
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}

/**
 * Follows the return type of the order hook, without the undefined that it has before loading.
 */
type Order = NonNullable<ReturnType<typeof useOrderData>['data']>;

/** Returns the cash that a buy order reserves, in the account's currency. Returns 0 for sell orders. */
function useCashReservedByOrder({ side, type, price, quantity, instrument }: Order): number {
  const { currency } = useAccount();
  const conversion = getHomeConversion(useHomeConversion(instrument.id), instrument.profitCurrency, currency);
  // Bid and offer are both set to the price of the order, so the estimate doesn't move with the
  // market price of the coin.
  const { estimatedTotal } = calculateSpotOrderEstimates({
    volume: quantity,
    orderType: type,
    side,
    price,
    bid: price,
    offer: price,
    contractSize: instrument.contractSize,
    instrumentCommissionPercent: instrument.commission,
    homeRate: getHomeRate(side, conversion),
  });
  // The hooks above run for sell orders, too, because React needs the same hooks in every render.
  // Only the result depends on the side. An estimate that isn't available yet counts as 0.
  return isSideBuy(side) ? (estimatedTotal ?? 0) : 0;
}

function ModifyOrderForm({
  order,
  ...screen
}: PendingOrderScreenProps & { order: Order; isGone: boolean; refetchRecord: RefetchRecord }) {
  const { instrument } = order;
  const [formStore$] = useState(createModifySpotOrderFormStore);
  const input = getEditedOrder(useStore(formStore$), order);
  const { data: position } = usePortfolioPositionByInstrumentQuery(instrument.id);
  // Only the long part of the position counts as held coins. Without one, the quantity is 0.
  const heldQuantity = position?.data?.long?.quantity ?? 0;
  // Uses the edited side, not the saved one, because the user can switch sides in this form. After
  // a switch from buy to sell, the reservations of sell orders are loaded.
  const { data: reservedQuantity = 0 } = useReservedFromPendingOrdersQuery(instrument.id, input.side);
  // The reserved cash comes from the saved `order`, not from `input`. It is what the order ties up
  // now, so it must not grow or shrink while the user types.
  const calculatedOrder = useCalculatedSpotOrder(input, instrument, {
    quantity: heldQuantity,
    reservedByThisOrder: useCashReservedByOrder(order),
  });
  // The calculation is done locally, so `getLatestOrder` has nothing to wait for and resolves to
  // the result of this render.
  return (
    <PendingOrderForm
      {...screen}
      formStore$={formStore$}
      order={order}
      instrument={instrument}
      calculatedOrder={calculatedOrder}
      getLatestOrder={async () => calculatedOrder}
      heldQuantity={heldQuantity}
      reservedQuantity={reservedQuantity}
      card={<HoldingAmountCard instrument={instrument} />}
      canChangeSide
    />
  );
}
