/*
 * Runs the chart page: it asks the app for its initial data, builds the chart and, in full screen,
 * the toolbar, and then waits for the app to name an interval. Each interval, whether it comes
 * from the app or from a toolbar button, gets a new candle feed that replaces the previous one.
 * The instrument's name and precision are loaded separately, so candles can appear before them.
 */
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

/** Delay in milliseconds before the instrument is requested again if the app hasn't loaded it yet. */
const INSTRUMENT_RETRY_DELAY_MS = 500;

const app = createAppMessenger();

async function start() {
  const { chartTheme, chartMode, locale, platform, symbol } =
    await app.request<ChartInitialData>('INITIAL_DATA_REQUEST');
  const labels = getChartLabels(locale);
  const isFullScreen = chartMode === 'fullscreen';
  document.documentElement.lang = locale;
  // Makes each theme color available to the style sheet as a custom property with the same name.
  for (const [name, color] of Object.entries(chartTheme))
    document.documentElement.style.setProperty(`--${name}`, color);

  const close = () => app.send('MINIMIZE_CHART_REQUEST');
  const toolbar = isFullScreen
    ? createToolbar(document.body, {
        labels,
        onInterval: (interval) => show(interval),
        onClose: platform === 'web' ? close : undefined,
      })
    : undefined;

  // Stays undefined until the first interval is shown, while the chart's left-edge callback
  // already exists. That is why the callback uses `?.`.
  let feed: CandleFeed | undefined;
  const container = document.querySelector('main')!;
  container.ariaLabel = labels.chart;
  const chart = createCandleChart(container, { locale, theme: chartTheme, isFullScreen }, () => feed?.loadOlder());

  function show(interval: CandlesInterval) {
    const isDay = interval === 'D1';
    // Closed first, so that a late response for the old interval can't be drawn into the new
    // chart.
    feed?.close();
    toolbar?.setSelectedInterval(interval);
    // Removes the old interval's candles while the new ones load, and switches the time format.
    chart.setCandles([], isDay);
    // The feed replaces its candles repeatedly, for example after loading older ones, but the app
    // is told only once per feed.
    let isLoaded = false;
    feed = openCandleFeed(app, symbol, interval, {
      onCandlesReplaced(candles) {
        chart.setCandles(candles, isDay);
        // Sends the message only after the frame with the candles has been painted.
        if (!isLoaded) requestAnimationFrame(() => setTimeout(() => app.send('DATA_LOADED')));
        isLoaded = true;
      },
      onLatestCandles: chart.updateLatestCandles,
      // The feed doesn't try again after a failed initial load. Candles are next requested when an
      // interval is shown again.
      onFailure: () => app.send('THROW_ERROR', `No candles of ${symbol}, ${interval}`),
    });
  }

  async function loadInstrument() {
    const response = await app.request<{ payload: { name: string; displayPrecision: number } | null } | null>(
      'REQUEST_SYMBOL_INFO',
    );
    // A missing payload means that the instrument isn't ready, so this function schedules itself
    // again until it gets one.
    if (!response?.payload) return void setTimeout(loadInstrument, INSTRUMENT_RETRY_DELAY_MS);
    chart.setPrecision(response.payload.displayPrecision);
    toolbar?.setName(response.payload.name);
  }

  container.onkeydown = ({ key }) => keyHandlers[key]?.();
  // One step in and one step out cancel each other, as 1.25 × 0.8 = 1.
  const keyHandlers: Record<string, () => void> = {
    ArrowLeft: () => chart.scroll(-5),
    ArrowRight: () => chart.scroll(5),
    '+': () => chart.zoom(1.25),
    '-': () => chart.zoom(0.8),
  };
  if (isFullScreen && platform === 'web') {
    document.onkeydown = ({ key }) => {
      if (key === 'Escape') close();
    };
    // Focuses the page, because the Escape key would otherwise only work after a click on the chart.
    window.focus();
  }

  // Both handlers are registered before the request below is sent, because messages without a
  // handler are dropped.
  app.on<ChartIntervalPayload>('SYMBOL_RESPONSE', ({ interval }) => show(interval));
  app.on<ChartIntervalPayload>('CANDLE_SIZE_RESPONSE', ({ interval }) => show(interval));
  app.send('SYMBOL_REQUEST');
  void loadInstrument();
}

void start();
