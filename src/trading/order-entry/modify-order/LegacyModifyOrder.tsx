/*
 * Loads a pending order over GraphQL and wires it to the shared ModifyOrderForm. LegacyModifyOrder
 * shows a fallback until there is a record, then mounts LegacyModifyOrderForm, which reshapes the
 * record into the order the form expects. One server ticket feeds both the level engine and the
 * order validation, while the form store holds the user's edits. The edited price read from that
 * store flows into validation and the summary. Enumerations are converted on the way in, and back
 * again for the validation.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { QuantityUnit } from '~/design-system';
import { OrderHeader } from '../../components/order-header/OrderHeader';
import { OrderSummary } from '../../components/order-summary/OrderSummary';
import {
  convertPendingOrderToPembloType,
  type OrderType,
  PembloOrderTypeToOrderType,
  PembloSideToSide,
  type Side,
  SideToPembloSide,
} from '../../data/enumerations/conversions';
import { PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { useBooksUpdate, usePendingOrdersUpdate } from '../../data/graphql/hooks';
import { type TicketBook } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { createServerLevelEngine } from '../../risk-management/levels/createServerLevelEngine';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { FormFallbackScreen } from '../modify-screen/FormFallbackScreen';
import { useGraphQLRecord } from '../modify-screen/useGraphQLRecord';
import { ticketSubscription } from '../ticket/ticketGraphQLDocuments';
import { useServerOrderValidation } from '../validation/useServerOrderValidation';
import { type ModifyOrderProps } from './ModifyOrder';
import { ModifyOrderForm } from './ModifyOrderForm';
import { createModifyOrderFormStore, getEditedPrice } from './modifyOrderFormStore';

/**
 * Has to be kept in step with the query's selection by hand: graphql takes it as a type argument,
 * so the compiler doesn't compare the two.
 */
type PendingOrder = {
  id: string;
  distanceFromCurrentPrice: number | null;
  expiryTime: number | null;
  side: Side;
  stopLoss: number | null;
  takeProfit: number | null;
  quantity: number;
  type: OrderType;
  price: number;
  currentPrice: number | null;
  instrument: {
    symbol: string;
    name: string;
    /** Offset added to the expiry time, in milliseconds. */
    expirationTimeOffset: number | null;
    book: Omit<TicketBook, 'top'> & { minTradeSize: number; marketOpen: boolean };
  };
};

const pendingOrderQuery = graphql<{ pendingOrder: PendingOrder | null }, { id: string }>(`
  query Margin_ModifyOrder_PendingOrderQuery($id: ID!) {
    pendingOrder(id: $id) {
      id
      distanceFromCurrentPrice
      expiryTime
      side
      stopLoss
      takeProfit
      quantity
      type
      price
      currentPrice
      instrument {
        symbol
        name
        expirationTimeOffset
        currency
        book {
          minTradeSize
          symbol
          displayPrecision
          marketOpen
          dailyPriceChanges {
            pips
            percentage
            dailyPriceMovement
          }
        }
      }
    }
  }
`);

/** Screen for modifying or cancelling a pending order, backed by the GraphQL service. */
export function LegacyModifyOrder({ orderId, ...screen }: ModifyOrderProps) {
  const { record, isGone, fallbackProps, reload } = useGraphQLRecord(
    pendingOrderQuery,
    orderId,
    ({ pendingOrder }) => pendingOrder,
  );
  // A record wins over isGone: the form stays up with its record when the order has gone, and gets
  // isGone to act on. The fallback is only for having no record.
  if (record) return <LegacyModifyOrderForm {...screen} record={record} isGone={isGone} reload={reload} />;
  return (
    <FormFallbackScreen
      {...fallbackProps}
      title="modify"
      notFoundMessageKey="order_gone"
      onNavigationGoBack={screen.onNavigationGoBack}
    />
  );
}

type LegacyModifyOrderFormProps = Omit<ModifyOrderProps, 'orderId'> & {
  record: PendingOrder;
  isGone: boolean;
  reload: () => void;
};

function LegacyModifyOrderForm({
  record,
  isGone,
  reload,
  onDisplayOrderErrorModal,
  onDisplayInstrumentInfoModal,
  ...form
}: LegacyModifyOrderFormProps) {
  const { id, price: originalPrice, quantity, expiryTime, takeProfit, stopLoss, currentPrice } = record;
  const { symbol, name, expirationTimeOffset, book } = record.instrument;
  const { displayPrecision, minTradeSize, dailyPriceChanges } = book;
  usePendingOrdersUpdate(id);
  useBooksUpdate(symbol);

  // Rebuilt from the record on each render, so reloaded data shows through while edits stay in the
  // form store. The instrument's id here is its symbol.
  const order = {
    id,
    quantity,
    price: originalPrice,
    side: SideToPembloSide[record.side],
    type: convertPendingOrderToPembloType(record.type),
    expiryTime,
    takeProfit,
    stopLoss,
    instrument: { id: symbol, name, displayPrecision, minTradeSize },
  };
  // The function itself is passed, so React calls it for the first render only and edits survive
  // later ones.
  const [formStore$] = useState(createModifyOrderFormStore);
  const price = useStore(formStore$, (state) => getEditedPrice(state, order));
  // A level of null or 0 counts as absent here.
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });
  const ticket = useServerTicket(ticketSubscription);
  // The engine keeps the ticket object of the first render, because the initializer doesn't run
  // again.
  const [engine] = useState(() => createServerLevelEngine(ticket, ['PIPS', 'PRICE', 'PROFIT', 'BALANCE']));
  // Uses the price being edited, not the original one, and turns type and side back into the
  // service's enumerations. Only price is listed as a field, since the quantity can't be changed
  // on this screen.
  const validatedOrder = useServerOrderValidation(
    ticket,
    { symbol, type: PembloOrderTypeToOrderType[order.type], side: PembloSideToSide[order.side], quantity, price },
    ['price'],
  );
  // Where a prop is optional, null from the service becomes undefined; ?? leaves a 0 as it is.
  return (
    <ModifyOrderForm
      {...form}
      order={order}
      expirationTimeOffset={expirationTimeOffset ?? undefined}
      isGone={isGone}
      formStore$={formStore$}
      validatedOrder={validatedOrder}
      currentPrice={currentPrice ?? undefined}
      showsLevels={riskManagementVisiblity}
      onShowLevels={setRiskManagementVisibility}
      engine={engine}
      onDisplayOrderErrorModal={(reason) => {
        // Runs before the error is shown, whatever the reason, since a failure may mean that the
        // record on screen is out of date.
        reload();
        onDisplayOrderErrorModal(reason);
      }}
      header={
        <OrderHeader
          symbol={symbol}
          instrumentDisplayName={name}
          isTradeable
          dailyPercentChange={dailyPriceChanges?.percentage}
          dailyPipsChange={dailyPriceChanges?.pips}
          dailyPipsDirection={PriceMovementToPembloPriceMovement[dailyPriceChanges?.dailyPriceMovement ?? 'NONE']}
          onCancelPress={form.onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        <OrderSummary
          id={id}
          symbol={symbol}
          instrumentName={name}
          side={order.side}
          orderType={order.type}
          quantity={{ type: QuantityUnit.Lots, value: quantity }}
          minTradeSize={minTradeSize}
          entryPrice={price ?? 0}
          currentPrice={currentPrice ?? undefined}
          distance={record.distanceFromCurrentPrice ?? undefined}
          takeProfitPrice={takeProfit}
          stopLossPrice={stopLoss}
          expiryDate={expiryTime}
          precision={displayPrecision}
          hideTrailingStopPrice
        />
      }
    />
  );
}
