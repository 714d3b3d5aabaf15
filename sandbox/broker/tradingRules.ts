import { type Instrument } from './instruments';
import { type ConversionRates, type PriceLevel, type Quote } from './market';
import { isMultipleOf, powerOfTen, round, roundMoney } from './money';
import { type Direction, type Order, type Trade, type TradeCloseType } from './records';

/** Restrictions on new orders. Existing trades can still be modified and closed. */
export const restrictions = ['CLOSEONLY', 'CONDITIONALSHARECFDS', 'CONDITIONALSHARECFDSALL'] as const;
export type AccountRestriction = (typeof restrictions)[number];

/** Returns an error code if a restriction prevents new orders for the instrument. */
export function getRestrictionError(activeRestrictions: readonly AccountRestriction[], instrument: string) {
  if (activeRestrictions.includes('CLOSEONLY')) return 'ACCOUNT_CLOSE_ONLY';
  if (activeRestrictions.includes('CONDITIONALSHARECFDSALL') && instrument.includes('_CFD.'))
    return 'ACCOUNT_CONDITIONAL_ALL_SHARES';
  if (activeRestrictions.includes('CONDITIONALSHARECFDS') && instrument.includes('_CFD.US'))
    return 'ACCOUNT_CONDITIONAL_US_SHARES';
  return undefined;
}

export const getOppositeDirection = (direction: Direction): Direction => (direction === 'LONG' ? 'SHORT' : 'LONG');

export type Fill = { quantity: number; price: number };

/**
 * Fills an order from the order book, best price first. The fills may not cover the full quantity if liquidity is low.
 */
export function fillFromBook(levels: PriceLevel[], quantity: number): Fill[] {
  const fills = [];
  let left = quantity;
  for (const { price, liquidity } of levels) {
    if (left <= 0) break;
    const taken = Math.min(left, liquidity);
    fills.push({ quantity: taken, price });
    left = round(left - taken, 8);
  }
  return fills;
}

export const sumQuantities = (rows: { quantity: number }[]) =>
  round(
    rows.reduce((sum, { quantity }) => sum + quantity, 0),
    8,
  );

export function getAveragePrice(fills: Fill[], decimals: number) {
  const value = fills.reduce((sum, { quantity, price }) => sum + quantity * price, 0);
  return round(value / sumQuantities(fills), decimals);
}

/** Returns the price or the limit, whichever is better for the customer. */
export const getBetterPrice = (direction: Direction, price: number, limit: number) =>
  direction === 'LONG' ? Math.min(price, limit) : Math.max(price, limit);

type ContractTerms = Pick<Instrument, 'contractSize'>;

/**
 * Returns the value of a purchase or sale in the home currency. Purchases are converted at the offer, sales at the bid.
 */
export function calculateHomeCurrencyValue(
  { contractSize }: ContractTerms,
  direction: Direction,
  quantity: number,
  price: number,
  conversion: ConversionRates | undefined,
) {
  const rate = conversion ? (direction === 'LONG' ? conversion.offer : conversion.bid) : 1;
  return quantity * contractSize * price * rate;
}

/** Returns the profit in the home currency. Gains are converted at the bid, losses at the offer. */
export function calculateProfit(
  { contractSize }: ContractTerms,
  trade: Pick<Trade, 'direction' | 'price' | 'quantity'>,
  price: number,
  conversion: ConversionRates | undefined,
  homeCurrency: string,
) {
  const distance = trade.direction === 'LONG' ? price - trade.price : trade.price - price;
  const profit = distance * trade.quantity * contractSize;
  const rate = conversion ? (profit > 0 ? conversion.bid : conversion.offer) : 1;
  return roundMoney(profit * rate, homeCurrency);
}

/** Returns the price at which a trade in this direction would be closed. */
export const getClosingPrice = (direction: Direction, quote: Quote) => (direction === 'LONG' ? quote.bid : quote.offer);
/** Returns the price at which an order in this direction would be filled. */
export const getOpeningPrice = (direction: Direction, quote: Quote) => (direction === 'LONG' ? quote.offer : quote.bid);

const isWaitingForLowerPrice = ({ type, direction }: Pick<Order, 'type' | 'direction'>) =>
  (direction === 'LONG') === (type === 'LIMIT');

/** Whether the market has reached the pending order's price. */
export function isOrderPriceReached(order: Pick<Order, 'type' | 'direction' | 'price'>, quote: Quote) {
  const market = getOpeningPrice(order.direction, quote);
  return isWaitingForLowerPrice(order) ? market <= order.price : market >= order.price;
}

/**
 * Returns which level the market has reached, the take profit or the stop loss. If it has reached both, the stop loss
 * takes precedence.
 */
export function getTriggeredLevel(
  { direction, takeProfit, stopLoss }: Pick<Trade, 'direction' | 'takeProfit' | 'stopLoss'>,
  quote: Quote,
): Extract<TradeCloseType, 'TAKE_PROFIT' | 'STOP_LOSS'> | undefined {
  const sign = direction === 'LONG' ? 1 : -1;
  const market = getClosingPrice(direction, quote) * sign;
  if (stopLoss && market <= stopLoss * sign) return 'STOP_LOSS';
  if (takeProfit && market >= takeProfit * sign) return 'TAKE_PROFIT';
  return undefined;
}

export function getQuantityError(
  instrument: Pick<Instrument, 'minTradeSize' | 'maxTradeSize' | 'maxPositionSize' | 'step'>,
  quantity: number,
) {
  const { minTradeSize, maxTradeSize, maxPositionSize, step } = instrument;
  const isInRange = quantity >= minTradeSize && quantity <= Math.min(maxTradeSize, maxPositionSize);
  return isInRange && isMultipleOf(quantity, step) ? undefined : 'INVALID_VOLUME';
}

type PriceDistanceRules = Pick<Instrument, 'minStopDistance' | 'pipLocation' | 'displayPrecision'>;

/**
 * Returns the price at the minimum distance from the market (`bound`), and whether the price of the pending order has
 * to be below it.
 */
export function getPendingPriceLimit(
  { minStopDistance, pipLocation, displayPrecision }: PriceDistanceRules,
  order: Pick<Order, 'type' | 'direction'>,
  quote: Quote,
) {
  const below = isWaitingForLowerPrice(order);
  const distance = minStopDistance * powerOfTen(pipLocation) * (below ? -1 : 1);
  return { below, bound: round(getOpeningPrice(order.direction, quote) + distance, displayPrecision) };
}

/** Limit orders can be placed exactly at the price limit, but stop orders can't. */
export function getPendingPriceError(
  instrument: PriceDistanceRules,
  order: Pick<Order, 'type' | 'direction' | 'price'>,
  quote: Quote,
) {
  const { below, bound } = getPendingPriceLimit(instrument, order, quote);
  const price = round(order.price, instrument.displayPrecision);
  const isFarEnough = (order.type === 'LIMIT' && price === bound) || (below ? price < bound : price > bound);
  return price > 0 && isFarEnough ? undefined : 'INVALID_PRICE';
}

/** Checks that the take profit and stop loss are on the correct sides of the reference price. */
export function getLevelsError(
  direction: Direction,
  { takeProfit, stopLoss }: Pick<Trade, 'takeProfit' | 'stopLoss'>,
  reference: number,
) {
  const sign = direction === 'LONG' ? 1 : -1;
  const isTakeProfitValid = takeProfit === undefined || (takeProfit > 0 && takeProfit * sign > reference * sign);
  const isStopLossValid = stopLoss === undefined || (stopLoss > 0 && stopLoss * sign < reference * sign);
  return isTakeProfitValid && isStopLossValid ? undefined : 'INVALID_STOPS';
}

export function getTradeModeError({ tradeMode }: Pick<Instrument, 'tradeMode'>, direction: Direction) {
  if (tradeMode === 'TRADE_DISABLED') return 'TRADE_DISABLED';
  if (tradeMode === 'TRADE_CLOSEONLY') return 'ONLY_CLOSE';
  if (tradeMode === 'TRADE_LONGONLY' && direction === 'SHORT') return 'ONLY_LONG';
  if (tradeMode === 'TRADE_SHORTONLY' && direction === 'LONG') return 'ONLY_SHORT';
  return undefined;
}
