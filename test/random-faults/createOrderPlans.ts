import { type OrderPlan } from './orderScreen';
import { type AccountLists } from './HeadlessTradingApp';
import { type OrderIntent } from './createFaultScenario';

/** Whether a pip is the fourth decimal place of the price. */
const hasFourDigitPips = ({ instrument }: { instrument: string }) => ['EURUSD', 'GBPUSD'].includes(instrument);

/**
 * Converts an intent into a plan for the selected account. Returns an empty list if the account has no suitable trade
 * or order.
 */
export function createOrderPlans(intent: OrderIntent, lists: AccountLists, others: readonly OrderPlan[]): OrderPlan[] {
  const { id, kind, taps } = intent;
  const { trades, pendingOrders } = lists;
  const isSpotOrder = lists.experience === 'SPOT';
  const plan = { name: `order ${id}`, taps, isSpotOrder };
  const quantity = (id + 1) / 100;
  const isFree = (row: { id: string }) =>
    !others.some(
      (other) => ('trade' in other && other.trade.id === row.id) || ('order' in other && other.order.id === row.id),
    );
  // Trades without a take profit or stop loss stay open until the user closes them.
  const trade = trades.rows?.find((row) => row.quantity >= 0.1 && !row.takeProfit && !row.stopLoss && isFree(row));
  const order = pendingOrders.rows?.find(isFree);

  if (isSpotOrder) {
    if (kind === 'limit') return [{ ...plan, kind, quantity, price: 20 }];
    if (kind === 'reduce') return trade ? [{ ...plan, kind: 'sell', trade, quantity }] : [];
    // No coin ever reaches this price.
    if (kind === 'distance' || kind === 'levels')
      return trade ? [{ ...plan, kind: 'levels', trade, takeProfit: 500_000 + id }] : [];
  }
  switch (kind) {
    case 'buy':
      return [{ ...plan, kind, quantity }];
    case 'limit':
      return [{ ...plan, kind, quantity, price: 0.9 }];
    case 'reduce':
      return trade ? [{ ...plan, kind, trade, quantity }] : [];
    case 'levels':
      return trade
        ? [{ ...plan, kind, trade, takeProfit: Math.round(trade.price * (trade.direction === 'LONG' ? 2 : 0.5)) }]
        : [];
    case 'cancel':
      return order ? [{ ...plan, kind, order }] : [];
    case 'distance': {
      // Orders that were placed in this app are recognised by their quantity.
      const isPlacedHere = (row: { quantity: number }) =>
        others.some((other) => other.kind === 'limit' && other.quantity === row.quantity);
      const limit = pendingOrders.rows?.find(
        (row) => isFree(row) && row.type === 'LIMIT' && hasFourDigitPips(row) && !isPlacedHere(row),
      );
      if (!limit) return [];
      const up = limit.direction === 'LONG' ? 1 : -1;
      const movePrice = (price: number, distance: number) => Number((price + (up * distance) / 10_000).toFixed(5));
      // Moves the price slightly away from the market. The take profit is different each time, and too far away to be
      // reached.
      const price = movePrice(limit.price, -(id + 1));
      const pips = 500 + 2 * id;
      const firstPips = id % 2 ? pips : 2 * pips;
      return [{ ...plan, kind, order: limit, price, firstPips, pips, takeProfit: movePrice(price, pips) }];
    }
  }
}
