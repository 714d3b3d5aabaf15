import { type ReactNode } from 'react';
import { useStore } from 'zustand';
import { OrderType, Side } from '~/design-system';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { OrderTypePicker } from '../../order-controls/OrderTypePicker';
import { LiveRate, type ShownInstrument } from '../order-screen/OrderLayout';
import { PriceAndExpiry } from '../order-screen/PriceAndExpiry';
import { SpotQuantity } from '../order-screen/SpotQuantity';
import { type SpotFigures } from '../order-screen/useSpotOrder';
import { type SpotForm } from './spotForm';

type RateProps = {
  formStore$: SpotForm;
  instrument: ShownInstrument & Partial<Pick<InstrumentDetails, 'pipLocation'>>;
  canSell: boolean;
  canBuy: boolean;
};

/** The two prices; a press chooses the side, where it can be traded. */
export function TicketRate({ formStore$, instrument, canSell, canBuy }: RateProps) {
  const selectedSide = useStore(formStore$, (form) => form.selectedSide);
  return (
    <LiveRate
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

type FormProps = {
  formStore$: SpotForm;
  instrument: ShownInstrument & Pick<InstrumentDetails, 'minTradeSize'>;
  figures: SpotFigures;
  held: number;
  reserved: number;
  /** What is held of the coin. */
  card: ReactNode;
  /** The cash or coins that were typed go on leading the others when their field is left. */
  keepsSource?: boolean;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

/** What is ordered, whoever works it out. */
export function TicketForm({
  formStore$,
  instrument,
  figures,
  card,
  onDisplayExpirySelectorModal,
  ...size
}: FormProps) {
  const form = useStore(formStore$);
  const { selectedSide: side, selectedOrderType: orderType } = form;
  const expiryText = useDisplayExpiryText()(form.expiry);
  const shared = { figures, instrument, side };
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
          <SpotQuantity {...size} {...shared} formStore$={formStore$} showBottomInfo={!isMarketOrder(orderType)} />
        </>
      }
      orderExpiry={
        <PriceAndExpiry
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
