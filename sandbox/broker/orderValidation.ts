import { type AccountBooks } from './accountBooks';
import { round } from './money';
import { type Order } from './records';
import {
  getClosingPrice,
  getLevelsError,
  getPendingPriceError,
  getQuantityError,
  getRestrictionError,
  getTradeModeError,
  sumQuantities,
} from './tradingRules';
import { getAccountSummary, getPurchaseCost, getSellableQuantity } from './summary';

// Each gives the code with which an order is refused, or nothing.

const MAX_PENDING_ORDERS = 200;

const isCoinSale = (books: AccountBooks, { direction }: Order) => books.isSpot && direction === 'SHORT';

/** What keeps this account from placing such an order now, whatever its figures are. */
export function getOrderPermissionError(books: AccountBooks, order: Order, fillType: string | undefined) {
  const { pricing } = books;
  const instrument = pricing.instrument(order.instrument);
  const isMarket = order.type === 'MARKET';
  const fillTypes: string[] = isMarket ? instrument.fillType : ['RETURN'];
  const restriction = getRestrictionError(books.restrictions, instrument.id);
  if (restriction && !isCoinSale(books, order)) return restriction;
  if (fillType && !fillTypes.includes(fillType)) return 'INVALID_FILL';
  if (isMarket && !pricing.isOpen(instrument.id)) return 'MARKET_CLOSED';
  if (!isMarket && books.pending.length >= MAX_PENDING_ORDERS) return 'LIMIT_ORDERS';
  return getTradeModeError(instrument, order.direction);
}

/** What a new order and a modified one have to meet. */
export function getOrderTermsError(books: AccountBooks, order: Order) {
  const instrument = books.pricing.instrument(order.instrument);
  const quote = books.pricing.quote(order.instrument);
  const isMarket = order.type === 'MARKET';
  // A holding below the smallest order can still be sold as a whole.
  const sellsAll = isCoinSale(books, order) && order.quantity === sumQuantities(books.getTrades(order.instrument));
  return (
    (sellsAll && order.quantity > 0 ? undefined : getQuantityError(instrument, order.quantity)) ??
    (isMarket ? undefined : getPendingPriceError(instrument, order, quote)) ??
    getLevelsError(order.direction, order, isMarket ? getClosingPrice(order.direction, quote) : order.price) ??
    (order.expiryTime && order.expiryTime <= books.bank.now() ? 'INVALID_EXPIRATION' : undefined) ??
    getOrderFundsError(books, order)
  );
}

/** Whether the account could carry the order if it were filled now at its price. */
export function getOrderFundsError(books: AccountBooks, order: Order) {
  const { instrument, quantity, direction } = order;
  // What a pending order has reserved is there for that very order, as long as it stays on its side.
  const reserved = books.pending.find((pending) => pending.id === order.id && pending.direction === direction);
  if (isCoinSale(books, order))
    return quantity > round(getSellableQuantity(books, instrument) + (reserved?.quantity ?? 0), 8)
      ? 'ONLY_LONG'
      : undefined;

  const { pricing } = books;
  const { margin, spot } = getAccountSummary(books);
  const [needed, free] = spot
    ? [getPurchaseCost(books, order), spot.freeEquity + (reserved ? getPurchaseCost(books, reserved) : 0)]
    : [pricing.margin(order) + pricing.commission(order), margin!.marginAvailable];
  if (pricing.money(needed - free) > 0) return 'NO_MONEY';
  const position = sumQuantities([...books.getTrades(instrument), order]);
  return position > pricing.instrument(instrument).maxPositionSize ? 'LIMIT_VOLUME' : undefined;
}
