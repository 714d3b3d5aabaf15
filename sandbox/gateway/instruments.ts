/*
 * Serves an account's instrument catalogue: details, lists, search, favourites and a stream of
 * market openings and closings. The catalogue handlers choose rows from the account's `books`, cut
 * them to a page or a fixed maximum, and then map them to response fields, turning icon names into
 * URLs. The endpoint that names the available lists and the one that returns a list's contents
 * both go through `getInstrumentList`, so they agree on what a list holds. Lists based on price
 * changes are calculated from current quotes at the time of the request.
 */
import * as v from 'valibot';
import { type AccountBooks } from '../broker/accountBooks';
import { getBroker } from '../broker/broker';
import { type Instrument } from '../broker/instruments';
import { type Market } from '../broker/market';
import { ApiError } from '../world/apiError';
import { openEventStream } from '../world/streamConnections';
import { type RouteContext } from '../world/world';
import {
  getGatewayUrl,
  getPageParams,
  omitField,
  paginate,
  parseCommaSeparatedList,
  registerAccountRoute,
} from './request';

const DAY_MS = 86_400_000;
const favouritesSchema = v.array(v.object({ id: v.string() }));

export function registerInstrumentRoutes(context: RouteContext) {
  const { world } = context;
  // A function rather than a value, so the broker is looked up when a request needs it and not
  // while the routes are being registered.
  const market = () => getBroker(world).market;

  registerAccountRoute(context, 'GET', '/instruments/extended', ({ books, query, request }) => {
    // `ids` takes precedence over `category`. An empty `ids` parameter selects no rows, whereas
    // leaving it out falls back to the category, or to the whole catalogue if that is missing too.
    const { ids, category } = query;
    const rows =
      ids === undefined ? filterByCategory(books, category) : findInstruments(books, parseCommaSeparatedList(ids));
    // Paging comes before building the details, so trading sessions are looked up just for the
    // rows on the page. `count` still reports the number of rows before paging.
    const data = paginate(rows, query).map((row) =>
      buildDetailsResponse(row, market(), getGatewayUrl(request), world.clock.now()),
    );
    return { ...getPageParams(query), count: rows.length, data };
  });

  registerAccountRoute(context, 'GET', '/instruments', ({ books, query, request }) => {
    // The value is used as a single list ID. Search then narrows that list, and `count` reflects
    // both steps.
    const listed = query.lists ? getInstrumentList(books, market(), query.lists) : books.instruments;
    const rows = query.search ? searchInstruments(listed, query.search) : listed;
    const data = paginate(rows, query).map(({ id, name, description, icons }) => {
      return { id, name, description, icons: getIconUrls(icons, getGatewayUrl(request)) };
    });
    return { ...getPageParams(query), count: rows.length, data };
  });

  registerAccountRoute(context, 'GET', '/instruments/categories', ({ books }) =>
    [...new Set(books.instruments.map(({ category }) => category))].map((name) => ({ name })),
  );

  // Offers a list only if it has instruments for this account at this moment. `BULLISH`, for
  // example, is missing while no instrument is above its daily close.
  registerAccountRoute(context, 'GET', '/instruments/lists', ({ books }) => ({
    data: instrumentListIds.filter((id) => getInstrumentList(books, market(), id).length > 0).map((id) => ({ id })),
  }));

  // There is no paging here, just a limit of 50. Without a phrase the search text is empty, which
  // every text starts with, so the first 50 instruments are returned in catalogue order.
  registerAccountRoute(context, 'GET', '/instruments/search', ({ books, query, request }) =>
    searchInstruments(books.instruments, query.phrase ?? '')
      .slice(0, 50)
      .map(({ id, name, pipLocation, displayPrecision, category, icons }) => {
        return { id, name, pipLocation, displayPrecision, category, icons: getIconUrls(icons, getGatewayUrl(request)) };
      }),
  );

  registerAccountRoute(context, 'GET', '/instruments/favourites', ({ books }) => ({
    data: books.favourites.map((id) => ({ id })),
  }));

  registerAccountRoute(context, 'PUT', '/instruments/favourites', ({ books, request }) => {
    const body = v.safeParse(favouritesSchema, request.body);
    if (!body.success) throw new ApiError('INVALID_REQUEST');
    // The request replaces the whole list. Duplicates keep their first position and IDs that the
    // account can't price are dropped without an error, so A, B, A becomes A, B.
    books.favourites = [...new Set(body.output.map(({ id }) => id))].filter((id) => books.pricing.find(id));
    return {};
  });

  registerAccountRoute(context, 'GET', '/instruments/stream', ({ books, request, reply }) => {
    const stream = openEventStream(world, request, reply);
    const sendMarketState = (instrument: string, open: boolean) => {
      // The market reports instruments regardless of account, so those without pricing in these
      // books are skipped.
      if (books.pricing.find(instrument)) stream.send(open ? 'MarketOpen' : 'MarketClosed', { instrument });
    };
    // The current state goes out before the subscription starts, so a client has a starting point
    // for the changes that follow.
    for (const { id } of books.instruments) sendMarketState(id, market().isOpen(id));
    stream.onClose(market().subscribe(sendMarketState));
  });
}

function buildDetailsResponse(row: Instrument, market: Market, origin: string, now: number) {
  return {
    ...omitField(row, 'market'),
    icons: getIconUrls(row.icons, origin),
    kidLink: `${origin}/documents/${encodeURIComponent(row.id)}`,
    marketHours: getMarketHours(market, row.id, now),
  };
}

/**
 * Returns alternating opening and closing times, starting with an opening. Covers one week from today in any time zone.
 */
export const getMarketHours = (market: Market, id: string, now: number) =>
  market.sessions(id, now - DAY_MS, now + 7 * DAY_MS).flatMap(({ open, close }) => [
    { type: 'MARKET_OPEN', timestamp: open },
    { type: 'MARKET_CLOSE', timestamp: close },
  ]);

const getIconUrls = (names: string[], origin: string) =>
  names.map((name) => `${origin}/icons/${encodeURIComponent(name)}.svg`);

/**
 * Without a category this returns the account's own array, not a copy. Callers must not sort or
 * change the result in place.
 */
const filterByCategory = ({ instruments }: AccountBooks, category: string | undefined) =>
  category === undefined ? instruments : instruments.filter((instrument) => instrument.category === category);

/**
 * The result follows the order of `ids`. An unknown ID becomes an empty array, which `flatMap`
 * removes.
 */
const findInstruments = (books: AccountBooks, ids: string[]) => ids.flatMap((id) => books.pricing.find(id) ?? []);

/**
 * Returns instruments whose name, ID or description starts with the phrase, followed by those that contain it
 * elsewhere.
 */
export function searchInstruments(instruments: Instrument[], phrase: string) {
  const searchText = phrase.trim().toLowerCase();
  const getRank = ({ id, name, description }: Instrument) => {
    // Removing the spaces around slashes lets the phrase "eur/usd" match a name written as "EUR /
    // USD".
    const searchableTexts = [id, name, description].map((text) => text.toLowerCase().replaceAll(' / ', '/'));
    if (searchableTexts.some((text) => text.startsWith(searchText))) return 0;
    return searchableTexts.some((text) => text.includes(searchText)) ? 1 : 2;
  };
  const ranked = instruments
    .map((instrument) => ({ instrument, rank: getRank(instrument) }))
    .filter((row) => row.rank < 2);
  // Sorting is stable, so instruments of equal rank keep their incoming order. It works on the new
  // array made by `map` and `filter`, which leaves the caller's list untouched.
  return ranked.sort((a, b) => a.rank - b.rank).map(({ instrument }) => instrument);
}

const popularInstrumentIds = [
  'EURUSD',
  'XAUUSD',
  'US500USD',
  'GBPUSD',
  'DE40EUR',
  'UKOIL',
  'USDJPY',
  'AAPL_CFD.US',
  'TSLA_CFD.US',
  'NVDA_CFD.US',
  'BTCUSD',
];
const electionInstrumentIds = [
  'US500USD',
  'US30USD',
  'USB10Y',
  'XAUUSD',
  'EURUSD',
  'XOM_CFD.US',
  'TSLA_CFD.US',
  'BTCUSD',
];

/**
 * Returns a function that lists the instruments with the greatest change since yesterday. `rank` converts a change to a
 * rating. Instruments without a positive rating are omitted.
 */
const rankByDailyChange = (rank: (change: number) => number) => (books: AccountBooks, market: Market) => {
  // The change is a fraction of the daily close: a mid price of 98 against a close of 100 gives
  // -0.02. `BEARISH` turns that into a rating of 0.02, `VOLATILE` does the same through
  // `Math.abs`, and `BULLISH` leaves it negative, so the instrument is omitted there.
  const getRankedChange = ({ id }: Instrument) => rank(market.quote(id).mid / market.getDailyPrices(id).close - 1);
  const changedInstruments = books.instruments
    .map((instrument) => ({ instrument, change: getRankedChange(instrument) }))
    .filter(({ change }) => change > 0);
  return changedInstruments
    .sort((a, b) => b.change - a.change)
    .slice(0, 12)
    .map(({ instrument }) => instrument);
};

/**
 * The values are functions because the contents depend on the account and, for the ranked lists,
 * on current prices.
 */
const specialInstrumentLists: Record<string, (books: AccountBooks, market: Market) => Instrument[]> = {
  POPULAR: (books) => findInstruments(books, popularInstrumentIds),
  // `reverse` works in place, so it needs a copy. Otherwise the order of `POPULAR` would flip as
  // well.
  HOT: (books) => findInstruments(books, [...popularInstrumentIds].reverse()),
  VOLATILE: rankByDailyChange(Math.abs),
  BULLISH: rankByDailyChange((change) => change),
  BEARISH: rankByDailyChange((change) => -change),
  PREDEFINED_US_ELECTIONS: (books) => findInstruments(books, electionInstrumentIds),
};

const shareCountries = ['US', 'UK', 'BE', 'DE', 'ES', 'FI', 'FR', 'NL', 'PT', 'SE', 'DK'];
/**
 * This order is the one in which clients receive the lists. Entries added to
 * `specialInstrumentLists` are appended automatically.
 */
const instrumentListIds = ['CURRENCY', 'COMMODITY', 'INDEX'].concat(
  shareCountries.map((country) => `EQUITY_${country}`),
  'ETF',
  Object.keys(specialInstrumentLists),
);

/**
 * A special list wins even if it is empty, because `??` reacts to a missing list and not to an
 * empty array. Other IDs, such as `EQUITY_US`, are compared with the instruments' categories.
 */
const getInstrumentList = (books: AccountBooks, market: Market, id: string) =>
  specialInstrumentLists[id]?.(books, market) ?? filterByCategory(books, id);
