/*
 * Loads an instrument and then shows an order form whose validation comes from the server.
 * `LegacyTicket` handles loading and errors, and `LegacyTicketForm` mounts only when the
 * instrument is there. The form keeps the user's input in a store, sends it to
 * `useServerOrderValidation` and gets back the validated order and the latest ticket. These are
 * combined with prices from the instrument query into the `source` that `OlderTicket` displays.
 * The same server ticket also backs the engine for the risk levels.
 */
import { useState } from 'react';
import { Side } from '~/design-system';
import { OrderHeader } from '../../components/order-header/OrderHeader';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { PembloOrderTypeToOrderType, PembloSideToSide } from '../../data/enumerations/conversions';
import { Cfds, PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { useQuery } from '../../data/graphql/hooks';
import { type Ticket } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { createServerLevelEngine } from '../../risk-management/levels/createServerLevelEngine';
import { FormFallbackScreen } from '../modify-screen/FormFallbackScreen';
import { useServerOrderValidation } from '../validation/useServerOrderValidation';
import { OlderTicket } from './OlderTicket';
import { type TicketProps } from './Ticket';
import { createTicketFormStore, useTicketOrder } from './TicketFormState';
import { instrumentsQuery, type TicketInstrumentRow, ticketSubscription, userQuery } from './ticketGraphQLDocuments';

/** Ticket in the older design, with values calculated by the GraphQL service. */
export function LegacyTicket(props: TicketProps) {
  const { symbol, onNavigationGoBack } = props;
  const { data, previousData, error, loading, refetch } = useQuery(instrumentsQuery, { variables: { symbol } });
  // The previous result fills in while there is no current one. Without it, the form would unmount
  // during a reload and lose its store and the user's input.
  const [instrument] = (data ?? previousData)?.instruments ?? [];
  if (instrument) return <LegacyTicketForm {...props} instrument={instrument} />;
  return (
    <FormFallbackScreen
      title="ticket"
      error={error}
      isFetching={loading}
      onRetry={() => void refetch()}
      onNavigationGoBack={onNavigationGoBack}
    />
  );
}

const levelFields = ['PIPS', 'PRICE', 'PROFIT', 'BALANCE'] as const;

/** Whether the account may only close positions in this share CFD. */
function isCloseOnlyShareCfd(symbol: string, { unPermittedOrderTypes }: Ticket = {}) {
  const isNotPermitted = (type: 'CONDITIONALSHARECFDS' | 'CONDITIONALSHARECFDSALL') =>
    unPermittedOrderTypes?.includes(type);
  return (
    (isNotPermitted('CONDITIONALSHARECFDS') && symbol.includes(Cfds.US)) ||
    (isNotPermitted('CONDITIONALSHARECFDSALL') && symbol.includes(Cfds.ALL))
  );
}

function LegacyTicketForm(props: TicketProps & { instrument: TicketInstrumentRow }) {
  const { symbol, name, side = Side.Buy, instrument } = props;
  const { displayPrecision, pipLocation, minTradeSize, top, dailyPriceChanges } = instrument.book;
  const closeOnly = useQuery(userQuery).data?.user?.closeOnly;
  // Created once for each mounted form. A later change of the `side` prop doesn't reset the store.
  const [formStore$] = useState(() => createTicketFormStore(side));
  const ticket = useServerTicket(ticketSubscription);
  // The engine has to stay the same object between renders, hence the state without a setter. The
  // spread turns the readonly tuple into a mutable array.
  const [engine] = useState(() => createServerLevelEngine(ticket, [...levelFields]));

  // Until the user selects a side, the `side` prop is used, or buy without one, so validation and
  // the market price have a direction from the start.
  const { selectedSide = side, selectedOrderType, amount = 0, price } = useTicketOrder(formStore$);
  // A market order is sent without a price, even if the form still holds one from another order
  // type.
  const { latestTicket, ...validatedOrder } = useServerOrderValidation(
    ticket,
    {
      symbol,
      type: PembloOrderTypeToOrderType[selectedOrderType],
      side: PembloSideToSide[selectedSide],
      quantity: amount,
      price: isMarketOrder(selectedOrderType) ? undefined : price,
    },
    ['volume', 'price'],
  );
  const isMarketOpen = latestTicket?.instrument?.book.marketOpen;
  // Without a quote, the prices fall back to 0.
  const { bid = 0, offer = 0, spread, dailyLow = 0, dailyHigh = 0 } = top ?? {};
  // The first matching reason wins, with the restriction on the whole account before the closed
  // market. The market only counts as closed once a ticket has arrived, because `isMarketOpen` is
  // undefined until then and would look the same as closed.
  const getUnavailableReason = () => {
    if (closeOnly) return 'only_close_modified_allowed';
    if (latestTicket && !isMarketOpen) return 'submit_market_closed';
    return isCloseOnlyShareCfd(symbol, latestTicket) ? 'only_close_modified_allowed' : undefined;
  };
  // A buy order is priced at the offer and a sell order at the bid: with 1.10 bid and 1.12
  // offered, buying shows 1.12. `isWaiting` stays true until the server has delivered its first
  // ticket.
  return (
    <OlderTicket
      {...props}
      formStore$={formStore$}
      header={
        <OrderHeader
          symbol={symbol}
          instrumentDisplayName={formatLongName(name)}
          isTradeable
          dailyPercentChange={dailyPriceChanges?.percentage}
          dailyPipsChange={dailyPriceChanges?.pips}
          dailyPipsDirection={PriceMovementToPembloPriceMovement[dailyPriceChanges?.dailyPriceMovement ?? 'NONE']}
          onCancelPress={props.onNavigationGoBack}
          openInstrumentInfo={() => props.onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      source={{
        ...validatedOrder,
        instrument: { id: symbol, displayPrecision, pipLocation, minTradeSize },
        fillType: instrument.fillType,
        rate: {
          bid,
          ask: offer,
          spread,
          pipLocation,
          displayPrecision,
          changes: {
            highLow: {
              low: dailyLow,
              high: dailyHigh,
              isPriceDelayed: instrument.isPriceDelayed,
            },
          },
        },
        unavailableReason: getUnavailableReason(),
        isWaiting: !latestTicket,
        marketPrice: isSideBuy(selectedSide) ? offer : bid,
        engine,
      }}
    />
  );
}
