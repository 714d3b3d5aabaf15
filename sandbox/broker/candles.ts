import { type Clock } from '../world/clock';
import { type Market } from './market';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Sessions are looked up in such pieces, on the way back from the newest candle. */
const STRETCH = 28 * DAY;

const lengths = { M1: MINUTE, M5: 5 * MINUTE, M15: 15 * MINUTE, H1: HOUR, H4: 4 * HOUR, D1: DAY };
export type Granularity = keyof typeof lengths;
export const isGranularity = (text: string | undefined): text is Granularity => Object.hasOwn(lengths, text ?? '');

export interface Candle {
  /** When it begins, in milliseconds. */
  time: number;
  open: number;
  high: number;
  low: number;
  close: number;
}

const MOST_CANDLES = 2000;
const MOST_SAMPLES = 100;

/** The bank's mid prices in candles, of any time up to now. Where nobody traded there is none. */
export class Candles {
  /** How far running candles had reached when they were read, so that no later reading is narrower. */
  private readonly seen = new Map<string, { low: number; high: number }>();

  constructor(
    private readonly market: Market,
    private readonly clock: Pick<Clock, 'now'>,
  ) {}

  /** The newest so many that begin up to `to` and not before `from`; the oldest comes first. */
  list(id: string, granularity: Granularity, { from = 0, to = Infinity, count = MOST_CANDLES }): Candle[] {
    const starts = this.starts(id, granularity, from, to, Math.min(count, MOST_CANDLES));
    return starts.reverse().map((start) => this.read(id, granularity, start));
  }

  /** Beginnings of the candles in which there was trading, the newest first. */
  private starts(id: string, granularity: Granularity, from: number, to: number, count: number) {
    const length = lengths[granularity];
    const now = this.clock.now();
    const startOf = (time: number) =>
      granularity === 'D1' ? this.market.calendar.dayStart(time) : Math.floor(time / length) * length;
    const found: number[] = [];
    let next = startOf(Math.min(to, now));
    for (let until = next + length; next >= from && found.length < count; until -= STRETCH) {
      for (const { open, close } of this.market.sessions(id, until - STRETCH, until).reverse()) {
        if (open > now) continue;
        next = Math.min(next, startOf(close - 1));
        for (; next + length > open && next >= from && found.length < count; next -= length) found.push(next);
      }
    }
    return found;
  }

  private read(id: string, granularity: Granularity, start: number): Candle {
    const { market } = this;
    const now = this.clock.now();
    const end = start + lengths[granularity];
    const traded = market
      .sessions(id, start, end)
      .filter(({ open, close }) => open < end && close > start && open <= now)
      .map(({ open, close }) => ({ open: Math.max(open, start), close: Math.min(close, end - 1, now) }));
    const isRunning = end > now;
    const open = market.midAt(id, traded[0]!.open);
    const close = isRunning ? market.quote(id).mid : market.midAt(id, traded.at(-1)!.close);

    const key = `${id} ${granularity} ${start}`;
    let { low, high } = this.seen.get(key) ?? { low: open, high: open };
    const widen = (price: number) => {
      low = Math.min(low, price);
      high = Math.max(high, price);
    };
    widen(close);
    const step = Math.max(1000, (end - start) / MOST_SAMPLES);
    for (const part of traded) {
      const first = start + Math.ceil((part.open - start) / step) * step;
      for (let time = first; time <= part.close; time += step) widen(market.midAt(id, time));
    }
    if (granularity === 'D1') {
      const today = market.daily(id);
      if (today.start === start) ({ low, high } = today);
    }
    if (isRunning) this.seen.set(key, { low, high });
    return { time: start, open, high, low, close };
  }
}
