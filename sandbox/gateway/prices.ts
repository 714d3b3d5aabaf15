import { brokerOf } from '../broker/broker';
import { type Market } from '../broker/market';
import { powerOfTen, round } from '../broker/money';
import { type Cancel } from '../world/clock';
import { openEventStream } from '../world/lines';
import { type Place } from '../world/world';
import { accountRoute, listOf } from './request';

interface Parts {
  depth: boolean;
  daily: boolean;
  conversions: boolean;
}

export function priceRoutes(place: Place) {
  const { world } = place;

  accountRoute(place, 'GET', '/prices', ({ books, query }) => {
    const ids = listOf(query.instruments).filter((id) => books.pricing.find(id));
    return ids.map((id) => priceOf(brokerOf(world).market, id, books.account.currency, partsOf(query)));
  });

  accountRoute(place, 'GET', '/prices/stream', ({ books, query, request, reply }) => {
    const { market } = brokerOf(world);
    const ids = listOf(query.instruments).filter((id) => books.pricing.find(id));
    const parts = partsOf(query);
    const stream = openEventStream(world, request, reply);
    const told = new Map<string, number>();
    const tell = () => {
      const news = [];
      for (const id of ids) {
        const time = timeOf(market, id, books.account.currency, parts);
        if (time <= (told.get(id) ?? 0)) continue;
        told.set(id, time);
        news.push(priceOf(market, id, books.account.currency, parts));
      }
      if (news.length > 0) stream.send('PricesResponse', news);
    };
    const plan = (pace = market.pace): Cancel =>
      world.clock.every(pace, () => {
        tell();
        if (market.pace === pace) return;
        stop();
        stop = plan();
      });
    tell();
    let stop = plan();
    stream.onClose(() => stop());
  });
}

const partsOf = (query: Record<string, string | undefined>): Parts => ({
  depth: query.includeDepth === 'true',
  daily: query.includeDailyChanges === 'true',
  conversions: query.includeHomeConversions === 'true',
});

/** A price is as new as the newest of its parts. */
function timeOf(market: Market, id: string, home: string, { conversions }: Parts) {
  const { timestamp } = market.quote(id);
  return conversions ? Math.max(timestamp, market.conversion(id, home)?.timestamp ?? 0) : timestamp;
}

export function priceOf(market: Market, id: string, home: string, parts: Parts) {
  const quote = market.quote(id);
  const levels = parts.depth ? 5 : 1;
  return {
    instrument: id,
    timestamp: timeOf(market, id, home, parts),
    bids: market.levels(id, 'bids', quote).slice(0, levels),
    offers: market.levels(id, 'offers', quote).slice(0, levels),
    chartPrice: quote.mid,
    ...(parts.daily && { dailyChanges: dailyChanges(market, id) }),
    ...(parts.conversions && { homeConversion: homeConversion(market, id, home) }),
  };
}

function dailyChanges(market: Market, id: string) {
  const { mid } = market.quote(id);
  const { close, low, high } = market.daily(id);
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
