import { type ReactNode } from 'react';
import { useStore } from 'zustand';
import { OrderType, Side } from '~/design-system';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { OrderTypePicker } from '../../order-controls/OrderTypePicker';
import { LiveInstrumentRate, type OrderScreenInstrument } from '../order-screen/OrderLayout';
import { PriceAndExpiryFields } from '../order-screen/PriceAndExpiryFields';
import { SpotQuantityFields } from '../order-screen/SpotQuantityFields';
import { type CalculatedSpotOrder } from '../order-screen/useCalculatedSpotOrder';
import { type SpotTicketFormStore } from './spotTicketFormStore';

type TicketRateProps = {
  formStore$: SpotTicketFormStore;
  instrument: OrderScreenInstrument & Partial<Pick<InstrumentDetails, 'pipLocation'>>;
  canSell: boolean;
  canBuy: boolean;
};

/** Buy and sell prices. Pressing a price selects the side, unless it is disabled. */
export function TicketRate({ formStore$, instrument, canSell, canBuy }: TicketRateProps) {
  const selectedSide = useStore(formStore$, (form) => form.selectedSide);
  return (
    <LiveInstrumentRate
      instrument={instrument}
      pipLocation={instrument.pipLocation}
      selectedSide={selectedSide}
      sellDisabled={!canSell}
      buyDisabled={!canBuy}
      onPricePress={(side) => {
        if (side === Side.Buy ? canBuy : canSell) formStore$.setState({ selectedSide: side });
      }}
    />
  );
}

const orderTypes = { [OrderType.Market]: 'quick', [OrderType.Limit]: 'limit', [OrderType.Stop]: 'stop' } as const;

type TicketFormProps = {
  formStore$: SpotTicketFormStore;
  instrument: OrderScreenInstrument & Pick<InstrumentDetails, 'minTradeSize'>;
  calculatedOrder: CalculatedSpotOrder;
  heldQuantity: number;
  reservedQuantity: number;
  /** Card with the holding's quantity and value. */
  card: ReactNode;
  /** See `SpotQuantityFields`. */
  recalculatesAfterBlur?: boolean;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

/** Form fields of a spot ticket. Works with data from the gateway and the GraphQL service. */
export function TicketForm({
  formStore$,
  instrument,
  calculatedOrder,
  card,
  onDisplayExpirySelectorModal,
  ...size
}: TicketFormProps) {
  const form = useStore(formStore$);
  const { selectedSide: side, selectedOrderType: orderType } = form;
  const expiryText = useDisplayExpiryText()(form.expiry);
  const shared = { calculatedOrder, instrument, side };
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
          {card}
          <SpotQuantityFields {...size} {...shared} formStore$={formStore$} orderType={orderType} price={form.price} />
        </>
      }
      orderExpiry={
        <PriceAndExpiryFields
          {...shared}
          state={form}
          onChange={formStore$.setState}
          expiryText={expiryText}
          onDisplayExpirySelectorModal={onDisplayExpirySelectorModal}
        />
      }
    />
  );
}
