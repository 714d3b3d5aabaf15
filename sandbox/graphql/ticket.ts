/*
 * Works out everything an order ticket displays beyond what the user typed: margin, value and
 * fees, the validity of the quantity and pending price, and the equivalents of a take profit or
 * stop loss in other units. The main function resolves the instrument, direction, reference price
 * and conversion rates once and hands them to helpers, whose results it spreads into one response.
 * The helpers rely on its check that the instrument exists. Incomplete input leads to missing or
 * unchecked fields, not to an exception.
 */
import { powerOfTen, round } from '../broker/money';
import { type DealTerms } from '../broker/accountPricing';
import { type Direction } from '../broker/records';
import { getOpeningPrice, getPendingPriceError, getPendingPriceLimit, getQuantityError } from '../broker/tradingRules';
import { getAccountSummary, getSellableQuantity } from '../broker/summary';
import { type AccountContext, buildInstrumentResponse } from './rows';

type LevelUnit = 'PIPS' | 'PRICE' | 'PROFIT' | 'BALANCE';

export interface TicketInput {
  symbol: string;
  type?: 'MARKET' | 'LIMIT' | 'STOP' | null;
  side?: 'BUY' | 'SELL' | null;
  quantity?: number | null;
  price?: number | null;
  takeProfitValue?: number | null;
  takeProfitField?: LevelUnit | null;
  stopLossValue?: number | null;
  stopLossField?: LevelUnit | null;
  unitToCurrencyField?: 'UNIT' | 'CURRENCY' | null;
  unitToCurrencyValue?: number | null;
}

/**
 * A field without a valid flag hasn't been checked, which differs from a field that is invalid.
 */
interface TicketField {
  value?: number;
  valid?: boolean;
  errorMessage?: string;
  allowedValue?: number;
  allowedRange?: { min: number; max: number };
}

const uncheckedField: TicketField = {};

/**
 * Validity follows from the error alone, so the flag and the message can't contradict each other.
 */
function createTicketField(error: string | undefined, field: TicketField = {}): TicketField {
  return { ...field, valid: !error, errorMessage: error };
}

/** Calculates the values that the order ticket shows in addition to the user's input. */
export function buildTicketResponse(context: AccountContext, form: TicketInput) {
  const { broker, books } = context;
  const { symbol, type, side, quantity, price } = form;
  const instrument = books.pricing.find(symbol);
  if (!instrument) return null;
  // A missing side counts as a purchase here, so that levels can be calculated early. The order
  // amounts and the pending price check still wait for a side.
  const direction: Direction = side === 'SELL' ? 'SHORT' : 'LONG';
  const quote = broker.market.quote(symbol);
  // Without a conversion, amounts are taken over one to one.
  const conversion = books.pricing.conversion(symbol) ?? { bid: 1, offer: 1 };
  const rate = direction === 'LONG' ? conversion.offer : conversion.bid;
  const isPending = type === 'LIMIT' || type === 'STOP';
  // A pending order without a price gets the reference 0. That leaves out the order amounts and
  // the level fields, which need a price above 0.
  const reference = isPending ? (price ?? 0) : getOpeningPrice(direction, quote);
  // Market orders on margin accounts are valued at the mid price, spot orders at their execution price.
  const valuationPrice = isPending || books.isSpot ? reference : quote.mid;

  // Levels are calculated in units, while the deal below keeps the plain quantity. A quantity of 2
  // with a contract size of 100 gives 200 units.
  const units = (quantity ?? 0) * instrument.contractSize;
  const deal = { instrument: symbol, direction, quantity: quantity ?? 0, price: reference };
  const levels = { direction, reference, units, rates: conversion, context, form };

  return {
    ...(side && units > 0 && valuationPrice > 0 && getOrderAmounts(context, deal, valuationPrice)),
    minTradeSize: instrument.minTradeSize,
    unPermittedOrderTypes: books.restrictions,
    instrument: () => buildInstrumentResponse(context, symbol),
    orderQuantityField: validateQuantity(context, form),
    pendingOrderPriceField:
      isPending && price && side ? validatePendingPrice(context, form, direction) : uncheckedField,
    ...(books.isSpot ? getUnitAndCashFields(context, form, direction, reference * rate) : {}),
    ...getLevelFields('takeProfit', levels),
    ...getLevelFields('stopLoss', levels),
  };
}

/**
 * The value uses the valuation price, but margin and fees use the deal's own reference price. The
 * pip value is the value of the same deal at a price of one pip, which relies on value being
 * proportional to price. Fees raise the total of a purchase and lower that of a sale: a value of
 * 1000 with fees of 2 gives 1002 or 998.
 */
function getOrderAmounts({ books: { isSpot, pricing } }: AccountContext, deal: DealTerms, valuedAt: number) {
  const value = pricing.value({ ...deal, price: valuedAt });
  const fees = pricing.commission(deal);
  return {
    marginRequired: isSpot ? undefined : pricing.margin(deal),
    tradeValue: value,
    onePipValue: pricing.value({ ...deal, price: powerOfTen(pricing.instrument(deal.instrument).pipLocation) }),
    estimatedFees: fees,
    estimatedProceeds: value,
    estimatedTotal: pricing.money(deal.direction === 'LONG' ? value + fees : value - fees),
  };
}

function validateQuantity({ books }: AccountContext, { symbol, quantity }: TicketInput): TicketField {
  const instrument = books.pricing.find(symbol)!;
  const { minTradeSize: min, maxTradeSize, maxPositionSize } = instrument;
  // An empty, zero or negative quantity is left unchecked, so a blank ticket shows no error.
  if (!quantity || quantity < 0) return uncheckedField;
  const allowedRange = { min, max: Math.min(maxTradeSize, maxPositionSize) };
  return createTicketField(getQuantityError(instrument, quantity), { allowedRange, allowedValue: maxPositionSize });
}

/**
 * Called only for a pending order with a side and a price other than 0, which is why the price and
 * type can be asserted. A price of 0 therefore counts as not filled in, and a negative one is an
 * error.
 */
function validatePendingPrice({ books, broker }: AccountContext, form: TicketInput, direction: Direction): TicketField {
  const instrument = books.pricing.find(form.symbol)!;
  const price = form.price!;
  if (price < 0) return createTicketField('NOT_POSITIVE_VALUE', { value: price });
  const type = form.type as 'LIMIT' | 'STOP';
  const quote = broker.market.quote(form.symbol);
  const { below, bound: allowedValue } = getPendingPriceLimit(instrument, { type, direction }, quote);
  const error = getPendingPriceError(instrument, { type, direction, price }, quote);
  // Only the presence of the trading rule's error matters; its text is replaced. If the price has
  // to be below the bound, the message says it is too high, for example
  // TOO_HIGH_LIMIT_ORDER_PRICE.
  return createTicketField(error && `${below ? 'TOO_HIGH' : 'TOO_LOW'}_${type}_ORDER_PRICE`, {
    value: price,
    allowedValue,
  });
}

/**
 * Returns the fields for the number of coins and the cash amount. The user fills in one of them, and the other is
 * calculated from the coin price in the account currency.
 */
function getUnitAndCashFields({ books }: AccountContext, form: TicketInput, direction: Direction, coinPrice: number) {
  const { symbol, type, unitToCurrencyField: field, unitToCurrencyValue: inputValue } = form;
  // The negated comparison also catches a coin price of NaN, which would otherwise spread into
  // both fields.
  if (!field || !inputValue || inputValue <= 0 || !(coinPrice > 0)) return {};
  const instrument = books.pricing.find(symbol)!;
  // Rounded down to 8 decimals so that the coins don't cost more than the cash entered. An amount
  // of 100 at a coin price of 30000 gives 0.00333333.
  const units = field === 'UNIT' ? inputValue : Math.floor((inputValue / coinPrice) * 1e8) / 1e8;
  const cash = field === 'CURRENCY' ? inputValue : round(inputValue * coinPrice, 2);
  const held = getSellableQuantity(books, symbol);
  const isSale = direction === 'SHORT';

  const { minTradeSize, maxTradeSize, maxPositionSize } = instrument;
  // Holdings below the minimum order size can be sold as a whole.
  const allowedRange = {
    min: isSale ? Math.min(minTradeSize, held) : minTradeSize,
    max: Math.min(maxTradeSize, maxPositionSize),
  };
  // Rounded before the comparisons, because 0.3 - 0.1 is slightly below 0.2 in binary and would
  // fail a minimum of 0.2. A sale must leave either nothing or at least the minimum: with a
  // minimum of 0.001 and 0.0015 held, selling 0.001 is refused because 0.0005 would remain, while
  // selling all 0.0015 is accepted.
  const left = round(held - units, 8);
  const unitField =
    units < allowedRange.min || units > allowedRange.max
      ? createTicketField('INVALID_VOLUME', { allowedRange })
      : isSale && left < 0
        ? createTicketField('MAX_SELL_LIMIT', { allowedRange, allowedValue: held })
        : isSale && left > 0 && left < minTradeSize
          ? createTicketField('VOLUME_LESS_THAN_MIN_TRADE', { allowedRange, allowedValue: minTradeSize })
          : createTicketField(undefined, { allowedRange });

  // The commission is a percentage of the cash entered and must fit into the free equity too. With
  // 1000 free and a commission of 1 percent, entering 500 leaves a limit of 995.
  const availableCash = round(
    (getAccountSummary(books).spot?.freeEquity ?? 0) - (cash * instrument.commission) / 100,
    2,
  );
  const holdingValue = round(held * coinPrice, 2);
  // For a sale, the cash is checked against the holding's value only if it is a market order.
  // Other sales still report that value as the allowed value.
  const cashField = !isSale
    ? createTicketField(cash > availableCash ? 'NOT_EXCEED_AVAILABLE_CASH' : undefined, { allowedValue: availableCash })
    : createTicketField(type === 'MARKET' && cash > holdingValue ? 'NOT_EXCEED_AVAILABLE_HOLDING' : undefined, {
        allowedValue: holdingValue,
      });
  return {
    unitToCurrencyUnitField: { ...unitField, value: units },
    unitToCurrencyCurrencyField: { ...cashField, value: cash },
  };
}

interface LevelFieldsInput {
  direction: Direction;
  /** Price from which the distance of the take profit or stop loss is measured. */
  reference: number;
  /**
   * Includes the contract size, and is 0 while the quantity is empty.
   */
  units: number;
  rates: { bid: number; offer: number };
  context: AccountContext;
  form: TicketInput;
}

/**
 * Returns a take profit or stop loss in pips, as a price, as an amount and as a percentage. All values except the price
 * are positive if the level is on the correct side of the reference price, even for a stop loss.
 */
function getLevelFields(level: 'takeProfit' | 'stopLoss', inputs: LevelFieldsInput) {
  const { direction, reference, units, rates, context, form } = inputs;
  const { books, broker } = context;
  const inputValue = form[`${level}Value`];
  const field = form[`${level}Field`];
  // Zero passes this check, so that it is reported as an error instead of being treated as empty.
  if (inputValue == null || !field || !(reference > 0)) return {};
  const { pipLocation, displayPrecision } = books.pricing.find(form.symbol)!;
  const pip = powerOfTen(pipLocation);
  // The side of the reference price on which the level belongs: 1 (above) for a long take profit
  // or a short stop loss, -1 (below) for the other two.
  const up = (direction === 'LONG') === (level === 'takeProfit') ? 1 : -1;
  const profitPerPriceUnit = units * (level === 'takeProfit' ? rates.bid : rates.offer);
  // Converts each unit into a distance in price, from which the other units are derived. For a
  // long take profit with reference 1.1000, 10000 units, a rate of 1, a pip of 0.0001 and a
  // balance of 1000, the inputs 50 pips, price 1.1050, profit 50 and 5 percent all give 0.0050.
  const distances: Record<LevelUnit, number> = {
    PIPS: inputValue * pip,
    PRICE: (inputValue - reference) * up,
    PROFIT: inputValue / profitPerPriceUnit,
    BALANCE: (inputValue * books.balance) / 100 / profitPerPriceUnit,
  };
  const distance = distances[field];
  // With 0 units the divisions above give Infinity or NaN, and those values are left out of the
  // response.
  const omitNonFinite = (value: number) => (Number.isFinite(value) ? value : undefined);
  // The field the user typed in is returned as entered. Rounding it or deriving it again could
  // change the input while the user is typing.
  const price = omitNonFinite(field === 'PRICE' ? inputValue : round(reference + distance * up, displayPrecision));
  const profit = omitNonFinite(field === 'PROFIT' ? inputValue : round(distance * profitPerPriceUnit, 2));
  // NaN stands in for a missing profit, so that the percentage is left out as well.
  const percent = omitNonFinite(field === 'BALANCE' ? inputValue : round(((profit ?? NaN) / books.balance) * 100, 2));

  // A market order's stop loss must be outside the spread, so it is compared with the price at which the trade would
  // close.
  const quote = broker.market.quote(form.symbol);
  const isPending = form.type === 'LIMIT' || form.type === 'STOP';
  // With a quote of 1.1000 to 1.1002, the stop loss of a market purchase must be below 1.1000 and
  // its take profit above 1.1002.
  const bound = isPending ? reference : up > 0 ? quote.offer : quote.bid;
  const name = level === 'takeProfit' ? 'TAKE_PROFIT' : 'STOP_LOSS';
  const error = (value: number) => {
    if (value <= 0) return 'NOT_POSITIVE_VALUE';
    // Multiplying by the side lets one comparison serve both directions. A price equal to the
    // bound is an error.
    if ((value - bound) * up > 0) return undefined;
    return `${up > 0 ? 'TOO_LOW' : 'TOO_HIGH'}_${name}_PRICE`;
  };
  // Zero can have its own message, which the percentage field uses. A small profit can round to 0
  // percent although the profit itself is positive.
  const validatePositive = (value: number | undefined, zero = 'NOT_POSITIVE_VALUE') =>
    value === undefined
      ? uncheckedField
      : createTicketField(value > 0 ? undefined : value === 0 ? zero : 'NOT_POSITIVE_VALUE', { value });
  return {
    [`${level}PipsField`]: { value: omitNonFinite(field === 'PIPS' ? inputValue : round(distance / pip, 1)) },
    [`${level}PriceField`]:
      price === undefined ? uncheckedField : createTicketField(error(price), { value: price, allowedValue: bound }),
    [`${level}ProfitField`]: units > 0 ? validatePositive(profit) : uncheckedField,
    [`${level}BalanceField`]: units > 0 ? validatePositive(percent, 'VALUE_EQUAL_ZERO') : uncheckedField,
  };
}
