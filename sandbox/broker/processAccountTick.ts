import { type AccountBooks } from './accountBooks';
import { executeTradeClose, fillOrder, getAvailableFills } from './orderExecution';
import { type Instrument } from './instruments';
import { getOrderFundsError } from './orderValidation';
import { type Direction, type Order } from './records';
import { getTriggeredLevel, isOrderPriceReached } from './tradingRules';
import { isBelowStopOutLevel } from './summary';

const FINANCING_DAYS_PER_YEAR = 360;

/**
 * Updates an account for the current time and prices. Executes or expires pending orders. Closes trades that reach
 * their take profit or stop loss, or that the equity no longer covers.
 */
export function processAccountTick(books: AccountBooks) {
  const { pricing, history } = books;
  const endedBefore = history.length;
  for (const order of books.pending.slice()) {
    if (order.expiryTime && order.expiryTime <= books.broker.now()) books.endOrder(order, 'EXPIRED');
    else if (pricing.isOpen(order.instrument) && isOrderPriceReached(order, pricing.quote(order.instrument)))
      executePendingOrder(books, order);
  }
  for (const trade of books.trades.filter(({ takeProfit, stopLoss }) => takeProfit ?? stopLoss)) {
    const triggeredLevel =
      pricing.isOpen(trade.instrument) && getTriggeredLevel(trade, pricing.quote(trade.instrument));
    if (!triggeredLevel) continue;
    executeTradeClose(books, trade, trade.quantity, triggeredLevel);
    if (books.isSpot) cancelPendingSales(books, trade.instrument);
  }
  closeTradesOnStopOut(books);
  if (history.length > endedBefore) books.notifySettled();
}

/** Cancels pending sales of a coin that the account no longer holds. */
function cancelPendingSales(books: AccountBooks, instrument: string) {
  const sales = books.pending.filter((order) => order.instrument === instrument && order.direction === 'SHORT');
  for (const order of sales) books.endOrder(order, 'CANCELED');
}

/**
 * Fills or rejects a pending order. Checks the funds again at the fill price, because stop orders can be filled far
 * from their own price.
 */
function executePendingOrder(books: AccountBooks, order: Order) {
  const { quantity, price } = getAvailableFills(books, order);
  if (getOrderFundsError(books, { ...order, quantity, price })) books.endOrder(order, 'REJECTED');
  else fillOrder(books, order);
}

/** Closes the trades with the greatest losses one by one, until the equity covers the remaining ones. */
function closeTradesOnStopOut(books: AccountBooks) {
  const { pricing } = books;
  while (isBelowStopOutLevel(books)) {
    const [worst] = books.trades
      .filter((trade) => pricing.isOpen(trade.instrument))
      .sort((a, b) => pricing.profit(a) - pricing.profit(b));
    if (!worst) return;
    executeTradeClose(books, worst, worst.quantity, 'STOP_OUT');
  }
}

/**
 * Returns one night's financing as a percentage of the position's value. Negative amounts are charged, positive ones
 * are credited.
 */
export const getNightlyFinancingPercent = ({ swapLong, swapShort }: Instrument, direction: Direction) =>
  (direction === 'LONG' ? swapLong : swapShort) / FINANCING_DAYS_PER_YEAR;

/** Charges or credits one night's financing for each open trade. */
export function chargeFinancing(books: AccountBooks) {
  const { pricing } = books;
  for (const trade of books.trades) {
    const percent = getNightlyFinancingPercent(pricing.instrument(trade.instrument), trade.direction);
    const amount = pricing.percentOfValue(pricing.getClosingDeal(trade), percent);
    if (amount === 0) continue;
    trade.swap = pricing.money(trade.swap + amount);
    books.changeBalance('FINANCING', amount, trade.id);
  }
}
