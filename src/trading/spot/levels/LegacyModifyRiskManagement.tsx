import { useState } from 'react';
import { convertDirectionToType, type Side } from '../../data/enumerations/conversions';
import { type TradeDirection } from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { useBooksUpdate, useQuery } from '../../data/graphql/hooks';
import { type TicketBook } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { Missing } from '../../order-entry/modify-screen/Missing';
import { useServerRecord } from '../../order-entry/modify-screen/useServerRecord';
import { useServerOrder } from '../../order-entry/validation/useServerOrder';
import { serverLevels } from '../../risk-management/levels/serverLevels';
import { ServerHoldingCard } from '../order-screen/ServerHoldingCard';
import { useTicketValidations } from '../order-screen/useTicketValidations';
import { ticketOf } from '../ticket/spotDocuments';
import { HoldingLevels } from './HoldingLevels';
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

export const riskManagementSubscription = ticketOf(
  'Spot_RiskManagement_TicketSubscription',
  `
      orderQuantityField { errorMessage valid allowedRange { min max } }
      takeProfitPriceField { value valid errorMessage allowedValue }
      takeProfitProfitField { value valid errorMessage }
      stopLossPriceField { value valid errorMessage allowedValue }
      stopLossProfitField { value valid errorMessage }
  `,
);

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

/** Sets or removes the levels of a holding; the GraphQL service works them out. */
export function LegacyModifyRiskManagement({ tradeId, ...screen }: ModifyRiskManagementProps) {
  const { record, isGone, missing, readAgain } = useServerRecord(tradeQuery, tradeId, ({ trade }) => trade);
  if (record) return <Form {...screen} record={record} isGone={isGone} readAgain={readAgain} />;
  return (
    <Missing
      {...missing}
      title="risk_management"
      goneText="trade_gone"
      onNavigationGoBack={screen.onNavigationGoBack}
    />
  );
}

type FormProps = Omit<ModifyRiskManagementProps, 'tradeId'> & {
  record: Holding;
  isGone: boolean;
  readAgain: () => void;
};

function Form({ record, isGone, readAgain, onDisplayOrderErrorModal, ...screen }: FormProps) {
  const { direction, quantity, instrument } = record;
  const { symbol, name, book } = instrument;
  useBooksUpdate(symbol);
  const { data } = useQuery(pendingOrdersQuery);
  const ticket = useServerTicket(riskManagementSubscription);
  const [engine] = useState(() => serverLevels(ticket, ['PRICE', 'PROFIT']));
  const { judge, answer } = useServerOrder(
    ticket,
    { symbol, type: 'MARKET', side: convertDirectionToType(direction), quantity },
    ['volume'],
  );
  const { volumeValidationMessage } = useTicketValidations({ unitToCurrencyUnitField: answer?.orderQuantityField });
  return (
    <HoldingLevels
      {...screen}
      trade={record}
      instrument={{ id: symbol, name, displayPrecision: book.displayPrecision, isPriceDelayed: false }}
      isGone={isGone}
      isOnSale={Boolean(
        data?.pendingOrders?.some((order) => order.instrument?.symbol === symbol && order.side === 'SELL'),
      )}
      card={<ServerHoldingCard symbol={symbol} name={name} />}
      engine={engine}
      quantityMessage={volumeValidationMessage}
      judge={judge}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
