import { type OrderPlan } from './orderScreen';
import { type AccountLists } from './HeadlessTradingApp';
import { type OrderIntent } from './createFaultScenario';

/** Whose pip is the fourth digit. */
const hasFourDigitPips = ({ instrument }: { instrument: string }) => ['EURUSD', 'GBPUSD'].includes(instrument);

/** What a wish comes to with what the customer has; nothing when there is nothing to do it with. */
export function createOrderPlans(intent: OrderIntent, lists: AccountLists, others: readonly OrderPlan[]): OrderPlan[] {
  const { id, kind, taps } = intent;
  const { trades, pendingOrders } = lists;
  const isAboutCoins = lists.experience === 'SPOT';
  const plan = { name: `wish ${id}`, taps, isAboutCoins };
  const quantity = (id + 1) / 100;
  const isFree = (row: { id: string }) =>
    !others.some(
      (other) => ('trade' in other && other.trade.id === row.id) || ('order' in other && other.order.id === row.id),
    );
  // A trade without levels stays until the customer closes it.
  const trade = trades.rows?.find((row) => row.quantity >= 0.1 && !row.takeProfit && !row.stopLoss && isFree(row));
  const order = pendingOrders.rows?.find(isFree);

  if (isAboutCoins) {
    if (kind === 'limit') return [{ ...plan, kind, quantity, price: 20 }];
    if (kind === 'reduce') return trade ? [{ ...plan, kind: 'sell', trade, quantity }] : [];
    // Farther than any coin comes.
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
      // Those that he has placed here himself are known by their price.
      const isPlacedHere = (row: { quantity: number }) =>
        others.some((other) => other.kind === 'limit' && other.quantity === row.quantity);
      const limit = pendingOrders.rows?.find(
        (row) => isFree(row) && row.type === 'LIMIT' && hasFourDigitPips(row) && !isPlacedHere(row),
      );
      if (!limit) return [];
      const up = limit.direction === 'LONG' ? 1 : -1;
      const movePrice = (price: number, distance: number) => Number((price + (up * distance) / 10_000).toFixed(5));
      // A little farther from the market, with a level so far that it doesn't come by, and others for each wish.
      const price = movePrice(limit.price, -(id + 1));
      const pips = 500 + 2 * id;
      const firstPips = id % 2 ? pips : 2 * pips;
      return [{ ...plan, kind, order: limit, price, firstPips, pips, takeProfit: movePrice(price, pips) }];
    }
  }
}
