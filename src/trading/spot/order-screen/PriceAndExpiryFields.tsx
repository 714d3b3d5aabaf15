import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { DEFAULT_INSTRUMENT_PRECISION, type Side, TooltipPlacement } from '~/design-system';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { VintageOrderExpiry } from '../../order-controls/expiry/VintageOrderExpiry';
import { type CalculatedSpotOrder } from './useCalculatedSpotOrder';

type PriceAndExpiryState = { price?: number; expiry?: OrderExpiryDate; isExpirySelectorOpen: boolean };

type Props = {
  state: PriceAndExpiryState;
  onChange: (change: Partial<PriceAndExpiryState>) => void;
  calculatedOrder: CalculatedSpotOrder;
  instrument: Pick<InstrumentDetails, 'displayPrecision'>;
  side: Side;
  expiryText: string;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

/** Fields for the price and expiry of a limit or stop order. */
export function PriceAndExpiryFields({
  state,
  onChange,
  calculatedOrder,
  instrument,
  side,
  expiryText,
  ...sheets
}: Props) {
  return (
    <VintageOrderExpiry
      value={state.price}
      onChange={(price) => onChange({ price })}
      onRefreshButtonPress={() => calculatedOrder.marketPrice && onChange({ price: calculatedOrder.marketPrice })}
      orderDirection={PembloSideToOrderDirection[side]}
      precision={instrument.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION}
      showTrailingZeros
      message={calculatedOrder.checks.price.message}
      tooltipPlacement={TooltipPlacement.Top}
      selectedExpiryDuration={expiryText}
      isExpirySelectorVisible={state.isExpirySelectorOpen}
      onChevronPress={() => {
        onChange({ isExpirySelectorOpen: true });
        sheets.onDisplayExpirySelectorModal({
          handleExpiryChange: (expiry) => onChange({ expiry }),
          selectedExpiryDate: state.expiry,
          hideExpirySelector: () => onChange({ isExpirySelectorOpen: false }),
        });
      }}
    />
  );
}
