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
import { Missing } from '../../order-entry/modify-screen/Missing';
import { useServerRecord } from '../../order-entry/modify-screen/useServerRecord';
import { AmountCard } from '../order-screen/HoldingAmountCard';
import { useServerHolding } from '../order-screen/useServerHolding';
import { useServerSpotOrder } from '../order-screen/useServerSpotOrder';
import { type SpotFigures } from '../order-screen/useSpotOrder';
import { modifyOrderSubscription } from '../ticket/spotDocuments';
import { createModifyForm, typedOrder } from './modifyForm';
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
    /** In milliseconds. */
    expirationTimeOffset: number | null;
    book: TicketBook;
  };
};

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

/** Changes a pending order for coins of which the GraphQL service tells, or takes it back. */
export function LegacyModifyOrder({ orderId, ...screen }: ModifyOrderProps) {
  const { record, isGone, missing, readAgain } = useServerRecord(
    pendingOrderQuery,
    orderId,
    ({ pendingOrder }) => pendingOrder,
  );
  if (record) return <Form {...screen} record={record} isGone={isGone} readAgain={readAgain} />;
  return <Missing {...missing} title="modify" goneText="order_gone" onNavigationGoBack={screen.onNavigationGoBack} />;
}

const unjudged = { valid: null, message: '' };

/** The service doesn't know what this very order holds back, so only what it says of the price counts. */
const judgedByPrice = (figures: SpotFigures): SpotFigures => ({
  ...figures,
  checks: { coins: unjudged, cash: unjudged, price: figures.checks.price },
});

type FormProps = Omit<ModifyOrderProps, 'orderId'> & { record: Order; isGone: boolean; readAgain: () => void };

function Form({ record, isGone, readAgain, onDisplayOrderErrorModal, ...screen }: FormProps) {
  const { symbol, name, expirationTimeOffset, book } = record.instrument;
  useBooksUpdate(symbol);
  const order = {
    ...record,
    side: SideToPembloSide[record.side],
    type: convertPendingOrderToPembloType(record.type),
  };
  const [formStore$] = useState(createModifyForm);
  const input = typedOrder(useStore(formStore$), order);
  const ticket = useServerTicket(modifyOrderSubscription);
  const { answer, figures, settle } = useServerSpotOrder(ticket, symbol, input, book.top ?? undefined);
  const { holding } = useServerHolding(symbol);
  return (
    <PendingOrderForm
      {...screen}
      formStore$={formStore$}
      order={order}
      instrument={{
        id: symbol,
        name,
        displayPrecision: book.displayPrecision,
        minTradeSize: answer?.minTradeSize ?? undefined,
        isPriceDelayed: false,
      }}
      figures={judgedByPrice(figures)}
      settle={async () => {
        const settled = await settle();
        return settled && judgedByPrice(settled);
      }}
      isGone={isGone}
      held={holding?.quantity ?? 0}
      reserved={holding?.reservedAssets ?? 0}
      card={holding && <AmountCard name={name} quantity={holding.quantity} value={holding.totalValue} />}
      expirationTimeOffset={expirationTimeOffset ?? undefined}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
