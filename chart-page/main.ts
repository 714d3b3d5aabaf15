import {
  type ChartInitialData,
  type ChartIntervalPayload,
} from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type CandlesInterval } from '../src/trading/data/enumerations/candles';
import { createAppMessenger } from './app';
import { type CandleFeed, openCandleFeed } from './candleFeed';
import { createCandleChart } from './createCandleChart';
import { createToolbar } from './createToolbar';
import { getChartLabels } from './chartLabels';

/** How soon the instrument is asked for again while the app doesn't know it yet. */
const INSTRUMENT_RETRY_DELAY_MS = 500;

const app = createAppMessenger();

async function start() {
  const { chartTheme, chartMode, locale, platform, symbol } = await app.ask<ChartInitialData>('INITIAL_DATA_REQUEST');
  const words = getChartLabels(locale);
  const isFullScreen = chartMode === 'fullscreen';
  document.documentElement.lang = locale;
  for (const [name, color] of Object.entries(chartTheme))
    document.documentElement.style.setProperty(`--${name}`, color);

  const close = () => app.tell('MINIMIZE_CHART_REQUEST');
  const toolbar = isFullScreen
    ? createToolbar(document.body, {
        labels: words,
        onInterval: (interval) => show(interval),
        onClose: platform === 'web' ? close : undefined,
      })
    : undefined;

  let feed: CandleFeed | undefined;
  const place = document.querySelector('main')!;
  place.ariaLabel = words.chart;
  const drawing = createCandleChart(place, { locale, theme: chartTheme, isFullScreen }, () => feed?.loadOlder());

  function show(interval: CandlesInterval) {
    const isDay = interval === 'D1';
    feed?.close();
    toolbar?.setSelectedInterval(interval);
    drawing.setCandles([], isDay);
    let isDrawn = false;
    feed = openCandleFeed(app, symbol, interval, {
      onCandlesReplaced(candles) {
        drawing.setCandles(candles, isDay);
        // Told when the frame with the candles has been painted.
        if (!isDrawn) requestAnimationFrame(() => setTimeout(() => app.tell('DATA_LOADED')));
        isDrawn = true;
      },
      onLatestCandles: drawing.updateLatestCandles,
      onFailure: () => app.tell('THROW_ERROR', `No candles of ${symbol}, ${interval}`),
    });
  }

  async function learnInstrument() {
    const answer = await app.ask<{ payload: { name: string; displayPrecision: number } | null } | null>(
      'REQUEST_SYMBOL_INFO',
    );
    if (!answer?.payload) return void setTimeout(learnInstrument, INSTRUMENT_RETRY_DELAY_MS);
    drawing.setPrecision(answer.payload.displayPrecision);
    toolbar?.setName(answer.payload.name);
  }

  place.onkeydown = ({ key }) => keys[key]?.();
  const keys: Record<string, () => void> = {
    ArrowLeft: () => drawing.scroll(-5),
    ArrowRight: () => drawing.scroll(5),
    '+': () => drawing.zoom(1.25),
    '-': () => drawing.zoom(0.8),
  };
  if (isFullScreen && platform === 'web') {
    document.onkeydown = ({ key }) => {
      if (key === 'Escape') close();
    };
    // Else the key would wait for a press on the chart.
    window.focus();
  }

  app.on<ChartIntervalPayload>('SYMBOL_RESPONSE', ({ interval }) => show(interval));
  app.on<ChartIntervalPayload>('CANDLE_SIZE_RESPONSE', ({ interval }) => show(interval));
  app.tell('SYMBOL_REQUEST');
  void learnInstrument();
}

void start();
