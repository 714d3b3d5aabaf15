import { type Clock } from '../world/clock';
import { type Market } from './market';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;
/** Trading sessions are looked up in periods of this length, newest period first. */
const SESSION_LOOKUP_SPAN_MS = 28 * DAY_MS;

const granularityLengths = {
  M1: MINUTE_MS,
  M5: 5 * MINUTE_MS,
  M15: 15 * MINUTE_MS,
  H1: HOUR_MS,
  H4: 4 * HOUR_MS,
  D1: DAY_MS,
};
export type Granularity = keyof typeof granularityLengths;
export const isGranularity = (text: string | undefined): text is Granularity =>
  Object.hasOwn(granularityLengths, text ?? '');

export interface Candle {
  /** Start of the candle, in milliseconds since the epoch. */
  time: number;
  open: number;
  high: number;
  low: number;
  close: number;
}

const MAX_CANDLES = 2000;
const MAX_PRICE_SAMPLES = 100;

/** Candles based on mid prices. Periods without trading have no candles. */
export class CandleHistory {
  /**
   * Price ranges that were already returned for unfinished candles. They are stored, so that later responses never
   * contain a smaller range.
   */
  private readonly runningCandleRanges = new Map<string, { low: number; high: number }>();

  constructor(
    private readonly market: Market,
    private readonly clock: Pick<Clock, 'now'>,
  ) {}

  /** Returns the latest `count` candles that start between `from` and `to`, oldest first. */
  list(id: string, granularity: Granularity, { from = 0, to = Infinity, count = MAX_CANDLES }): Candle[] {
    const starts = this.findCandleStarts(id, granularity, from, to, Math.min(count, MAX_CANDLES));
    return starts.reverse().map((start) => this.buildCandle(id, granularity, start));
  }

  /** Returns the start times of candles with trading activity, newest first. */
  private findCandleStarts(id: string, granularity: Granularity, from: number, to: number, count: number) {
    const length = granularityLengths[granularity];
    const now = this.clock.now();
    const getCandleStart = (time: number) =>
      granularity === 'D1' ? this.market.calendar.dayStart(time) : Math.floor(time / length) * length;
    const candleStarts: number[] = [];
    let next = getCandleStart(Math.min(to, now));
    for (let until = next + length; next >= from && candleStarts.length < count; until -= SESSION_LOOKUP_SPAN_MS) {
      for (const { open, close } of this.market.sessions(id, until - SESSION_LOOKUP_SPAN_MS, until).reverse()) {
        if (open > now) continue;
        next = Math.min(next, getCandleStart(close - 1));
        for (; next + length > open && next >= from && candleStarts.length < count; next -= length)
          candleStarts.push(next);
      }
    }
    return candleStarts;
  }

  private buildCandle(id: string, granularity: Granularity, start: number): Candle {
    const { market } = this;
    const now = this.clock.now();
    const end = start + granularityLengths[granularity];
    const tradedSpans = market
      .sessions(id, start, end)
      .filter(({ open, close }) => open < end && close > start && open <= now)
      .map(({ open, close }) => ({ open: Math.max(open, start), close: Math.min(close, end - 1, now) }));
    const isRunning = end > now;
    const open = market.getMidPriceAt(id, tradedSpans[0]!.open);
    const close = isRunning ? market.quote(id).mid : market.getMidPriceAt(id, tradedSpans.at(-1)!.close);

    const key = `${id} ${granularity} ${start}`;
    let { low, high } = this.runningCandleRanges.get(key) ?? { low: open, high: open };
    const widen = (price: number) => {
      low = Math.min(low, price);
      high = Math.max(high, price);
    };
    widen(close);
    const step = Math.max(1000, (end - start) / MAX_PRICE_SAMPLES);
    for (const part of tradedSpans) {
      const first = start + Math.ceil((part.open - start) / step) * step;
      for (let time = first; time <= part.close; time += step) widen(market.getMidPriceAt(id, time));
    }
    if (granularity === 'D1') {
      const today = market.getDailyPrices(id);
      if (today.start === start) ({ low, high } = today);
    }
    if (isRunning) this.runningCandleRanges.set(key, { low, high });
    return { time: start, open, high, low, close };
  }
}
