/*
 * Returns prices for requested instruments, either once or as a stream, and builds both with
 * `buildPriceResponse`. Query flags become options that decide how many price levels are included
 * and whether daily changes and conversion rates are added. The stream polls the market on the
 * world's clock and compares timestamps with those it last sent, so a message contains just the
 * instruments that have changed.
 */
import { getBroker } from '../broker/broker';
import { type Market } from '../broker/market';
import { powerOfTen, round } from '../broker/money';
import { type Cancel } from '../world/clock';
import { openEventStream } from '../world/streamConnections';
import { type RouteContext } from '../world/world';
import { parseCommaSeparatedList, registerAccountRoute } from './request';

interface PriceResponseOptions {
  depth: boolean;
  daily: boolean;
  conversions: boolean;
}

export function registerPriceRoutes(context: RouteContext) {
  const { world } = context;

  registerAccountRoute(context, 'GET', '/prices', ({ books, query }) => {
    // Instruments that the account can't price are left out of the response without an error.
    const ids = parseCommaSeparatedList(query.instruments).filter((id) => books.pricing.find(id));
    return ids.map((id) =>
      buildPriceResponse(getBroker(world).market, id, books.account.currency, parsePriceResponseOptions(query)),
    );
  });

  registerAccountRoute(context, 'GET', '/prices/stream', ({ books, query, request, reply }) => {
    const { market } = getBroker(world);
    const ids = parseCommaSeparatedList(query.instruments).filter((id) => books.pricing.find(id));
    const options = parsePriceResponseOptions(query);
    const stream = openEventStream(world, request, reply);
    // Holds the last sent timestamp for each instrument of this connection. It starts empty, so
    // the first call sends a full set of prices.
    const sentTimes = new Map<string, number>();
    const sendChangedPrices = () => {
      const changedPrices = [];
      for (const id of ids) {
        const time = getPriceTimestamp(market, id, books.account.currency, options);
        if (time <= (sentTimes.get(id) ?? 0)) continue;
        sentTimes.set(id, time);
        changedPrices.push(buildPriceResponse(market, id, books.account.currency, options));
      }
      if (changedPrices.length > 0) stream.send('PricesResponse', changedPrices);
    };
    // The interval can change while a stream is open. After each tick the timer compares its own
    // interval with the market's and, if they differ, replaces itself, so a new interval takes
    // effect after one more tick of the old one.
    const scheduleUpdates = (intervalMs = market.streamIntervalMs): Cancel =>
      world.clock.every(intervalMs, () => {
        sendChangedPrices();
        if (market.streamIntervalMs === intervalMs) return;
        stop();
        stop = scheduleUpdates();
      });
    sendChangedPrices();
    let stop = scheduleUpdates();
    // The arrow function reads `stop` at closing time. Passing `stop` directly would cancel just
    // the first timer and leave a replacement running.
    stream.onClose(() => stop());
  });
}

const parsePriceResponseOptions = (query: Record<string, string | undefined>): PriceResponseOptions => ({
  depth: query.includeDepth === 'true',
  daily: query.includeDailyChanges === 'true',
  conversions: query.includeHomeConversions === 'true',
});

/** Returns the time of the latest price or conversion rate change. */
function getPriceTimestamp(market: Market, id: string, homeCurrency: string, { conversions }: PriceResponseOptions) {
  const { timestamp } = market.quote(id);
  // With conversions included, a new rate alone must trigger an update: a quote from time 1000 and
  // a rate from 1500 give 1500. A missing rate counts as 0.
  return conversions ? Math.max(timestamp, market.conversion(id, homeCurrency)?.timestamp ?? 0) : timestamp;
}

export function buildPriceResponse(market: Market, id: string, homeCurrency: string, options: PriceResponseOptions) {
  // The same quote is used for bids, offers and chart price, so they belong together.
  const quote = market.quote(id);
  const levels = options.depth ? 5 : 1;
  return {
    instrument: id,
    timestamp: getPriceTimestamp(market, id, homeCurrency, options),
    bids: market.levels(id, 'bids', quote).slice(0, levels),
    offers: market.levels(id, 'offers', quote).slice(0, levels),
    chartPrice: quote.mid,
    ...(options.daily && { dailyChanges: buildDailyChanges(market, id) }),
    ...(options.conversions && { homeConversion: buildHomeConversion(market, id, homeCurrency) }),
  };
}

/**
 * Compares the mid price with the daily close. With a close of 1.1, a mid of 1.1025 and a pip
 * location of -4, the change is 25 pips, 0.23 percent and `UP`.
 */
function buildDailyChanges(market: Market, id: string) {
  const { mid } = market.quote(id);
  const { close, low, high } = market.getDailyPrices(id);
  const { pipLocation } = market.find(id)!;
  return {
    change: {
      pips: round((mid - close) / powerOfTen(pipLocation), 1),
      percentage: round((mid / close - 1) * 100, 2),
      movement: mid > close ? 'UP' : mid < close ? 'DOWN' : 'NONE',
    },
    lowPrice: low,
    highPrice: high,
  };
}

function buildHomeConversion(market: Market, id: string, homeCurrency: string) {
  // Without a conversion rate, amounts are converted one to one. Gains use the bid rate and losses
  // the offer rate, whichever side of the price they belong to.
  const { bid, offer } = market.conversion(id, homeCurrency) ?? { bid: 1, offer: 1 };
  return { bid, offer, bidGain: bid, bidLoss: offer, offerGain: bid, offerLoss: offer };
}
