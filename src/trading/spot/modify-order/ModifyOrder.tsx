import { useState } from 'react';
import { useStore } from 'zustand';
import { useAccount } from '../../data/account/AccountProvider';
import { homeRateFor } from '../../data/calculations/marginOrder';
import { isSideBuy } from '../../data/calculations/orderUtilities';
import { calculateSpotOrderEstimates } from '../../data/calculations/spotOrder';
import { usePortfolioPositionByInstrumentQuery } from '../../data/portfolio/useOpenPositions';
import { type useOrderData, useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { useHomeConversion } from '../../data/prices/usePrices';
import { Missing } from '../../order-entry/modify-screen/Missing';
import { type LookAgain } from '../../order-entry/modify-screen/useLookAgain';
import { useWatchedOrder } from '../../order-entry/modify-screen/useWatchedOrder';
import { conversionOf } from '../../data/calculations/conversionOf';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { useSpotOrder } from '../order-screen/useSpotOrder';
import { createModifyForm, typedOrder } from './modifyForm';
import { PendingOrderForm, type PendingOrderSheets } from './PendingOrderForm';

export type ModifyOrderProps = PendingOrderSheets & { orderId: string };

/** Changes a pending order for coins, or takes it back. */
export function ModifyOrder({ orderId, onDisplayOrderErrorModal, ...screen }: ModifyOrderProps) {
  const { order, isGone, missing, readAgain, lookAgain } = useWatchedOrder(orderId);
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

type Order = NonNullable<ReturnType<typeof useOrderData>['data']>;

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

function Form({ order, ...screen }: PendingOrderSheets & { order: Order; isGone: boolean; lookAgain: LookAgain }) {
  const { instrument } = order;
  const [formStore$] = useState(createModifyForm);
  const input = typedOrder(useStore(formStore$), order);
  const { data: position } = usePortfolioPositionByInstrumentQuery(instrument.id);
  const held = position?.data?.long?.quantity ?? 0;
  const { data: reserved = 0 } = useReservedFromPendingOrdersQuery(instrument.id, input.side);
  const figures = useSpotOrder(input, instrument, { quantity: held, ownReserve: useOwnReserve(order) });
  return (
    <PendingOrderForm
      {...screen}
      formStore$={formStore$}
      order={order}
      instrument={instrument}
      figures={figures}
      settle={async () => figures}
      held={held}
      reserved={reserved}
      card={<HoldingAmountCard instrument={instrument} />}
      canChangeSide
    />
  );
}
