import { useState } from 'react';
import { useStore } from 'zustand';
import { useBooksUpdate, useQuery } from '../../data/graphql/hooks';
import { type ServerTicket } from '../../data/graphql/Ticket';
import { useServerTicket } from '../../data/graphql/useServerTicket';
import { useTradingStatus } from '../../data/graphql/useTradingStatus';
import { FormFallbackScreen } from '../../order-entry/modify-screen/FormFallbackScreen';
import { AmountCard } from '../order-screen/HoldingAmountCard';
import { OrderLayout } from '../order-screen/OrderLayout';
import { useServerHolding } from '../order-screen/useServerHolding';
import { useServerCalculatedSpotOrder } from '../order-screen/useServerCalculatedSpotOrder';
import { createSpotTicketFormStore, type SpotTicketFormStore } from './spotTicketFormStore';
import { instrumentsQuery, type SpotInstrumentRow, ticketSubscription, userQuery } from './spotTicketGraphQLDocuments';
import { type TicketProps } from './Ticket';
import { TicketActions, type TicketActionsProps } from './TicketActions';
import { TicketForm, TicketRate } from './TicketForm';

type Props = TicketProps & {
  /** Whether the service only allows selling this coin. */
  isCloseOnly: boolean;
};

/** Ticket for buying or selling a coin. The GraphQL service calculates the order. */
export function LegacyTicket(props: Props) {
  const { symbol, onNavigationGoBack } = props;
  const { data, previousData, error, loading, refetch } = useQuery(instrumentsQuery, {
    variables: { symbol, showCloseOnlySymbols: true },
  });
  const [row] = (data ?? previousData)?.instruments ?? [];
  if (row) return <LegacyTicketComponent {...props} row={row} />;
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

function LegacyTicketComponent({ row, side, isCloseOnly, ...screen }: Props & { row: SpotInstrumentRow }) {
  const [formStore$] = useState(() => createSpotTicketFormStore(side));
  const ticket = useServerTicket(ticketSubscription);
  useBooksUpdate(row.symbol);
  const isHeld = useTradingStatus().holdings.includes(row.symbol);
  const closeOnly = useQuery(userQuery).data?.user?.closeOnly ?? false;
  const { fillType, expirationTimeOffset, book } = row;
  const instrument = {
    id: row.symbol,
    name: row.name,
    displayPrecision: book.displayPrecision,
    minTradeSize: book.minTradeSize,
    isPriceDelayed: false,
    fillType: [fillType],
  };
  const shared = { formStore$, ticket, instrument, bestPrices: book.top ?? undefined };
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      rate={<TicketRate {...shared} canSell={isHeld} canBuy={!isCloseOnly && !closeOnly} />}
      actions={
        <TicketActionsContainer
          {...screen}
          {...shared}
          expirationTimeOffset={expirationTimeOffset ?? undefined}
          closeOnly={closeOnly}
        />
      }
    >
      <TicketFormContainer {...shared} onDisplayExpirySelectorModal={screen.onDisplayExpirySelectorModal} />
    </OrderLayout>
  );
}

type TicketSectionProps = {
  formStore$: SpotTicketFormStore;
  ticket: ServerTicket;
  instrument: { id: string; name: string; displayPrecision: number; minTradeSize: number; isPriceDelayed: boolean };
  bestPrices?: { bid: number; offer: number };
};

/** Returns the order as entered by the user and calculated by the service. */
function useCalculatedTicketOrder({ formStore$, ticket, instrument, bestPrices }: TicketSectionProps) {
  const { selectedSide: side, selectedOrderType: orderType, price, coins, cash, source } = useStore(formStore$);
  return useServerCalculatedSpotOrder(
    ticket,
    instrument.id,
    { side, orderType, price, coins, cash, source },
    bestPrices,
  );
}

function TicketFormContainer(props: TicketSectionProps & Pick<TicketProps, 'onDisplayExpirySelectorModal'>) {
  const { instrument } = props;
  const { calculatedOrder } = useCalculatedTicketOrder(props);
  const { holding } = useServerHolding(instrument.id);
  return (
    <TicketForm
      {...props}
      calculatedOrder={calculatedOrder}
      heldQuantity={holding?.quantity ?? 0}
      reservedQuantity={holding?.reservedAssets ?? 0}
      card={holding && <AmountCard name={instrument.name} quantity={holding.quantity} value={holding.totalValue} />}
      recalculatesAfterBlur
    />
  );
}

function TicketActionsContainer(props: TicketActionsProps & TicketSectionProps & { closeOnly: boolean }) {
  const { latestTicket, ...calculation } = useCalculatedTicketOrder(props);
  return <TicketActions {...props} {...calculation} isMarketOpen={latestTicket?.instrument?.book.marketOpen ?? true} />;
}
