/*
 * Prepares a gateway order for OlderOrderRow, which needs a current price and a distance that the
 * order itself doesn't contain. The price is read for the order's instrument and side, and the
 * distance in pips is calculated from it again on each render.
 */
import { DEFAULT_INSTRUMENT_PRECISION, DEFAULT_PIPS_DECIMALS } from '~/design-system';
import { getPipsDistance } from '../../components/trade-summary/tradeCalculations';
import { roundToDecimals } from '../../data/calculations/decimal';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { OlderOrderRow } from './OlderOrderRow';
import { type PendingOrderRowProps } from './Order';
import { buildCancelOrderConfig } from './OrderActionButtons';

/** Row for a pending order from the gateway, in the older design. */
export function VintageOrder({ item, ...row }: PendingOrderRowProps) {
  const { instrumentDetails: instrument } = item;
  // A price of 0 counts as missing, so that no distance is calculated from it.
  const currentPrice = useCurrentPrice(item.instrument, item.side) || undefined;
  // The pip size is unknown if the instrument is no longer listed.
  const distance = getPipsDistance(item.price, currentPrice, instrument ? (instrument.pipLocation ?? 0) : undefined);
  // The distance is compared with undefined because 0 is a real result, when the current price
  // equals the order's price. For the take profit and stop loss, 0 means that there is none.
  return (
    <OlderOrderRow
      {...row}
      order={buildCancelOrderConfig(item)}
      prices={{
        entryPrice: item.price,
        currentPrice,
        distance: distance === undefined ? undefined : roundToDecimals(distance, DEFAULT_PIPS_DECIMALS),
        precision: instrument?.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION,
        takeProfitPrice: item.takeProfit || undefined,
        stopLossPrice: item.stopLoss || undefined,
        expiryDate: item.expiryTime,
      }}
    />
  );
}
