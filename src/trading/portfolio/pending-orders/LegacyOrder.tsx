/*
 * Adapts a pending order from the GraphQL service to OlderOrderRow by splitting it into the data
 * for cancelling and the prices for display. The distance and the current price come with the
 * order, so nothing is calculated here. Selection and action handlers pass through unchanged.
 */
import { type OrderType } from '~/design-system';
import { type Side, SideToPembloSide } from '../../data/enumerations/conversions';
import { getInstrumentName } from '../../data/formatting/names';
import { OlderOrderRow } from './OlderOrderRow';
import { type PendingOrderRowProps } from './Order';

/** Pending order from the GraphQL service, including the distance between its price and the current price. */
export type LegacyPendingOrder = {
  id: string;
  /**
   * If this is null, the row gets an empty symbol and no precision.
   */
  instrument: { symbol: string; name: string; book: { displayPrecision: number } } | null;
  type: OrderType;
  side: Side;
  price: number;
  quantity: number;
  expiryTime: number | null;
  /**
   * Null becomes undefined in the row, but 0 is kept as a value. The same applies to the stop loss
   * and the expiry time.
   */
  takeProfit: number | null;
  stopLoss: number | null;
  distanceFromCurrentPrice: number;
  currentPrice: number;
};

/** Row for a pending order from the GraphQL service. */
export const LegacyOrder = ({ item, ...row }: PendingOrderRowProps<LegacyPendingOrder>) => (
  <OlderOrderRow
    {...row}
    order={{
      id: item.id,
      quantity: item.quantity,
      type: item.type,
      side: SideToPembloSide[item.side],
      symbol: item.instrument?.symbol ?? '',
      name: getInstrumentName(item.instrument),
    }}
    prices={{
      entryPrice: item.price,
      currentPrice: item.currentPrice,
      distance: item.distanceFromCurrentPrice,
      precision: item.instrument?.book.displayPrecision,
      takeProfitPrice: item.takeProfit ?? undefined,
      stopLossPrice: item.stopLoss ?? undefined,
      expiryDate: item.expiryTime ?? undefined,
    }}
  />
);
