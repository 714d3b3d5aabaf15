import { CandlestickSeries, createChart, MismatchDirection, type UTCTimestamp } from 'lightweight-charts';
import { getDateLocale } from '../src/platform/getDateLocale';
import { type Candle } from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type ChartTheme } from '../src/trading/chart-news-calendar/chart/messages/chartTheme';
import { toLocalChartTimes } from './toLocalChartTimes';

type ChartAppearance = { locale: string; theme: ChartTheme; isFullScreen: boolean };

/** Minimum number of candles to the left of the visible range. If there are fewer, older candles are requested. */
const LOAD_OLDER_THRESHOLD = 20;
/**
 * Space for the app's buttons at the end of the time scale, so that they don't cover its last label. The height is in
 * pixels.
 */
const APP_BUTTON_HEIGHT = 32;
const APP_BUTTON_WIDTH_IN_CANDLES = 8;

export type CandleChart = {
  /** Replaces all candles without changing the visible range. */
  setCandles: (candles: Candle[], isDay: boolean) => void;
  /** Replaces the last candle with the first one in the list, and appends the others. */
  updateLatestCandles: (candles: Candle[]) => void;
  setPrecision: (decimals: number) => void;
  scroll: (candles: number) => void;
  zoom: (factor: number) => void;
};

export function createCandleChart(
  container: HTMLElement,
  { locale, theme, isFullScreen }: ChartAppearance,
  onLeftEdge: () => void,
) {
  // Uses the Gregorian calendar even for Thai, because statements and back ends also use it.
  const tag = `${getDateLocale(locale)}-u-ca-gregory`;
  let isDay = false;
  const chart = createChart(container, {
    autoSize: true,
    layout: {
      background: { color: theme.background },
      textColor: theme.faintText,
      fontFamily: 'Roboto, -apple-system, "Segoe UI", Helvetica, Arial, sans-serif',
      fontSize: isFullScreen ? 12 : 11,
      attributionLogo: true,
    },
    grid: { vertLines: { color: theme.grid }, horzLines: { color: theme.grid } },
    crosshair: {
      mode: 0,
      vertLine: { color: theme.faintText, labelBackgroundColor: theme.accent },
      horzLine: { color: theme.faintText, labelBackgroundColor: theme.accent },
    },
    rightPriceScale: { borderVisible: false, scaleMargins: { top: isFullScreen ? 0.1 : 0.14, bottom: 0.08 } },
    timeScale: {
      borderVisible: false,
      timeVisible: true,
      rightOffset: isFullScreen ? 2 : APP_BUTTON_WIDTH_IN_CANDLES,
      minimumHeight: isFullScreen ? 0 : APP_BUTTON_HEIGHT,
    },
    // When the chart is part of a form, vertical swipes and the mouse wheel scroll the form instead of the chart.
    handleScroll: { mouseWheel: isFullScreen, vertTouchDrag: isFullScreen },
    handleScale: { mouseWheel: isFullScreen },
    localization: { locale: tag, timeFormatter: (time: number) => getDateTimeFormat(tag, isDay).format(time * 1000) },
  });
  const series = chart.addSeries(CandlestickSeries, {
    upColor: theme.rise,
    downColor: theme.fall,
    wickUpColor: theme.rise,
    wickDownColor: theme.fall,
    borderVisible: false,
  });
  const scale = chart.timeScale();
  scale.subscribeVisibleLogicalRangeChange((range) => {
    if (range && range.from < LOAD_OLDER_THRESHOLD) onLeftEdge();
  });

  let format = new Intl.NumberFormat(locale);
  const setLegendText = createPriceLegend(container, isFullScreen);
  /** Index of the candle under the crosshair, if there is one. */
  let hoveredIndex: number | undefined;
  const updateLegend = () => {
    const index = hoveredIndex ?? (isFullScreen ? Infinity : undefined);
    const candle =
      index === undefined ? null : (series.dataByIndex(index, MismatchDirection.NearestLeft) as Candle | null);
    setLegendText(
      candle
        ? Object.entries({ O: candle.open, H: candle.high, L: candle.low, C: candle.close })
            .map(([label, price]) => `${label} ${format.format(price)}`)
            .join('  ')
        : '',
    );
  };
  chart.subscribeCrosshairMove(({ logical, seriesData }) => {
    const nextIndex = seriesData.has(series) ? logical : undefined;
    if (nextIndex === hoveredIndex) return;
    hoveredIndex = nextIndex;
    updateLegend();
  });

  let secondLastTime: number | undefined;
  const toSeriesData = (candles: Candle[], after?: number) => {
    const times = toLocalChartTimes(
      candles.map(({ time }) => time),
      isDay,
      after,
    );
    secondLastTime = times.at(-2) ?? after;
    return candles.map(({ open, high, low, close }, index) => ({
      time: times[index] as UTCTimestamp,
      open,
      high,
      low,
      close,
    }));
  };

  const candleChart: CandleChart = {
    setCandles(candles, isDayInterval) {
      if (isDay !== isDayInterval) chart.applyOptions({ timeScale: { timeVisible: !isDayInterval } });
      isDay = isDayInterval;
      secondLastTime = undefined;
      series.setData(toSeriesData(candles));
      updateLegend();
    },
    updateLatestCandles(candles) {
      for (const data of toSeriesData(candles, secondLastTime)) series.update(data);
      updateLegend();
    },
    setPrecision(decimals) {
      format = new Intl.NumberFormat(locale, { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
      series.applyOptions({
        priceFormat: { type: 'custom', minMove: 10 ** -decimals, formatter: (price: number) => format.format(price) },
      });
      updateLegend();
    },
    scroll: (candles) => scale.scrollToPosition(scale.scrollPosition() + candles, false),
    zoom: (factor) => scale.applyOptions({ barSpacing: scale.options().barSpacing * factor }),
  };
  return candleChart;
}

const dateTimeFormats = new Map<string, Intl.DateTimeFormat>();

/** Returns a formatter for chart times, which contain the local time as if it were UTC. */
function getDateTimeFormat(tag: string, isDay: boolean) {
  const key = tag + isDay;
  let format = dateTimeFormats.get(key);
  if (!format) {
    const timeOptions = isDay ? {} : ({ hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const);
    format = new Intl.DateTimeFormat(tag, {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
      ...timeOptions,
      timeZone: 'UTC',
    });
    dateTimeFormats.set(key, format);
  }
  return format;
}

/**
 * Creates the legend at the top of the chart, which shows the prices of the candle under the crosshair. Returns a
 * function that changes its text.
 */
function createPriceLegend(container: HTMLElement, isFullScreen: boolean) {
  const line = document.createElement('div');
  line.className = 'legend';
  line.hidden = !isFullScreen;
  container.append(line);
  let currentText = '';
  return (text: string) => {
    if (text === currentText) return;
    currentText = text;
    line.textContent = text;
    line.hidden = text === '';
  };
}
