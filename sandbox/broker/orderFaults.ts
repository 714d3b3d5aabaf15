import { type Books } from './books';
import { round } from './money';
import { type Order } from './records';
import {
  closingPrice,
  levelsFault,
  modeFault,
  pendingPriceFault,
  quantityFault,
  restrictionFault,
  totalQuantity,
} from './rules';
import { cashFor, freeQuantity, summaryOf } from './summary';

// Each gives the code with which an order is refused, or nothing.

const MOST_PENDING_ORDERS = 200;

const sellsCoins = (books: Books, { direction }: Order) => books.isSpot && direction === 'SHORT';

/** What keeps this account from placing such an order now, whatever its figures are. */
export function admissionFault(books: Books, order: Order, fillType: string | undefined) {
  const { pricing } = books;
  const instrument = pricing.instrument(order.instrument);
  const isMarket = order.type === 'MARKET';
  const fillTypes: string[] = isMarket ? instrument.fillType : ['RETURN'];
  const restriction = restrictionFault(books.restrictions, instrument.id);
  if (restriction && !sellsCoins(books, order)) return restriction;
  if (fillType && !fillTypes.includes(fillType)) return 'INVALID_FILL';
  if (isMarket && !pricing.isOpen(instrument.id)) return 'MARKET_CLOSED';
  if (!isMarket && books.pending.length >= MOST_PENDING_ORDERS) return 'LIMIT_ORDERS';
  return modeFault(instrument, order.direction);
}

/** What a new order and a modified one have to meet. */
export function termsFault(books: Books, order: Order) {
  const instrument = books.pricing.instrument(order.instrument);
  const quote = books.pricing.quote(order.instrument);
  const isMarket = order.type === 'MARKET';
  // A holding below the smallest order can still be sold as a whole.
  const sellsAll = sellsCoins(books, order) && order.quantity === totalQuantity(books.tradesOf(order.instrument));
  return (
    (sellsAll && order.quantity > 0 ? undefined : quantityFault(instrument, order.quantity)) ??
    (isMarket ? undefined : pendingPriceFault(instrument, order, quote)) ??
    levelsFault(order.direction, order, isMarket ? closingPrice(order.direction, quote) : order.price) ??
    (order.expiryTime && order.expiryTime <= books.bank.now() ? 'INVALID_EXPIRATION' : undefined) ??
    coverFault(books, order)
  );
}

/** Whether the account could carry the order if it were filled now at its price. */
export function coverFault(books: Books, order: Order) {
  const { instrument, quantity, direction } = order;
  // What a pending order has reserved is there for that very order, as long as it stays on its side.
  const reserved = books.pending.find((pending) => pending.id === order.id && pending.direction === direction);
  if (sellsCoins(books, order))
    return quantity > round(freeQuantity(books, instrument) + (reserved?.quantity ?? 0), 8) ? 'ONLY_LONG' : undefined;

  const { pricing } = books;
  const { margin, spot } = summaryOf(books);
  const [needed, free] = spot
    ? [cashFor(books, order), spot.freeEquity + (reserved ? cashFor(books, reserved) : 0)]
    : [pricing.margin(order) + pricing.commission(order), margin!.marginAvailable];
  if (pricing.money(needed - free) > 0) return 'NO_MONEY';
  const position = totalQuantity([...books.tradesOf(instrument), order]);
  return position > pricing.instrument(instrument).maxPositionSize ? 'LIMIT_VOLUME' : undefined;
}
