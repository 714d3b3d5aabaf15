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

// The functions below return an error code, or undefined if the order is valid.

const MAX_PENDING_ORDERS = 200;

const isCoinSale = (books: AccountBooks, { direction }: Order) => books.isSpot && direction === 'SHORT';

/** Checks whether the account can currently place this type of order. Doesn't check the quantity or price. */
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

export function getOrderTermsError(books: AccountBooks, order: Order) {
  const instrument = books.pricing.instrument(order.instrument);
  const quote = books.pricing.quote(order.instrument);
  const isMarket = order.type === 'MARKET';
  // Holdings below the minimum order size can be sold as a whole.
  const sellsAll = isCoinSale(books, order) && order.quantity === sumQuantities(books.getTrades(order.instrument));
  return (
    (sellsAll && order.quantity > 0 ? undefined : getQuantityError(instrument, order.quantity)) ??
    (isMarket ? undefined : getPendingPriceError(instrument, order, quote)) ??
    getLevelsError(order.direction, order, isMarket ? getClosingPrice(order.direction, quote) : order.price) ??
    (order.expiryTime && order.expiryTime <= books.broker.now() ? 'INVALID_EXPIRATION' : undefined) ??
    getOrderFundsError(books, order)
  );
}

/**
 * Checks that the account has enough funds or coins to fill the order immediately, and that the position stays within
 * the size limit.
 */
export function getOrderFundsError(books: AccountBooks, order: Order) {
  const { instrument, quantity, direction } = order;
  // A modified order can reuse its own reserved amount, unless its direction changes.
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
