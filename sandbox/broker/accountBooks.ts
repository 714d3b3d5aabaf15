import { ApiError } from '../world/apiError';
import { type Account } from '../world/user';
import { type Instrument } from './instruments';
import { EngineJournal } from './engineJournal';
import { type Market } from './market';
import { type AccountPricing, createAccountPricing } from './accountPricing';
import {
  type BalanceChangeType,
  type Order,
  type OrderStatus,
  type PortfolioEvent,
  type Trade,
  type Transaction,
} from './records';
import { type AccountRestriction } from './tradingRules';

/** Error for a missing resource. The response has status 404. */
export class NotFoundError extends Error {
  readonly statusCode = 404;
}

export interface BrokerServices {
  market: Market;
  now(): number;
  nextId(): string;
  offers(account: Account, instrument: Instrument): boolean;
}

interface BooksListener {
  onEvent?: (event: PortfolioEvent) => void;
  /** Called after a set of related changes, when all totals are consistent again. */
  onSettled?: () => void;
}

/**
 * Records for a single account. Every balance change is recorded as a transaction, so the balance always equals the sum
 * of all transactions.
 */
export class AccountBooks {
  balance = 0;
  favourites: string[] = [];
  private imposedRestrictions: AccountRestriction[] = [];
  /** This list and the ones below are sorted by time. */
  readonly pending: Order[] = [];
  readonly history: Order[] = [];
  readonly trades: Trade[] = [];
  readonly transactions: Transaction[] = [];
  readonly pricing: AccountPricing;
  /** Only set for trading engine accounts. */
  readonly journal: EngineJournal | undefined;
  private readonly listeners = new Set<BooksListener>();

  constructor(
    readonly account: Account,
    private readonly listed: Instrument[],
    readonly broker: BrokerServices,
  ) {
    this.pricing = createAccountPricing(listed, account.currency, broker, (instrument) =>
      broker.offers(account, instrument),
    );
    this.journal = account.type === 'MARL' ? new EngineJournal(this) : undefined;
  }

  /** Instruments that the account can trade, in the order of the price list. */
  get instruments(): Instrument[] {
    return this.listed.filter((instrument) => this.broker.offers(this.account, instrument));
  }

  /** Close-only accounts always have the restriction "CLOSEONLY". */
  get restrictions(): AccountRestriction[] {
    return this.account.closeOnly
      ? [...new Set(['CLOSEONLY' as const, ...this.imposedRestrictions])]
      : this.imposedRestrictions;
  }

  restrict(types: AccountRestriction[]) {
    this.imposedRestrictions = types;
  }

  get isSpot() {
    return this.account.experience === 'SPOT';
  }

  getPendingOrder(id: string): Order {
    const order = this.pending.find((pending) => pending.id === id);
    if (order) return order;
    if (this.history.some((past) => past.id === id)) throw new ApiError('ORDER_CHANGED');
    throw new NotFoundError(`There is no order ${id}`);
  }

  getOpenTrade(id: string): Trade {
    const trade = this.trades.find((open) => open.id === id);
    if (trade) return trade;
    if (this.transactions.some((past) => 'tradeId' in past && past.tradeId === id))
      throw new ApiError('POSITION_CLOSED');
    throw new NotFoundError(`There is no trade ${id}`);
  }

  getTrades(instrument: string): Trade[] {
    return this.trades.filter((trade) => trade.instrument === instrument);
  }

  /** Moves an order to the history. */
  endOrder(order: Order, status: OrderStatus) {
    const index = this.pending.findIndex(({ id }) => id === order.id);
    if (index >= 0) this.pending.splice(index, 1);
    const ended = { ...order, status, executionTime: this.broker.now() };
    this.history.push(ended);
    this.notify({ type: 'OrderDelete', data: ended });
  }

  addTransaction(transaction: Transaction) {
    this.balance = this.pricing.money(this.balance + transaction.amount);
    this.transactions.push(transaction);
    this.notify({ type: 'TransactionAdd', data: transaction });
  }

  /** Records a balance change that isn't caused by a trade, such as a payment, correction or financing charge. */
  changeBalance(type: BalanceChangeType, change: number, ref: string) {
    const amount = this.pricing.money(change);
    this.addTransaction({
      id: this.broker.nextId(),
      type,
      creationTime: this.broker.now(),
      ref,
      accountBalance: this.pricing.money(this.balance + amount),
      accountBalanceChange: amount,
      amount,
    });
    this.notifySettled();
  }

  subscribe(listener: BooksListener) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  notify(event: PortfolioEvent) {
    for (const { onEvent } of this.listeners) onEvent?.(event);
  }

  notifySettled() {
    for (const { onSettled } of this.listeners) onSettled?.();
  }
}
