import { type Candle, type ChartCandleRequest } from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type App } from './app';

const CANDLES_PER_REQUEST = 300;
const REFRESH_INTERVAL_MS = 1000;
/** The device's clock may be wrong, so the latest candles are requested up to a time in the distant future. */
const DISTANT_FUTURE = Date.UTC(3000, 0);

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

export type CandleFeed = {
  /** Loads older candles, unless a request for them is in flight or there are none left. */
  loadOlder: () => void;
  /** Stops the updates. Responses that arrive later are ignored. */
  close: () => void;
};

type CandleFeedListener = {
  /**
   * Called with the complete list after the initial load, after older candles were added, after a gap in the data, and
   * after the device's time zone has changed.
   */
  onCandlesReplaced: (candles: Candle[]) => void;
  /** Called with the current version of the last candle, followed by all newer candles. */
  onLatestCandles: (candles: Candle[]) => void;
  onFailure: () => void;
};

/** Loads the candles of one interval and keeps them up to date. */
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

  /** Returns undefined if the candles couldn't be loaded. */
  const fetchCandles = async (chartFrom: number, chartTo: number, chartCountBack?: number) => {
    const request: ChartCandleRequest = { chartFrom, chartTo, chartSymbol: symbol, chartInterval: interval };
    if (chartCountBack !== undefined) request.chartCountBack = chartCountBack;
    const response = await app.request<{ payload: Candle[] } | null>('REQUEST_CANDLES', request);
    return response?.payload;
  };

  const refresh = async () => {
    if (isClosed) return;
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
        // More candles were missing than fit into one response. The previous ones are discarded, because the list would
        // otherwise have a gap.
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
