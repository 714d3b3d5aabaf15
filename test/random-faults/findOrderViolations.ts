/*
 * Compares what the app sent and showed with the simulated broker's books, and returns each
 * mismatch as a line of text; an empty array means that everything agrees. Orders are judged by
 * counting their executions in the books, then weighing that count against the recorded request
 * and the shown outcome. Lists and streamed values are reduced to comparable fields and compared
 * as JSON. The live values are read from the app's global stores, so those checks must run while
 * the stores still hold the state of the run.
 */
import { OUTCOME_UNKNOWN } from '~/trading/data/orders/orderErrors';
import { accountUpdateStore$ } from '~/trading/data/account/accountUpdateStore';
import { instrumentStore$ } from '~/trading/data/instruments/instrumentStore';
import { type InstrumentPrice } from '~/trading/data/prices/InstrumentPrice';
import { priceStore$ } from '~/trading/data/prices/priceStore';
import { type RecordedCall } from './interceptNetwork';
import { type ListSources, type PortfolioListName } from './ListReaders';
import { type OrderPlan } from './orderScreen';
import { type AccountLists } from './HeadlessTradingApp';

/** Order whose confirmation was accepted, with the outcome that the app has shown. */
export type AcceptedOrder = { plan: OrderPlan; accountId: string; outcome?: string };

type Row = { id: string; [field: string]: unknown };
/** Data of an account at the simulated broker, as returned by `/control/books`. */
export type AccountBooks = {
  account: string;
  summary: Record<string, unknown>;
  trades: (Row & { takeProfit?: number })[];
  pendingOrders: Row[];
  orders: (Row & { quantity: number; type: string; status: string; closes?: string; creationTime: number })[];
};

/**
 * GraphQL queries and previews are also sent as POST, so the method alone doesn't reveal a write.
 * A GraphQL request counts as a write only if its body contains a mutation.
 */
const isReadCall = ({ method, path, body }: RecordedCall) =>
  method === 'GET' || path.endsWith('/preview') || (path.endsWith('/graphql') && !body?.includes('"mutation '));
const isTrackingCall = ({ path }: RecordedCall) => path.includes('/tracking');

/** Returns how many times the order was executed, according to the broker's data. */
function countExecutions({ orders, pendingOrders, trades }: AccountBooks, plan: OrderPlan, since: number): number {
  // Only new orders and closes use this time limit. Changes and cancellations are recognised by
  // the id of an existing trade or order instead.
  const recent = orders.filter(({ creationTime }) => creationTime >= since);
  switch (plan.kind) {
    case 'buy':
    case 'sell':
      // A market order with `closes` set belongs to a reduced trade, so it must not count as a buy
      // or sell of the same quantity.
      return recent.filter((order) => order.type === 'MARKET' && !order.closes && order.quantity === plan.quantity)
        .length;
    case 'limit':
      // Pending orders aren't filtered by time, so the match relies on the plan's quantity and
      // price being unique within a test.
      return [...recent, ...pendingOrders].filter(
        (order) => order.type === 'LIMIT' && order.quantity === plan.quantity && order.price === plan.price,
      ).length;
    case 'reduce':
      return recent.filter((order) => order.closes === plan.trade.id && order.quantity === plan.quantity).length;
    case 'levels':
      // This reads the final state, so sending the same take profit twice still counts as one.
      // Such repeats show up in `findRepeatedWrites`.
      return trades.filter(({ id, takeProfit }) => id === plan.trade.id && takeProfit === plan.takeProfit).length;
    case 'distance':
      return pendingOrders.filter(({ id, takeProfit }) => id === plan.order.id && takeProfit === plan.takeProfit)
        .length;
    case 'cancel':
      return orders.filter(({ id, status }) => id === plan.order.id && status === 'CANCELED').length;
  }
}

/** Creates a function that recognises the request for an order. */
const createRequestMatcher =
  ({ plan }: AcceptedOrder) =>
  ({ method, path, body = '' }: RecordedCall): boolean => {
    switch (plan.kind) {
      case 'buy':
      case 'sell':
      case 'limit':
        // The comma ends the number: a plan for 10 must not match a request with
        // `"quantity":100,`.
        return method === 'POST' && path.endsWith('/orders') && body.includes(`"quantity":${plan.quantity},`);
      case 'reduce':
        return method === 'DELETE' && path.endsWith(`/trades/${plan.trade.id}`);
      case 'levels':
        return method === 'PUT' && path.endsWith(`/trades/${plan.trade.id}`);
      case 'distance':
        return method === 'PUT' && path.endsWith(`/orders/${plan.order.id}`);
      case 'cancel':
        return method === 'DELETE' && path.endsWith(`/orders/${plan.order.id}`);
    }
  };

/**
 * Checks that an order was executed at most once and on the right account, and that the app showed the correct outcome.
 */
export function findOrderViolations(
  order: AcceptedOrder,
  calls: RecordedCall[],
  books: AccountBooks[],
  since: number,
): string[] {
  const { plan, accountId, outcome } = order;
  // Counts in the books of all given accounts, so that an order that landed on the wrong one is
  // found too.
  const counts = books.map((accountBooks) => ({
    account: accountBooks.account,
    count: countExecutions(accountBooks, plan, since),
  }));
  const total = counts.reduce((sum, { count }) => sum + count, 0);
  const createViolation = (text: string) => [`${plan.name} (${plan.kind}, ${outcome ?? 'no message'}): ${text}`];
  if (counts.some(({ account, count }) => count > 0 && account !== accountId))
    return createViolation('executed on another account');
  if (total > 1) return createViolation(`executed ${total} times`);
  const call = calls.find(createRequestMatcher(order));
  // Only plans that set a take profit have this field. Without a request there is nothing to
  // compare.
  if ('takeProfit' in plan && call && !call.body?.includes(`"takeProfit":${plan.takeProfit}`))
    return createViolation(`sent a take profit that differs from the last input: ${call.body}`);
  // A missing status or a 5xx leaves open whether the server acted, while a 4xx is a definite
  // answer. If no request was sent, nothing is in doubt, so that counts as answered.
  const hasResponse = !call || (call.status !== undefined && call.status < 500);
  if (!hasResponse && outcome !== undefined && outcome !== OUTCOME_UNKNOWN)
    return createViolation('shown as done or failed, but the outcome is unknown');
  if (outcome === 'done' && total === 0) return createViolation('shown as done, but was not executed');
  // A missing outcome or `OUTCOME_UNKNOWN` passes with either zero or one execution, because
  // neither claims a result.
  if (outcome !== undefined && outcome !== 'done' && outcome !== OUTCOME_UNKNOWN && total === 1)
    return createViolation('shown as failed, but was executed');
  return [];
}

/** Returns write requests that were sent more than once. Only read and tracking requests may be repeated. */
export function findRepeatedWrites(calls: RecordedCall[]): string[] {
  const writes = calls.filter((call) => !isReadCall(call) && !isTrackingCall(call));
  const texts = writes.map(({ method, path, body }) => `${method} ${path} ${body}`);
  // `indexOf` finds the first equal text, so the first sending isn't reported. For A, B, A only
  // the last one is, and three equal requests give two lines.
  return texts.filter((text, index) => texts.indexOf(text) < index).map((text) => `sent twice: ${text}`);
}

/**
 * Treats missing, null, empty and zero values as equal, so an unset take profit matches one of 0.
 */
const pickFields = (row: Row, fields: readonly string[]) =>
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

/** Lists from the GraphQL service have different fields. */
const graphQLFields: Partial<Record<PortfolioListName, string[]>> = {
  trades: [...tradeFields.filter((field) => field !== 'swap'), 'profit'],
  pendingOrders: orderFields.filter((field) => field !== 'status'),
};

/**
 * Each entry holds the list's name, its default fields and the number of rows to compare, where
 * undefined means all rows.
 */
const listsToCompare = [
  ['trades', tradeFields, undefined],
  ['pendingOrders', orderFields, undefined],
  // Only compares the first page, because other pages aren't loaded until the user scrolls.
  ['orders', orderFields, 20],
] as const;

/** Returns the lists that differ from the broker's data. Skips lists that show an error. */
export function findListDifferences(lists: AccountLists, listSources: ListSources, books: AccountBooks): string[] {
  return listsToCompare.flatMap(([name, gatewayFields, count]) => {
    // A list without its own GraphQL fields, such as `orders`, keeps the default ones whatever its
    // source.
    const fields = (listSources[name] && graphQLFields[name]) || gatewayFields;
    const { rows, error } = lists[name];
    if (error) return [];
    // Rows that never loaded stay undefined, which differs even from an empty list in the books,
    // so they are reported.
    const shown = rows?.slice(0, count).map((row) => pickFields(row as unknown as Row, fields));
    // The app is expected to show the rows in the opposite order to the books. Reversing comes
    // before slicing: of 25 orders, the last 20 are compared. The copy is needed because `reverse`
    // changes its array in place.
    const held = [...books[name]]
      .reverse()
      .slice(0, count)
      .map((row) => pickFields(row, fields));
    return compareWithBooks(`the list "${name}"`, shown, held);
  });
}

/** Checks the values that are updated by streams. */
export function findLiveValueDifferences(books: AccountBooks, prices: InstrumentPrice[]): string[] {
  const { account } = accountUpdateStore$.getState();
  const getQuote = (price?: InstrumentPrice) => [
    price?.bids?.[0]?.price,
    price?.offers?.[0]?.price,
    price?.homeConversion,
  ];
  // An instrument that is shown as open is always reported, so this may only be called while the
  // markets are closed. Of each price, just the first bid, the first offer and the conversion rate
  // count.
  return [
    ...compareWithBooks('the account', account, books.summary),
    ...prices.flatMap((price) =>
      compareWithBooks(
        `the price of ${price.instrument}`,
        getQuote(priceStore$.get(price.instrument)),
        getQuote(price),
      ),
    ),
    ...prices.flatMap(({ instrument }) =>
      instrumentStore$.get(instrument)?.isMarketOpen ? [`the market for ${instrument} is shown as open`] : [],
    ),
  ];
}

/**
 * Field order is ignored, but array order matters. JSON omits undefined fields of objects and
 * turns undefined array items into null, so a missing bid equals a null one.
 */
function compareWithBooks(subject: string, shown: unknown, held: unknown): string[] {
  const [shownJson, heldJson] = [toSortedJson(shown), toSortedJson(held)];
  return shownJson === heldJson ? [] : [`${subject} shows ${shownJson} instead of ${heldJson}`];
}

/** Sorts the fields of objects, because their order is irrelevant. */
const toSortedJson = (value: unknown) =>
  JSON.stringify(value, (_, nestedValue: unknown) =>
    nestedValue && typeof nestedValue === 'object' && !Array.isArray(nestedValue)
      ? Object.fromEntries(Object.entries(nestedValue).sort(([a], [b]) => (a < b ? -1 : 1)))
      : nestedValue,
  );
