/*
 * Loads one trade by its id and lets the user edit its take profit and stop loss, with the GraphQL
 * service doing the calculations. The outer component shows a fallback screen until there is a
 * record, then mounts the form component, whose hooks need the symbol and quantity of that record.
 * A single server ticket is shared by the level engine and the order validation. Pending orders
 * come from a separate query, because an order that sells the same coin rules out these levels.
 */
import { useState } from 'react';
import { convertDirectionToType, type Side } from '../../data/enumerations/conversions';
import { type TradeDirection } from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { useBooksUpdate, useQuery } from '../../data/graphql/hooks';
import { type TicketBook } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { FormFallbackScreen } from '../../order-entry/modify-screen/FormFallbackScreen';
import { useGraphQLRecord } from '../../order-entry/modify-screen/useGraphQLRecord';
import { useServerOrderValidation } from '../../order-entry/validation/useServerOrderValidation';
import { createServerLevelEngine } from '../../risk-management/levels/createServerLevelEngine';
import { ServerHoldingCard } from '../order-screen/ServerHoldingCard';
import { useTicketValidations } from '../order-screen/useTicketValidations';
import { createTicketSubscription } from '../ticket/spotTicketGraphQLDocuments';
import { HoldingLevelsForm } from './HoldingLevelsForm';
import { type ModifyRiskManagementProps } from './ModifyRiskManagement';

type Holding = {
  id: string;
  direction: TradeDirection;
  price: number;
  quantity: number;
  takeProfit: number | null;
  stopLoss: number | null;
  instrument: { symbol: string; name: string; book: TicketBook };
};

/**
 * The text selects more than `Holding` declares, for example `profitLoss` and `marginUsed`. To use
 * such a field, add it to the type first. A field that is only in the type would compile but be
 * undefined at runtime.
 */
export const tradeQuery = graphql<{ trade: Holding | null }, { id: string }>(`
  query Spot_ModifyRiskManagement_Trade($id: ID!) {
    trade(id: $id) {
      id
      direction
      price
      quantity
      profitLoss
      takeProfit
      stopLoss
      profitLossPips
      profitLossPercentage
      marginUsed
      unPermittedOrderTypes
      instrument {
        symbol
        name
        book {
          minTradeSize
          symbol
          displayPrecision
          marketOpen
          top {
            symbol
            bid
            offer
            dailyHigh
            dailyLow
          }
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

export const riskManagementSubscription = createTicketSubscription(
  'Spot_RiskManagement_TicketSubscription',
  `
      orderQuantityField { errorMessage valid allowedRange { min max } }
      takeProfitPriceField { value valid errorMessage allowedValue }
      takeProfitProfitField { value valid errorMessage }
      stopLossPriceField { value valid errorMessage allowedValue }
      stopLossProfitField { value valid errorMessage }
  `,
);

/**
 * This loads the pending orders of all coins and both sides. The form picks out the ones that
 * matter.
 */
export const pendingOrdersQuery = graphql<{
  pendingOrders: { id: string; instrument: { symbol: string } | null; side: Side }[] | null;
}>(`
  query Spot_RiskManagement_PendingOrdersQuery {
    pendingOrders {
      id
      instrument {
        symbol
      }
      side
    }
  }
`);

/** Screen for a holding's take profit and stop loss. The GraphQL service calculates them. */
export function LegacyModifyRiskManagement({ tradeId, ...screen }: ModifyRiskManagementProps) {
  const { record, isGone, fallbackProps, reload } = useGraphQLRecord(tradeQuery, tradeId, ({ trade }) => trade);
  // The record alone decides what is shown. If it is still there while `isGone` is true, the form
  // stays open, shows a warning and disables saving, so the user doesn't suddenly lose the screen.
  if (record) return <LegacyHoldingLevelsForm {...screen} record={record} isGone={isGone} reload={reload} />;
  return (
    <FormFallbackScreen
      {...fallbackProps}
      title="risk_management"
      notFoundMessageKey="trade_gone"
      onNavigationGoBack={screen.onNavigationGoBack}
    />
  );
}

type LegacyHoldingLevelsFormProps = Omit<ModifyRiskManagementProps, 'tradeId'> & {
  record: Holding;
  isGone: boolean;
  reload: () => void;
};

function LegacyHoldingLevelsForm({
  record,
  isGone,
  reload,
  onDisplayOrderErrorModal,
  ...screen
}: LegacyHoldingLevelsFormProps) {
  const { direction, quantity, instrument } = record;
  const { symbol, name, book } = instrument;
  useBooksUpdate(symbol);
  const { data } = useQuery(pendingOrdersQuery);
  const ticket = useServerTicket(riskManagementSubscription);
  // The initializer runs once for each mounted form, so the engine stays the same across renders
  // and keeps the ticket of the first render. Creating it directly in the body would hand a new
  // engine to the form on every render.
  const [engine] = useState(() => createServerLevelEngine(ticket, ['PRICE', 'PROFIT']));
  // The levels belong to a holding that exists already, so the validation describes it as a market
  // order with the side and full quantity of the trade. The quantity can't be edited here.
  const { validateOrder, latestTicket } = useServerOrderValidation(
    ticket,
    { symbol, type: 'MARKET', side: convertDirectionToType(direction), quantity },
    ['volume'],
  );
  // Before the first ticket arrives, the field is undefined.
  const { volumeValidationMessage } = useTicketValidations({
    unitToCurrencyUnitField: latestTicket?.orderQuantityField,
  });
  // Only a pending sell order for this very coin counts: a buy order for it, or a sell order for
  // another coin, leaves the flag false. It is also false until the pending orders have loaded.
  return (
    <HoldingLevelsForm
      {...screen}
      trade={record}
      instrument={{ id: symbol, name, displayPrecision: book.displayPrecision, isPriceDelayed: false }}
      isGone={isGone}
      hasPendingSellOrder={Boolean(
        data?.pendingOrders?.some((order) => order.instrument?.symbol === symbol && order.side === 'SELL'),
      )}
      card={<ServerHoldingCard symbol={symbol} name={name} />}
      engine={engine}
      quantityMessage={volumeValidationMessage}
      validateOrder={validateOrder}
      onDisplayOrderErrorModal={(reason) => {
        // Starts reloading the trade before the error is reported, since the failure may mean that
        // the shown record is outdated.
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
