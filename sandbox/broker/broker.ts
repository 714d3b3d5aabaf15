/*
 * Ties the simulated market, its candles and the books of each account together and moves them
 * forward with the world's clock. Construction opens the books, fills them with the history the
 * scene asks for, runs one tick and then schedules further ticks; a tick refreshes prices, charges
 * due nights and processes the accounts, in that order. Time is read through `now()`, which
 * `runAtPastTime` can override, so the same trading code serves live requests and simulated
 * history. The control methods at the end check their input first and throw an `ApiError` before
 * they change anything.
 */
import { ApiError } from '../world/apiError';
import { type Account, createNextAccount, type NewAccountOptions } from '../world/user';
import { type BrokerControls, type PriceChange, type World, defineSceneState } from '../world/world';
import { AccountBooks, type BrokerServices, NotFoundError } from './accountBooks';
import { CandleHistory } from './candleHistory';
import { createFictitiousShares, type Instrument, marginInstruments, spotInstruments } from './instruments';
import { Market } from './market';
import { depositIntoAllAccounts, openTradesUpToCount, simulateTradeHistory } from './simulateTradeHistory';
import { type AccountRestriction, restrictions } from './tradingRules';
import { getAccountSummary } from './summary';
import { createMarketCalendar } from './marketCalendar';
import { chargeFinancing, processAccountTick } from './processAccountTick';

/**
 * Interval at which orders and trades are checked against current prices. Matches the shortest default price interval,
 * so that orders are triggered even if their price is reached only briefly.
 */
const TICK_MS = 250;
const DAY_MS = 86_400_000;
/** Maximum number of nights for which financing is charged after the clock jumps ahead. */
const MAX_CHARGED_NIGHTS = 31;

/**
 * Accounts on these servers get no shares or funds, even when `areSharesLocked` is false.
 */
const serversWithoutShares = new Set(['kpt']);

/** Simulated broker behind all trading APIs. Manages the market and the accounts. */
export class Broker implements BrokerServices, BrokerControls {
  readonly market: Market;
  readonly candles: CandleHistory;
  /**
   * Keyed by account ID. A `Map` keeps insertion order, so the first entry of `allBooks` belongs
   * to the user's first account.
   */
  private readonly accounts = new Map<string, AccountBooks>();
  /**
   * Incremented before use, so the first ID handed out is "41000001".
   */
  private lastId = 41_000_000;
  /**
   * Set only while `runAtPastTime` runs. Undefined means that the world's clock applies.
   */
  private pastTime: number | undefined;
  /**
   * Start of the first day not charged yet. While it is undefined, `chargeNightsUntil` charges
   * nothing and only sets this starting point.
   */
  private nextNight: number | undefined;
  /** Whether the user has to request access before trading shares and funds. */
  areSharesLocked: boolean;
  /** Accounts with an assigned ID that aren't open yet. */
  accountsBeingOpened: Account[] = [];

  constructor(private readonly world: World) {
    const { scene, clock } = world;
    const { rules } = scene;
    const calendar = createMarketCalendar(scene.at, rules.markets === 'closed' ? 'closed' : 'open');
    const margin = rules.manyShares ? addFictitiousShares(marginInstruments, 'EQUITY_US', 1000) : marginInstruments;
    this.market = new Market(this, scene.seed, calendar, margin);
    this.candles = new CandleHistory(this.market, this);
    this.areSharesLocked = rules.sharesLocked ?? false;
    for (const account of world.user.accounts) this.openBooks(account);
    // Idle money takes precedence: those accounts get deposits but no simulated trades. New
    // customers without idle money get neither.
    if (rules.hasIdleMoney) depositIntoAllAccounts(this);
    else if (!rules.isNewCustomer) simulateTradeHistory(this, rules);
    // Needs at least one account, because the first books are used without a check.
    if (rules.openTrades) openTradesUpToCount(rules.openTrades, this.allBooks[0]!);
    this.processTick();
    clock.every(TICK_MS, () => this.processTick());
    world.brokerControls = this;
  }

  /**
   * Opens an account without any transactions. If `afterMs` is given, the back ends can't see the account until that
   * time has passed.
   */
  openAccount(options: NewAccountOptions, afterMs = 0): Account {
    const { user, clock } = this.world;
    // Accounts still waiting to open count as existing, so `createNextAccount` also takes them
    // into account when several are requested in a row.
    const existingAccounts = [...user.accounts, ...this.accountsBeingOpened];
    const account = createNextAccount({ ...user, accounts: existingAccounts }, options, this.now() + afterMs);
    const open = () => {
      this.accountsBeingOpened = this.accountsBeingOpened.filter((other) => other !== account);
      user.accounts.push(account);
      this.openBooks(account);
    };
    // Without a delay the books exist as soon as this method returns. With one, the caller gets
    // the account at once, but `getBooks` throws until the clock has run `open`.
    if (afterMs === 0) open();
    else {
      this.accountsBeingOpened.push(account);
      clock.at(clock.now() + afterMs, open);
    }
    return account;
  }

  private openBooks(account: Account) {
    const instruments = account.experience === 'SPOT' ? spotInstruments : this.market.instruments;
    this.accounts.set(account.id, new AccountBooks(account, instruments, this));
  }

  /**
   * Reads the lock on each call, so changing `areSharesLocked` affects the next call without
   * reopening any books.
   */
  offers({ server }: Account, instrument: Instrument) {
    return !isShareOrFund(instrument) || !(this.areSharesLocked || serversWithoutShares.has(server));
  }

  now() {
    return this.pastTime ?? this.world.clock.now();
  }

  nextId() {
    return String(++this.lastId);
  }

  get allBooks() {
    return [...this.accounts.values()];
  }

  /**
   * An account on another server is reported with the same error as an unknown one. Without
   * `server`, the ID alone decides.
   */
  getBooks(accountId: string, server?: string): AccountBooks {
    const books = this.accounts.get(accountId);
    if (!books || (server !== undefined && books.account.server !== server))
      throw new NotFoundError(`There is no account ${accountId}${server === undefined ? '' : ` on ${server}`}`);
    return books;
  }

  /**
   * Runs a function as if at an earlier time, with the prices of that time. Prices that are currently held still apply.
   */
  runAtPastTime(time: number, run: () => void) {
    // Restoring the previous value instead of clearing it allows nested calls, and `finally`
    // covers a `run` that throws. `run` has to be synchronous, since the time is reset as soon as
    // it returns.
    const previousTime = this.pastTime;
    this.pastTime = time;
    try {
      run();
    } finally {
      this.pastTime = previousTime;
    }
  }

  /** Charges financing for each night since the last call, up to `MAX_CHARGED_NIGHTS`. */
  chargeNightsUntil(until: number) {
    const today = this.market.calendar.dayStart(until);
    // After a jump of 100 days the second value wins: the loop starts 30 days before today and
    // charges 31 nights, today's included, while older ones are dropped. On the first call
    // `Infinity` wins and the loop doesn't run.
    const first = Math.max(this.nextNight ?? Infinity, today - (MAX_CHARGED_NIGHTS - 1) * DAY_MS);
    // A second call on the same day starts at tomorrow, past `today`, and so charges nothing
    // twice.
    this.nextNight = today + DAY_MS;
    for (let night = first; night <= today; night += DAY_MS)
      this.runAtPastTime(night, () => this.allBooks.forEach(chargeFinancing));
  }

  get nextFinancing() {
    return this.market.calendar.dayStart(this.now()) + DAY_MS;
  }

  /**
   * Prices have to be refreshed first, so that accounts are processed against the current ones.
   */
  processTick() {
    this.market.refresh();
    this.chargeNightsUntil(this.now());
    for (const books of this.accounts.values()) processAccountTick(books);
  }

  // The public methods below are called by the /control routes.

  setMarketsOpen({ open, instruments }: { open: boolean; instruments?: string[] }) {
    const unknown = instruments?.find((id) => !this.market.find(id));
    if (unknown) throw new ApiError(`There is no instrument ${unknown}.`);
    this.market.setOpen(open, instruments);
  }

  changePrices({ hold = [], release, tickMs }: PriceChange) {
    const unknown = hold.find(({ instrument }) => !this.market.find(instrument));
    if (unknown) throw new ApiError(`There is no instrument ${unknown.instrument}.`);
    // Releasing comes before holding, so an instrument named in both ends up held at its new
    // price. `true` is passed on as undefined, without a list of instruments.
    if (release) this.market.release(release === true ? undefined : release);
    for (const { instrument, ...price } of hold) this.market.hold(instrument, price);
    // An omitted `tickMs` leaves the interval alone, whereas null is passed on as undefined.
    if (tickMs !== undefined) this.market.setTickInterval(tickMs ?? undefined);
    // Applies the new prices to orders and trades at once instead of at the next scheduled tick.
    this.processTick();
  }

  setBalance({ account, balance }: { account: string; balance: number }) {
    const books = this.requireBooks(account);
    // Books the difference as a transaction: going from 1000 to 250 adds a correction of -750.
    books.changeBalance('CORRECTION', balance - books.balance, 'Balance set by hand');
  }

  setRestrictions({ account, types }: { account: string; types: string[] }) {
    const books = this.requireBooks(account);
    const unknown = types.find((type) => !restrictions.includes(type as AccountRestriction));
    if (unknown !== undefined) throw new ApiError(`There is no restriction ${unknown}.`);
    books.restrict(types as AccountRestriction[]);
  }

  buildBooksResponse(accountId: string | undefined) {
    const buildResponse = (books: AccountBooks) => ({
      account: books.account.id,
      currency: books.account.currency,
      summary: getAccountSummary(books),
      trades: books.trades.map((trade) => ({ ...trade, profit: books.pricing.profit(trade) })),
      pendingOrders: books.pending,
      orders: books.history,
      transactions: books.transactions,
      favourites: books.favourites,
      ...(books.journal && { journal: books.journal.entries }),
    });
    return accountId === undefined ? this.allBooks.map(buildResponse) : buildResponse(this.requireBooks(accountId));
  }

  /**
   * Unlike `getBooks`, throws an `ApiError`, as the other checks of the control methods do.
   */
  private requireBooks(accountId: string) {
    const books = this.accounts.get(accountId);
    if (!books) throw new ApiError(`There is no account ${accountId}.`);
    return books;
  }
}

const isShareOrFund = ({ category }: Instrument) => category.startsWith('EQUITY') || category === 'ETF';

function addFictitiousShares(instruments: Instrument[], category: string, count: number) {
  // `count` is the total wanted, not the number to add: with 40 existing shares in the category
  // and a count of 1000, 960 are created.
  const existingCount = instruments.filter((instrument) => instrument.category === category).length;
  return [...instruments, ...createFictitiousShares(count - existingCount)];
}

export const getBroker = defineSceneState((world) => new Broker(world));
