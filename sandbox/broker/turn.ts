import { type Books } from './books';
import { closeAtBook, fillOrder, fillsFor } from './fills';
import { type Instrument } from './instruments';
import { coverFault } from './orderFaults';
import { type Direction, type Order } from './records';
import { isReached, passedLevel } from './rules';
import { isStoppedOut } from './summary';

const DAYS_OF_YEAR = 360;

/** Lets the present prices and time act on orders and trades. */
export function turn(books: Books) {
  const { pricing, history } = books;
  const endedBefore = history.length;
  for (const order of books.pending.slice()) {
    if (order.expiryTime && order.expiryTime <= books.bank.now()) books.endOrder(order, 'EXPIRED');
    else if (pricing.isOpen(order.instrument) && isReached(order, pricing.quote(order.instrument)))
      trigger(books, order);
  }
  for (const trade of books.trades.filter(({ takeProfit, stopLoss }) => takeProfit ?? stopLoss)) {
    const passed = pricing.isOpen(trade.instrument) && passedLevel(trade, pricing.quote(trade.instrument));
    if (!passed) continue;
    closeAtBook(books, trade, trade.quantity, passed);
    if (books.isSpot) cancelSales(books, trade.instrument);
  }
  stopOut(books);
  if (history.length > endedBefore) books.settled();
}

/** Coins that are gone can't be sold any more. */
function cancelSales(books: Books, instrument: string) {
  const sales = books.pending.filter((order) => order.instrument === instrument && order.direction === 'SHORT');
  for (const order of sales) books.endOrder(order, 'CANCELED');
}

/** The money is counted again, at the price that the order would get: a stop may fill far from its own. */
function trigger(books: Books, order: Order) {
  const { quantity, price } = fillsFor(books, order);
  if (coverFault(books, { ...order, quantity, price })) books.endOrder(order, 'REJECTED');
  else fillOrder(books, order);
}

/** Closes the trade with the greatest loss, and the next, until the rest of the money carries what is open. */
function stopOut(books: Books) {
  const { pricing } = books;
  while (isStoppedOut(books)) {
    const [worst] = books.trades
      .filter((trade) => pricing.isOpen(trade.instrument))
      .sort((a, b) => pricing.profit(a) - pricing.profit(b));
    if (!worst) return;
    closeAtBook(books, worst, worst.quantity, 'STOP_OUT');
  }
}

/** What one night books for a position of this direction, in percent of its value. */
export const nightlyPercent = ({ swapLong, swapShort }: Instrument, direction: Direction) =>
  (direction === 'LONG' ? swapLong : swapShort) / DAYS_OF_YEAR;

/** A night's interest on every open trade. */
export function chargeFinancing(books: Books) {
  const { pricing } = books;
  for (const trade of books.trades) {
    const percent = nightlyPercent(pricing.instrument(trade.instrument), trade.direction);
    const amount = pricing.percentOfValue(pricing.closing(trade), percent);
    if (amount === 0) continue;
    trade.swap = pricing.money(trade.swap + amount);
    books.enter('FINANCING', amount, trade.id);
  }
}
