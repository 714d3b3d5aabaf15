/*
 * Serves the price history of one instrument as candles. The handler checks the symbol first, then
 * the candle size and the time span, so an unknown symbol results in 404 even if other parameters
 * are invalid too.
 */
import { NotFoundError } from '../broker/accountBooks';
import { getBroker } from '../broker/broker';
import { isGranularity } from '../broker/candleHistory';
import { ApiError } from '../world/apiError';
import { type RouteContext } from '../world/world';
import { getRequiredNumber, registerAccountRoute } from './request';

export function registerCandleRoutes(context: RouteContext) {
  registerAccountRoute(context, 'GET', '/candles/:symbol', ({ books, params, query }) => {
    const symbol = params.symbol!;
    if (!books.pricing.find(symbol)) throw new NotFoundError(`There is no instrument ${symbol}`);
    const { granularity, countback } = query;
    if (!isGranularity(granularity)) throw new ApiError(`Unknown candle size ${granularity}`);
    const from = getRequiredNumber(query, 'from');
    const to = getRequiredNumber(query, 'to');
    if (from > to) throw new ApiError('"from" is after "to"');
    // A countback replaces `from` with a number of candles that end at `to`. `from` is still
    // required and checked.
    const span = countback === undefined ? { from, to } : { to, count: getRequiredNumber(query, 'countback') };
    return { data: getBroker(context.world).candles.list(symbol, granularity, span) };
  });
}
