import { Refusal } from '../refusal';
import { type Account } from '../user';
import { type Instrument } from './instruments';
import { type Market, type PriceLevel } from './market';
import { isMultipleOf, round, roundMoney } from './money';
import {
  type Booking,
  type BookingType,
  type ClosingType,
  type Deal,
  type Direction,
  type Execution,
  type Order,
  type OrderRequest,
  type OrderStatus,
  type PortfolioEvent,
  type Trade,
  type Transaction,
} from './records';
import {
  averagePrice,
  closingPrice,
  homeValue,
  isReached,
  levelsFault,
  openingPrice,
  opposite,
  passedLevel,
  pendingPriceFault,
  profitOf,
  quantityFault,
  takeFromBook,
  totalQuantity,
} from './rules';

/** Answers 404: the books have never held what was asked for. */
export class Unknown extends Error {
  readonly statusCode = 404;
}

/** The figures of an account; of the last two records it has the one that fits its kind. */
export interface AccountSummary {
  id: string;
  balance: number;
  netAccountValue: number;
  netAssetsValue: number;
  unrealisedPL: number;
  bonus: number;
  disabled: boolean;
  margin?: {
    marginUsed: number;
    marginAvailable: number;
    marginLevel: number;
    marginCall: 'NONE' | 'WARNING' | 'CLOSEOUT';
    marginCloseoutPercent: number;
    marginLeverage: number;
  };
  spot?: { reservedAmount: number; freeEquity: number };
}

/** What the books need of the bank around them. */
export interface Bank {
  market: Market;
  now(): number;
  nextId(): string;
}

/** The share of the used margin at which trades are closed, and the one at which the customer is warned. */
const stopOutLevel = 50;
const warningLevel = 100;
const mostPendingOrders = 200;
const daysOfYear = 360;

const leverage = 30;

/**
 * The books of one account. Every amount that reaches the balance is a transaction, so that the balance is
 * their sum at any time.
 */
export class Books {
  balance = 0;
  favourites: string[] = [];
  /** All lists are kept in the order of time. */
  readonly pending: Order[] = [];
  readonly history: Order[] = [];
  readonly trades: Trade[] = [];
  readonly transactions: Transaction[] = [];
  private readonly listeners = new Set<(event: PortfolioEvent | undefined) => void>();
  private readonly byId: Map<string, Instrument>;

  constructor(
    readonly account: Account,
    /** What this account may trade, in the order of the price list. */
    readonly instruments: Instrument[],
    private readonly bank: Bank,
  ) {
    this.byId = new Map(instruments.map((instrument) => [instrument.id, instrument]));
  }

  get isSpot() {
    return this.account.experience === 'SPOT';
  }

  find(id: string) {
    return this.byId.get(id);
  }

  /** Hears each event, and nothing once all that belongs to it has been booked and the sums are right again. */
  listen(listener: (event: PortfolioEvent | undefined) => void) {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  }

  // What customers do

  place(request: OrderRequest): Execution {
    const order = this.accepted(request);
    this.tell('OrderAdd', order);
    if (order.type !== 'MARKET') {
      this.pending.push(order);
      return this.executed(order.id);
    }
    return this.executed(order.id, this.fill(order, this.book(order.instrument, order.direction)));
  }

  /** The request takes the place of the order: a level or an expiry that it leaves out is gone. */
  modifyOrder(id: string, request: Partial<OrderRequest>): Execution {
    const order = this.pendingOrder(id);
    const { price = order.price, quantity = order.quantity, expiryTime } = request;
    const next: Order = { ...order, price, quantity, expiryTime, ...levelsOf(request) };
    this.check(next);
    Object.assign(order, next);
    this.tell('OrderChange', order);
    return this.executed(id);
  }

  cancelOrder(id: string): Execution {
    this.end(this.pendingOrder(id), 'CANCELED');
    return this.executed(id);
  }

  modifyTrade(id: string, request: Pick<OrderRequest, 'takeProfit' | 'stopLoss'>): Execution {
    const trade = this.openTrade(id);
    const levels = levelsOf(request);
    const quote = this.bank.market.quote(trade.instrument, this.bank.now());
    refuse(levelsFault(trade.direction, levels, closingPrice(trade.direction, quote)));
    Object.assign(trade, levels);
    this.tell('TradeChange', trade);
    return this.executed(id);
  }

  /** Closes the trade, or a part of it. */
  closeTrade(id: string, quantity?: number): Execution {
    const trade = this.openTrade(id);
    const instrument = this.instrument(trade.instrument);
    const wanted = quantity ?? trade.quantity;
    if (this.account.disabled) throw new Refusal('ERROR_TRADING_DISABLED');
    if (instrument.tradeMode === 'TRADE_DISABLED') throw new Refusal('TRADE_DISABLED');
    const whole = wanted === trade.quantity;
    if (!(wanted > 0) || wanted > trade.quantity || !(whole || isMultipleOf(wanted, instrument.step)))
      throw new Refusal('INVALID_CLOSE_VOLUME');
    if (!this.isOpen(trade.instrument)) throw new Refusal('MARKET_CLOSED');
    return this.executed(id, this.close(trade, wanted, 'MARKET_CLOSE'));
  }

  /** The margin that an order would need now. */
  preview(request: OrderRequest): number {
    const instrument = this.instrument(request.instrument);
    refuse(quantityFault(instrument, request.quantity));
    const { direction, quantity, price } = request;
    if (request.orderType !== 'MARKET' && price) return this.margin(instrument, direction, quantity, price);
    return this.margin(instrument, direction, quantity, this.marketPrice(instrument, direction, quantity));
  }

  /** Moves the balance without a trade: payments, corrections, financing. */
  enter(type: BookingType, change: number, ref: string): Booking {
    const amount = roundMoney(change, this.account.currency);
    const booking = {
      id: this.bank.nextId(),
      type,
      creationTime: this.bank.now(),
      ref,
      accountBalance: roundMoney(this.balance + amount, this.account.currency),
      accountBalanceChange: amount,
    };
    this.record({ ...booking, amount });
    this.tell();
    return booking;
  }

  // What time does

  /** Lets prices and time act on orders and trades. */
  turn() {
    if (this.pending.length + this.trades.length === 0) return;
    const { market } = this.bank;
    const now = this.bank.now();
    const past = this.history.length;
    for (const order of this.pending.slice()) {
      if (order.expiryTime && order.expiryTime <= now) this.end(order, 'EXPIRED');
      else if (this.isOpen(order.instrument) && isReached(order, market.quote(order.instrument, now)))
        this.trigger(order);
    }
    for (const trade of this.trades.slice()) {
      if (!trade.takeProfit && !trade.stopLoss) continue;
      const passed = this.isOpen(trade.instrument) && passedLevel(trade, market.quote(trade.instrument, now));
      if (passed) this.close(trade, trade.quantity, passed);
    }
    if (!this.isSpot) this.stopOut();
    if (this.history.length > past) this.tell();
  }

  /** A night's interest on every open trade. */
  chargeFinancing() {
    if (this.isSpot) return;
    for (const trade of this.trades) {
      const { swapLong, swapShort } = this.instrument(trade.instrument);
      const rate = trade.direction === 'LONG' ? swapLong : swapShort;
      const amount = roundMoney((this.valueOf(trade) * rate) / 100 / daysOfYear, this.account.currency);
      if (amount === 0) continue;
      trade.swap = roundMoney(trade.swap + amount, this.account.currency);
      this.enter('FINANCING', amount, trade.id);
    }
  }

  // Sums

  profitOf(trade: Trade, quote = this.bank.market.quote(trade.instrument, this.bank.now())) {
    const price = closingPrice(trade.direction, quote);
    const { currency } = this.account;
    return profitOf(this.instrument(trade.instrument), trade, price, this.conversion(trade.instrument), currency);
  }

  /** What the trade is worth at its closing price, in the home currency. */
  valueOf({ instrument, direction, quantity }: Pick<Trade, 'instrument' | 'direction' | 'quantity'>) {
    const price = closingPrice(direction, this.bank.market.quote(instrument, this.bank.now()));
    return homeValue(this.instrument(instrument), opposite(direction), quantity, price, this.conversion(instrument));
  }

  summary(): AccountSummary {
    const { id, currency, disabled } = this.account;
    const money = (value: number) => roundMoney(value, currency);
    const unrealisedPL = money(this.trades.reduce((sum, trade) => sum + this.profitOf(trade), 0));
    const common = { id, balance: this.balance, unrealisedPL, bonus: 0, disabled };
    if (this.isSpot) {
      const netAssetsValue = money(this.trades.reduce((sum, trade) => sum + this.valueOf(trade), 0));
      const reservedAmount = this.reservedCash();
      return {
        ...common,
        netAccountValue: money(this.balance + netAssetsValue),
        netAssetsValue,
        spot: { reservedAmount, freeEquity: money(this.balance - reservedAmount) },
      };
    }
    const equity = money(this.balance + unrealisedPL);
    const marginUsed = money(this.trades.reduce((sum, trade) => sum + trade.marginUsed, 0));
    const marginLevel = marginUsed > 0 ? round((equity / marginUsed) * 100, 2) : 0;
    const marginCall =
      marginUsed === 0 || marginLevel > warningLevel ? 'NONE' : marginLevel > stopOutLevel ? 'WARNING' : 'CLOSEOUT';
    return {
      ...common,
      netAccountValue: equity,
      netAssetsValue: 0,
      margin: {
        marginUsed,
        marginAvailable: money(equity - marginUsed),
        marginLevel,
        marginCall,
        marginCloseoutPercent:
          marginUsed === 0 ? 0 : equity <= 0 ? 100 : round(Math.min(100, (marginUsed * stopOutLevel) / equity), 2),
        marginLeverage: leverage,
      },
    };
  }

  /** Coins that no pending sale has reserved yet. */
  freeQuantity(instrument: string) {
    const held = this.trades.filter((trade) => trade.instrument === instrument);
    const promised = this.pending.filter((order) => order.instrument === instrument && order.direction === 'SHORT');
    return round(totalQuantity(held) - totalQuantity(promised), 8);
  }

  reservedCash() {
    const buys = this.pending.filter(({ direction }) => direction === 'LONG');
    const needed = buys.reduce((sum, order) => sum + this.cashFor(order, order.price), 0);
    return roundMoney(needed, this.account.currency);
  }

  private cashFor({ instrument: id, quantity }: Pick<Order, 'instrument' | 'quantity'>, price: number) {
    const instrument = this.instrument(id);
    const value = homeValue(instrument, 'LONG', quantity, price, this.conversion(id));
    return value + this.commission(instrument, value);
  }

  margin(instrument: Instrument, direction: Direction, quantity: number, price: number) {
    const value = homeValue(instrument, direction, quantity, price, this.conversion(instrument.id));
    return roundMoney((value * instrument.marginInitialSell) / 100, this.account.currency);
  }

  commission({ commission }: Instrument, value: number) {
    return roundMoney((value * commission) / 100, this.account.currency);
  }

  // Accepting orders

  private accepted(request: OrderRequest): Order {
    const { direction, quantity, orderType, fillType } = request;
    if (this.account.disabled) throw new Refusal('ERROR_TRADING_DISABLED');
    const instrument = this.byId.get(request.instrument);
    if (!instrument) throw new Refusal('INVALID_REQUEST');
    const sells = this.isSpot && direction === 'SHORT';
    if (this.account.closeOnly && !sells) throw new Refusal('ACCOUNT_CLOSE_ONLY');
    const type = (['MARKET', 'LIMIT', 'STOP'] as const).find((known) => known === orderType);
    if (!type) throw new Refusal('INVALID_ORDER_TYPE');
    refuse(modeFault(instrument, direction));
    const allowed: string[] = type === 'MARKET' ? instrument.fillType : ['RETURN'];
    if (fillType && !allowed.includes(fillType)) throw new Refusal('INVALID_FILL');
    if (type === 'MARKET' && !this.isOpen(instrument.id)) throw new Refusal('MARKET_CLOSED');
    if (type !== 'MARKET' && this.pending.length >= mostPendingOrders) throw new Refusal('LIMIT_ORDERS');

    const order: Order = {
      id: this.bank.nextId(),
      instrument: instrument.id,
      type,
      direction,
      quantity,
      price: type === 'MARKET' ? this.marketPrice(instrument, direction, quantity) : (request.price ?? 0),
      status: 'PENDING',
      creationTime: this.bank.now(),
      ...(type === 'MARKET' ? {} : { expiryTime: request.expiryTime }),
      ...levelsOf(request),
    };
    this.check(order);
    const offered = totalQuantity(takeFromBook(this.book(order.instrument, direction), quantity));
    if (type === 'MARKET' && instrument.fillType[0] === 'FOK' && offered < quantity)
      throw new Refusal('REQUEST_REJECTED');
    return order;
  }

  /** Everything that a new order and a modified one have to meet. */
  private check(order: Order) {
    const instrument = this.instrument(order.instrument);
    const quote = this.bank.market.quote(order.instrument, this.bank.now());
    const others = this.trades.filter((trade) => trade.instrument === order.instrument);
    const sellsAll = this.isSpot && order.direction === 'SHORT' && order.quantity === totalQuantity(others);
    if (!sellsAll) refuse(quantityFault(instrument, order.quantity));
    if (order.type !== 'MARKET') refuse(pendingPriceFault(instrument, order, quote));
    const reference = order.type === 'MARKET' ? closingPrice(order.direction, quote) : order.price;
    refuse(levelsFault(order.direction, order, reference));
    if (order.expiryTime && order.expiryTime <= this.bank.now()) throw new Refusal('INVALID_EXPIRATION');
    refuse(this.moneyFault(order, order.price));
    const sells = this.isSpot && order.direction === 'SHORT';
    if (!sells && round(totalQuantity(others) + order.quantity, 8) > instrument.maxPositionSize)
      throw new Refusal('LIMIT_VOLUME');
  }

  private moneyFault(order: Order, price: number) {
    const instrument = this.instrument(order.instrument);
    if (this.isSpot) {
      const reserved = this.pending.find(({ id }) => id === order.id);
      if (order.direction === 'SHORT')
        return order.quantity > round(this.freeQuantity(order.instrument) + (reserved?.quantity ?? 0), 8)
          ? 'ONLY_LONG'
          : undefined;
      const free = this.balance - this.reservedCash() + (reserved ? this.cashFor(reserved, reserved.price) : 0);
      return this.cashFor(order, price) > free ? 'NO_MONEY' : undefined;
    }
    const { direction, quantity } = order;
    const value = homeValue(instrument, direction, quantity, price, this.conversion(instrument.id));
    const needed = this.margin(instrument, direction, quantity, price) + this.commission(instrument, value);
    return needed > (this.summary().margin?.marginAvailable ?? 0) ? 'NO_MONEY' : undefined;
  }

  // Filling and closing

  private trigger(order: Order) {
    const levels = this.book(order.instrument, order.direction);
    // A limit never fills beyond its price; a stop takes what the book gives.
    const sign = order.direction === 'LONG' ? 1 : -1;
    const within = levels.map((level) => ({
      ...level,
      price: order.type === 'LIMIT' ? Math.min(level.price * sign, order.price * sign) * sign : level.price,
    }));
    const fault = this.moneyFault(order, order.price);
    if (fault) this.end(order, 'REJECTED');
    else this.fill(order, within);
  }

  private fill(order: Order, levels: PriceLevel[]): string {
    const instrument = this.instrument(order.instrument);
    const fills = takeFromBook(levels, order.quantity);
    const quantity = totalQuantity(fills);
    const price = averagePrice(fills, instrument.displayPrecision);
    this.end({ ...order, price }, quantity < order.quantity ? 'PARTIALLY_FILLED' : 'FILLED');
    if (!this.isSpot) return this.open(order, quantity, price);
    const filled = fills.map((fill) => (order.direction === 'LONG' ? this.buy(order, fill) : this.sell(order, fill)));
    return filled.at(-1)!;
  }

  private open(order: Order, quantity: number, price: number): string {
    const { id: orderId, instrument: id, direction, takeProfit, stopLoss } = order;
    const instrument = this.instrument(id);
    const value = homeValue(instrument, direction, quantity, price, this.conversion(id));
    const trade: Trade = {
      id: this.bank.nextId(),
      instrument: id,
      direction,
      quantity,
      price,
      takeProfit,
      stopLoss,
      swap: 0,
      creationTime: this.bank.now(),
      marginUsed: this.margin(instrument, direction, quantity, price),
    };
    this.trades.push(trade);
    this.tell('TradeAdd', trade);
    const commission = this.commission(instrument, value);
    return this.deal({ type: 'MARKET_OPEN', trade, orderId, direction, quantity, price, commission }, -commission);
  }

  /** A spot account holds its coins of one kind as one trade at their average price. */
  private buy({ id: orderId, instrument: id, direction }: Order, { quantity, price }: Fill): string {
    const instrument = this.instrument(id);
    const value = roundMoney(
      homeValue(instrument, 'LONG', quantity, price, this.conversion(id)),
      this.account.currency,
    );
    const commission = this.commission(instrument, value);
    let trade = this.trades.find((held) => held.instrument === id);
    if (trade) {
      trade.price = averagePrice([trade, { quantity, price }], instrument.displayPrecision + 2);
      trade.quantity = round(trade.quantity + quantity, 8);
      this.tell('TradeChange', trade);
    } else {
      const creationTime = this.bank.now();
      trade = {
        id: this.bank.nextId(),
        instrument: id,
        direction,
        quantity,
        price,
        swap: 0,
        creationTime,
        marginUsed: 0,
      };
      this.trades.push(trade);
      this.tell('TradeAdd', trade);
    }
    const amount = -value - commission;
    return this.deal({ type: 'MARKET_OPEN', trade, orderId, direction, quantity, price, commission }, amount);
  }

  private sell(order: Pick<Order, 'id' | 'instrument'>, fill: Fill, type: ClosingType = 'MARKET_CLOSE'): string {
    const trade = this.trades.find((held) => held.instrument === order.instrument)!;
    return this.settle(trade, fill, type, order.id);
  }

  /** Closes at the book and enters the closing order into the history. */
  private close(trade: Trade, quantity: number, type: ClosingType): string {
    const direction = opposite(trade.direction);
    const { displayPrecision } = this.instrument(trade.instrument);
    const now = this.bank.now();
    const average = averagePrice(takeFromBook(this.book(trade.instrument, direction), quantity), displayPrecision);
    const sign = trade.direction === 'LONG' ? 1 : -1;
    // A take profit is a limit: it closes at its price or a better one.
    const price = type === 'TAKE_PROFIT' ? Math.max(average * sign, trade.takeProfit! * sign) * sign : average;
    const order: Order = {
      id: this.bank.nextId(),
      instrument: trade.instrument,
      type: 'MARKET',
      direction,
      quantity,
      price,
      status: 'FILLED',
      creationTime: now,
      executionTime: now,
      closes: trade.id,
    };
    this.history.push(order);
    return this.settle(trade, { quantity, price }, type, order.id);
  }

  private settle(trade: Trade, { quantity, price }: Fill, type: ClosingType, orderId: string): string {
    const instrument = this.instrument(trade.instrument);
    const conversion = this.conversion(trade.instrument);
    const { currency } = this.account;
    const direction = opposite(trade.direction);
    const profit = profitOf(instrument, { ...trade, quantity }, price, conversion, currency);
    const value = roundMoney(homeValue(instrument, direction, quantity, price, conversion), currency);
    const commission = this.commission(instrument, value);
    const left = round(trade.quantity - quantity, 8);
    if (left > 0) {
      trade.marginUsed = roundMoney((trade.marginUsed * left) / trade.quantity, currency);
      trade.swap = roundMoney((trade.swap * left) / trade.quantity, currency);
      trade.quantity = left;
      this.tell('TradeChange', trade);
    } else {
      this.trades.splice(this.trades.indexOf(trade), 1);
      this.tell('TradeDelete', trade);
    }
    const amount = (this.isSpot ? value : profit) - commission;
    return this.deal({ type, trade, orderId, direction, quantity, price, commission, profit }, amount);
  }

  /** Closes the trade with the greatest loss, and the next, until the rest of the money carries what is open. */
  private stopOut() {
    const used = this.trades.reduce((sum, trade) => sum + trade.marginUsed, 0);
    const equity = this.trades.reduce((sum, trade) => sum + this.profitOf(trade), this.balance);
    if (equity > (used * warningLevel) / 100) return;
    for (;;) {
      const { margin } = this.summary();
      if (margin?.marginCall !== 'CLOSEOUT') return;
      const worst = this.trades
        .filter((trade) => this.isOpen(trade.instrument))
        .map((trade) => ({ trade, profit: this.profitOf(trade) }))
        .sort((a, b) => a.profit - b.profit)[0];
      if (!worst) return;
      this.close(worst.trade, worst.trade.quantity, 'STOP_OUT');
    }
  }

  private end(order: Order, status: OrderStatus) {
    const place = this.pending.findIndex(({ id }) => id === order.id);
    if (place >= 0) this.pending.splice(place, 1);
    const ended = { ...order, status, executionTime: this.bank.now() };
    this.history.push(ended);
    this.tell('OrderDelete', ended);
  }

  private deal(
    { trade, profit = 0, ...deal }: Omit<Deal, DealFacts> & { trade: Trade; profit?: number },
    amount: number,
  ): string {
    const id = this.bank.nextId();
    const { id: tradeId, instrument, price: pricePosition, takeProfit, stopLoss } = trade;
    const creationTime = this.bank.now();
    const facts = { id, instrument, tradeId, pricePosition, takeProfit, stopLoss, profit, creationTime, ref: tradeId };
    this.record({ ...deal, ...facts, amount: roundMoney(amount, this.account.currency) });
    return id;
  }

  private record(transaction: Transaction) {
    this.balance = roundMoney(this.balance + transaction.amount, this.account.currency);
    this.transactions.push(transaction);
    this.tell('TransactionAdd', transaction);
  }

  // Small things

  private book(instrument: string, direction: Direction) {
    const { market } = this.bank;
    const side = direction === 'LONG' ? 'offers' : 'bids';
    return market.levels(instrument, side, market.quote(instrument, this.bank.now()));
  }

  private marketPrice(instrument: Instrument, direction: Direction, quantity: number) {
    const fills = takeFromBook(this.book(instrument.id, direction), quantity);
    if (fills.length === 0) return openingPrice(direction, this.bank.market.quote(instrument.id, this.bank.now()));
    return averagePrice(fills, instrument.displayPrecision);
  }

  private isOpen(instrument: string) {
    return this.bank.market.isOpen(instrument, this.bank.now());
  }

  conversion(instrument: string) {
    return this.bank.market.conversion(instrument, this.account.currency);
  }

  private instrument(id: string) {
    const instrument = this.byId.get(id);
    if (!instrument) throw new Refusal('INVALID_REQUEST');
    return instrument;
  }

  private pendingOrder(id: string) {
    const order = this.pending.find((pending) => pending.id === id);
    if (order) return order;
    if (this.history.some((past) => past.id === id)) throw new Refusal('ORDER_CHANGED');
    throw new Unknown(`There is no order ${id}`);
  }

  private openTrade(id: string) {
    const trade = this.trades.find((open) => open.id === id);
    if (trade) return trade;
    if (this.transactions.some((past) => 'tradeId' in past && past.tradeId === id))
      throw new Refusal('POSITION_CLOSED');
    throw new Unknown(`There is no trade ${id}`);
  }

  private executed(id: string, transactionId = this.bank.nextId()): Execution {
    this.tell();
    return { id, transactionId };
  }

  private tell(type?: PortfolioEvent['type'], data?: Order | Trade | Transaction) {
    const event = type && ({ type, data: { ...data } } as PortfolioEvent);
    for (const listener of this.listeners) listener(event);
  }
}

type Fill = { quantity: number; price: number };
type DealFacts =
  | 'id'
  | 'instrument'
  | 'tradeId'
  | 'pricePosition'
  | 'takeProfit'
  | 'stopLoss'
  | 'profit'
  | 'creationTime'
  | 'ref';

function refuse(code: string | undefined) {
  if (code) throw new Refusal(code);
}

/** Nothing and 0 both mean that there is no level. */
const levelsOf = ({ takeProfit, stopLoss }: Pick<OrderRequest, 'takeProfit' | 'stopLoss'>) => ({
  takeProfit: takeProfit || undefined,
  stopLoss: stopLoss || undefined,
});

function modeFault({ tradeMode }: Instrument, direction: Direction) {
  if (tradeMode === 'TRADE_DISABLED') return 'TRADE_DISABLED';
  if (tradeMode === 'TRADE_CLOSEONLY') return 'ONLY_CLOSE';
  if (tradeMode === 'TRADE_LONGONLY' && direction === 'SHORT') return 'ONLY_LONG';
  if (tradeMode === 'TRADE_SHORTONLY' && direction === 'LONG') return 'ONLY_SHORT';
  return undefined;
}
