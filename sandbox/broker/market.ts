import { type Clock } from '../world/clock';
import { type Instrument, assetsByCode } from './instruments';
import { powerOfTen, round } from './money';
import { createSeed, getNoise, getRandomWalkValue } from './priceNoise';
import { type MarketCalendar, type TradingSession } from './marketCalendar';
import { type HeldPrice } from '../world/world';

export interface Quote {
  instrument: string;
  /**
   * Time of the price change. Later than the timestamp of the previous price, unless the price interval has been changed
   * in between.
   */
  timestamp: number;
  bid: number;
  offer: number;
  mid: number;
}

export interface PriceLevel {
  price: number;
  liquidity: number;
}

export interface DailyPrices {
  /** Start of the trading day, in milliseconds since the epoch. */
  start: number;
  open: number;
  /** Closing price of the previous day. */
  close: number;
  low: number;
  high: number;
}

/**
 * Value of one unit of a foreign currency in the home currency. Gains are converted at the bid, losses at the offer.
 */
export interface ConversionRates {
  bid: number;
  offer: number;
}

const QUARTER_HOUR_MS = 900_000;
/** Conversion rates are updated at this interval, so that calls in between use the same rates. */
const CONVERSION_INTERVAL_MS = 5000;
const conversionSpread = 0.0001;
/** Liquidity of each order book level, relative to the best one. */
const relativeBookLiquidity = [1, 1.5, 2, 3, 5];

type MarketPhase = { open: boolean; since: number; until: number };

export class Market {
  private byId: Map<string, Instrument>;
  private seeds = new Map<string, number>();
  private phases = new Map<string, MarketPhase>();
  private quotes = new Map<string, Quote & { from: number; until: number }>();
  private days = new Map<string, DailyPrices & { seen: number }>();
  private heldPrices = new Map<string, HeldPrice>();
  /**
   * Past and current periods in which an instrument's price was held at a fixed value. They are part of the price
   * history.
   */
  private priceHolds = new Map<string, { from: number; until: number; mid: number }[]>();
  /** Periods in which a market is kept open or closed manually, by instrument. They override its trading hours. */
  private forcedSessions = new Map<string, TradingSession & { isOpen: boolean }>();
  /**
   * Time at which an instrument's price or market was last changed manually. Prices after the change never have an
   * earlier timestamp.
   */
  private changedAt = new Map<string, number>();
  private conversions = new Map<string, ConversionRates & { timestamp: number }>();
  private conversionsChangedAt = 0;
  /** Period in which no market opens or closes, so the markets don't have to be checked again. */
  private checkedPeriod = { from: 0, until: 0 };
  private reportedStates = new Map<string, boolean>();
  private listeners = new Set<(instrument: string, open: boolean) => void>();
  private tickMs: number | undefined;

  constructor(
    private clock: Pick<Clock, 'now'>,
    private seed: number,
    readonly calendar: MarketCalendar,
    readonly instruments: Instrument[],
  ) {
    this.byId = new Map(instruments.map((instrument) => [instrument.id, instrument]));
  }

  find(id: string) {
    return this.byId.get(id);
  }

  // Trading hours

  isOpen(id: string, time = this.clock.now()) {
    return this.phase(this.getInstrument(id), time).open;
  }

  /** Returns at least the trading sessions that overlap with the period, including manual changes. */
  sessions(id: string, from: number, to: number): TradingSession[] {
    const natural = this.calendar.sessions(this.getInstrument(id).market.hours, from, to);
    const forced = this.forcedSessions.get(id);
    if (!forced) return natural;
    const outside = natural.flatMap((session) => {
      const before = { open: session.open, close: Math.min(session.close, forced.open) };
      const after = { open: Math.max(session.open, forced.close), close: session.close };
      return [before, after].filter((part) => part.open < part.close);
    });
    if (forced.isOpen) outside.push({ open: forced.open, close: forced.close });
    return outside.sort((a, b) => a.open - b.open);
  }

  /**
   * Opens or closes markets manually. An opened market stays open until the end of its current or next regular trading
   * session. A closed market stays closed until its next regular session starts.
   */
  setOpen(open: boolean, ids = this.instruments.map(({ id }) => id)) {
    const now = this.clock.now();
    for (const id of ids) {
      if (this.isOpen(id) === open) continue;
      const { hours } = this.getInstrument(id).market;
      const natural = this.calendar.phase(hours, now);
      this.forcedSessions.delete(id);
      if (natural.open !== open)
        this.forcedSessions.set(id, {
          isOpen: open,
          open: now,
          close: this.calendar.phase(hours, natural.until).until,
        });
      this.markChanged(id);
    }
    this.checkedPeriod.until = 0;
    this.refresh();
  }

  subscribe(listener: (instrument: string, open: boolean) => void) {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  }

  /** Notifies listeners about markets that have opened or closed since the last call. */
  refresh() {
    const now = this.clock.now();
    if (now >= this.checkedPeriod.from && now < this.checkedPeriod.until) return;
    this.checkedPeriod = { from: now, until: Infinity };
    for (const instrument of this.instruments) {
      const { open, until } = this.phase(instrument, now);
      this.checkedPeriod.until = Math.min(this.checkedPeriod.until, until);
      const before = this.reportedStates.get(instrument.id);
      if (before === open) continue;
      this.reportedStates.set(instrument.id, open);
      if (before !== undefined) for (const listener of this.listeners) listener(instrument.id, open);
    }
  }

  // Prices

  quote(id: string, time = this.clock.now()): Quote {
    const held = this.heldPrices.get(id);
    if (held) {
      const { bid, offer } = held;
      return { instrument: id, timestamp: this.changedAt.get(id) ?? time, bid, offer, mid: this.getMidPrice(id, held) };
    }
    const cached = this.quotes.get(id);
    if (cached && time >= cached.from && time < cached.until) return cached;
    const instrument = this.getInstrument(id);
    const phase = this.phase(instrument, time);
    const from = this.getTickTime(instrument, phase.open ? time : phase.since);
    const until = phase.open ? Math.min(from + this.getTickInterval(instrument), phase.until) : phase.until;
    const quote = { ...this.calculate(instrument, from), from, until };
    // Keeps timestamps increasing after the clock jumps back. Otherwise clients would ignore the new prices as stale.
    if (cached && cached.from !== from) quote.timestamp = Math.max(quote.timestamp, cached.timestamp + 1);
    this.quotes.set(id, quote);
    return quote;
  }

  /**
   * Returns the mid price at the given time without changing the live price. Currently held prices don't affect earlier
   * times.
   */
  getMidPriceAt(id: string, time: number): number {
    const hold = this.priceHolds.get(id)?.find(({ from, until }) => time >= from && time < until);
    if (hold) return hold.mid;
    const instrument = this.getInstrument(id);
    const slot = this.getTickTime(instrument, time, instrument.market.tickMs);
    return this.calculate(instrument, slot, (asset) => this.getUnheldDollarValue(asset, slot)).mid;
  }

  levels(id: string, side: 'bids' | 'offers', quote = this.quote(id)): PriceLevel[] {
    const { displayPrecision, tickSize, market } = this.getInstrument(id);
    const best = side === 'bids' ? quote.bid : quote.offer;
    const step = Math.max(tickSize, (quote.offer - quote.bid) / 3) * (side === 'bids' ? -1 : 1);
    return relativeBookLiquidity.map((share, i) => ({
      price: round(best + i * step, displayPrecision),
      liquidity: round(share * market.liquidity, 2),
    }));
  }

  getDailyPrices(id: string, quote = this.quote(id)): DailyPrices {
    const instrument = this.getInstrument(id);
    const now = this.clock.now();
    const traded = this.getLastTradedTime(instrument, now);
    const start = this.calendar.dayStart(traded - 1);
    let day = this.days.get(id);
    if (day?.start !== start) {
      const phase = this.phase(instrument, start);
      const opening = phase.open ? start : Math.min(phase.until, traded);
      const open = this.getMidPriceAt(id, opening);
      day = {
        start,
        seen: opening,
        open,
        close: this.getMidPriceAt(id, this.getLastTradedTime(instrument, start - 1)),
        low: open,
        high: open,
      };
      this.days.set(id, day);
    }
    for (; day.seen < traded; day.seen += QUARTER_HOUR_MS)
      extendDailyRange(day, this.getMidPriceAt(id, this.getLastTradedTime(instrument, day.seen)));
    extendDailyRange(day, quote.mid);
    const { low = day.low, high = day.high, close = day.close } = this.heldPrices.get(id) ?? {};
    return { start, open: day.open, close, low, high };
  }

  /** Returns undefined if no conversion is needed. */
  conversion(id: string, home: string): (ConversionRates & { timestamp: number }) | undefined {
    const { profitCurrency } = this.getInstrument(id);
    if (profitCurrency === home) return undefined;
    const conversionTime = this.getConversionTime();
    const timestamp = Math.max(conversionTime, this.conversionsChangedAt);
    const held = this.heldPrices.get(id)?.conversion;
    if (held !== undefined) return { bid: held, offer: held, timestamp };
    const pair = profitCurrency + home;
    const cached = this.conversions.get(pair);
    if (cached?.timestamp === timestamp) return cached;
    // Conversion rates are frozen while the currency markets are closed.
    const time = Math.min(conversionTime, this.getLastTradedTime(this.getInstrument('EURUSD'), conversionTime));
    const rate = this.getDollarValue(profitCurrency, time) / this.getDollarValue(home, time);
    const bid = round(rate * (1 - conversionSpread), 8);
    const conversion = { bid, offer: round(rate * (1 + conversionSpread), 8), timestamp };
    this.conversions.set(pair, conversion);
    return conversion;
  }

  hold(id: string, price: HeldPrice) {
    this.endHold(id);
    this.heldPrices.set(id, price);
    const holds = this.priceHolds.get(id) ?? [];
    this.priceHolds.set(id, [...holds, { from: this.clock.now(), until: Infinity, mid: this.getMidPrice(id, price) }]);
    this.markChanged(id);
    this.changeConversions();
  }

  release(ids = [...this.heldPrices.keys()]) {
    for (const id of ids) {
      if (!this.heldPrices.delete(id)) continue;
      this.endHold(id);
      this.markChanged(id);
    }
    this.changeConversions();
  }

  /** Sets the price interval for all instruments. If omitted, each instrument uses its default interval. */
  setTickInterval(tickMs?: number) {
    this.tickMs = tickMs;
    this.quotes.clear();
  }

  get streamIntervalMs() {
    return Math.min(this.tickMs ?? 100, 100);
  }

  private getInstrument(id: string) {
    const instrument = this.byId.get(id);
    if (!instrument) throw new Error(`No instrument ${id} in the price list`);
    return instrument;
  }

  private getMidPrice(id: string, { bid, offer }: HeldPrice) {
    return round((bid + offer) / 2, this.getInstrument(id).displayPrecision + 1);
  }

  private endHold(id: string) {
    const last = this.priceHolds.get(id)?.at(-1);
    if (last) last.until = Math.min(last.until, this.clock.now());
  }

  private getConversionTime() {
    return Math.floor(this.clock.now() / CONVERSION_INTERVAL_MS) * CONVERSION_INTERVAL_MS;
  }

  /** Gives the conversion rates a new, later timestamp. */
  private changeConversions() {
    const last = Math.max(this.getConversionTime(), this.conversionsChangedAt);
    this.conversionsChangedAt = Math.max(this.clock.now(), last + 1);
  }

  private markChanged(id: string) {
    const last = Math.max(this.quotes.get(id)?.timestamp ?? 0, this.changedAt.get(id) ?? 0);
    this.changedAt.set(id, Math.max(this.clock.now(), last + 1));
    this.quotes.delete(id);
    this.phases.delete(id);
  }

  private phase(instrument: Instrument, time: number): MarketPhase {
    const forced = this.forcedSessions.get(instrument.id);
    if (forced && time >= forced.open && time < forced.close)
      return { open: forced.isOpen, since: forced.open, until: forced.close };
    const cached = this.phases.get(instrument.id);
    if (cached && time >= cached.since && time < cached.until) return cached;
    const phase = this.calendar.phase(instrument.market.hours, time);
    this.phases.set(instrument.id, phase);
    return phase;
  }

  /** Returns the given time if the market is open then, otherwise the last closing time. */
  private getLastTradedTime(instrument: Instrument, time: number) {
    const phase = this.phase(instrument, time);
    return phase.open ? time : phase.since;
  }

  private getTickInterval({ market }: Instrument) {
    return this.tickMs ?? market.tickMs;
  }

  /** Returns the time of the latest price change at or before the given time. */
  private getTickTime(instrument: Instrument, time: number, tickMs = this.getTickInterval(instrument)) {
    const offset = Math.abs(this.getSeed(instrument.id)) % tickMs;
    return Math.floor((time - offset) / tickMs) * tickMs + offset;
  }

  private calculate(
    instrument: Instrument,
    slot: number,
    getAssetValue = (asset: string) => this.getDollarValue(asset, slot),
  ): Quote {
    const { id, displayPrecision, pipLocation, tickSize, market, profitCurrency } = instrument;
    const seed = this.getSeed(id);
    const value = market.asset
      ? getAssetValue(market.asset) / getAssetValue(profitCurrency)
      : market.price * Math.exp(market.volatility * getRandomWalkValue(seed, slot));
    const noisyValue = value + tickSize * 1.5 * getNoise(seed, slot);
    const baseSpread = market.spreadInPips * powerOfTen(pipLocation);
    const spread = Math.max(tickSize, round(baseSpread * (1 + 0.12 * getNoise(seed + 1, slot)), displayPrecision));
    const bid = Math.max(tickSize, round(noisyValue - spread / 2, displayPrecision));
    const offer = round(bid + spread, displayPrecision);
    const timestamp = Math.max(slot, this.changedAt.get(id) ?? 0);
    return { instrument: id, timestamp, bid, offer, mid: round((bid + offer) / 2, displayPrecision + 1) };
  }

  /** Returns the mid price of a currency or coin in US dollars. Uses held prices if there are any. */
  getDollarValue(asset: string, time = this.clock.now()) {
    if (asset === 'USD') return 1;
    const direct = this.heldPrices.get(`${asset}USD`);
    if (direct) return (direct.bid + direct.offer) / 2;
    const inverse = this.heldPrices.get(`USD${asset}`);
    if (inverse) return 2 / (inverse.bid + inverse.offer);
    return this.getUnheldDollarValue(asset, time);
  }

  /** Returns the price of an asset in US dollars, ignoring held prices. */
  private getUnheldDollarValue(asset: string, time: number) {
    const { usd, volatility } = assetsByCode[asset]!;
    return usd * Math.exp(volatility * getRandomWalkValue(this.getSeed(asset), time));
  }

  private getSeed(name: string) {
    let seed = this.seeds.get(name);
    if (seed === undefined) this.seeds.set(name, (seed = createSeed(this.seed, name)));
    return seed;
  }
}

function extendDailyRange(day: DailyPrices, price: number) {
  day.low = Math.min(day.low, price);
  day.high = Math.max(day.high, price);
}
