import { useState } from 'react';
import { useStore } from 'zustand';
import { OrderType, Side } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { usePortfolioPositionByInstrumentQuery } from '../../data/portfolio/useOpenPositions';
import { useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { OrderTypePicker } from '../../order-controls/OrderTypePicker';
import { WithInstrument } from '../../order-entry/ticket/WithInstrument';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { LiveRate, OrderLayout, type OrderScreenProps } from '../order-screen/OrderLayout';
import { PriceAndExpiry } from '../order-screen/PriceAndExpiry';
import { SpotQuantity } from '../order-screen/SpotQuantity';
import { useSpotOrder } from '../order-screen/useSpotOrder';
import { createSpotForm, type SpotForm } from './spotForm';
import { TicketActions, type TicketActionsProps } from './TicketActions';

export type TicketProps = OrderScreenProps &
  Omit<TicketActionsProps, 'formStore$' | 'instrument' | 'held'> & {
    symbol: string;
    name: string;
    side: Side;
    onDisplayExpirySelectorModal: DisplayExpirySelector;
  };

/** Buys or sells a coin. */
export const Ticket = (props: TicketProps) => (
  <WithInstrument {...props}>{(instrument) => <TicketComponent {...props} instrument={instrument} />}</WithInstrument>
);

/** Typing draws neither the header nor the prices and the chart again: only what is handed in reads the form. */
function TicketComponent({ instrument, side, ...screen }: TicketProps & { instrument: InstrumentDetails }) {
  const [formStore$] = useState(() => createSpotForm(side));
  const { data: position, isLoading } = usePortfolioPositionByInstrumentQuery(instrument.id);
  useLoader(isLoading);
  const held = position?.data?.long?.quantity ?? 0;
  const shared = { formStore$, instrument, held };
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      rate={<TicketRate {...shared} />}
      actions={<TicketActions {...screen} {...shared} />}
    >
      <TicketForm {...shared} onDisplayExpirySelectorModal={screen.onDisplayExpirySelectorModal} />
    </OrderLayout>
  );
}

type PartProps = { formStore$: SpotForm; instrument: InstrumentDetails; held: number };

/** The two prices; a press chooses the side, where it can be traded. */
function TicketRate({ formStore$, instrument, held }: PartProps) {
  const selectedSide = useStore(formStore$, (form) => form.selectedSide);
  const { closeOnly = false } = useAccount();
  const isBarred = { [Side.Buy]: closeOnly, [Side.Sell]: held === 0 };
  return (
    <LiveRate
      instrument={instrument}
      selectedSide={selectedSide}
      sellDisabled={isBarred[Side.Sell]}
      buyDisabled={isBarred[Side.Buy]}
      onPricePress={(side) => {
        if (!isBarred[side]) formStore$.setState({ selectedSide: side });
      }}
    />
  );
}

const orderTypes = { [OrderType.Market]: 'quick', [OrderType.Limit]: 'limit', [OrderType.Stop]: 'stop' } as const;

type FormProps = PartProps & Pick<TicketProps, 'onDisplayExpirySelectorModal'>;

function TicketForm({ formStore$, instrument, held, onDisplayExpirySelectorModal }: FormProps) {
  const form = useStore(formStore$);
  const { selectedSide: side, selectedOrderType: orderType } = form;
  const figures = useSpotOrder({ ...form, side, orderType }, instrument, { quantity: held });
  const { data: reserved = 0 } = useReservedFromPendingOrdersQuery(instrument.id, side);
  const expiryText = useDisplayExpiryText()(form.expiry);
  return (
    <OrderInfoTemplate
      orderType={orderType}
      orderTypePicker={
        <OrderTypePicker
          orderTypes={orderTypes}
          value={orderType}
          onChange={(selectedOrderType) => formStore$.setState({ selectedOrderType })}
        />
      }
      orderQuantity={
        <>
          {held > 0 && <HoldingAmountCard instrument={instrument} />}
          <SpotQuantity
            formStore$={formStore$}
            figures={figures}
            instrument={instrument}
            side={side}
            held={held}
            reserved={reserved}
            showBottomInfo={!isMarketOrder(orderType)}
          />
        </>
      }
      orderExpiry={
        <PriceAndExpiry
          state={form}
          onChange={formStore$.setState}
          figures={figures}
          instrument={instrument}
          side={side}
          expiryText={expiryText}
          onDisplayExpirySelectorModal={onDisplayExpirySelectorModal}
        />
      }
    />
  );
}
