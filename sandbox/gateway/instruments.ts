import * as v from 'valibot';
import { type Books } from '../broker/books';
import { brokerOf } from '../broker/broker';
import { type Instrument } from '../broker/instruments';
import { type Market } from '../broker/market';
import { Refusal } from '../world/refusal';
import { openEventStream } from '../world/lines';
import { type Place } from '../world/world';
import { accountRoute, cut, listOf, originOf, pageOf, without } from './request';

const DAY = 86_400_000;
const favouritesBody = v.array(v.object({ id: v.string() }));

export function instrumentRoutes(place: Place) {
  const { world } = place;
  const market = () => brokerOf(world).market;

  accountRoute(place, 'GET', '/instruments/extended', ({ books, query, request }) => {
    const { ids, category } = query;
    const rows = ids === undefined ? ofCategory(books, category) : known(books, listOf(ids));
    const data = cut(rows, query).map((row) => details(row, market(), originOf(request), world.clock.now()));
    return { ...pageOf(query), count: rows.length, data };
  });

  accountRoute(place, 'GET', '/instruments', ({ books, query, request }) => {
    const listed = query.lists ? inList(books, market(), query.lists) : books.instruments;
    const rows = query.search ? found(listed, query.search) : listed;
    const data = cut(rows, query).map(({ id, name, description, icons }) => {
      return { id, name, description, icons: iconsOf(icons, originOf(request)) };
    });
    return { ...pageOf(query), count: rows.length, data };
  });

  accountRoute(place, 'GET', '/instruments/categories', ({ books }) =>
    [...new Set(books.instruments.map(({ category }) => category))].map((name) => ({ name })),
  );

  accountRoute(place, 'GET', '/instruments/lists', ({ books }) => ({
    data: listIds.filter((id) => inList(books, market(), id).length > 0).map((id) => ({ id })),
  }));

  accountRoute(place, 'GET', '/instruments/search', ({ books, query, request }) =>
    found(books.instruments, query.phrase ?? '')
      .slice(0, 50)
      .map(({ id, name, pipLocation, displayPrecision, category, icons }) => {
        return { id, name, pipLocation, displayPrecision, category, icons: iconsOf(icons, originOf(request)) };
      }),
  );

  accountRoute(place, 'GET', '/instruments/favourites', ({ books }) => ({
    data: books.favourites.map((id) => ({ id })),
  }));

  accountRoute(place, 'PUT', '/instruments/favourites', ({ books, request }) => {
    const body = v.safeParse(favouritesBody, request.body);
    if (!body.success) throw new Refusal('INVALID_REQUEST');
    books.favourites = [...new Set(body.output.map(({ id }) => id))].filter((id) => books.pricing.find(id));
    return {};
  });

  accountRoute(place, 'GET', '/instruments/stream', ({ books, request, reply }) => {
    const stream = openEventStream(world, request, reply);
    const tell = (instrument: string, open: boolean) => {
      if (books.pricing.find(instrument)) stream.send(open ? 'MarketOpen' : 'MarketClosed', { instrument });
    };
    for (const { id } of books.instruments) tell(id, market().isOpen(id));
    stream.onClose(market().listen(tell));
  });
}

/** The line of the price list as the gateway sends it. */
function details(row: Instrument, market: Market, origin: string, now: number) {
  return {
    ...without(row, 'market'),
    icons: iconsOf(row.icons, origin),
    kidLink: `${origin}/documents/${encodeURIComponent(row.id)}`,
    marketHours: marketHours(market, row.id, now),
  };
}

/** Opening and closing times in turn, beginning with an opening, for a whole week from today on in any time zone. */
export const marketHours = (market: Market, id: string, now: number) =>
  market.sessions(id, now - DAY, now + 7 * DAY).flatMap(({ open, close }) => [
    { type: 'MARKET_OPEN', timestamp: open },
    { type: 'MARKET_CLOSE', timestamp: close },
  ]);

const iconsOf = (names: string[], origin: string) =>
  names.map((name) => `${origin}/icons/${encodeURIComponent(name)}.svg`);

const ofCategory = ({ instruments }: Books, category: string | undefined) =>
  category === undefined ? instruments : instruments.filter((one) => one.category === category);

const known = (books: Books, ids: string[]) => ids.flatMap((id) => books.pricing.find(id) ?? []);

/** Names and ids that begin with the phrase come first, then those that hold it anywhere. */
export function found(instruments: Instrument[], phrase: string) {
  const wanted = phrase.trim().toLowerCase();
  const rank = ({ id, name, description }: Instrument) => {
    const texts = [id, name, description].map((text) => text.toLowerCase().replaceAll(' / ', '/'));
    if (texts.some((text) => text.startsWith(wanted))) return 0;
    return texts.some((text) => text.includes(wanted)) ? 1 : 2;
  };
  const ranked = instruments.map((one) => ({ one, rank: rank(one) })).filter((row) => row.rank < 2);
  return ranked.sort((a, b) => a.rank - b.rank).map(({ one }) => one);
}

const popular = [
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
const electionMarkets = ['US500USD', 'US30USD', 'USB10Y', 'XAUUSD', 'EURUSD', 'XOM_CFD.US', 'TSLA_CFD.US', 'BTCUSD'];

/** Lists that follow the day: what has moved most since yesterday, as the rank counts it. */
const byChange = (rank: (change: number) => number) => (books: Books, market: Market) => {
  const changeOf = ({ id }: Instrument) => rank(market.quote(id).mid / market.daily(id).close - 1);
  const moved = books.instruments.map((one) => ({ one, change: changeOf(one) })).filter(({ change }) => change > 0);
  return moved
    .sort((a, b) => b.change - a.change)
    .slice(0, 12)
    .map(({ one }) => one);
};

const special: Record<string, (books: Books, market: Market) => Instrument[]> = {
  POPULAR: (books) => known(books, popular),
  HOT: (books) => known(books, [...popular].reverse()),
  VOLATILE: byChange(Math.abs),
  BULLISH: byChange((change) => change),
  BEARISH: byChange((change) => -change),
  PREDEFINED_US_ELECTIONS: (books) => known(books, electionMarkets),
};

const shareCountries = ['US', 'UK', 'BE', 'DE', 'ES', 'FI', 'FR', 'NL', 'PT', 'SE', 'DK'];
const listIds = ['CURRENCY', 'COMMODITY', 'INDEX'].concat(
  shareCountries.map((country) => `EQUITY_${country}`),
  'ETF',
  Object.keys(special),
);

const inList = (books: Books, market: Market, id: string) => special[id]?.(books, market) ?? ofCategory(books, id);
