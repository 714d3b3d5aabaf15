/*
 * Starts one sandbox for all tests and checks its GraphQL answers over HTTP and over a web socket.
 * The tests share the sandbox, the credentials in `fields` and one subscription client, which are
 * set up once before the first test. Changes made by one test therefore stay visible to the next
 * ones, such as the orders that are placed through the REST gateway. Expected results come from
 * the sandbox's own books, from the schema or from prices that a test holds. Subscription tests
 * read one update, cause a change, read the next update and then end the iterator.
 */
import { getNamedType, type GraphQLNamedType, isObjectType } from 'graphql';
import { type Client, createClient } from 'graphql-ws';
import WebSocket from 'ws';
import { type Sandbox, startSandbox } from '../index';
import { graphqlSchema } from './graphqlSchema';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
let fields: Record<string, string>;
let subscriptionClient: Client;

/**
 * These replace the entries with the same names in `fields`, because `callGraphql` spreads the
 * extra headers last. The token stays the same.
 */
const spotAccountHeaders = { 'x-server': 'torvek-demo', 'x-account-id': '7100013' };

beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  const { accessToken } = sandbox.control.token();
  // The names must be lower case, because the same object is also sent as connection parameters.
  // Those are a plain object on the server, without the case-insensitive lookup of HTTP headers.
  fields = { authorization: `Bearer ${accessToken}`, 'x-server': 'torvek-demo', 'x-account-id': '7100001' };
  // `connect` reads `sandbox` and `fields` when it is called, so this has to come after both are
  // assigned. The client opens its socket only when a subscription starts.
  subscriptionClient = connect();
});
afterAll(async () => {
  // The client goes first, so that its socket is gone before the sandbox that serves it closes.
  await subscriptionClient.dispose();
  await sandbox.close();
});

const connect = (extraHeaders: Record<string, string> = {}) =>
  createClient({
    url: `${sandbox.url.replace('http', 'ws')}/api/subscriptions`,
    webSocketImpl: WebSocket,
    connectionParams: { ...fields, ...extraHeaders },
    retryAttempts: 0,
  });

async function callGraphql(query: string, variables: object = {}, extraHeaders: Record<string, string> = {}) {
  const response = await fetch(`${sandbox.url}/api/graphql`, {
    method: 'POST',
    headers: { ...fields, ...extraHeaders, 'content-type': 'application/json' },
    body: JSON.stringify({ query, variables }),
  });
  const { data, errors } = await response.json();
  // A GraphQL response can contain partial data next to errors, so a failed nullable field would
  // otherwise look like an ordinary null.
  expect(errors).toBeUndefined();
  return data;
}

/**
 * Uses the REST gateway, because the schema has no mutation for orders. The account in the path
 * must be the one in `fields`, so that the GraphQL queries see the order. The status isn't checked
 * here.
 */
const placeOrder = (order: object) =>
  fetch(`${sandbox.url}/api/gateway/v4/user/accounts/torvek-demo/7100001/orders`, {
    method: 'POST',
    headers: { ...fields, 'content-type': 'application/json' },
    body: JSON.stringify(order),
  });

const book = `book { symbol displayPrecision pipLocation marketOpen minTradeSize marketHours { type timestamp }
  top { symbol bid offer dailyLow dailyHigh dailyOpen dailyClose last priceMovement spread }
  dailyPriceChanges { pips percentage dailyPriceMovement } }`;
const instrument = `symbol name isPriceDelayed fillType currency expirationTimeOffset underlying { assetClass sector } ${book}`;

test('returns the instruments for the given symbols and asset classes', async () => {
  const data = await callGraphql(`{
    instruments(symbols: ["EURUSD", "NOTHING"]) { ${instrument} }
    instrumentsByAssetClass(assetClass: ["INDEXES", "INDEX"], offset: 0, limit: 3) { ${instrument} }
    instrumentsByFavourites(offset: 0, limit: 20) { symbol }
    search(phrase: "gold") { symbols } user { closeOnly } profileStorage { favouriteInstruments }
  }`);
  // `toMatchObject` also compares the length of arrays, so this proves that the unknown symbol is
  // left out instead of returned as null.
  expect(data.instruments).toMatchObject([
    { symbol: 'EURUSD', fillType: 'FOK', currency: 'USD', book: { displayPrecision: 5, marketOpen: true } },
  ]);
  expect(data.instrumentsByAssetClass).toHaveLength(3);
  // The query asks for 20 rows, so this equality holds only while the customer has at most 20
  // favourites.
  expect(data.instrumentsByFavourites.map((row: { symbol: string }) => row.symbol)).toEqual(
    data.profileStorage.favouriteInstruments,
  );
  expect(data.search.symbols[0]).toBe('XAUUSD');
});

test("adds a new favourite instrument at the end of the customer's list", async () => {
  await callGraphql('mutation ($symbol: ID!) { pushToFavourites(symbol: $symbol) }', { symbol: 'LTCUSD' });
  const getFavourites = async () =>
    (await callGraphql('{ profileStorage { favouriteInstruments } }')).profileStorage.favouriteInstruments;
  expect((await getFavourites()).at(-1)).toBe('LTCUSD');
  // The sandbox is shared, so the symbol is removed again for the tests that follow.
  await callGraphql('mutation ($symbol: ID!) { removeFromFavourites(symbol: $symbol) }', { symbol: 'LTCUSD' });
  expect(await getFavourites()).not.toContain('LTCUSD');
});

test('returns the trades, orders and transactions of the account', async () => {
  const data = await callGraphql(`{
    allTrades(offset: 0, pageLimit: 20) { id price currentPrice quantity direction profitLoss profitLossPips
      profitLossPercentage takeProfit stopLoss marginUsed tradeValue unPermittedOrderTypes instrument { ${instrument} } }
    pendingOrders { id instrument { symbol } type side price quantity expiryTime executionTime placementTime stopLoss
      takeProfit tradeValue marginUsed distanceFromCurrentPrice currentPrice displayPrecision }
    ordersHistoryV5(offset: 0, limit: 20) { id instrumentSymbol instrumentName type direction executionTime closePrice
      quantity time creationTime stopLoss takeProfit displayPrecision status commission finalPrice }
    activities(offset: 0, limit: 20, lastTradeTimestamp: 0, pageLimit: 20) { id time refID instrumentName
      instrumentSymbol units type amount labelType reason price takeProfit stopLoss commission }
  }`);
  const books = sandbox.control.books('7100001') as {
    trades: { id: string; profit: number }[];
    pendingOrders: { id: string }[];
  };
  const profits = data.allTrades.map((row: { id: string; profitLoss: number }) => [row.id, row.profitLoss]);
  // The query returns trades in the reverse order of the books, so the rows are turned round
  // before they are compared.
  expect(profits.reverse()).toEqual(books.trades.map(({ id, profit }) => [id, profit]));
  expect(data.pendingOrders).toHaveLength(books.pendingOrders.length);
  // Exactly 20 rows shows that the limit is applied, provided that the books contain at least that
  // many orders and transactions.
  expect([data.ordersHistoryV5.length, data.activities.length]).toEqual([20, 20]);
});

/** Selects all fields of a type, including nested ones. */
function selectAllFields(type: GraphQLNamedType): string {
  // Scalars and enums take no selection, which also ends the recursion. A type that refers back to
  // itself would make it endless, so the types selected here must not form a cycle.
  if (!isObjectType(type)) return '';
  // `getNamedType` removes the list and non-null wrappers, so `[Transaction]` is expanded like
  // `Transaction`.
  const all = Object.values(type.getFields()).map(
    (field) => `${field.name} ${selectAllFields(getNamedType(field.type))}`,
  );
  return `{ __typename ${all.join(' ')} }`;
}

test('every field of trades, orders, transactions and holdings has a value in at least one record', async () => {
  // Gives the pending order both levels, on the correct sides of a long order at 0.5: 0.4 is below
  // the price and 2 is above it.
  const levels = { takeProfit: 2, stopLoss: 0.4 };
  await placeOrder({
    instrument: 'EURUSD',
    orderType: 'LIMIT',
    quantity: 0.1,
    direction: 'LONG',
    price: 0.5,
    ...levels,
  });
  const select = (name: string) => selectAllFields(graphqlSchema.getType(name)!);
  const responses = [
    await callGraphql(`{ allTrades ${select('Trade')} pendingOrders ${select('Order')}
      ordersHistoryV5(offset: 0, limit: 99) ${select('Order')} activities(offset: 0, limit: 99) ${select('Transaction')} }`),
    await callGraphql(`{ holding(symbol: "ETHUSD") ${select('Holding')} }`, {}, spotAccountHeaders),
  ];
  const hasValueByField = new Map<string, boolean>();
  // The replacer is used only to visit every nested value. It must be a `function`, because
  // `JSON.stringify` passes the object that contains the field as `this`. Arrays and the outer
  // objects have no `__typename` and are skipped.
  JSON.stringify(responses, function (this: { __typename?: string }, field, value: unknown) {
    const name = `${this.__typename}.${field}`;
    // One value is enough: null in one record and 1.1 in another gives true. Zero and empty lists
    // also count as values.
    if (this.__typename) hasValueByField.set(name, hasValueByField.get(name) || value !== null);
    return value;
  });
  // Without this check, responses without any records would leave the map empty and pass the next
  // line.
  expect(hasValueByField.size).toBeGreaterThan(100);
  expect([...hasValueByField].filter(([, hasValue]) => !hasValue)).toEqual([]);
});

test('returns the fills of a partially filled order in a spot account', async () => {
  const { holding, ordersHistoryV5 } = await callGraphql(
    `{ holding(symbol: "ETHUSD") { id tradeId quantity totalValue reservedAssets }
      ordersHistoryV5(offset: 0, limit: 20) { id status } }`,
    {},
    spotAccountHeaders,
  );
  expect(holding).toMatchObject({ id: holding.tradeId, quantity: 3, reservedAssets: 1 });
  const { id } = ordersHistoryV5.find((row: { status: string }) => row.status === 'PARTIALLY_FILLED');
  const { historicalOrder } = await callGraphql(
    'query ($id: ID!) { historicalOrder(id: $id) { quantity finalPrice transactions { id quantity closePrice commission } } }',
    { id },
    spotAccountHeaders,
  );
  // The fills add up to 250 of the 300 ordered, so 50 remain unfilled.
  const filled = historicalOrder.transactions.reduce((sum: number, row: { quantity: number }) => sum + row.quantity, 0);
  expect([historicalOrder.quantity, filled]).toEqual([300, 250]);
});

test('reports all changes after a new order in a single status update', async () => {
  const updates = subscriptionClient.iterate<{ statusUpdate: { activeTrades: string[] } }>({
    query: `subscription { statusUpdate { orders { submitted cancelled modified } trades { opened closed modified }
      transactions { added deleted } activeTrades activeHoldings } }`,
  });
  // Waiting for the first update ensures that the server is listening before the order is placed.
  // It contains only the active symbols, so the other parts are null.
  const first = (await updates.next()).value!.data!.statusUpdate;
  expect(first).toMatchObject({ orders: null, trades: null, transactions: null });
  expect(first.activeTrades).not.toContain('AUDUSD');
  const response = await placeOrder({ instrument: 'AUDUSD', orderType: 'MARKET', quantity: 0.1, direction: 'LONG' });
  const { id, transactionId } = await response.json();
  // A filled market order is listed as both submitted and cancelled. Reading just one update
  // proves that the changes are combined.
  expect((await updates.next()).value!.data!.statusUpdate).toMatchObject({
    orders: { submitted: [id], cancelled: [id] },
    trades: { opened: [expect.any(String)], closed: [] },
    transactions: { added: [transactionId] },
    activeTrades: expect.arrayContaining(['AUDUSD']),
  });
  await updates.return!();
});

test('converts a take profit distance in an order ticket to a price', async () => {
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.1, offer: 1.1002 }] });
  const level = 'value valid errorMessage';
  const updates = subscriptionClient.iterate<{ ticket: Record<string, unknown> }>({
    query: `subscription ($symbol: ID!, $type: OrderType, $side: Side, $takeProfitField: RiskManagementField) {
      ticket(symbol: $symbol, type: $type, side: $side, quantity: 0.1, takeProfitValue: 15, takeProfitField: $takeProfitField,
        stopLossValue: 1.1001, stopLossField: PRICE) {
        onePipValue tradeValue marginRequired orderQuantityField { valid allowedRange { min max } }
        takeProfitPipsField { value } takeProfitPriceField { ${level} } takeProfitProfitField { ${level} }
        stopLossPriceField { ${level} allowedValue } instrument { symbol book { marketOpen } } } }`,
    variables: { symbol: 'EURUSD', type: 'MARKET', side: 'BUY', takeProfitField: 'PIPS' },
  });
  const next = async () => (await updates.next()).value!.data!.ticket;
  // The take profit is the offer plus 15 pips: 1.1002 + 0.0015 = 1.1017. With 1 per pip, that is a
  // profit of 15. The stop loss of 1.1001 is above the bid of 1.1, which is the highest allowed
  // value.
  expect(await next()).toMatchObject({
    onePipValue: 1,
    tradeValue: 11001,
    orderQuantityField: { valid: true, allowedRange: { min: 0.01, max: 50 } },
    takeProfitPipsField: { value: 15 },
    takeProfitPriceField: { value: 1.1017, valid: true },
    takeProfitProfitField: { value: 15, valid: true },
    stopLossPriceField: { valid: false, errorMessage: 'TOO_HIGH_STOP_LOSS_PRICE', allowedValue: 1.1 },
  });
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.2, offer: 1.2002 }] });
  // Moves the clock past the 250 ms interval at which the ticket is compared again. The new offer
  // gives 1.2002 + 0.0015 = 1.2017.
  await sandbox.control.clock({ forward: 300 });
  expect((await next()).takeProfitPriceField).toMatchObject({ value: 1.2017 });
  // Reads the log again on each call, because `open` changes later. The last match is needed,
  // since earlier tests also subscribe.
  const findSubscription = () => sandbox.control.calls().findLast(({ method }) => method === 'SUBSCRIBE');
  expect(findSubscription()).toMatchObject({ body: { variables: { symbol: 'EURUSD', type: 'MARKET' } }, open: true });
  await updates.return!();
  // The end of the subscription reaches the server through the socket, so the recorded call is
  // closed some time after `return` resolves.
  while (findSubscription()?.open) await sandbox.control.clock({ forward: 300 });
});

test.each<Record<string, string>>([{ authorization: 'Bearer nothing' }, { 'x-account-id': '1' }])(
  'closes a web socket with the invalid connection parameters %j',
  async (changedParams) => {
    const client = connect(changedParams);
    const updates = client.iterate({ query: 'subscription { statusUpdate { activeTrades } }' });
    // 4403 is the code with which graphql-ws closes the socket when `onConnect` returns false.
    await expect(updates.next()).rejects.toMatchObject({ code: 4403 });
    await client.dispose();
  },
);
