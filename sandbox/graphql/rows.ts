/*
 * Turns the broker's records into the objects that GraphQL queries select from. The builders share
 * one account context, copy fields from a record and add values worked out from the current quote.
 * They lead into each other: a trade or an order leads to its instrument, the instrument to its
 * book with quote and daily changes, and an order to its transactions. The nested functions read
 * the market when they are called, so their prices can be later than those calculated with the
 * parent object.
 */
import { type AccountBooks } from '../broker/accountBooks';
import { type Broker } from '../broker/broker';
import { type Instrument } from '../broker/instruments';
import { powerOfTen, round } from '../broker/money';
import { type Direction, type Order, type Trade, type TradeCloseType, type Transaction } from '../broker/records';
import { getClosingPrice, getOpeningPrice } from '../broker/tradingRules';
import { getSellableQuantity } from '../broker/summary';
import { getMarketHours } from '../gateway/instruments';

export interface AccountContext {
  broker: Broker;
  books: AccountBooks;
}

export const toOrderSide = (direction: Direction) => (direction === 'LONG' ? 'BUY' : 'SELL');
/**
 * Only the sign counts, so an unchanged price gives NONE, and so does NaN.
 */
const getPriceMovement = (change: number) => (change > 0 ? 'UP' : change < 0 ? 'DOWN' : 'NONE');

/** Categories whose sector has a different name. */
const sectorsByCategory: Record<string, string> = {
  INDEX: 'INDEXES',
  COMMODITY: 'COMMODITIES',
  CRYPTO: 'CURRENCY_CRYPTO',
};

// Nested records that depend on prices are functions, so that they are calculated only if a query selects them.

export function buildInstrumentResponse(context: AccountContext, id: string) {
  const { books } = context;
  const instrument = books.pricing.find(id);
  // An unknown symbol gives null instead of an error. Trades and orders use the pricing.instrument
  // lookup for their own instrument and come here only for the nested record.
  if (!instrument) return null;
  const { category } = instrument;
  return {
    symbol: id,
    name: instrument.name,
    isPriceDelayed: category.includes('EQUITY') && books.account.fund === 'DEMO',
    fillType: instrument.fillType[0],
    currency: instrument.profitCurrency,
    type: books.isSpot ? 'SPOT' : 'CFD',
    expirationTimeOffset: 0,
    underlying: { assetClass: category, sector: sectorsByCategory[category] ?? category },
    book: () => buildBookResponse(context, instrument),
  };
}

/**
 * The whole instrument is spread first, so the fields written after it win if a name occurs in
 * both.
 */
function buildBookResponse({ broker }: AccountContext, instrument: Instrument) {
  const { id, pipLocation } = instrument;
  return {
    ...instrument,
    symbol: id,
    marketOpen: broker.market.isOpen(id),
    marketHours: () => getMarketHours(broker.market, id, broker.now()),
    top: () => buildQuoteResponse(broker, instrument),
    // Measures the move from the daily close to the mid price. With a close of 1.1000, a mid price
    // of 1.1050 and a pip of 0.0001, this gives 50 pips, 0.45 percent and UP.
    dailyPriceChanges: () => {
      const { last, dailyClose } = buildQuoteResponse(broker, instrument);
      return {
        pips: round((last - dailyClose) / powerOfTen(pipLocation), 2),
        percentage: round((last / dailyClose - 1) * 100, 2),
        dailyPriceMovement: getPriceMovement(last - dailyClose),
      };
    },
  };
}

/**
 * The last price is the mid price, not a dealt price. The spread is in pips with one decimal: a
 * bid of 1.1000 and an offer of 1.1002 with a pip of 0.0001 give 2.
 */
export function buildQuoteResponse({ market }: Broker, { id, pipLocation }: Instrument) {
  const { bid, offer, mid } = market.quote(id);
  const { open, close, low, high } = market.getDailyPrices(id);
  return {
    symbol: id,
    bid,
    offer,
    dailyLow: low,
    dailyHigh: high,
    dailyOpen: open,
    dailyClose: close,
    last: mid,
    priceMovement: 'NONE',
    spread: round((offer - bid) / powerOfTen(pipLocation), 1),
  };
}

export function buildTradeResponse(context: AccountContext, trade: Trade) {
  const { broker, books } = context;
  const { instrument, direction, price } = trade;
  const currentPrice = getClosingPrice(direction, broker.market.quote(instrument));
  // The sign is turned for short trades so that a positive gain is a profit in both directions. A
  // short trade opened at 1.2000 with a closing price of 1.1950 gains 0.0050, which is 50 pips of
  // 0.0001 or 0.42 percent of the opening price.
  const gain = direction === 'LONG' ? currentPrice - price : price - currentPrice;
  const { pipLocation } = books.pricing.instrument(instrument);
  return {
    ...trade,
    instrument: () => buildInstrumentResponse(context, instrument),
    currentPrice,
    profitLoss: books.pricing.profit(trade),
    profitLossPips: round(gain / powerOfTen(pipLocation), 1),
    profitLossPercentage: round((gain / price) * 100, 2),
    tradeValue: books.pricing.value(books.pricing.getClosingDeal(trade)),
    unPermittedOrderTypes: books.restrictions,
  };
}

export function buildHoldingResponse({ books }: AccountContext, symbol: string) {
  // The first trade of the symbol stands for the whole holding, so this relies on the books
  // keeping one trade per symbol. Without a trade the result is null.
  const [trade] = books.getTrades(symbol);
  if (!trade) return null;
  const { id, quantity } = trade;
  // The part of the holding that can't be sold now. Holding 1.5 with 1.2 sellable gives 0.3; the
  // rounding removes the binary remainder of the subtraction.
  const reservedAssets = round(quantity - getSellableQuantity(books, symbol), 8);
  return {
    id,
    tradeId: id,
    quantity,
    totalValue: books.pricing.value(books.pricing.getClosingDeal(trade)),
    reservedAssets,
  };
}

export function buildOrderResponse(context: AccountContext, order: Order) {
  const { broker, books } = context;
  const { id, direction, price, creationTime, executionTime } = order;
  const instrument = books.pricing.instrument(order.instrument);
  // An order is compared with the opening price for its direction, whereas a trade is compared
  // with the closing price.
  const currentPrice = getOpeningPrice(direction, broker.market.quote(instrument.id));
  // Not every kind of transaction has an order ID, so the key is tested before it is compared. An
  // order without deals gets a null final price, a commission of 0 and an empty transaction list.
  const deals = books.transactions.filter((row) => 'orderId' in row && row.orderId === id);
  const finalPrice = deals.length > 0 ? price : null;
  return {
    ...order,
    instrument: () => buildInstrumentResponse(context, instrument.id),
    instrumentSymbol: instrument.id,
    instrumentName: instrument.name,
    displayPrecision: instrument.displayPrecision,
    side: toOrderSide(direction),
    placementTime: creationTime,
    time: executionTime ?? creationTime,
    currentPrice,
    distanceFromCurrentPrice: round(Math.abs(price - currentPrice) / powerOfTen(instrument.pipLocation), 1),
    tradeValue: books.pricing.value(order),
    marginUsed: books.isSpot ? 0 : books.pricing.margin(order),
    finalPrice,
    closePrice: finalPrice,
    commission: round(
      deals.reduce((sum, deal) => sum + ('commission' in deal ? deal.commission : 0), 0),
      2,
    ),
    transactions: deals.map((deal) => buildTransactionResponse(context, deal)),
  };
}

/**
 * The transaction builder looks up any transaction type with an order ID here, despite the
 * narrower key type. A type that isn't listed gives an undefined reason.
 */
const closeReasons: Record<TradeCloseType, string> = {
  MARKET_CLOSE: 'TRADECLOSED',
  STOP_LOSS: 'STOPLOSS',
  TAKE_PROFIT: 'TAKEPROFIT',
  STOP_OUT: 'STOPOUT',
};

export function buildTransactionResponse({ books }: AccountContext, row: Transaction) {
  const { id, type, creationTime, ref: refID } = row;
  const common = { id, type, refID, time: creationTime, executionTime: creationTime };
  // A row without an order ID has no instrument or price, so it gets only the common fields, its
  // own type as the label and the balance change as the amount. For a deal, the amount is the
  // profit, and the commission is a separate field.
  if (!('orderId' in row)) return { ...common, labelType: type, amount: row.accountBalanceChange };
  const { instrument, quantity, price, profit, commission, takeProfit, stopLoss } = row;
  return {
    ...common,
    labelType: toOrderSide(row.direction),
    reason: closeReasons[row.type as TradeCloseType],
    amount: profit,
    instrumentSymbol: instrument,
    instrumentName: books.pricing.find(instrument)?.name,
    quantity,
    units: quantity,
    price,
    closePrice: price,
    commission,
    takeProfit,
    stopLoss,
  };
}

/** Returns the symbols of the account's open trades or holdings. */
export function getActiveSymbols({ trades, isSpot }: AccountBooks) {
  // Several trades in one instrument give one symbol, in the order in which the instruments first
  // occur.
  const symbols = [...new Set(trades.map(({ instrument }) => instrument))];
  return isSpot ? { activeTrades: [], activeHoldings: symbols } : { activeTrades: symbols, activeHoldings: [] };
}
