import { useState } from 'react';
import { useStore } from 'zustand';
import { type Side } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { useLoader } from '../../data/loader/loaders';
import { usePortfolioPositionByInstrumentQuery } from '../../data/portfolio/useOpenPositions';
import { useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { TicketInstrumentLoader } from '../../order-entry/ticket/TicketInstrumentLoader';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { OrderLayout, type OrderScreenProps } from '../order-screen/OrderLayout';
import { useCalculatedSpotOrder } from '../order-screen/useCalculatedSpotOrder';
import { createSpotTicketFormStore, type SpotTicketFormStore } from './spotTicketFormStore';
import { TicketActions, type TicketActionsProps } from './TicketActions';
import { TicketForm, TicketRate } from './TicketForm';

export type TicketProps = OrderScreenProps &
  Omit<TicketActionsProps, 'formStore$' | 'instrument'> & {
    symbol: string;
    name: string;
    side: Side;
    onDisplayExpirySelectorModal: DisplayExpirySelector;
  };

/** Ticket for buying or selling a coin. */
export const Ticket = (props: TicketProps) => (
  <TicketInstrumentLoader {...props}>
    {(instrument) => <TicketComponent {...props} instrument={instrument} />}
  </TicketInstrumentLoader>
);

/**
 * This component doesn't read the form, so that typing doesn't re-render the header, prices and chart. Only the
 * components that it passes to the layout read the form.
 */
function TicketComponent({ instrument, side, ...screen }: TicketProps & { instrument: InstrumentDetails }) {
  const [formStore$] = useState(() => createSpotTicketFormStore(side));
  const { closeOnly = false } = useAccount();
  const { data: position, isLoading } = usePortfolioPositionByInstrumentQuery(instrument.id);
  useLoader(isLoading);
  const heldQuantity = position?.data?.long?.quantity ?? 0;
  const shared = { formStore$, instrument, heldQuantity };
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      rate={<TicketRate {...shared} canSell={heldQuantity > 0} canBuy={!closeOnly} />}
      actions={<TicketActionsContainer {...screen} {...shared} closeOnly={closeOnly} />}
    >
      <TicketFormContainer {...shared} onDisplayExpirySelectorModal={screen.onDisplayExpirySelectorModal} />
    </OrderLayout>
  );
}

type TicketSectionProps = { formStore$: SpotTicketFormStore; instrument: InstrumentDetails; heldQuantity: number };

/** Returns the order as entered by the user and calculated on the device. */
function useCalculatedTicketOrder({ formStore$, instrument, heldQuantity }: TicketSectionProps) {
  const form = useStore(formStore$);
  const { selectedSide: side, selectedOrderType: orderType } = form;
  return {
    side,
    calculatedOrder: useCalculatedSpotOrder({ ...form, side, orderType }, instrument, { quantity: heldQuantity }),
  };
}

function TicketFormContainer(props: TicketSectionProps & Pick<TicketProps, 'onDisplayExpirySelectorModal'>) {
  const { instrument, heldQuantity } = props;
  const { side, calculatedOrder } = useCalculatedTicketOrder(props);
  const { data: reservedQuantity = 0 } = useReservedFromPendingOrdersQuery(instrument.id, side);
  return (
    <TicketForm
      {...props}
      calculatedOrder={calculatedOrder}
      reservedQuantity={reservedQuantity}
      card={heldQuantity > 0 && <HoldingAmountCard instrument={instrument} />}
    />
  );
}

function TicketActionsContainer(props: TicketActionsProps & TicketSectionProps & { closeOnly: boolean }) {
  const { calculatedOrder } = useCalculatedTicketOrder(props);
  const isMarketOpen = useIsMarketOpen(props.instrument.id);
  return (
    <TicketActions
      {...props}
      isMarketOpen={isMarketOpen}
      calculatedOrder={calculatedOrder}
      getLatestOrder={async () => calculatedOrder}
    />
  );
}
