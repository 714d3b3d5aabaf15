/*
 * Carries out what a customer can ask of an account: placing, changing and cancelling orders, and
 * changing and closing trades. A request is first turned into an order or matched to an existing
 * one, then checked, and only then applied to the books. The validators return an error code or
 * undefined, and `throwIfRejected` turns a code into an exception. Requests that change something
 * end in `completeExecution`, which reports the books as settled and returns the ids.
 */
import { ApiError } from '../world/apiError';
import { type AccountBooks } from './accountBooks';
import { executeTradeClose, fillOrder, getAvailableFills } from './orderExecution';
import { isMultipleOf } from './money';
import { getOrderPermissionError, getOrderTermsError } from './orderValidation';
import { type ExecutionResult, type Order, type OrderRequest } from './records';
import { getClosingPrice, getLevelsError, getQuantityError } from './tradingRules';

// Trading requests from the customer. Rejected requests throw an `ApiError` with an error code and change nothing.

type TradeLevels = Pick<OrderRequest, 'takeProfit' | 'stopLoss'>;

export function placeOrder(books: AccountBooks, request: OrderRequest): ExecutionResult {
  checkTradingEnabled(books);
  const order = createOrder(books, request, books.broker.nextId());
  // Terms are examined only if permission is given, so a request that fails both reports the
  // permission error.
  throwIfRejected(getOrderPermissionError(books, order, request.fillType) ?? getOrderTermsError(books, order));
  const isMarket = order.type === 'MARKET';
  // Without a fill type in the request, the first one of the instrument applies. With FOK, an
  // order for 50 is rejected if the book can fill only 30; with another type it goes on to
  // `fillOrder`. Pending orders skip this check, as they are not filled yet.
  const isAllOrNothing = (request.fillType ?? books.pricing.instrument(order.instrument).fillType[0]) === 'FOK';
  if (isMarket && isAllOrNothing && getAvailableFills(books, order).quantity < order.quantity)
    throwIfRejected('REQUEST_REJECTED');

  // Announced before the fill, so that listeners know the order when news of its execution
  // arrives.
  books.notify({ type: 'OrderAdd', data: order });
  if (isMarket) return completeExecution(books, order.id, fillOrder(books, order));
  books.pending.push(order);
  return completeExecution(books, order.id);
}

/** Returns the margin that the order would currently require. */
export function previewMargin(books: AccountBooks, request: OrderRequest): number {
  // The order is neither stored nor announced, so the fixed id cannot clash with a real one.
  // Account restrictions are not checked here.
  const order = createOrder(books, request, 'preview');
  throwIfRejected(getQuantityError(books.pricing.instrument(order.instrument), order.quantity));
  // A limit or stop order without a price has the price 0 from `createOrder` and is rejected here.
  if (!(order.price > 0)) throwIfRejected('INVALID_PRICE');
  return books.pricing.margin(order);
}

/**
 * Modifies a pending order. An omitted price or quantity stays unchanged, but an omitted take profit, stop loss or
 * expiry time is removed.
 */
export function modifyOrder(books: AccountBooks, id: string, request: Partial<OrderRequest>): ExecutionResult {
  const order = books.getPendingOrder(id);
  checkTradingEnabled(books);
  const { price = order.price, quantity = order.quantity, expiryTime } = request;
  // Only spot orders can change their direction.
  const { direction = order.direction } = books.isSpot ? request : order;
  // Expiry time, take profit and stop loss are present as keys even when undefined, and that is
  // how `Object.assign` below clears the old values.
  const changes = { price, quantity, expiryTime, direction, ...getRequestedLevels(request) };
  // The checks run on a copy, so a rejected change leaves the pending order as it was.
  const changed = { ...order, ...changes };
  throwIfRejected(
    (direction === order.direction ? undefined : getOrderPermissionError(books, changed, undefined)) ??
      getOrderTermsError(books, changed),
  );
  // Changes the object that is already in the pending list, so the list itself needs no update.
  books.notify({ type: 'OrderChange', data: Object.assign(order, changes) });
  return completeExecution(books, id);
}

/**
 * Does not check whether trading is enabled, so a disabled account can get past this point with a
 * pending order.
 */
export function cancelOrder(books: AccountBooks, id: string): ExecutionResult {
  books.endOrder(books.getPendingOrder(id), 'CANCELED');
  return completeExecution(books, id);
}

/**
 * Replaces both levels together: a request with just a take profit removes an existing stop loss.
 */
export function modifyTrade(books: AccountBooks, id: string, request: TradeLevels): ExecutionResult {
  const trade = books.getOpenTrade(id);
  checkTradingEnabled(books);
  const levels = getRequestedLevels(request);
  throwIfRejected(
    getLevelsError(trade.direction, levels, getClosingPrice(trade.direction, books.pricing.quote(trade.instrument))),
  );
  books.notify({ type: 'TradeChange', data: Object.assign(trade, levels) });
  return completeExecution(books, id);
}

/** Closes a trade, or only the quantity `part` if it is given. */
export function closeTrade(books: AccountBooks, id: string, part?: number): ExecutionResult {
  const trade = books.getOpenTrade(id);
  checkTradingEnabled(books);
  const { tradeMode, step } = books.pricing.instrument(trade.instrument);
  const quantity = part ?? trade.quantity;
  // With a trade of 0.2 and a step of 0.01, a part of 0.1 is accepted, while 0.015 and 0.25 are
  // not. Closing the full quantity needs no check against the step.
  const isPart = quantity > 0 && quantity < trade.quantity && isMultipleOf(quantity, step);
  if (tradeMode === 'TRADE_DISABLED') throwIfRejected('TRADE_DISABLED');
  if (quantity !== trade.quantity && !isPart) throwIfRejected('INVALID_CLOSE_VOLUME');
  if (!books.pricing.isOpen(trade.instrument)) throwIfRejected('MARKET_CLOSED');
  return completeExecution(books, id, executeTradeClose(books, trade, quantity, 'MARKET_CLOSE'));
}

/** Market orders use the current order book price. */
function createOrder(books: AccountBooks, request: OrderRequest, id: string): Order {
  const { instrument, direction, quantity, price = 0, expiryTime } = request;
  const type = (['MARKET', 'LIMIT', 'STOP'] as const).find((orderType) => orderType === request.orderType);
  if (!books.pricing.find(instrument)) throw new ApiError('INVALID_REQUEST');
  if (!type) throw new ApiError('INVALID_ORDER_TYPE');
  // Written as a negation so that NaN is rejected along with 0 and negative numbers.
  if (!(quantity > 0)) throw new ApiError('INVALID_VOLUME');
  const order: Order = {
    id,
    instrument,
    type,
    direction,
    quantity,
    price,
    status: 'PENDING',
    creationTime: books.broker.now(),
    ...getRequestedLevels(request),
  };
  // A market order loses any requested price and expiry time; a pending order keeps both.
  return type === 'MARKET' ? { ...order, price: getAvailableFills(books, order).price } : { ...order, expiryTime };
}

/** Undefined and 0 both mean that there is no take profit or stop loss. */
const getRequestedLevels = ({ takeProfit, stopLoss }: TradeLevels) => ({
  takeProfit: takeProfit || undefined,
  stopLoss: stopLoss || undefined,
});

function throwIfRejected(code: string | undefined) {
  if (code) throw new ApiError(code);
}

const checkTradingEnabled = ({ account }: AccountBooks) =>
  throwIfRejected(account.disabled ? 'ERROR_TRADING_DISABLED' : undefined);

/**
 * Call this after the books have been changed, because it announces them as settled. A new
 * transaction id is drawn only if the caller has none from a fill.
 */
function completeExecution(books: AccountBooks, id: string, transactionId = books.broker.nextId()): ExecutionResult {
  books.notifySettled();
  return { id, transactionId };
}
