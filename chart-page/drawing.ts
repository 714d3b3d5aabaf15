import { CandlestickSeries, createChart, MismatchDirection, type UTCTimestamp } from 'lightweight-charts';
import { dateTag } from '../src/platform/dateTag';
import { type Candle } from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type ChartTheme } from '../src/trading/chart-news-calendar/chart/messages/chartTheme';
import { wallClocks } from './wallClock';

type Look = { locale: string; theme: ChartTheme; isFullScreen: boolean };

/** So near to the left edge older candles are asked for. */
const EDGE = 20;
/** The app's buttons lie over the right end of the time scale: so much room, in candles, keeps its last label clear. */
const BUTTON_HEIGHT = 32;
const BUTTON_ROOM = 8;

export type Drawing = {
  /** Draws the whole list. The part in view stays where it is. */
  draw: (candles: Candle[], isDay: boolean) => void;
  /** Draws the last candle anew, and those after it. */
  renew: (candles: Candle[]) => void;
  setPrecision: (decimals: number) => void;
  scroll: (candles: number) => void;
  zoom: (factor: number) => void;
};

export function createDrawing(place: HTMLElement, { locale, theme, isFullScreen }: Look, onLeftEdge: () => void) {
  // Prices, statements and back ends count the years alike in every language, Thai too.
  const tag = `${dateTag(locale)}-u-ca-gregory`;
  let isDay = false;
  const chart = createChart(place, {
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
      rightOffset: isFullScreen ? 2 : BUTTON_ROOM,
      minimumHeight: isFullScreen ? 0 : BUTTON_HEIGHT,
    },
    // In a form, a vertical swipe and the wheel belong to what scrolls around the chart.
    handleScroll: { mouseWheel: isFullScreen, vertTouchDrag: isFullScreen },
    handleScale: { mouseWheel: isFullScreen },
    localization: { locale: tag, timeFormatter: (time: number) => momentIn(tag, isDay).format(time * 1000) },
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
    if (range && range.from < EDGE) onLeftEdge();
  });

  let format = new Intl.NumberFormat(locale);
  const legend = createLegend(place, isFullScreen);
  /** Where the crosshair stands, if on a candle. */
  let pointed: number | undefined;
  const tellPrices = () => {
    const place = pointed ?? (isFullScreen ? Infinity : undefined);
    const candle =
      place === undefined ? null : (series.dataByIndex(place, MismatchDirection.NearestLeft) as Candle | null);
    legend(
      candle
        ? Object.entries({ O: candle.open, H: candle.high, L: candle.low, C: candle.close })
            .map(([sign, price]) => `${sign} ${format.format(price)}`)
            .join('  ')
        : '',
    );
  };
  chart.subscribeCrosshairMove(({ logical, seriesData }) => {
    const next = seriesData.has(series) ? logical : undefined;
    if (next === pointed) return;
    pointed = next;
    tellPrices();
  });

  let beforeLast: number | undefined;
  const asData = (candles: Candle[], after?: number) => {
    const times = wallClocks(
      candles.map(({ time }) => time),
      isDay,
      after,
    );
    beforeLast = times.at(-2) ?? after;
    return candles.map(({ open, high, low, close }, index) => ({
      time: times[index] as UTCTimestamp,
      open,
      high,
      low,
      close,
    }));
  };

  const drawing: Drawing = {
    draw(candles, ofDays) {
      if (isDay !== ofDays) chart.applyOptions({ timeScale: { timeVisible: !ofDays } });
      isDay = ofDays;
      beforeLast = undefined;
      series.setData(asData(candles));
      tellPrices();
    },
    renew(candles) {
      for (const data of asData(candles, beforeLast)) series.update(data);
      tellPrices();
    },
    setPrecision(decimals) {
      format = new Intl.NumberFormat(locale, { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
      series.applyOptions({
        priceFormat: { type: 'custom', minMove: 10 ** -decimals, formatter: (price: number) => format.format(price) },
      });
      tellPrices();
    },
    scroll: (candles) => scale.scrollToPosition(scale.scrollPosition() + candles, false),
    zoom: (factor) => scale.applyOptions({ barSpacing: scale.options().barSpacing * factor }),
  };
  return drawing;
}

const momentFormats = new Map<string, Intl.DateTimeFormat>();

/** Of a time that is the device's as if it were UTC. */
function momentIn(tag: string, isDay: boolean) {
  const key = tag + isDay;
  let format = momentFormats.get(key);
  if (!format) {
    const clock = isDay ? {} : ({ hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const);
    format = new Intl.DateTimeFormat(tag, {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
      ...clock,
      timeZone: 'UTC',
    });
    momentFormats.set(key, format);
  }
  return format;
}

/** The prices under the crosshair, over the top of the chart. */
function createLegend(place: HTMLElement, isFullScreen: boolean) {
  const line = document.createElement('div');
  line.className = 'legend';
  line.hidden = !isFullScreen;
  place.append(line);
  let shown = '';
  return (text: string) => {
    if (text === shown) return;
    shown = text;
    line.textContent = text;
    line.hidden = text === '';
  };
}
