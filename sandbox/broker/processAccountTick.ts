import { type AccountBooks } from './accountBooks';
import { executeTradeClose, fillOrder, getAvailableFills } from './orderExecution';
import { type Instrument } from './instruments';
import { getOrderFundsError } from './orderValidation';
import { type Direction, type Order } from './records';
import { getTriggeredLevel, isOrderPriceReached } from './tradingRules';
import { isBelowStopOutLevel } from './summary';

const FINANCING_DAYS_PER_YEAR = 360;

/** Lets the present prices and time act on orders and trades. */
export function processAccountTick(books: AccountBooks) {
  const { pricing, history } = books;
  const endedBefore = history.length;
  for (const order of books.pending.slice()) {
    if (order.expiryTime && order.expiryTime <= books.bank.now()) books.endOrder(order, 'EXPIRED');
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

/** Coins that are gone can't be sold any more. */
function cancelPendingSales(books: AccountBooks, instrument: string) {
  const sales = books.pending.filter((order) => order.instrument === instrument && order.direction === 'SHORT');
  for (const order of sales) books.endOrder(order, 'CANCELED');
}

/** The money is counted again, at the price that the order would get: a stop may fill far from its own. */
function executePendingOrder(books: AccountBooks, order: Order) {
  const { quantity, price } = getAvailableFills(books, order);
  if (getOrderFundsError(books, { ...order, quantity, price })) books.endOrder(order, 'REJECTED');
  else fillOrder(books, order);
}

/** Closes the trade with the greatest loss, and the next, until the rest of the money carries what is open. */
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

/** What one night books for a position of this direction, in percent of its value. */
export const getNightlyFinancingPercent = ({ swapLong, swapShort }: Instrument, direction: Direction) =>
  (direction === 'LONG' ? swapLong : swapShort) / FINANCING_DAYS_PER_YEAR;

/** A night's interest on every open trade. */
export function chargeFinancing(books: AccountBooks) {
  const { pricing } = books;
  for (const trade of books.trades) {
    const percent = getNightlyFinancingPercent(pricing.instrument(trade.instrument), trade.direction);
    const amount = pricing.percentOfValue(pricing.closing(trade), percent);
    if (amount === 0) continue;
    trade.swap = pricing.money(trade.swap + amount);
    books.changeBalance('FINANCING', amount, trade.id);
  }
}
