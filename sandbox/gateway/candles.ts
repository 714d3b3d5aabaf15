/*
 * Answers candle requests for an account. It looks up the symbol in the account's pricing, checks
 * the size and the times in that order, and passes the request to the broker's candle list.
 */
import { Unknown } from '../broker/books';
import { brokerOf } from '../broker/broker';
import { isGranularity } from '../broker/candles';
import { Refusal } from '../world/refusal';
import { type Place } from '../world/world';
import { accountRoute, numberIn } from './request';

export function candleRoutes(place: Place) {
  accountRoute(place, 'GET', '/candles/:symbol', ({ books, params, query }) => {
    const symbol = params.symbol!;
    if (!books.pricing.find(symbol)) throw new Unknown(`There is no instrument ${symbol}`);
    const { granularity, countback } = query;
    if (!isGranularity(granularity)) throw new Refusal(`There are no candles of the size ${granularity}`);
    const from = numberIn(query, 'from');
    const to = numberIn(query, 'to');
    if (from > to) throw new Refusal('"from" lies after "to"');
    // With a countback, `from` no longer limits the result, although it must be a number no later
    // than `to`.
    const span = countback === undefined ? { from, to } : { to, count: numberIn(query, 'countback') };
    return { data: brokerOf(place.world).candles.list(symbol, granularity, span) };
  });
}
