/*
 * Runs the portfolio hooks against a simulated gateway and checks which trades and orders they
 * return while data is loading, changing or failing. The tests delay or fail requests with
 * `control.fault`, count them with `control.calls`, and compare the lists with the account's
 * books. Some place orders through a second device, so that no mutation hook of the rendered app
 * is involved. Several record the list length on every render, because a wrong list that is
 * visible only briefly would not show in the final result.
 */
import { useQueryClient } from '@tanstack/react-query';
import { OrderType, Side } from '~/design-system';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useAccount } from '../account/AccountProvider';
import { fetchData } from '../gateway/requests';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { useCloseTradeMutation } from '../orders/useOrderMutations';
import { invalidatePortfolio } from './handlePortfolioUpdates';
import { useFetchAllOpenPositions, useOpenPositionsQuery } from './useOpenPositions';
import {
  fetchAllPendingOrders,
  reservedQuantityFromPendingOrdersForInstrument,
  useOrderData,
} from './usePortfolioOrders';
import { useOrderClosedTransactionsQuery } from './transactions';

type Data = Awaited<ReturnType<typeof setUpTradingDataTest>>;

const getAccountUrl = ({ gateway, server, id }: GatewayAccount) => `${gateway.uri}/v4/user/accounts/${server}/${id}`;

/**
 * The account is undefined at first, so the direct gateway requests have to wait for it.
 */
async function waitForAccount({ render, waitFor }: Data) {
  const { result } = render(useGatewayAccount);
  await waitFor(() => expect(result.current).toBeDefined());
  return result.current!;
}

test('loads each remaining trade exactly once after one of the trades in the list has been closed', async () => {
  const { render, waitFor, control } = await setUpTradingDataTest({ scene: 'open-positions' });
  const { result } = render(() => {
    const positions = useOpenPositionsQuery();
    // The mutation gets its target from the rendered list, so it has no ID until the first page
    // has arrived.
    return { positions, ...useCloseTradeMutation(['close-trade', 'margin'], positions.data?.[3]?.id) };
  });
  await waitFor(() => expect(result.current.positions.data).toHaveLength(20));
  // Kept before closing, because index 3 holds another trade afterwards.
  const closed = result.current.positions.data![3]!;
  await result.current.closeTrade({ instrument: closed.instrument, quantity: closed.quantity });
  await waitFor(() => expect(result.current.positions.data).toHaveLength(19));

  await result.current.positions.fetchNextPage();
  await result.current.positions.fetchNextPage();
  await waitFor(() => expect(result.current.positions.data).toHaveLength(44));
  expect(result.current.positions.hasNextPage).toBe(false);
  expect(result.current.positions.data!.map(({ id }) => id)).not.toContain(closed.id);
  // Offsets follow the number of trades still in the list. After the close, 19 of the first 20
  // remain, so the next page starts at 19 and brings the total to 39; the last 5 make 44. An
  // offset of 20 would skip the trade that moved up to position 19.
  expect(control.calls('/api/gateway/*/trades').map(({ query }) => query?.offset)).toEqual(['0', '19', '39']);
});

test('includes a trade that is opened while the list of open trades is loading', async () => {
  const data = await setUpTradingDataTest();
  const { control, forward, render, waitFor } = data;
  const path = '/api/gateway/*/trades';
  control.fault({ path, kind: 'slow', ms: 1000 });
  const { result } = render(() => ({ cache: useQueryClient(), positions: useOpenPositionsQuery().data }));
  // Makes sure that the first request is already under way when the order is placed.
  await waitFor(() => expect(control.calls(path)).toHaveLength(1));
  const { send, accountId } = await connectOtherDevice(data, 'Practice USD');
  await send('POST', 'orders', {
    instrument: 'EURUSD',
    orderType: 'MARKET',
    direction: 'LONG',
    quantity: 0.01,
    fillType: 'FOK',
  });
  invalidatePortfolio(result.current.cache);
  // Long enough for both the 50 ms reload delay and the slow response.
  await forward(1000);
  const { trades } = control.books(accountId) as { trades: { id: string }[] };
  await waitFor(() => expect(result.current.positions?.map(({ id }) => id)).toContain(trades.at(-1)!.id));
});

test('after an error, stops loading more open trades until the list is reloaded', async () => {
  const { control, forward, render, waitFor } = await setUpTradingDataTest({ scene: 'open-positions' });
  // Each fault affects one request. This one has no delay and takes up the first request, so the
  // error hits the second page while the first page loads normally.
  control.fault({ path: '/api/gateway/*/trades', kind: 'slow', ms: 0 });
  control.fault({ path: '/api/gateway/*/trades', kind: 'status', status: 403 });
  const { result } = render(() => useFetchAllOpenPositions());
  await waitFor(() => expect(result.current.isError).toBe(true));
  // Counted after the error, so any automatic attempt during the next ten seconds would raise the
  // number.
  const { length } = control.calls('/api/gateway/*/trades');
  await forward(10_000);
  expect(control.calls('/api/gateway/*/trades')).toHaveLength(length);
  // A manual reload clears the error, and loading continues through all 45 trades.
  await result.current.refetch();
  await waitFor(() => expect(result.current.data).toHaveLength(45));
});

test("keeps showing an instrument's open trades while more trades are loading", async () => {
  const data = await setUpTradingDataTest({ scene: 'open-positions' });
  const { control, forward, render, waitFor } = data;
  const { send, accountId } = await connectOtherDevice(data, 'Practice USD');
  const buy = () =>
    send('POST', 'orders', {
      instrument: 'EURUSD',
      orderType: 'MARKET',
      direction: 'LONG',
      quantity: 0.01,
      fillType: 'FOK',
    });
  const getOpenTrades = () => (control.books(accountId) as { trades: { instrument: string }[] }).trades;
  // With pages of 20, 59 trades need three requests, and the purchase further down fills the third
  // page.
  while (getOpenTrades().length < 59) await buy();

  const counts: number[] = [];
  const { result } = render(() => {
    const { data: trades } = useFetchAllOpenPositions('EURUSD');
    // Runs on every render, so partial lists are recorded too.
    counts.push(trades.length);
    return useQueryClient();
  });
  const count = getOpenTrades().filter(({ instrument }) => instrument === 'EURUSD').length;
  await waitFor(() => expect(counts.at(-1)).toBe(count));
  // Only the empty list and the complete one may appear. A number in between would mean that a
  // partly loaded list was shown.
  expect(new Set(counts)).toEqual(new Set([0, count]));

  // Emptied in place, because the render callback keeps writing to this same array.
  counts.length = 0;
  await buy();
  invalidatePortfolio(result.current);
  await forward(100);
  await waitFor(() => expect(counts.at(-1)).toBe(count + 1));
  // The old trades must stay visible during the reload, so the list never drops to 0.
  expect(counts).not.toContain(0);
});

test("never shows the previous account's trades while the selected account is loading", async () => {
  const { control, getAccountByName, render, selectAccount, waitFor } = await setUpTradingDataTest({
    scene: 'open-positions',
  });
  const path = '/api/gateway/*/trades';
  control.fault({ path, kind: 'slow', ms: 0 });
  // Holds back the second page, so that the account is switched while its list is still
  // incomplete.
  control.fault({ path, kind: 'slow', ms: 1000 });
  const practiceAccount = getAccountByName('Practice USD');
  const counts: number[] = [];
  const { result } = render(() => {
    const { length } = useFetchAllOpenPositions('EURUSD').data;
    // Records only renders in which the practice account is selected. The live account has exactly
    // one EURUSD trade and the practice account has more, so a 1 in `counts` would come from the
    // wrong account.
    if (useAccount().id === practiceAccount.id) counts.push(length);
    return length;
  });
  // The first page of this account stays cached while another account is selected.
  await waitFor(() => expect(control.calls(path)).toHaveLength(2));
  selectAccount(getAccountByName('Live USD'));
  await waitFor(() => expect(result.current).toBe(1));
  selectAccount(practiceAccount);
  await waitFor(() => expect(result.current).toBeGreaterThan(1));
  expect(counts).not.toContain(1);
});

test('returns a pending order together with its instrument', async () => {
  const data = await setUpTradingDataTest();
  const account = await waitForAccount(data);
  const [pending] = await fetchAllPendingOrders(account);
  const orders = `${getAccountUrl(account)}/orders?type=HISTORY&offset=0&limit=50`;
  const history = await fetchData<{ id: string; type: string }[]>(orders, account.getAccessToken);
  const executed = history.find(({ type }) => type === OrderType.Market)!;
  // Covers both outcomes: a pending order is returned with its instrument, while an executed
  // market order is refused with an error.
  const { result } = data.render(() => [useOrderData(pending!.id), useOrderData(executed.id)]);
  await data.waitFor(() => expect(result.current[0]?.data?.instrument.id).toBe(pending!.instrument));
  // Reads `failureReason`, which is set after the first failed attempt, whereas `error` would stay
  // empty until all retries are used up.
  await data.waitFor(() =>
    expect(result.current[1]?.failureReason?.message).toMatch(/limit or stop orders, got: MARKET/),
  );

  const fills = data.render(() => useOrderClosedTransactionsQuery(executed.id)).result;
  await data.waitFor(() => expect(fills.current.data?.length).toBeGreaterThan(0));
});

// One quantity is a string, which must be added as a number: 1 + 0.5 gives 1.5. Without a side,
// both directions count; buy orders alone give 1 and sell orders 0.5. The 9 ETH must not appear in
// any result.
test('calculates how much of an instrument is reserved by pending buy and sell orders', () => {
  const orders = [
    { instrument: 'BTC', direction: 'LONG' as const, quantity: 1 },
    { instrument: 'BTC', direction: 'SHORT' as const, quantity: '0.5' as unknown as number },
    { instrument: 'ETH', direction: 'LONG' as const, quantity: 9 },
  ];
  const reserved = [undefined, Side.Buy, Side.Sell].map((side) =>
    reservedQuantityFromPendingOrdersForInstrument(orders, 'BTC', side),
  );
  expect(reserved).toEqual([1.5, 1, 0.5]);
});
