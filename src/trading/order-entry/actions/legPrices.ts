import { numberOrUndefined } from '../../data/formatting/amounts';
import { type Legs } from '../../data/orders/buildOrderRequest';

/** Take profit and stop loss as a form has them. */
export type LegSettings = {
  /** Whether the levels are shown at all. */
  riskManagementEnabled: boolean;
  takeProfitEnabled: boolean;
  stopLossEnabled: boolean;
  takeProfitPrice?: number | string | null;
  stopLossPrice?: number | string | null;
};

/** The levels that go with an order: those that are on, shown and have a price. */
export function legPrices({
  riskManagementEnabled,
  takeProfitEnabled,
  stopLossEnabled,
  takeProfitPrice,
  stopLossPrice,
}: LegSettings): Legs<number> {
  const priceOf = (isOn: boolean, price: number | string | null | undefined) =>
    riskManagementEnabled && isOn ? numberOrUndefined(String(price ?? '')) : undefined;
  return { takeProfit: priceOf(takeProfitEnabled, takeProfitPrice), stopLoss: priceOf(stopLossEnabled, stopLossPrice) };
}
