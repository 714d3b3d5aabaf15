/*
 * Compares what the app did and shows with what the broker's books hold, and returns complaints as
 * texts; an empty array means that nothing differs. `judgeWish` follows one confirmed plan through
 * three sources: the request that carried it, the books of the accounts and the outcome on the
 * screen. `judgeCalls` looks for repeated writes, `judgeLists` compares rows, and `judgeFigures`
 * reads the app's global stores at the moment of the call, so the streams must have caught up by
 * then. The comparisons of lists and figures end in `differ`, which ignores the order of fields
 * but not that of rows.
 */
import { OUTCOME_UNKNOWN } from '~/trading/data/orders/orderErrors';
import { accountUpdateStore$ } from '~/trading/data/account/accountUpdateStore';
import { instrumentStore$ } from '~/trading/data/instruments/instrumentStore';
import { type InstrumentPrice } from '~/trading/data/prices/InstrumentPrice';
import { priceStore$ } from '~/trading/data/prices/priceStore';
import { type Call } from './line';
import { type ListName, type Origins } from './lists';
import { type Plan } from './screen';
import { type Lists } from './Trader';

/** A confirmation that was accepted, and what became of it on the screen. */
export type Wish = { plan: Plan; accountId: string; outcome?: string };

type Row = { id: string; [field: string]: unknown };
/** What the broker holds, as /control/books tells it. */
export type Books = {
  account: string;
  summary: Record<string, unknown>;
  trades: (Row & { takeProfit?: number })[];
  pendingOrders: Row[];
  /**
   * `closes` holds the id of the trade that an order closes, and `creationTime` has to be in the
   * same unit as the `since` given to `judgeWish`.
   */
  orders: (Row & { quantity: number; type: string; status: string; closes?: string; creationTime: number })[];
};

/**
 * A GraphQL request counts as a write when a JSON string in its body starts with the word:
 * `{"query":"mutation A..."}` is a write, `{"query":"query A..."}` a read. One without a body is a
 * read too.
 */
const isRead = ({ method, path, body }: Call) =>
  method === 'GET' || path.endsWith('/preview') || (path.endsWith('/graphql') && !body?.includes('"mutation '));
const isTracking = ({ path }: Call) => path.includes('/tracking');

/** How often the books of one account show what the customer wanted. */
function countIn({ orders, pendingOrders, trades }: Books, plan: Plan, since: number): number {
  // Leaves out orders from before the start, which could have the same figures by chance.
  const recent = orders.filter(({ creationTime }) => creationTime >= since);
  switch (plan.kind) {
    case 'buy':
    case 'sell':
      // Neither side nor instrument is compared, so plans have to differ in quantity to be told
      // apart.
      return recent.filter((order) => order.type === 'MARKET' && !order.closes && order.quantity === plan.quantity)
        .length;
    case 'limit':
      // A limit order counts whether it still waits or has already moved on to the orders. This
      // relies on the books not naming one order in both places, which would count as two.
      return [...recent, ...pendingOrders].filter(
        (order) => order.type === 'LIMIT' && order.quantity === plan.quantity && order.price === plan.price,
      ).length;
    case 'reduce':
      return recent.filter((order) => order.closes === plan.trade.id && order.quantity === plan.quantity).length;
    // Looks at a state and not at an event: sending the same level twice still counts as one here,
    // and `judgeCalls` has to notice the repetition.
    case 'levels':
      return trades.filter(({ id, takeProfit }) => id === plan.trade.id && takeProfit === plan.takeProfit).length;
    case 'distance':
      return pendingOrders.filter(({ id, takeProfit }) => id === plan.order.id && takeProfit === plan.takeProfit)
        .length;
    case 'cancel':
      // Searches all orders and not just the recent ones, since the canceled order may have been
      // there before the start.
      return orders.filter(({ id, status }) => id === plan.order.id && status === 'CANCELED').length;
  }
}

/** The request that carries a wish. */
const carries =
  ({ plan }: Wish) =>
  ({ method, path, body = '' }: Call): boolean => {
    switch (plan.kind) {
      case 'buy':
      case 'sell':
      case 'limit':
        // The comma ends the number: a plan of 5 matches `"quantity":5,` but not `"quantity":50,`.
        // The quantity therefore mustn't be the last field of the body.
        return method === 'POST' && path.endsWith('/orders') && body.includes(`"quantity":${plan.quantity},`);
      case 'reduce':
        // The slash before the id keeps trade 12 from matching a path that ends in 112.
        return method === 'DELETE' && path.endsWith(`/trades/${plan.trade.id}`);
      case 'levels':
        return method === 'PUT' && path.endsWith(`/trades/${plan.trade.id}`);
      case 'distance':
        return method === 'PUT' && path.endsWith(`/orders/${plan.order.id}`);
      case 'cancel':
        return method === 'DELETE' && path.endsWith(`/orders/${plan.order.id}`);
    }
  };

/** One wish makes at most one order, on the account it was meant for, and the screen says of it what is true. */
export function judgeWish(wish: Wish, calls: Call[], books: Books[], since: number): string[] {
  const { plan, accountId, outcome } = wish;
  const counts = books.map((one) => ({ account: one.account, count: countIn(one, plan, since) }));
  const total = counts.reduce((sum, { count }) => sum + count, 0);
  const say = (text: string) => [`${plan.name} (${plan.kind}, ${outcome ?? 'nothing said'}): ${text}`];
  // Comes before the check for repetition, so an order on a wrong account is named as such even
  // when there are several. The first complaint found is the only one returned.
  if (counts.some(({ account, count }) => count > 0 && account !== accountId))
    return say('carried out on another account');
  if (total > 1) return say(`carried out ${total} times`);
  const call = calls.find(carries(wish));
  // For a distance the customer types pips, while the plan's `takeProfit` is the price they come
  // to; the request has to carry that price.
  if ('takeProfit' in plan && call && !call.body?.includes(`"takeProfit":${plan.takeProfit}`))
    return say(`sent another level than what was typed last comes to: ${call.body}`);
  // A missing status or one from 500 up leaves open what the broker did, so only silence or
  // `OUTCOME_UNKNOWN` passes. With status 503 and the outcome `done` there is a complaint even if
  // the order is in the books; a 400 counts as an answer.
  const isAnswered = !call || (call.status !== undefined && call.status < 500);
  if (!isAnswered && outcome !== undefined && outcome !== OUTCOME_UNKNOWN) return say('no answer has come');
  if (outcome === 'done' && total === 0) return say('called done, but it is not in the books');
  // Any other text is taken for a failure. An unknown outcome passes with none or one in the
  // books.
  if (outcome !== undefined && outcome !== 'done' && outcome !== OUTCOME_UNKNOWN && total === 1)
    return say('called failed, but it is in the books');
  return [];
}

/** Only reads are repeated. */
export function judgeCalls(calls: Call[]): string[] {
  const writes = calls.filter((call) => !isRead(call) && !isTracking(call));
  const texts = writes.map(({ method, path, body }) => `${method} ${path} ${body}`);
  // The first of equal texts passes and each further one is reported: A, B, A, A gives two
  // complaints. Separate wishes must therefore not lead to equal requests.
  return texts.filter((text, index) => texts.indexOf(text) < index).map((text) => `sent twice: ${text}`);
}

/**
 * Null, undefined and an empty text all become 0, so a row with `takeProfit: null` equals one in
 * the books that lacks the field.
 */
const figuresOf = (row: Row, fields: readonly string[]) =>
  Object.fromEntries(fields.map((field) => [field, row[field] || 0]));

const tradeFields = ['id', 'instrument', 'direction', 'quantity', 'price', 'takeProfit', 'stopLoss', 'swap'];
const orderFields = [
  'id',
  'instrument',
  'type',
  'direction',
  'quantity',
  'price',
  'status',
  'takeProfit',
  'stopLoss',
  'expiryTime',
];

/** What the lists of the GraphQL service select instead. */
const serviceFields: Partial<Record<ListName, string[]>> = {
  trades: [...tradeFields.filter((field) => field !== 'swap'), 'profit'],
  pendingOrders: orderFields.filter((field) => field !== 'status'),
};

/**
 * The last entry limits how many rows are compared; undefined compares them all, as `slice` then
 * goes to the end.
 */
const listsToCompare = [
  ['trades', tradeFields, undefined],
  ['pendingOrders', orderFields, undefined],
  // Further pages come when one scrolls.
  ['orders', orderFields, 20],
] as const;

/** The lists whose place doesn't say that they couldn't be read, and which don't show what the books hold. */
export function judgeLists(lists: Lists, origins: Origins, books: Books): string[] {
  return listsToCompare.flatMap(([name, gatewayFields, count]) => {
    // The service has no fields of its own for `orders`, so that list falls back to the gateway's.
    const fields = (origins[name] && serviceFields[name]) || gatewayFields;
    const { rows, error } = lists[name];
    if (error) return [];
    // Rows that were never read stay undefined and so differ from an empty list in the books.
    const shown = rows?.slice(0, count).map((row) => figuresOf(row as unknown as Row, fields));
    // Copied first, because `reverse` works in place and would turn the books themselves around.
    // The lists have to show the opposite order of the books: of 25 orders held, the last 20 are
    // compared, the latest entry first.
    const held = [...books[name]]
      .reverse()
      .slice(0, count)
      .map((row) => figuresOf(row, fields));
    return differ(`the list "${name}"`, shown, held);
  });
}

/** The figures that follow the streams. */
export function judgeFigures(books: Books, prices: InstrumentPrice[]): string[] {
  const { account } = accountUpdateStore$.getState();
  // Only the first bid and offer count, not the depth behind them. A price that the store lacks
  // gives three empty places and differs from a real quote.
  const quoteOf = (price?: InstrumentPrice) => [
    price?.bids?.[0]?.price,
    price?.offers?.[0]?.price,
    price?.homeConversion,
  ];
  // An instrument that the store holds as open is a complaint, so this is meant for a moment when
  // the markets in question are closed.
  return [
    ...differ('the account', account, books.summary),
    ...prices.flatMap((price) =>
      differ(`the price of ${price.instrument}`, quoteOf(priceStore$.get(price.instrument)), quoteOf(price)),
    ),
    ...prices.flatMap(({ instrument }) =>
      instrumentStore$.get(instrument)?.isMarketOpen ? [`the market of ${instrument} looks open`] : [],
    ),
  ];
}

function differ(what: string, shown: unknown, held: unknown): string[] {
  // A field that is undefined vanishes in the JSON and equals a missing one, whereas null stays
  // and differs. The rows of an array keep their order.
  const [here, there] = [sorted(shown), sorted(held)];
  return here === there ? [] : [`${what} shows ${here}, the books hold ${there}`];
}

/** The order of a record's fields means nothing. */
const sorted = (value: unknown) =>
  JSON.stringify(value, (_, inner: unknown) =>
    inner && typeof inner === 'object' && !Array.isArray(inner)
      ? Object.fromEntries(Object.entries(inner).sort(([a], [b]) => (a < b ? -1 : 1)))
      : inner,
  );
