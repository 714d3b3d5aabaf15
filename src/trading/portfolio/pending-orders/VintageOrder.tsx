import {
  Box,
  ChevronDirection,
  DEFAULT_INSTRUMENT_PRECISION,
  DEFAULT_PIPS_DECIMALS,
  QuantityUnit,
} from '~/design-system';
import { OrderSummary } from '../../components/order-summary/OrderSummary';
import { distanceInPips } from '../../components/trade-summary/tradeFigures';
import { roundTo } from '../../data/calculations/decimal';
import { formatLongName } from '../../data/formatting/names';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { type PendingOrderRowProps } from './Order';
import { OrderActionButtons } from './OrderActionButtons';

/** A pending order in a list of the older design. */
export function VintageOrder({ item, buttonsVisible, handleButtonsVisibility, ...actions }: PendingOrderRowProps) {
  const { instrumentDetails: instrument, side } = item;
  const currentPrice = useCurrentPrice(item.instrument, side) || undefined;
  const distance = distanceInPips(item.price, currentPrice, instrument?.pipLocation ?? 0);
  return (
    <Box margin={[2]}>
      <OrderSummary
        id={item.id}
        instrumentName={formatLongName(instrument?.name ?? item.instrument)}
        symbol={instrument?.id ?? item.instrument}
        side={side}
        orderType={item.type}
        quantity={{ type: QuantityUnit.Lots, value: item.quantity }}
        entryPrice={item.price}
        currentPrice={currentPrice}
        distance={distance === undefined ? undefined : roundTo(distance, DEFAULT_PIPS_DECIMALS)}
        precision={instrument?.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION}
        takeProfitPrice={item.takeProfit || undefined}
        stopLossPrice={item.stopLoss || undefined}
        hideTrailingStopPrice
        expiryDate={item.expiryTime}
        chevronDirection={buttonsVisible ? ChevronDirection.Up : ChevronDirection.Down}
        onOrderPress={handleButtonsVisibility}
      />
      {buttonsVisible && <OrderActionButtons {...actions} order={item} onLeave={handleButtonsVisibility} />}
    </Box>
  );
}
