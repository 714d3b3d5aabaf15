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

interface TicketField {
  value?: number;
  valid?: boolean;
  errorMessage?: string;
  allowedValue?: number;
  allowedRange?: { min: number; max: number };
}

const uncheckedField: TicketField = {};

function check(fault: string | undefined, field: TicketField = {}): TicketField {
  return { ...field, valid: !fault, errorMessage: fault };
}

/** Works out everything that an order form shows beside what the customer has typed. */
export function ticket(customer: AccountContext, form: TicketInput) {
  const { broker, books } = customer;
  const { symbol, type, side, quantity, price } = form;
  const instrument = books.pricing.find(symbol);
  if (!instrument) return null;
  const direction: Direction = side === 'SELL' ? 'SHORT' : 'LONG';
  const quote = broker.market.quote(symbol);
  const conversion = books.pricing.conversion(symbol) ?? { bid: 1, offer: 1 };
  const rate = direction === 'LONG' ? conversion.offer : conversion.bid;
  const isPending = type === 'LIMIT' || type === 'STOP';
  const reference = isPending ? (price ?? 0) : getOpeningPrice(direction, quote);
  // The value of a margin order at market is taken in the middle; coins are bought and sold at their price.
  const valued = isPending || books.isSpot ? reference : quote.mid;

  const units = (quantity ?? 0) * instrument.contractSize;
  const lot = { instrument: symbol, direction, quantity: quantity ?? 0, price: reference };
  const levels = { direction, reference, units, rates: conversion, customer, form };

  return {
    ...(side && units > 0 && valued > 0 && getOrderAmounts(customer, lot, valued)),
    minTradeSize: instrument.minTradeSize,
    unPermittedOrderTypes: books.restrictions,
    instrument: () => buildInstrumentResponse(customer, symbol),
    orderQuantityField: validateQuantity(customer, form),
    pendingOrderPriceField:
      isPending && price && side ? validatePendingPrice(customer, form, direction) : uncheckedField,
    ...(books.isSpot ? getUnitAndCashFields(customer, form, direction, reference * rate) : {}),
    ...getLevelFields('takeProfit', levels),
    ...getLevelFields('stopLoss', levels),
  };
}

function getOrderAmounts({ books: { isSpot, pricing } }: AccountContext, lot: DealTerms, valuedAt: number) {
  const value = pricing.value({ ...lot, price: valuedAt });
  const fees = pricing.commission(lot);
  return {
    marginRequired: isSpot ? undefined : pricing.margin(lot),
    tradeValue: value,
    onePipValue: pricing.value({ ...lot, price: powerOfTen(pricing.instrument(lot.instrument).pipLocation) }),
    estimatedFees: fees,
    estimatedProceeds: value,
    estimatedTotal: pricing.money(lot.direction === 'LONG' ? value + fees : value - fees),
  };
}

function validateQuantity({ books }: AccountContext, { symbol, quantity }: TicketInput): TicketField {
  const instrument = books.pricing.find(symbol)!;
  const { minTradeSize: min, maxTradeSize, maxPositionSize } = instrument;
  if (!quantity || quantity < 0) return uncheckedField;
  const allowedRange = { min, max: Math.min(maxTradeSize, maxPositionSize) };
  return check(getQuantityError(instrument, quantity), { allowedRange, allowedValue: maxPositionSize });
}

function validatePendingPrice({ books, broker }: AccountContext, form: TicketInput, direction: Direction): TicketField {
  const instrument = books.pricing.find(form.symbol)!;
  const price = form.price!;
  if (price < 0) return check('NOT_POSITIVE_VALUE', { value: price });
  const type = form.type as 'LIMIT' | 'STOP';
  const quote = broker.market.quote(form.symbol);
  const { below, bound: allowedValue } = getPendingPriceLimit(instrument, { type, direction }, quote);
  const fault = getPendingPriceError(instrument, { type, direction, price }, quote);
  return check(fault && `${below ? 'TOO_HIGH' : 'TOO_LOW'}_${type}_ORDER_PRICE`, { value: price, allowedValue });
}

/** The linked inputs for coins and cash: one is typed, the other follows from the price of a coin at home. */
function getUnitAndCashFields({ books }: AccountContext, form: TicketInput, direction: Direction, coinPrice: number) {
  const { symbol, type, unitToCurrencyField: field, unitToCurrencyValue: typed } = form;
  if (!field || !typed || typed <= 0 || !(coinPrice > 0)) return {};
  const instrument = books.pricing.find(symbol)!;
  const units = field === 'UNIT' ? typed : Math.floor((typed / coinPrice) * 1e8) / 1e8;
  const cash = field === 'CURRENCY' ? typed : round(typed * coinPrice, 2);
  const held = getSellableQuantity(books, symbol);
  const sells = direction === 'SHORT';

  const { minTradeSize, maxTradeSize, maxPositionSize } = instrument;
  // A holding below the smallest order can still be sold as a whole.
  const allowedRange = {
    min: sells ? Math.min(minTradeSize, held) : minTradeSize,
    max: Math.min(maxTradeSize, maxPositionSize),
  };
  const left = round(held - units, 8);
  const unitField =
    units < allowedRange.min || units > allowedRange.max
      ? check('INVALID_VOLUME', { allowedRange })
      : sells && left < 0
        ? check('MAX_SELL_LIMIT', { allowedRange, allowedValue: held })
        : sells && left > 0 && left < minTradeSize
          ? check('VOLUME_LESS_THAN_MIN_TRADE', { allowedRange, allowedValue: minTradeSize })
          : check(undefined, { allowedRange });

  const free = round((getAccountSummary(books).spot?.freeEquity ?? 0) - (cash * instrument.commission) / 100, 2);
  const worth = round(held * coinPrice, 2);
  const cashField = !sells
    ? check(cash > free ? 'NOT_EXCEED_AVAILABLE_CASH' : undefined, { allowedValue: free })
    : check(type === 'MARKET' && cash > worth ? 'NOT_EXCEED_AVAILABLE_HOLDING' : undefined, { allowedValue: worth });
  return {
    unitToCurrencyUnitField: { ...unitField, value: units },
    unitToCurrencyCurrencyField: { ...cashField, value: cash },
  };
}

interface LevelFieldsInput {
  direction: Direction;
  /** From where distances are measured. */
  reference: number;
  units: number;
  rates: { bid: number; offer: number };
  customer: AccountContext;
  form: TicketInput;
}

/**
 * One level in its four forms. Pips, amount and percentage count in the direction of the level, so that those
 * of a stop loss are positive too; a level on the wrong side of the price has negative ones.
 */
function getLevelFields(leg: 'takeProfit' | 'stopLoss', inputs: LevelFieldsInput) {
  const { direction, reference, units, rates, customer, form } = inputs;
  const { books, broker } = customer;
  const typed = form[`${leg}Value`];
  const field = form[`${leg}Field`];
  if (typed == null || !field || !(reference > 0)) return {};
  const { pipLocation, displayPrecision } = books.pricing.find(form.symbol)!;
  const pip = powerOfTen(pipLocation);
  const up = (direction === 'LONG') === (leg === 'takeProfit') ? 1 : -1;
  const perPrice = units * (leg === 'takeProfit' ? rates.bid : rates.offer);
  const distances: Record<LevelUnit, number> = {
    PIPS: typed * pip,
    PRICE: (typed - reference) * up,
    PROFIT: typed / perPrice,
    BALANCE: (typed * books.balance) / 100 / perPrice,
  };
  const distance = distances[field];
  const known = (value: number) => (Number.isFinite(value) ? value : undefined);
  const price = known(field === 'PRICE' ? typed : round(reference + distance * up, displayPrecision));
  const profit = known(field === 'PROFIT' ? typed : round(distance * perPrice, 2));
  const percent = known(field === 'BALANCE' ? typed : round(((profit ?? NaN) / books.balance) * 100, 2));

  // A stop loss at market may lie within the spread, so it is checked against the price at which it would close.
  const quote = broker.market.quote(form.symbol);
  const isPending = form.type === 'LIMIT' || form.type === 'STOP';
  const bound = isPending ? reference : up > 0 ? quote.offer : quote.bid;
  const name = leg === 'takeProfit' ? 'TAKE_PROFIT' : 'STOP_LOSS';
  const fault = (value: number) => {
    if (value <= 0) return 'NOT_POSITIVE_VALUE';
    if ((value - bound) * up > 0) return undefined;
    return `${up > 0 ? 'TOO_LOW' : 'TOO_HIGH'}_${name}_PRICE`;
  };
  const positive = (value: number | undefined, zero = 'NOT_POSITIVE_VALUE') =>
    value === undefined
      ? uncheckedField
      : check(value > 0 ? undefined : value === 0 ? zero : 'NOT_POSITIVE_VALUE', { value });
  return {
    [`${leg}PipsField`]: { value: known(field === 'PIPS' ? typed : round(distance / pip, 1)) },
    [`${leg}PriceField`]:
      price === undefined ? uncheckedField : check(fault(price), { value: price, allowedValue: bound }),
    [`${leg}ProfitField`]: units > 0 ? positive(profit) : uncheckedField,
    [`${leg}BalanceField`]: units > 0 ? positive(percent, 'VALUE_EQUAL_ZERO') : uncheckedField,
  };
}
