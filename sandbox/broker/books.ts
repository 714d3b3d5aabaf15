import { Refusal } from '../world/refusal';
import { type Account } from '../world/user';
import { type Instrument } from './instruments';
import { Journal } from './journal';
import { type Market } from './market';
import { createPricing, type Pricing } from './pricing';
import {
  type BookingType,
  type Order,
  type OrderStatus,
  type PortfolioEvent,
  type Trade,
  type Transaction,
} from './records';
import { type Restriction } from './rules';

/** Answers 404: the books have never held what was asked for. */
export class Unknown extends Error {
  readonly statusCode = 404;
}

/** What the books need of the bank around them. */
export interface Bank {
  market: Market;
  now(): number;
  nextId(): string;
  offers(account: Account, instrument: Instrument): boolean;
}

interface Listener {
  onEvent?: (event: PortfolioEvent) => void;
  /** All that belongs together has been booked, and the sums are right again. */
  onSettled?: () => void;
}

/**
 * The books of one account. Every amount that reaches the balance is a transaction, so that the balance is
 * their sum at any time.
 */
export class Books {
  balance = 0;
  favourites: string[] = [];
  private imposed: Restriction[] = [];
  /** All lists are kept in the order of time. */
  readonly pending: Order[] = [];
  readonly history: Order[] = [];
  readonly trades: Trade[] = [];
  readonly transactions: Transaction[] = [];
  readonly pricing: Pricing;
  /** Of an account that the trading engine keeps. */
  readonly journal: Journal | undefined;
  private readonly listeners = new Set<Listener>();

  constructor(
    readonly account: Account,
    private readonly listed: Instrument[],
    readonly bank: Bank,
  ) {
    this.pricing = createPricing(listed, account.currency, bank, (one) => bank.offers(account, one));
    this.journal = account.type === 'MARL' ? new Journal(this) : undefined;
  }

  /** What this account may trade, in the order of the price list. */
  get instruments(): Instrument[] {
    return this.listed.filter((one) => this.bank.offers(this.account, one));
  }

  /** A close-only account is kept from opening anything, whatever else is imposed on it. */
  get restrictions(): Restriction[] {
    return this.account.closeOnly ? [...new Set(['CLOSEONLY' as const, ...this.imposed])] : this.imposed;
  }

  restrict(types: Restriction[]) {
    this.imposed = types;
  }

  get isSpot() {
    return this.account.experience === 'SPOT';
  }

  pendingOrder(id: string): Order {
    const order = this.pending.find((pending) => pending.id === id);
    if (order) return order;
    if (this.history.some((past) => past.id === id)) throw new Refusal('ORDER_CHANGED');
    throw new Unknown(`There is no order ${id}`);
  }

  openTrade(id: string): Trade {
    const trade = this.trades.find((open) => open.id === id);
    if (trade) return trade;
    if (this.transactions.some((past) => 'tradeId' in past && past.tradeId === id))
      throw new Refusal('POSITION_CLOSED');
    throw new Unknown(`There is no trade ${id}`);
  }

  tradesOf(instrument: string): Trade[] {
    return this.trades.filter((trade) => trade.instrument === instrument);
  }

  /** Takes an order into the history. */
  endOrder(order: Order, status: OrderStatus) {
    const place = this.pending.findIndex(({ id }) => id === order.id);
    if (place >= 0) this.pending.splice(place, 1);
    const ended = { ...order, status, executionTime: this.bank.now() };
    this.history.push(ended);
    this.tell({ type: 'OrderDelete', data: ended });
  }

  record(transaction: Transaction) {
    this.balance = this.pricing.money(this.balance + transaction.amount);
    this.transactions.push(transaction);
    this.tell({ type: 'TransactionAdd', data: transaction });
  }

  /** Moves the balance without a trade: payments, corrections, financing. */
  enter(type: BookingType, change: number, ref: string) {
    const amount = this.pricing.money(change);
    this.record({
      id: this.bank.nextId(),
      type,
      creationTime: this.bank.now(),
      ref,
      accountBalance: this.pricing.money(this.balance + amount),
      accountBalanceChange: amount,
      amount,
    });
    this.settled();
  }

  /** Until the returned function is called. */
  listen(listener: Listener) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  tell(event: PortfolioEvent) {
    for (const { onEvent } of this.listeners) onEvent?.(event);
  }

  settled() {
    for (const { onSettled } of this.listeners) onSettled?.();
  }
}
