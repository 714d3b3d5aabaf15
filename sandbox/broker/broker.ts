import { Refusal } from '../world/refusal';
import { type Account, type AccountWish, nextAccount } from '../world/user';
import { type Levers, type PriceChange, type World, perScene } from '../world/world';
import { type Bank, Books, Unknown } from './books';
import { Candles } from './candles';
import { type Instrument, inventedShares, marginInstruments, spotInstruments } from './instruments';
import { Market } from './market';
import { openTradesUpTo, payInOnce, tellEveryday } from './everyday';
import { type Restriction, restrictions } from './rules';
import { summaryOf } from './summary';
import { marketCalendar } from './tradingHours';
import { chargeFinancing, turn } from './turn';

/** As often as the quickest prices change by themselves, so that none passes an order unnoticed. */
const TURN = 250;
const DAY = 86_400_000;
/** A jump of the clock is charged for its last nights only: nobody wants years of them in a list. */
const MOST_NIGHTS = 31;

/** Servers that offer no shares and funds. */
const withoutShares = new Set(['kpt']);

/** The bank behind all trading interfaces: one market, and the books of each account of the user. */
export class Broker implements Bank, Levers {
  readonly market: Market;
  readonly candles: Candles;
  private readonly accounts = new Map<string, Books>();
  private lastId = 41_000_000;
  private past: number | undefined;
  private nextNight: number | undefined;
  /** Shares and funds have to be asked for first. */
  areSharesLocked: boolean;
  /** Those that have a number and don't exist yet. */
  comingAccounts: Account[] = [];

  constructor(private readonly world: World) {
    const { scene, clock } = world;
    const { rules } = scene;
    const calendar = marketCalendar(scene.at, rules.markets === 'closed' ? 'closed' : 'open');
    const margin = rules.manyShares ? fillUp(marginInstruments, 'EQUITY_US', 1000) : marginInstruments;
    this.market = new Market(this, scene.seed, calendar, margin);
    this.candles = new Candles(this.market, this);
    this.areSharesLocked = rules.sharesLocked ?? false;
    for (const account of world.user.accounts) this.openBooks(account);
    if (rules.hasIdleMoney) payInOnce(this);
    else if (!rules.newCustomer) tellEveryday(this, rules);
    if (rules.openTrades) openTradesUpTo(rules.openTrades, this.allBooks[0]!);
    this.turn();
    clock.every(TURN, () => this.turn());
    world.levers = this;
  }

  /** A new account with empty books. All back ends know it at once, or when the wait is over. */
  openAccount(wish: AccountWish, afterMs = 0): Account {
    const { user, clock } = this.world;
    const known = [...user.accounts, ...this.comingAccounts];
    const account = nextAccount({ ...user, accounts: known }, wish, this.now() + afterMs);
    const open = () => {
      this.comingAccounts = this.comingAccounts.filter((one) => one !== account);
      user.accounts.push(account);
      this.openBooks(account);
    };
    if (afterMs === 0) open();
    else {
      this.comingAccounts.push(account);
      clock.at(clock.now() + afterMs, open);
    }
    return account;
  }

  private openBooks(account: Account) {
    const instruments = account.experience === 'SPOT' ? spotInstruments : this.market.instruments;
    this.accounts.set(account.id, new Books(account, instruments, this));
  }

  /** Whether the account may buy or sell it at all. */
  offers({ server }: Account, instrument: Instrument) {
    return !isShare(instrument) || !(this.areSharesLocked || withoutShares.has(server));
  }

  now() {
    return this.past ?? this.world.clock.now();
  }

  nextId() {
    return String(++this.lastId);
  }

  get allBooks() {
    return [...this.accounts.values()];
  }

  booksOf(accountId: string, server?: string): Books {
    const books = this.accounts.get(accountId);
    if (!books || (server !== undefined && books.account.server !== server))
      throw new Unknown(`There is no account ${accountId}${server === undefined ? '' : ` on ${server}`}`);
    return books;
  }

  /** Lets something happen at an earlier time, at the prices of then. */
  backThen(time: number, run: () => void) {
    const before = this.past;
    this.past = time;
    try {
      run();
    } finally {
      this.past = before;
    }
  }

  /** Charges the nights that have passed since it was last called, each at its own time. */
  passNights(until: number) {
    const today = this.market.calendar.dayStart(until);
    const first = Math.max(this.nextNight ?? Infinity, today - (MOST_NIGHTS - 1) * DAY);
    this.nextNight = today + DAY;
    for (let night = first; night <= today; night += DAY)
      this.backThen(night, () => this.allBooks.forEach(chargeFinancing));
  }

  /** When financing is charged next. */
  get nextFinancing() {
    return this.market.calendar.dayStart(this.now()) + DAY;
  }

  turn() {
    this.market.refresh();
    this.passNights(this.now());
    for (const books of this.accounts.values()) turn(books);
  }

  // What /control moves and shows

  markets({ open, instruments }: { open: boolean; instruments?: string[] }) {
    const unknown = instruments?.find((id) => !this.market.find(id));
    if (unknown) throw new Refusal(`There is no instrument ${unknown}.`);
    this.market.setOpen(open, instruments);
  }

  prices({ hold = [], release, tickMs }: PriceChange) {
    const unknown = hold.find(({ instrument }) => !this.market.find(instrument));
    if (unknown) throw new Refusal(`There is no instrument ${unknown.instrument}.`);
    if (release) this.market.release(release === true ? undefined : release);
    for (const { instrument, ...price } of hold) this.market.hold(instrument, price);
    if (tickMs !== undefined) this.market.setPace(tickMs ?? undefined);
    this.turn();
  }

  balance({ account, balance }: { account: string; balance: number }) {
    const books = this.knownBooksOf(account);
    books.enter('CORRECTION', balance - books.balance, 'Balance set by hand');
  }

  restrictions({ account, types }: { account: string; types: string[] }) {
    const books = this.knownBooksOf(account);
    const unknown = types.find((type) => !restrictions.includes(type as Restriction));
    if (unknown !== undefined) throw new Refusal(`There is no restriction ${unknown}.`);
    books.restrict(types as Restriction[]);
  }

  books(accountId: string | undefined) {
    const tell = (books: Books) => ({
      account: books.account.id,
      currency: books.account.currency,
      summary: summaryOf(books),
      trades: books.trades.map((trade) => ({ ...trade, profit: books.pricing.profit(trade) })),
      pendingOrders: books.pending,
      orders: books.history,
      transactions: books.transactions,
      favourites: books.favourites,
      ...(books.journal && { journal: books.journal.entries }),
    });
    return accountId === undefined ? this.allBooks.map(tell) : tell(this.knownBooksOf(accountId));
  }

  private knownBooksOf(accountId: string) {
    const books = this.accounts.get(accountId);
    if (!books) throw new Refusal(`There is no account ${accountId}.`);
    return books;
  }
}

const isShare = ({ category }: Instrument) => category.startsWith('EQUITY') || category === 'ETF';

function fillUp(instruments: Instrument[], category: string, count: number) {
  const there = instruments.filter((instrument) => instrument.category === category).length;
  return [...instruments, ...inventedShares(count - there)];
}

export const brokerOf = perScene((world) => new Broker(world));
