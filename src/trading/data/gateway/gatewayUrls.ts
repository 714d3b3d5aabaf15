/** In URL templates, path parameters are in braces, and query parameters are listed after the question mark. */
const account = '/v4/user/accounts/{server}/{accountId}';

/** Gateway endpoints for reading, streaming and tracking. */
export const gatewayUrls = {
  accounts: {
    user: '/v4/user',
    inboxToken: '/v4/user/inbox-token',
    accountUpdate: `${account}/updates`,
  },
  instruments: {
    instrumentExtended: `${account}/instruments/extended?ids&category&offset&limit`,
    instrumentsBase: `${account}/instruments?offset&limit&lists&search`,
    categories: `${account}/instruments/categories`,
    lists: `${account}/instruments/lists`,
    search: `${account}/instruments/search?phrase&division`,
    favourites: `${account}/instruments/favourites`,
    stream: `${account}/instruments/stream`,
  },
  prices: {
    prices: `${account}/prices?instruments&includeDailyChanges&includeHomeConversions`,
    stream: `${account}/prices/stream?instruments&includeDepth&includeHomeConversions&includeLastPrice&includeDailyChanges`,
  },
  candles: { candles: `${account}/candles/{symbol}?granularity&from&to&countback` },
  portfolio: {
    orders: `${account}/orders?type&offset&limit`,
    orderById: `${account}/orders/{orderId}`,
    trades: `${account}/trades?offset&limit`,
    tradeById: `${account}/trades/{tradeId}`,
    positionByInstrument: `${account}/positions/{instrument}`,
    transactions: `${account}/transactions?offset&limit&orderId`,
    stream: '/v4/user/accounts/{server}/{id}/portfolio/stream',
  },
  trading: { orderPreview: `${account}/orders/preview` },
  tracking: { latency: `${account}/tracking/latency`, rendering: `${account}/tracking/rendering` },
  support: { supportInfo: `${account}/support` },
  calendar: { calendar: '/v4/calendar?divisionId&language&from&to' },
  news: { news: '/v4/news?divisionId&language&offset&limit' },
} as const;

/** Gateway endpoints for creating, changing and deleting orders and trades. IDs are appended after a slash. */
export const mutationGatewayUrls = {
  execution: { orders: `${account}/orders`, trades: `${account}/trades` },
} as const;

type PathParameters<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | PathParameters<Rest>
  : never;
type SplitNames<Names extends string> = Names extends `${infer Name}&${infer Rest}` ? Name | SplitNames<Rest> : Names;
type QueryParameters<Template extends string> = Template extends `${string}?${infer Names}` ? SplitNames<Names> : never;

/** Path parameters are required, query parameters are optional. */
export type UrlParameters<Template extends string> = Record<PathParameters<Template>, string> &
  Partial<Record<QueryParameters<Template>, string | undefined>>;

/** Fills in a URL template. Query parameters without a value are omitted. */
export function getUrlWithParams<Template extends string>(
  template: Template,
  parameters: UrlParameters<Template>,
): string {
  const values = parameters as Record<string, string | undefined>;
  const [path = '', names] = template.split('?');
  const filledPath = path.replace(/\{(\w+)\}/g, (_, name: string) => encodeURIComponent(values[name] ?? ''));
  if (names === undefined) return filledPath;
  const query = names
    .split('&')
    .filter((name) => values[name] !== undefined)
    // Keep commas unescaped, so that lists of IDs are easier to read.
    .map((name) => `${name}=${encodeURIComponent(values[name] ?? '').replaceAll('%2C', ',')}`);
  return `${filledPath}?${query.join('&')}`;
}
