import { type Candle, type ChartCandleRequest } from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type App } from './app';

const CANDLES_PER_REQUEST = 300;
const REFRESH_INTERVAL_MS = 1000;
/** The device's clock may be wrong, so the newest candles are asked for up to a time that never comes. */
const DISTANT_FUTURE = Date.UTC(3000, 0);

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

export type CandleFeed = {
  /** Asks for what lies before the oldest candle, unless that is under way or there is nothing. */
  loadOlder: () => void;
  /** Late answers are dropped. */
  close: () => void;
};

type CandleFeedListener = {
  /** The whole list, when it is there at first, when it grew to the left, and when the device's time zone changed. */
  onCandlesReplaced: (candles: Candle[]) => void;
  /** The last candle anew, and those after it. */
  onLatestCandles: (candles: Candle[]) => void;
  onFailure: () => void;
};

/** Reads the candles of one interval and keeps them live. */
export function openCandleFeed(app: App, symbol: string, interval: string, listener: CandleFeedListener): CandleFeed {
  let candles: Candle[] = [];
  let isLoadingOlder = false;
  let isComplete = false;
  let isClosed = false;
  let renderedTimeZone: string;

  const replaceAllCandles = () => {
    renderedTimeZone = getTimeZone();
    listener.onCandlesReplaced(candles);
  };

  /** Nothing when they couldn't be had. */
  const fetchCandles = async (chartFrom: number, chartTo: number, chartCountBack?: number) => {
    const request: ChartCandleRequest = { chartFrom, chartTo, chartSymbol: symbol, chartInterval: interval };
    if (chartCountBack !== undefined) request.chartCountBack = chartCountBack;
    const response = await app.request<{ payload: Candle[] } | null>('REQUEST_CANDLES', request);
    return response?.payload;
  };

  const refresh = async () => {
    const last = candles.at(-1);
    const newest = last
      ? await fetchCandles(last.time, DISTANT_FUTURE)
      : await fetchCandles(0, DISTANT_FUTURE, CANDLES_PER_REQUEST);
    if (isClosed) return;
    const first = newest?.[0];
    if (newest && first) {
      if (first.time === last?.time) {
        candles = [...candles.slice(0, -1), ...newest];
        if (getTimeZone() === renderedTimeZone) listener.onLatestCandles(newest);
        else replaceAllCandles();
      } else {
        // The gap was longer than one answer.
        candles = newest;
        isComplete = false;
        replaceAllCandles();
      }
    }
    setTimeout(refresh, REFRESH_INTERVAL_MS);
  };

  const start = async () => {
    const loadedCandles = await fetchCandles(0, DISTANT_FUTURE, CANDLES_PER_REQUEST);
    if (isClosed) return;
    if (!loadedCandles) return listener.onFailure();
    candles = loadedCandles;
    replaceAllCandles();
    setTimeout(refresh, REFRESH_INTERVAL_MS);
  };
  void start();

  return {
    async loadOlder() {
      const oldest = candles[0];
      if (!oldest || isLoadingOlder || isComplete) return;
      isLoadingOlder = true;
      const older = await fetchCandles(0, oldest.time - 1, CANDLES_PER_REQUEST);
      isLoadingOlder = false;
      if (isClosed || !older || candles[0] !== oldest) return;
      isComplete = older.length === 0;
      if (isComplete) return;
      candles = [...older, ...candles];
      replaceAllCandles();
    },
    close: () => {
      isClosed = true;
    },
  };
}
