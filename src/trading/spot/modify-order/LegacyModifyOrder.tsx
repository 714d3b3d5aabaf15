/*
 * Loads a pending order by its id and lets the user modify or cancel it, with the service
 * calculating the edited order. The edits live in a form store and are combined with the loaded
 * order to give the input for the server ticket. The calculated order that comes back loses its
 * coin and cash checks before it reaches `PendingOrderForm`. The holding is loaded separately and
 * supplies the held and reserved quantities and the card.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import {
  convertPendingOrderToPembloType,
  type OrderType,
  type Side,
  SideToPembloSide,
} from '../../data/enumerations/conversions';
import { graphql } from '../../data/graphql/documents';
import { useBooksUpdate } from '../../data/graphql/hooks';
import { type TicketBook } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { FormFallbackScreen } from '../../order-entry/modify-screen/FormFallbackScreen';
import { useGraphQLRecord } from '../../order-entry/modify-screen/useGraphQLRecord';
import { AmountCard } from '../order-screen/HoldingAmountCard';
import { useServerHolding } from '../order-screen/useServerHolding';
import { useServerCalculatedSpotOrder } from '../order-screen/useServerCalculatedSpotOrder';
import { type CalculatedSpotOrder } from '../order-screen/useCalculatedSpotOrder';
import { modifyOrderSubscription } from '../ticket/spotTicketGraphQLDocuments';
import { createModifySpotOrderFormStore, getEditedOrder } from './modifySpotOrderFormStore';
import { type ModifyOrderProps } from './ModifyOrder';
import { PendingOrderForm } from './PendingOrderForm';

type Order = {
  id: string;
  expiryTime: number | null;
  side: Side;
  quantity: number;
  type: OrderType;
  price: number;
  instrument: {
    symbol: string;
    name: string;
    currency: string;
    /** Added to the expiry time of an order, in milliseconds. */
    expirationTimeOffset: number | null;
    book: TicketBook;
  };
};

/**
 * `takeProfit` and `stopLoss` are selected but not declared in `Order`, so TypeScript rejects
 * reading them from the record until the type has them.
 */
export const pendingOrderQuery = graphql<{ pendingOrder: Order | null }, { id: string }>(`
  query Spot_ModifyOrder_PendingOrderQuery($id: ID!) {
    pendingOrder(id: $id) {
      id
      expiryTime
      side
      stopLoss
      takeProfit
      quantity
      type
      price
      instrument {
        symbol
        name
        currency
        expirationTimeOffset
        book {
          symbol
          displayPrecision
          top {
            symbol
            bid
            offer
            dailyHigh
            dailyLow
          }
          dailyPriceChanges {
            percentage
            dailyPriceMovement
          }
        }
      }
    }
  }
`);

/** Screen for modifying or cancelling a pending spot order, with data from the GraphQL service. */
export function LegacyModifyOrder({ orderId, ...screen }: ModifyOrderProps) {
  const { record, isGone, fallbackProps, reload } = useGraphQLRecord(
    pendingOrderQuery,
    orderId,
    ({ pendingOrder }) => pendingOrder,
  );
  // The form is a component of its own because its hooks need a loaded record, and hooks can't
  // follow a conditional return.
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

/**
 * `valid` is null rather than true or false, so a check that was dropped reads neither as passed
 * nor as failed.
 */
const notValidated = { valid: null, message: '' };

/**
 * The service treats the coins or cash that this order already reserves as unavailable, so only its price validation is
 * correct.
 */
const keepOnlyPriceValidation = (calculatedOrder: CalculatedSpotOrder): CalculatedSpotOrder => ({
  ...calculatedOrder,
  checks: { coins: notValidated, cash: notValidated, price: calculatedOrder.checks.price },
});

type LegacyModifyOrderFormProps = Omit<ModifyOrderProps, 'orderId'> & {
  record: Order;
  isGone: boolean;
  reload: () => void;
};

function LegacyModifyOrderForm({
  record,
  isGone,
  reload,
  onDisplayOrderErrorModal,
  ...screen
}: LegacyModifyOrderFormProps) {
  const { symbol, name, expirationTimeOffset, book } = record.instrument;
  useBooksUpdate(symbol);
  // The service's names for side and type are replaced with the enumerations that the form uses.
  // The other fields stay as loaded, including `price` and `quantity`.
  const order = {
    ...record,
    side: SideToPembloSide[record.side],
    type: convertPendingOrderToPembloType(record.type),
  };
  // React calls the passed function once for each mounted form. Edits therefore survive new
  // renders, for example after a reload of the record, and two open forms don't share a store.
  const [formStore$] = useState(createModifySpotOrderFormStore);
  // Subscribing to the whole store renders the form again after each edit, which gives the ticket
  // hook below the new input.
  const input = getEditedOrder(useStore(formStore$), order);
  const ticket = useServerTicket(modifyOrderSubscription);
  // `book.top` can be null, but the hook gets undefined in that case.
  const { latestTicket, calculatedOrder, getLatestOrder } = useServerCalculatedSpotOrder(
    ticket,
    symbol,
    input,
    book.top ?? undefined,
  );
  const { holding } = useServerHolding(symbol);
  // Until the holding has loaded, both quantities are 0 and the card is left out. The same happens
  // if the account has no holding of this coin.
  return (
    <PendingOrderForm
      {...screen}
      formStore$={formStore$}
      order={order}
      instrument={{
        id: symbol,
        name,
        displayPrecision: book.displayPrecision,
        minTradeSize: latestTicket?.minTradeSize ?? undefined,
        isPriceDelayed: false,
      }}
      calculatedOrder={keepOnlyPriceValidation(calculatedOrder)}
      getLatestOrder={async () => {
        // The order that is fetched on demand needs the same treatment as the rendered one.
        // Otherwise the cash or coins that this order reserves itself could make its own
        // modification fail. A missing result is passed on unchanged.
        const latestOrder = await getLatestOrder();
        return latestOrder && keepOnlyPriceValidation(latestOrder);
      }}
      isGone={isGone}
      heldQuantity={holding?.quantity ?? 0}
      reservedQuantity={holding?.reservedAssets ?? 0}
      card={holding && <AmountCard name={name} quantity={holding.quantity} value={holding.totalValue} />}
      expirationTimeOffset={expirationTimeOffset ?? undefined}
      onDisplayOrderErrorModal={(reason) => {
        // Starts the reload first, so that the form can catch up with the service while the error
        // is displayed.
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
