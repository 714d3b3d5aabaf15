import { type Instrument } from './instruments';
import { type Conversion, type PriceLevel, type Quote } from './market';
import { isMultipleOf, powerOfTen, round, roundMoney } from './money';
import { type ClosingType, type Direction, type Order, type Trade } from './records';

export const opposite = (direction: Direction): Direction => (direction === 'LONG' ? 'SHORT' : 'LONG');

/** Takes the quantity from the book, best price first; what the book can't give is missing in the sum. */
export function takeFromBook(levels: PriceLevel[], quantity: number): { quantity: number; price: number }[] {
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

export const totalQuantity = (rows: { quantity: number }[]) =>
  round(
    rows.reduce((sum, { quantity }) => sum + quantity, 0),
    8,
  );

export function averagePrice(fills: { quantity: number; price: number }[], decimals: number) {
  const value = fills.reduce((sum, { quantity, price }) => sum + quantity * price, 0);
  return round(value / totalQuantity(fills), decimals);
}

type Sizes = Pick<Instrument, 'contractSize'>;

/** Value in the home currency; buying converts at the offer, selling at the bid. */
export function homeValue(
  { contractSize }: Sizes,
  direction: Direction,
  quantity: number,
  price: number,
  conversion: Conversion | undefined,
) {
  const rate = conversion ? (direction === 'LONG' ? conversion.offer : conversion.bid) : 1;
  return quantity * contractSize * price * rate;
}

/** Profit in the home currency; a gain converts at the bid, a loss at the offer. */
export function profitOf(
  { contractSize }: Sizes,
  trade: Pick<Trade, 'direction' | 'price' | 'quantity'>,
  price: number,
  conversion: Conversion | undefined,
  home: string,
) {
  const distance = trade.direction === 'LONG' ? price - trade.price : trade.price - price;
  const profit = distance * trade.quantity * contractSize;
  const rate = conversion ? (profit > 0 ? conversion.bid : conversion.offer) : 1;
  return roundMoney(profit * rate, home);
}

/** The price at which a trade of this direction would close. */
export const closingPrice = (direction: Direction, quote: Quote) => (direction === 'LONG' ? quote.bid : quote.offer);
/** The price at which an order of this direction would be filled. */
export const openingPrice = (direction: Direction, quote: Quote) => (direction === 'LONG' ? quote.offer : quote.bid);

/** Whether the market has reached the price of a pending order. */
export function isReached({ type, direction, price }: Pick<Order, 'type' | 'direction' | 'price'>, quote: Quote) {
  const market = openingPrice(direction, quote);
  const waitsForFall = (direction === 'LONG') === (type === 'LIMIT');
  return waitsForFall ? market <= price : market >= price;
}

/** The level that the market has passed, if any; the loss wins when one jump has passed both. */
export function passedLevel(
  { direction, takeProfit, stopLoss }: Pick<Trade, 'direction' | 'takeProfit' | 'stopLoss'>,
  quote: Quote,
): Extract<ClosingType, 'TAKE_PROFIT' | 'STOP_LOSS'> | undefined {
  const sign = direction === 'LONG' ? 1 : -1;
  const market = closingPrice(direction, quote) * sign;
  if (stopLoss && market <= stopLoss * sign) return 'STOP_LOSS';
  if (takeProfit && market >= takeProfit * sign) return 'TAKE_PROFIT';
  return undefined;
}

export function quantityFault(
  instrument: Pick<Instrument, 'minTradeSize' | 'maxTradeSize' | 'maxPositionSize' | 'step'>,
  quantity: number,
) {
  const { minTradeSize, maxTradeSize, maxPositionSize, step } = instrument;
  const fits = quantity >= minTradeSize && quantity <= Math.min(maxTradeSize, maxPositionSize);
  return fits && isMultipleOf(quantity, step) ? undefined : 'INVALID_VOLUME';
}

/** A pending price keeps its distance from the market; a limit may stand on the bound, a stop not. */
export function pendingPriceFault(
  instrument: Pick<Instrument, 'minStopDistance' | 'pipLocation' | 'displayPrecision'>,
  { type, direction, price }: Pick<Order, 'type' | 'direction' | 'price'>,
  quote: Quote,
) {
  if (!(price > 0)) return 'INVALID_PRICE';
  const { minStopDistance, pipLocation, displayPrecision } = instrument;
  const below = (direction === 'LONG') === (type === 'LIMIT');
  const distance = minStopDistance * powerOfTen(pipLocation) * (below ? -1 : 1);
  const bound = round(openingPrice(direction, quote) + distance, displayPrecision);
  const value = round(price, displayPrecision);
  const stands = type === 'LIMIT' && value === bound;
  return stands || (below ? value < bound : value > bound) ? undefined : 'INVALID_PRICE';
}

/** Take profit and stop loss lie on their own sides of the price from which the trade is judged. */
export function levelsFault(
  direction: Direction,
  { takeProfit, stopLoss }: Pick<Trade, 'takeProfit' | 'stopLoss'>,
  reference: number,
) {
  const sign = direction === 'LONG' ? 1 : -1;
  const gains = takeProfit === undefined || (takeProfit > 0 && takeProfit * sign > reference * sign);
  const loses = stopLoss === undefined || (stopLoss > 0 && stopLoss * sign < reference * sign);
  return gains && loses ? undefined : 'INVALID_STOPS';
}
