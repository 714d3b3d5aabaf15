import { type AccountBooks } from './accountBooks';
import { round } from './money';
import { type DealTerms } from './accountPricing';
import { type Deal, type Order, type Trade, type TradeCloseType } from './records';
import {
  type Fill,
  fillFromBook,
  getAveragePrice,
  getBetterPrice,
  getOppositeDirection,
  sumQuantities,
} from './tradingRules';

// If a function below returns a string, it is the ID of the last transaction that the function has recorded.

/**
 * Returns the fills currently available for an order. Limit orders never exceed their limit, while other orders accept
 * any price.
 */
export function getAvailableFills({ pricing }: AccountBooks, order: Pick<Order, 'type' | keyof DealTerms>) {
  const { instrument, type, direction, quantity, price } = order;
  const matched = fillFromBook(pricing.getOrderBook(instrument, direction), quantity);
  const fills =
    type === 'LIMIT'
      ? matched.map((fill) => ({ ...fill, price: getBetterPrice(direction, fill.price, price) }))
      : matched;
  const { displayPrecision } = pricing.instrument(instrument);
  return { fills, quantity: sumQuantities(fills), price: getAveragePrice(fills, displayPrecision) };
}

/** Fills an order as far as the order book's liquidity allows. */
export function fillOrder(books: AccountBooks, order: Order): string {
  const { fills, quantity, price } = getAvailableFills(books, order);
  books.endOrder({ ...order, price }, quantity < order.quantity ? 'PARTIALLY_FILLED' : 'FILLED');
  if (!books.isSpot) return openTrade(books, order, { quantity, price });
  // Spot accounts get a separate deal for each order book level, as on an exchange.
  const deals = fills.map((fill) =>
    order.direction === 'LONG'
      ? openTrade(books, order, fill)
      : reduceTrade(books, books.getTrades(order.instrument)[0]!, fill, 'MARKET_CLOSE', order.id),
  );
  return deals.at(-1)!;
}

/** Closes the given quantity of a trade at order book prices. Adds the closing order directly to the order history. */
export function executeTradeClose(books: AccountBooks, trade: Trade, quantity: number, type: TradeCloseType): string {
  const { instrument, takeProfit = 0 } = trade;
  const closing = { instrument, direction: getOppositeDirection(trade.direction), quantity };
  const { price } = getAvailableFills(books, {
    ...closing,
    type: type === 'TAKE_PROFIT' ? 'LIMIT' : 'MARKET',
    price: takeProfit,
  });
  const [id, now] = [books.broker.nextId(), books.broker.now()];
  books.history.push({
    id,
    ...closing,
    type: 'MARKET',
    price,
    status: 'FILLED',
    creationTime: now,
    executionTime: now,
    closes: trade.id,
  });
  return reduceTrade(books, trade, { quantity, price }, type, id);
}

/** Margin accounts get a new trade for each order. Spot accounts have a single holding for each coin. */
function openTrade(books: AccountBooks, order: Order, fill: Fill): string {
  const { pricing } = books;
  const lot = { instrument: order.instrument, direction: order.direction, ...fill };
  const [holding] = books.isSpot ? books.getTrades(order.instrument) : [];
  const trade = holding ? addToHolding(books, holding, order, fill) : addTrade(books, order, lot);
  const cost = books.isSpot ? pricing.value(lot) : 0;
  return recordDeal(books, trade, lot, { type: 'MARKET_OPEN', orderId: order.id, profit: 0 }, -cost);
}

function addTrade(books: AccountBooks, { takeProfit, stopLoss }: Order, lot: DealTerms): Trade {
  const trade: Trade = {
    id: books.broker.nextId(),
    ...lot,
    takeProfit,
    stopLoss,
    swap: 0,
    creationTime: books.broker.now(),
    marginUsed: books.isSpot ? 0 : books.pricing.margin(lot),
  };
  books.trades.push(trade);
  books.notify({ type: 'TradeAdd', data: trade });
  return trade;
}

/**
 * Adds a fill to a holding and averages the price. If the order has a take profit or stop loss, it replaces the
 * holding's.
 */
function addToHolding(books: AccountBooks, holding: Trade, order: Order, fill: Fill): Trade {
  const { displayPrecision } = books.pricing.instrument(holding.instrument);
  holding.price = getAveragePrice([holding, fill], displayPrecision + 2);
  holding.quantity = sumQuantities([holding, fill]);
  holding.takeProfit = order.takeProfit ?? holding.takeProfit;
  holding.stopLoss = order.stopLoss ?? holding.stopLoss;
  books.notify({ type: 'TradeChange', data: holding });
  return holding;
}

/** Reduces a trade by a fill. Margin accounts receive the profit, spot accounts the sale proceeds. */
function reduceTrade(books: AccountBooks, trade: Trade, fill: Fill, type: TradeCloseType, orderId: string): string {
  const { pricing } = books;
  const lot = { instrument: trade.instrument, direction: getOppositeDirection(trade.direction), ...fill };
  const profit = pricing.profit({ ...trade, quantity: fill.quantity }, fill.price);
  const left = round(trade.quantity - fill.quantity, 8);
  if (left > 0) {
    trade.marginUsed = pricing.money((trade.marginUsed * left) / trade.quantity);
    trade.swap = pricing.money((trade.swap * left) / trade.quantity);
    trade.quantity = left;
    books.notify({ type: 'TradeChange', data: trade });
  } else {
    books.trades.splice(books.trades.indexOf(trade), 1);
    books.notify({ type: 'TradeDelete', data: trade });
  }
  return recordDeal(books, trade, lot, { type, orderId, profit }, books.isSpot ? pricing.value(lot) : profit);
}

/** Records a deal and deducts its commission from the proceeds. */
function recordDeal(
  books: AccountBooks,
  trade: Trade,
  lot: DealTerms,
  cause: Pick<Deal, 'type' | 'orderId' | 'profit'>,
  proceeds: number,
): string {
  const id = books.broker.nextId();
  const commission = books.pricing.commission(lot);
  books.addTransaction({
    id,
    ...cause,
    ...lot,
    commission,
    tradeId: trade.id,
    ref: trade.id,
    pricePosition: trade.price,
    takeProfit: trade.takeProfit,
    stopLoss: trade.stopLoss,
    creationTime: books.broker.now(),
    amount: books.pricing.money(proceeds - commission),
  });
  return id;
}
