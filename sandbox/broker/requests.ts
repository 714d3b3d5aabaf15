/*
 * Turns requests to place, preview, change, cancel or close into checked changes to an account's
 * books. Requests for a new order or a preview are first built into an order, while the others
 * look up an existing order or trade by its ID. The rule functions return a code or nothing, and a
 * code becomes a thrown refusal before anything is changed or announced. Each successful change
 * ends by settling the books and returning an ID with a transaction ID; a preview only returns a
 * number.
 */
import { Refusal } from '../world/refusal';
import { type Books } from './books';
import { closeAtBook, fillOrder, fillsFor } from './fills';
import { isMultipleOf } from './money';
import { admissionFault, termsFault } from './orderFaults';
import { type Execution, type Order, type OrderRequest } from './records';
import { closingPrice, levelsFault, quantityFault } from './rules';

// What a customer asks of his books. What is refused throws its code and leaves them as they were.

type Levels = Pick<OrderRequest, 'takeProfit' | 'stopLoss'>;

export function placeOrder(books: Books, request: OrderRequest): Execution {
  refuseDisabled(books);
  const order = orderOf(books, request, books.bank.nextId());
  refuse(admissionFault(books, order, request.fillType) ?? termsFault(books, order));
  const isMarket = order.type === 'MARKET';
  const isAllOrNothing = (request.fillType ?? books.pricing.instrument(order.instrument).fillType[0]) === 'FOK';
  // Must run before the order is announced, since a partial fill can't be taken back. With 10
  // ordered and 6 in the book, FOK is refused here, while other fill types go on with the 6.
  if (isMarket && isAllOrNothing && fillsFor(books, order).quantity < order.quantity) refuse('REQUEST_REJECTED');

  books.tell({ type: 'OrderAdd', data: order });
  if (isMarket) return executed(books, order.id, fillOrder(books, order));
  books.pending.push(order);
  return executed(books, order.id);
}

/** The margin that an order would need now. */
export function previewMargin(books: Books, request: OrderRequest): number {
  // The fixed ID avoids drawing one from the bank for an order that is never placed.
  const order = orderOf(books, request, 'preview');
  refuse(quantityFault(books.pricing.instrument(order.instrument), order.quantity));
  // A pending order without a price arrives here with 0; the negated comparison also catches NaN.
  if (!(order.price > 0)) refuse('INVALID_PRICE');
  return books.pricing.margin(order);
}

/** The request takes the place of the order: a level or an expiry that it leaves out is gone. */
export function modifyOrder(books: Books, id: string, request: Partial<OrderRequest>): Execution {
  const order = books.pendingOrder(id);
  refuseDisabled(books);
  const { price = order.price, quantity = order.quantity, expiryTime } = request;
  // Only where coins are traded can an order change its side.
  const { direction = order.direction } = books.isSpot ? request : order;
  const changes = { price, quantity, expiryTime, direction, ...levelsOf(request) };
  // The checks run on a copy, so a refusal leaves the pending order untouched. The copy keeps the
  // ID, by which the funds check finds what this order has already reserved.
  const changed = { ...order, ...changes };
  refuse(
    (direction === order.direction ? undefined : admissionFault(books, changed, undefined)) ??
      termsFault(books, changed),
  );
  // Changes the object that is already in the pending list, so the list itself needs no update.
  // Keys set to undefined overwrite old values too.
  books.tell({ type: 'OrderChange', data: Object.assign(order, changes) });
  return executed(books, id);
}

export function cancelOrder(books: Books, id: string): Execution {
  books.endOrder(books.pendingOrder(id), 'CANCELED');
  return executed(books, id);
}

export function modifyTrade(books: Books, id: string, request: Levels): Execution {
  const trade = books.openTrade(id);
  refuseDisabled(books);
  const levels = levelsOf(request);
  // Levels are measured from the current closing price, not the opening price. For a long trade
  // with a bid of 100, a stop loss of 95 passes but 100 is refused.
  refuse(levelsFault(trade.direction, levels, closingPrice(trade.direction, books.pricing.quote(trade.instrument))));
  books.tell({ type: 'TradeChange', data: Object.assign(trade, levels) });
  return executed(books, id);
}

/** Closes the trade, or a part of it. */
export function closeTrade(books: Books, id: string, part?: number): Execution {
  const trade = books.openTrade(id);
  refuseDisabled(books);
  const { tradeMode, step } = books.pricing.instrument(trade.instrument);
  const quantity = part ?? trade.quantity;
  // Only a partial close has to fit the step; the full quantity is accepted whatever its size.
  const isPart = quantity > 0 && quantity < trade.quantity && isMultipleOf(quantity, step);
  if (tradeMode === 'TRADE_DISABLED') refuse('TRADE_DISABLED');
  if (quantity !== trade.quantity && !isPart) refuse('INVALID_CLOSE_VOLUME');
  if (!books.pricing.isOpen(trade.instrument)) refuse('MARKET_CLOSED');
  return executed(books, id, closeAtBook(books, trade, quantity, 'MARKET_CLOSE'));
}

/** A market order carries the price that the book would give it. */
function orderOf(books: Books, request: OrderRequest, id: string): Order {
  const { instrument, direction, quantity, price = 0, expiryTime } = request;
  const type = (['MARKET', 'LIMIT', 'STOP'] as const).find((known) => known === request.orderType);
  if (!books.pricing.find(instrument)) throw new Refusal('INVALID_REQUEST');
  if (!type) throw new Refusal('INVALID_ORDER_TYPE');
  if (!(quantity > 0)) throw new Refusal('INVALID_VOLUME');
  const order: Order = {
    id,
    instrument,
    type,
    direction,
    quantity,
    price,
    status: 'PENDING',
    creationTime: books.bank.now(),
    ...levelsOf(request),
  };
  // The book's average price replaces any requested price, so that the later margin and level
  // checks have a realistic figure. An expiry is kept only for pending orders.
  return type === 'MARKET' ? { ...order, price: fillsFor(books, order).price } : { ...order, expiryTime };
}

/** Nothing and 0 both mean that there is no level. */
const levelsOf = ({ takeProfit, stopLoss }: Levels) => ({
  takeProfit: takeProfit || undefined,
  stopLoss: stopLoss || undefined,
});

function refuse(code: string | undefined) {
  if (code) throw new Refusal(code);
}

const refuseDisabled = ({ account }: Books) => refuse(account.disabled ? 'ERROR_TRADING_DISABLED' : undefined);

/**
 * The default draws a new ID only when the caller has no transaction to name. Call this after the
 * change is complete, because it settles the books.
 */
function executed(books: Books, id: string, transactionId = books.bank.nextId()): Execution {
  books.settled();
  return { id, transactionId };
}
