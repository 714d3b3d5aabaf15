/*
 * Shows an open trade from the GraphQL service in the same `ModifyTradeForm` that
 * `ModifyTradeComponent` uses. The outer component loads the record and shows a fallback until
 * there is one. The inner component then passes the trade's id and symbol to the update hooks, and
 * sets up the server ticket, the level engine and the validation that the form needs. A record can
 * still be on screen after the trade is gone; `isGone` then turns off the form's buttons while the
 * user's input stays visible.
 */
import { useState } from 'react';
import { OrderType, QuantityUnit } from '~/design-system';
import { OrderHeader } from '../../components/order-header/OrderHeader';
import { VintageTradeSummary } from '../../components/trade-summary/VintageTradeSummary';
import { convertDirectionToType, PembloOrderTypeToOrderType } from '../../data/enumerations/conversions';
import {
  type FillType,
  PriceMovementToPembloPriceMovement,
  type TradeDirection,
  TradeDirectionToPembloSide,
} from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { useBooksUpdate, useTradesUpdate } from '../../data/graphql/hooks';
import { type TicketBook } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { createServerLevelEngine } from '../../risk-management/levels/createServerLevelEngine';
import { FormFallbackScreen } from '../modify-screen/FormFallbackScreen';
import { useGraphQLRecord } from '../modify-screen/useGraphQLRecord';
import { ticketSubscription } from '../ticket/ticketGraphQLDocuments';
import { useServerOrderValidation } from '../validation/useServerOrderValidation';
import { type ModifyTradeProps } from './ModifyTrade';
import { ModifyTradeForm } from './ModifyTradeForm';

/**
 * Written by hand to match the fields that `tradeQuery` selects. The query takes its result type
 * from here and not from its text, so a field that is renamed or removed in one place has to be
 * changed in the other too.
 */
type Trade = {
  id: string;
  direction: TradeDirection;
  price: number;
  quantity: number;
  profitLoss: number;
  profitLossPips: number;
  profitLossPercentage: number;
  takeProfit: number | null;
  stopLoss: number | null;
  /**
   * Both null and 0 reach the summary as undefined, because the form below passes `marginUsed ||
   * undefined`.
   */
  marginUsed: number | null;
  currentPrice: number;
  instrument: {
    symbol: string;
    name: string;
    fillType: FillType;
    book: TicketBook & { minTradeSize: number; marketOpen: boolean };
  };
};

/**
 * The `null` in the result type matters: `useGraphQLRecord` reads a null trade as one that no
 * longer exists, while undefined only means that nothing has been loaded yet.
 */
const tradeQuery = graphql<{ trade: Trade | null }, { id: string }>(`
  query Margin_ModifyTrade_TradeQuery($id: ID!) {
    trade(id: $id) {
      id
      direction
      price
      quantity
      profitLoss
      profitLossPips
      profitLossPercentage
      takeProfit
      stopLoss
      marginUsed
      currentPrice
      instrument {
        symbol
        name
        fillType
        expirationTimeOffset
        book {
          minTradeSize
          symbol
          displayPrecision
          marketOpen
          top {
            symbol
            bid
            offer
            dailyLow
            dailyHigh
            dailyOpen
            dailyClose
            last
            priceMovement
            spread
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

/** Screen for closing an open trade or changing its take profit and stop loss, backed by the GraphQL service. */
export function LegacyModifyTrade({ tradeId, ...screen }: ModifyTradeProps) {
  const { record, isGone, fallbackProps, reload } = useGraphQLRecord(tradeQuery, tradeId, ({ trade }) => trade);
  // The form is a separate component because its hooks need the id and symbol of a loaded trade
  // and can't be called conditionally. `record` falls back to the last known row, so a trade that
  // disappears during editing doesn't unmount the form.
  if (record) return <LegacyModifyTradeForm {...screen} record={record} isGone={isGone} reload={reload} />;
  return (
    <FormFallbackScreen
      {...fallbackProps}
      title="modify_trade"
      notFoundMessageKey="trade_gone"
      onNavigationGoBack={screen.onNavigationGoBack}
    />
  );
}

type LegacyModifyTradeFormProps = Omit<ModifyTradeProps, 'tradeId'> & {
  record: Trade;
  isGone: boolean;
  reload: () => void;
};

function LegacyModifyTradeForm({
  record,
  isGone,
  reload,
  onDisplayOrderErrorModal,
  onDisplayInstrumentInfoModal,
  ...form
}: LegacyModifyTradeFormProps) {
  const { id, direction, price, quantity, marginUsed, instrument } = record;
  const { symbol, name, fillType, book } = instrument;
  const { displayPrecision, minTradeSize, dailyPriceChanges } = book;
  useTradesUpdate(id);
  useBooksUpdate(symbol);

  const ticket = useServerTicket(ticketSubscription);
  // The initializer runs on the first render only, so the form receives the same engine, built
  // with that render's ticket, for as long as it is mounted.
  const [engine] = useState(() => createServerLevelEngine(ticket, ['PIPS', 'PRICE', 'PROFIT', 'BALANCE']));
  // An open trade has no order type of its own, so it is validated as a market order for its full
  // quantity, on the side that matches its direction.
  const { latestTicket, tradeValue, validateOrder } = useServerOrderValidation(
    ticket,
    { symbol, type: PembloOrderTypeToOrderType[OrderType.Market], side: convertDirectionToType(direction), quantity },
    [],
  );
  // Until the first ticket arrives, `isWaiting` disables both buttons, and the market counts as
  // open so that the close button doesn't claim otherwise. The single fill type is wrapped in a
  // list because the shared form expects the list that the other back end provides.
  return (
    <ModifyTradeForm
      {...form}
      trade={{
        trade: record,
        instrument: { id: symbol, name, displayPrecision, minTradeSize, fillType: [fillType] },
      }}
      isGone={isGone}
      isWaiting={!latestTicket}
      isMarketOpen={latestTicket?.instrument?.book.marketOpen ?? true}
      validateOrder={validateOrder}
      tradeValue={tradeValue}
      engine={engine}
      onDisplayOrderErrorModal={(reason) => {
        // The trade may have changed or been closed, which could be why the request failed. The
        // reload isn't awaited, so the error is shown without delay.
        reload();
        onDisplayOrderErrorModal(reason);
      }}
      header={
        <OrderHeader
          symbol={symbol}
          instrumentDisplayName={name}
          isTradeable={book.marketOpen}
          dailyPercentChange={dailyPriceChanges?.percentage}
          dailyPipsChange={dailyPriceChanges?.pips}
          dailyPipsDirection={PriceMovementToPembloPriceMovement[dailyPriceChanges?.dailyPriceMovement ?? 'NONE']}
          onCancelPress={form.onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        <VintageTradeSummary
          {...record}
          id={id}
          symbol={symbol}
          instrumentName={name}
          side={TradeDirectionToPembloSide[direction]}
          quantity={{ type: QuantityUnit.Lots, value: quantity }}
          openPrice={price}
          precision={displayPrecision}
          minTradeSize={minTradeSize}
          marginUsed={marginUsed || undefined}
          hideTrailingStopPrice
        />
      }
    />
  );
}
