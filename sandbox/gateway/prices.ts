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

export function registerPriceRoutes(place: RouteContext) {
  const { world } = place;

  registerAccountRoute(place, 'GET', '/prices', ({ books, query }) => {
    const ids = parseCommaSeparatedList(query.instruments).filter((id) => books.pricing.find(id));
    return ids.map((id) =>
      buildPriceResponse(getBroker(world).market, id, books.account.currency, parsePriceResponseOptions(query)),
    );
  });

  registerAccountRoute(place, 'GET', '/prices/stream', ({ books, query, request, reply }) => {
    const { market } = getBroker(world);
    const ids = parseCommaSeparatedList(query.instruments).filter((id) => books.pricing.find(id));
    const parts = parsePriceResponseOptions(query);
    const stream = openEventStream(world, request, reply);
    const told = new Map<string, number>();
    const tell = () => {
      const news = [];
      for (const id of ids) {
        const time = getPriceTimestamp(market, id, books.account.currency, parts);
        if (time <= (told.get(id) ?? 0)) continue;
        told.set(id, time);
        news.push(buildPriceResponse(market, id, books.account.currency, parts));
      }
      if (news.length > 0) stream.send('PricesResponse', news);
    };
    const plan = (pace = market.streamIntervalMs): Cancel =>
      world.clock.every(pace, () => {
        tell();
        if (market.streamIntervalMs === pace) return;
        stop();
        stop = plan();
      });
    tell();
    let stop = plan();
    stream.onClose(() => stop());
  });
}

const parsePriceResponseOptions = (query: Record<string, string | undefined>): PriceResponseOptions => ({
  depth: query.includeDepth === 'true',
  daily: query.includeDailyChanges === 'true',
  conversions: query.includeHomeConversions === 'true',
});

/** A price is as new as the newest of its parts. */
function getPriceTimestamp(market: Market, id: string, home: string, { conversions }: PriceResponseOptions) {
  const { timestamp } = market.quote(id);
  return conversions ? Math.max(timestamp, market.conversion(id, home)?.timestamp ?? 0) : timestamp;
}

export function buildPriceResponse(market: Market, id: string, home: string, parts: PriceResponseOptions) {
  const quote = market.quote(id);
  const levels = parts.depth ? 5 : 1;
  return {
    instrument: id,
    timestamp: getPriceTimestamp(market, id, home, parts),
    bids: market.levels(id, 'bids', quote).slice(0, levels),
    offers: market.levels(id, 'offers', quote).slice(0, levels),
    chartPrice: quote.mid,
    ...(parts.daily && { dailyChanges: dailyChanges(market, id) }),
    ...(parts.conversions && { homeConversion: homeConversion(market, id, home) }),
  };
}

function dailyChanges(market: Market, id: string) {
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

function homeConversion(market: Market, id: string, home: string) {
  const { bid, offer } = market.conversion(id, home) ?? { bid: 1, offer: 1 };
  return { bid, offer, bidGain: bid, bidLoss: offer, offerGain: bid, offerLoss: offer };
}
