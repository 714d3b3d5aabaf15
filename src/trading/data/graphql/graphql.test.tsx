/*
 * Tests the GraphQL hooks against the sandbox server, from the component down to the socket. A
 * test renders hooks inside an open session, then changes prices, places orders from another
 * device or injects faults through `control`. Time is moved on with `forward`, and the outcome is
 * checked in the rendered values, the sandbox's books or its log of calls.
 */
import { render, renderHook } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { type SandboxControl } from '~sandbox';
import { resolvers } from '../../../../sandbox/graphql/resolvers';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useFavouriteInstrumentsStorage } from '../favourites/useFavouriteInstruments';
import { useIsPriceConnectionLost } from '../prices/createConnectionMonitor';
import { graphql } from './documents';
import { GraphQLProvider, GraphQLSessionGate } from './GraphQLProvider';
import {
  useBooksUpdate,
  useGraphQLList,
  useHoldingsUpdate,
  usePendingOrdersUpdate,
  useQuery,
  useTradesUpdate,
} from './hooks';
import { useProfileStorage } from './useProfileStorage';
import { useOrdersStatus, useTradingStatus } from './useTradingStatus';

const graphqlPath = '/api/graphql';
/**
 * One GET is logged per socket that is opened, so the number of entries tells how often the client
 * has connected.
 */
const getSocketCalls = (control: SandboxControl) =>
  control.calls('/api/subscriptions').filter(({ method }) => method === 'GET');
/**
 * A subscription that was asked for and is no longer open. This also matches those that ended in
 * another way, so use it where the server refuses them.
 */
const getRefusedSubscriptions = (control: SandboxControl) =>
  control.calls('/api/subscriptions').filter(({ method, open }) => method === 'SUBSCRIBE' && !open);

const limitOrder = { instrument: 'EURUSD', orderType: 'LIMIT', direction: 'LONG', quantity: 0.1, price: 1.01 };

type Row = { id: string };
type Quote = { bid: number; offer: number; priceMovement: string };

const tradesQuery = graphql<{ allTrades: Row[] }, { offset: number }>(
  'query Trades($offset: Int) { allTrades(offset: $offset, pageLimit: 20) { id profitLoss } }',
);
const ordersQuery = graphql<{ pendingOrders: Row[] }>('query Orders { pendingOrders { id } }');
const quotesQuery = graphql<{ instruments: { symbol: string; book: { top: Quote } }[] }, { symbols: string[] }>(`
  query Quotes($symbols: [ID!]!) {
    instruments(symbols: $symbols) {
      symbol
      book {
        symbol
        marketOpen
        pipLocation
        top {
          symbol
          bid
          offer
          last
          dailyClose
          priceMovement
        }
        dailyPriceChanges {
          pips
          percentage
          dailyPriceMovement
        }
      }
    }
  }
`);

/** Sets up the data layer with an open GraphQL session. */
async function startGraphQLData(options: Parameters<typeof setUpTradingDataTest>[0] = {}) {
  const data = await setUpTradingDataTest(options);
  // The gate renders nothing until the session is open, so hooks haven't run yet and
  // `result.current` is still null. That is why the first reads in the tests use `?.`.
  const Reader = ({ children }: { children: ReactNode }) => (
    <data.Wrapper>
      <GraphQLProvider>
        <GraphQLSessionGate fallback={null}>{children}</GraphQLSessionGate>
      </GraphQLProvider>
    </data.Wrapper>
  );
  return { ...data, Reader, renderInSession: <Result,>(hook: () => Result) => renderHook(hook, { wrapper: Reader }) };
}

/**
 * The next offset is the number of rows already loaded: after a first page of 20 rows, the next
 * request starts at offset 20.
 */
const useTrades = () =>
  useGraphQLList(tradesQuery, { variables: { offset: 0 }, nextPage: (rows) => ({ offset: rows.length }) });

test('loads a long list of trades page by page without duplicates', async () => {
  const data = await startGraphQLData({ scene: 'open-positions' });
  const { renderInSession, waitFor, control, forward, getAccountByName } = data;
  // Records the number of rows in each render, to catch a list that shrinks for a moment and then
  // recovers.
  const lengths: number[] = [];
  const { result } = renderInSession(() => {
    const list = useTrades();
    lengths.push(list.rows?.length ?? 0);
    return list;
  });
  const getListedIds = () => result.current?.rows?.map(({ id }) => id) ?? [];
  const getTrades = () =>
    (control.books('7100001') as { trades: (Row & { instrument: string; quantity: number })[] }).trades;
  // The list shows trades in the reverse order of the sandbox's books.
  const getTradeIds = () =>
    getTrades()
      .map(({ id }) => id)
      .reverse();

  await waitFor(() => expect(getListedIds()).toHaveLength(20));
  // Two calls in a row, before the first can have answered. The exact comparison below fails if
  // the same page is added twice.
  result.current.loadMore();
  result.current.loadMore();
  await waitFor(() => expect(getListedIds()).toEqual(getTradeIds()));
  expect(result.current.hasMore).toBe(false);

  // Close a trade while the list is being reloaded.
  const { send } = await connectOtherDevice(data, getAccountByName('Practice USD').displayName);
  const [first] = getListedIds();
  // Forgets the renders from paging, when the list was rightly shorter, so that the minimum below
  // covers the reload only.
  lengths.length = 0;
  // The response takes 2000 ms. The trade is closed after 1000 ms, in the middle of the reload,
  // and the next 2000 ms let the reload finish.
  control.fault({ path: graphqlPath, kind: 'slow', ms: 2000 });
  void result.current.reload();
  await forward(1000);
  const { instrument, quantity } = getTrades().find(({ id }) => id === first)!;
  await send('DELETE', `trades/${first}`, { instrument, quantity, fillType: 'FOK' });
  await forward(2000);
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(getListedIds()).toEqual(getTradeIds());
  // The smallest length seen is the final one, so the rows stayed on the screen during the reload
  // and just the closed trade went away.
  expect(Math.min(...lengths)).toBe(getTradeIds().length);
});

test('updates the displayed quote of an instrument when its price changes', async () => {
  const { renderInSession, waitFor, control, forward } = await startGraphQLData();
  // Holds the price at the close, so that the first quote has no movement and the later rise is
  // the only change.
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.1, offer: 1.1002, close: 1.1 }] });
  const { result } = renderInSession(() => {
    useBooksUpdate('EURUSD');
    return useQuery(quotesQuery, { variables: { symbols: ['EURUSD'] } }).data?.instruments[0]?.book;
  });
  await waitFor(() => expect(result.current?.top).toMatchObject({ bid: 1.1, priceMovement: 'NONE' }));
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.105, offer: 1.1052, close: 1.1 }] });
  await forward(500);
  // The middle of the new prices, 1.1051, is 0.0051 above the close of 1.1. That is 51 pips of
  // 0.0001, and 0.0051 / 1.1 gives 0.46 percent.
  await waitFor(() =>
    expect(result.current).toMatchObject({
      top: { bid: 1.105, offer: 1.1052, priceMovement: 'UP' },
      dailyPriceChanges: { pips: 51, percentage: 0.46, dailyPriceMovement: 'UP' },
    }),
  );
});

test.each([
  ['rejects', () => Promise.reject(new Error('Too many subscriptions'))],
  ['ends', () => Promise.resolve({ done: true as const, value: undefined })],
])('subscribes to live prices again if the server %s the subscription', async (_, next) => {
  const { renderInSession, waitFor, control, forward } = await startGraphQLData();
  // Only the first subscription gets the broken stream. Later calls reach the real resolver, so a
  // second attempt succeeds.
  const booksUpdateSpy = jest
    .spyOn(resolvers, 'booksUpdate')
    .mockReturnValueOnce({ [Symbol.asyncIterator]: () => ({ next }) } as never);
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.1, offer: 1.1002 }] });
  const symbols = ['EURUSD'];
  const { result, rerender } = renderInSession(() => {
    // Passes a new array with the same content on each render. The count of two calls below also
    // proves that this doesn't cause another subscription.
    useBooksUpdate([...symbols]);
    return useQuery(quotesQuery, { variables: { symbols: ['EURUSD'] } }).data?.instruments[0]?.book.top.bid;
  });
  await waitFor(() => expect(result.current).toBe(1.1));
  await waitFor(() => expect(booksUpdateSpy).toHaveBeenCalledTimes(1));
  // The price changes after the first subscription was made, so the new bid has to come through
  // the second one.
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.105, offer: 1.1052 }] });
  await forward(4000);
  await waitFor(() => expect(result.current).toBe(1.105));

  // With no symbols left, nothing should be subscribed. The count stays at two even after ten more
  // seconds, so no retry is left running either.
  symbols.pop();
  rerender({});
  await forward(10_000);
  expect(booksUpdateSpy).toHaveBeenCalledTimes(2);
  booksUpdateSpy.mockRestore();
});

/**
 * Serves in two places: as the `next` of a stream, which fails after the subscription was
 * accepted, or as the resolver itself, which fails at once.
 */
const fail = () => Promise.reject(new Error('Too many subscriptions'));

/** Refuses all subscriptions. Returns a function that accepts them again. */
function refuseSubscriptions(refuse: () => unknown = () => ({ [Symbol.asyncIterator]: () => ({ next: fail }) })) {
  const names = ['statusUpdate', 'booksUpdate', 'tradesUpdate', 'pendingOrdersUpdate'] as const;
  // Replaces the resolvers for all tests until the spies are restored, so a test that calls this
  // must also call the returned function.
  const spies = names.map((name) => jest.spyOn(resolvers, name).mockImplementation(refuse as never));
  return () => spies.forEach((spy) => spy.mockRestore());
}

test('keeps using the same connection while the server rejects all subscriptions to live updates', async () => {
  const acceptSubscriptions = refuseSubscriptions();
  const { renderInSession, waitFor, control, forward } = await startGraphQLData({ scene: 'open-positions' });
  renderInSession(() => {
    const { rows = [], fetchCount } = useTrades();
    const ids = rows.map(({ id }) => id);
    useTradesUpdate(ids, fetchCount);
  });
  // Each round adds two refusals, one for the session's own status subscription and one for the
  // trades. Three rounds make six.
  for (const count of [2, 4, 6]) {
    await waitFor(() => expect(getRefusedSubscriptions(control).length).toBeGreaterThanOrEqual(count));
    await forward(3000);
  }
  // Refusals alone don't mean that the connection is broken, so for this many rounds the client
  // must retry on the same socket.
  expect(getSocketCalls(control)).toHaveLength(1);
  acceptSubscriptions();
});

// Without an argument, the default stream fails on its first read. With `fail`, the resolver
// rejects before there is a stream.
test.each([
  ['an error message', undefined],
  ['a result with errors', fail],
])('reconnects if the server keeps rejecting all subscriptions to live updates with %s', async (_, refuse) => {
  const acceptSubscriptions = refuseSubscriptions(refuse);
  const { renderInSession, waitFor, control, forward } = await startGraphQLData();
  renderInSession(() => useTradingStatus());
  // Goes through up to ten refusals of the status subscription, with 3000 ms after each to let the
  // next attempt start.
  for (let count = 1; count <= 10; count += 1) {
    await waitFor(() => expect(getRefusedSubscriptions(control).length).toBeGreaterThanOrEqual(count));
    await forward(3000);
  }
  // Exactly two sockets: the client has given up the first one, but doesn't open a new one for
  // each refusal.
  await waitFor(() => expect(getSocketCalls(control)).toHaveLength(2));
  acceptSubscriptions();
});

test('loads missed orders once the server accepts subscriptions to live updates again', async () => {
  const acceptSubscriptions = refuseSubscriptions();
  const data = await startGraphQLData();
  const { renderInSession, waitFor, control, forward, getAccountByName } = data;
  const { result } = renderInSession(() => useQuery(ordersQuery).data?.pendingOrders.map(({ id }) => id));
  await waitFor(() => expect(result.current?.length).toBeGreaterThan(0));
  // The session subscribes to the status by itself, so there is one refusal although the hook only
  // runs a query.
  await waitFor(() => expect(getRefusedSubscriptions(control)).toHaveLength(1));
  const { send } = await connectOtherDevice(data, getAccountByName('Practice USD').displayName);
  // The order is placed while no subscription is active, so no update announces it. It can appear
  // only if the list is loaded again once a subscription is accepted.
  const { id } = await send('POST', 'orders', limitOrder);
  acceptSubscriptions();
  await forward(3000);
  await waitFor(() => expect(result.current).toContain(id));
});

test('updates the current price of trades and pending orders when the market price changes', async () => {
  type Priced = Row & { currentPrice: number };
  const pricedQuery = graphql<{ allTrades: Priced[]; pendingOrders: Priced[] }>(
    'query Priced { allTrades { id currentPrice } pendingOrders { id currentPrice } }',
  );
  const { renderInSession, waitFor, control, forward } = await startGraphQLData();
  const { result } = renderInSession(() => {
    const { allTrades = [], pendingOrders = [] } = useQuery(pricedQuery).data ?? {};
    // The IDs come from the query's own result. The first render passes empty lists, and the
    // subscriptions follow when the rows arrive.
    useTradesUpdate(allTrades.map(({ id }) => id));
    usePendingOrdersUpdate(pendingOrders.map(({ id }) => id));
    return [...allTrades, ...pendingOrders].map(({ currentPrice }) => currentPrice);
  });
  await waitFor(() => expect(result.current.length).toBeGreaterThan(0));
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.06, offer: 1.0602 }] });
  await forward(500);
  // Expects both the bid and the offer, because rows can be priced from either side. Other prices
  // in the list are ignored.
  await waitFor(() => expect(result.current).toEqual(expect.arrayContaining([1.06, 1.0602])));
});

test('updates the value of a crypto holding when the price of the coin changes', async () => {
  const holdingQuery = graphql<{ holding: { quantity: number; totalValue: number } }>(
    'query Holding { holding(symbol: "BTCUSD") { id quantity totalValue } }',
  );
  const { renderInSession, waitFor, control, forward, selectAccount, getAccountByName } = await startGraphQLData();
  // Selected before rendering, so that the session opens for the account that has the coin.
  selectAccount(getAccountByName('Practice Crypto'));
  const { result } = renderInSession(() => {
    useHoldingsUpdate('BTCUSD');
    return useQuery(holdingQuery).data?.holding;
  });
  await waitFor(() => expect(result.current).toBeDefined());
  control.prices({ hold: [{ instrument: 'BTCUSD', bid: 50_000, offer: 50_010 }] });
  // Matches the interval at which `useHoldingsUpdate` polls, so that one more request is made
  // after the price change.
  await forward(2000);
  // The holding is valued at the bid: a quantity of 2 would give 100,000, not the 100,020 of the
  // offer.
  await waitFor(() => expect(result.current?.totalValue).toBeCloseTo(50_000 * result.current!.quantity));
});

test('reloads the pending orders when their list is shown again after an order was added', async () => {
  const data = await startGraphQLData();
  const { Reader, waitFor, control, getAccountByName } = data;
  const submitted: string[] = [];
  // Stays undefined while the query has no data. `toHaveLength` fails on undefined even when
  // negated, so the first wait below lasts until orders have arrived.
  let listedIds: string[] | undefined;
  const List = () => {
    const { data: orders } = useQuery(ordersQuery);
    useEffect(() => {
      listedIds = orders?.pendingOrders.map(({ id }) => id);
    }, [orders]);
    return null;
  };
  // Stays mounted while the list is hidden, so the test can tell when the update about the new
  // order has arrived.
  const Status = () => {
    useOrdersStatus((orders) => submitted.push(...orders.submitted));
    return null;
  };
  const renderScreen = (isListShown: boolean) => (
    <Reader>
      <Status />
      {isListShown && <List />}
    </Reader>
  );
  const { rerender } = render(renderScreen(true));
  await waitFor(() => expect(listedIds).not.toHaveLength(0));
  rerender(renderScreen(false));

  const { send } = await connectOtherDevice(data, getAccountByName('Practice USD').displayName);
  const { id } = await send('POST', 'orders', limitOrder);
  await waitFor(() => expect(submitted).toEqual([id]));
  // Counted once the update has arrived and before the list is shown, so that later requests can
  // be put down to the list.
  const requestCount = control.calls(graphqlPath).length;
  rerender(renderScreen(true));
  await waitFor(() => expect(listedIds).toContain(id));
  rerender(renderScreen(false));
  rerender(renderScreen(true));
  // Checked without waiting: the second time, the orders must come from the cache in the first
  // render.
  expect(listedIds).toContain(id);
  // One request for two appearances. The first one reloads the stale field and clears its mark, so
  // the second finds nothing to reload.
  expect(control.calls(graphqlPath)).toHaveLength(requestCount + 1);
});

test('after several changes to the favourites, reverts only the one that could not be saved', async () => {
  const { renderInSession, waitFor, control } = await startGraphQLData();
  const failures: string[] = [];
  // Collects symbols from all renders, because LTCUSD is shown only until its change fails and
  // would be gone by the time of the checks.
  const shownSymbols = new Set<string>();
  const { result } = renderInSession(() => {
    const storage = useProfileStorage({ onMutationError: ({ message }) => failures.push(message) });
    for (const symbol of storage.favouriteInstruments) shownSymbols.add(symbol);
    return storage;
  });
  await waitFor(() => expect(result.current?.favouriteInstruments).toContain('EURUSD'));
  // Changes are sent one after another, so the fault hits the addition of LTCUSD, while the
  // removal of EURUSD goes through.
  control.fault({ path: graphqlPath, kind: 'status', status: 500 });
  result.current.toggleInstrument('LTCUSD');
  result.current.toggleInstrument('EURUSD');
  await waitFor(() => expect(failures).toHaveLength(1));
  // The flag is set when a change has been saved, so this waits for the removal of EURUSD and not
  // just for the failure.
  await waitFor(() => expect(result.current.favouritesShouldRefetch).toBe(true));
  expect(shownSymbols).toContain('LTCUSD');
  expect(result.current.favouriteInstruments).not.toContain('LTCUSD');
  expect(result.current.favouriteInstruments).not.toContain('EURUSD');
  expect(control.books('7100001')).toMatchObject({ favourites: result.current.favouriteInstruments });
});

test('retries automatically if the favourites fail to load', async () => {
  const { renderInSession, waitFor, control, forward } = await startGraphQLData();
  control.fault({ path: graphqlPath, kind: 'status', status: 403 });
  const { result } = renderInSession(() => useProfileStorage());
  // A failed first load also settles `ready`, so the screen gets an empty list instead of waiting
  // for the retry.
  await waitFor(() => expect(result.current?.favouriteInstruments).toEqual([]));
  // Moves on by the base retry delay. Jitter varies the actual delay, so the result is awaited and
  // not checked at once.
  await forward(5000);
  await waitFor(() => expect(result.current.favouriteInstruments).toContain('EURUSD'));
});

test('keeps favourites that are added through the GraphQL service and the gateway at the same time', async () => {
  const { renderInSession, waitFor, control } = await startGraphQLData();
  const { result } = renderInSession(() => ({
    service: useProfileStorage(),
    gateway: useFavouriteInstrumentsStorage(),
  }));
  const getSavedFavourites = () => (control.books('7100001') as { favourites: string[] }).favourites;
  const waitForSameFavourites = () =>
    waitFor(() => {
      // Compares complete lists, so a different order in one of the two stores also fails the
      // test.
      expect(result.current?.gateway.favouriteInstruments).toEqual(getSavedFavourites());
      expect(result.current.service.favouriteInstruments).toEqual(getSavedFavourites());
    });
  await waitForSameFavourites();
  // Alternates between the two ways of saving without waiting. If one of them overwrote the list
  // with a copy from before the other's change, a symbol would be lost.
  result.current.service.toggleInstrument('LTCUSD');
  result.current.gateway.toggleFavouriteInstrument('USDPLN');
  result.current.service.toggleInstrument('AUDUSD');
  await waitFor(() => expect(getSavedFavourites()).toEqual(expect.arrayContaining(['LTCUSD', 'USDPLN', 'AUDUSD'])));
  await waitForSameFavourites();
});

test('reports a lost connection only while a screen needs live prices', async () => {
  const { renderInSession, waitFor, control, forward } = await startGraphQLData();
  // Changed between renders. The hook gets a copy each time, so a later `push` can't alter an
  // array it already holds.
  const symbols: string[] = [];
  const { result, rerender } = renderInSession(() => {
    useBooksUpdate([...symbols]);
    return useIsPriceConnectionLost();
  });
  await waitFor(() => expect(getSocketCalls(control).at(-1)?.open).toBe(true));
  control.fault({ path: '/api/subscriptions', kind: 'cut' });
  // The cut ends the current socket, and these refusals keep the client from reconnecting until
  // the faults are ended.
  control.fault({ path: '/api/subscriptions', kind: 'status', status: 503, times: 100 });
  await forward(10_000);
  // The connection has been down for ten seconds, but no symbol is subscribed, so there is nothing
  // to warn the user about.
  expect(result.current).toBe(false);
  symbols.push('EURUSD');
  rerender({});
  await waitFor(() => expect(result.current).toBe(true));
  control.endFaults();
  await forward(5000);
  await waitFor(() => expect(result.current).toBe(false));
});

test('shows the pending orders of the new account after the user switches accounts', async () => {
  const { renderInSession, waitFor, control, getAccountByName, selectAccount } = await startGraphQLData();
  const { result } = renderInSession(() => ({
    orders: useQuery(ordersQuery).data?.pendingOrders,
    status: useTradingStatus(),
  }));
  const getPendingOrderIds = (name: string) =>
    (control.books(getAccountByName(name).id) as { pendingOrders: Row[] }).pendingOrders.map(({ id }) => id).reverse();
  await waitFor(() => expect(result.current?.orders?.map(({ id }) => id)).toEqual(getPendingOrderIds('Practice USD')));

  selectAccount(getAccountByName('Practice JPY'));
  await waitFor(() => expect(result.current.orders?.map(({ id }) => id)).toEqual(getPendingOrderIds('Practice JPY')));
  // The old account's socket must be closed and only one new socket opened. Otherwise updates for
  // the previous account could still arrive.
  await waitFor(() => expect(getSocketCalls(control).map(({ open }) => open)).toEqual([false, true]));
  // Neither connection carries parameters in its query string.
  expect(getSocketCalls(control).map(({ query }) => query)).toEqual([{}, {}]);
});

test('loads missed orders after a lost or unresponsive connection has been restored', async () => {
  const data = await startGraphQLData();
  const { renderInSession, waitFor, control, forward, getAccountByName } = data;
  const { result } = renderInSession(() => {
    useTradesUpdate([]);
    return useQuery(ordersQuery).data?.pendingOrders.map(({ id }) => id);
  });
  const { send } = await connectOtherDevice(data, getAccountByName('Practice USD').displayName);

  // A cut is noticed at once, so a second is enough to recover. A muted socket stays open without
  // messages, and it takes longer until the client gives it up.
  for (const [kind, gap] of [
    ['cut', 1000],
    ['mute', 15_000],
  ] as const) {
    // The second round must start on a working connection, or its fault would hit the recovery
    // from the first.
    await waitFor(() => expect(getSocketCalls(control).at(-1)?.open).toBe(true));
    control.fault({ path: '/api/subscriptions', kind });
    // Placed while updates can't get through, so the list can learn of the order only by loading
    // again after the reconnection.
    const { id } = await send('POST', 'orders', limitOrder);
    await forward(gap);
    await waitFor(() => expect(result.current).toContain(id));
  }
});
