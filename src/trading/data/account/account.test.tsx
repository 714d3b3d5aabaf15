/*
 * Tests the account data hooks against a controllable server and clock. The first tests pin down
 * when failed queries are sent again and when they give up. The last one mounts the account hooks
 * together and switches accounts while late events arrive on the old streams. It depends on the
 * mocked `openEventStream`, whose recorded calls give access to the handlers of those streams.
 */
import { onlineManager, useQueryClient } from '@tanstack/react-query';
import { useLayoutEffect } from 'react';
import { openEventStream } from '~/platform/eventStream';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useFavouriteInstruments } from '../favourites/useFavouriteInstruments';
import { useInstrumentsByAssetClassWithPricesQuery } from '../instruments/useInstrumentPages';
import { useInstrumentStream } from '../instruments/useInstrumentStream';
import { useFetchAllOpenPositions } from '../portfolio/useOpenPositions';
import { usePendingOrdersQuery } from '../portfolio/usePortfolioOrders';
import { usePortfolioUpdate } from '../portfolio/usePortfolioUpdate';
import { usePriceBid, useHomeConversion } from '../prices/usePrices';
import { usePriceStreamV3 } from '../prices/usePriceStreamV3';
import { useAccount } from './AccountProvider';
import { useAccountBalance } from './accountUpdateStore';
import { useAccountUpdate } from './useAccountUpdate';
import { useAccountUpdateV3 } from './useAccountUpdateV3';
import { useOpenPositionsQuery } from '../portfolio/useOpenPositions';
import { useUserExtendedQuery } from './useUserExtendedQuery';

// Wraps the real function, so streams still work while the mock records the `onEvent` handlers
// that `emitStaleEvents` calls.
jest.mock('~/platform/eventStream', () => ({
  openEventStream: jest.fn(jest.requireActual('~/platform/eventStream').openEventStream),
}));

const user = '/api/gateway/v4/user';

// The online state is shared by the whole module, so the offline setting of the first test would
// otherwise carry over to later ones.
afterEach(() => onlineManager.setOnline(true));

test("tries to load the user's data every three seconds while the server is unreachable", async () => {
  const { control, clock, forward, render, waitFor } = await setUpTradingDataTest();
  // Seven dropped requests use up all seven retries for network errors, so the eighth request, 21
  // seconds after the first, must succeed.
  control.fault({ path: user, kind: 'drop', times: 7 });
  // Stays offline for the whole test: the query must keep sending requests instead of pausing
  // until a connection is reported.
  onlineManager.setOnline(false);
  const start = clock.now();
  const { result } = render(() => useUserExtendedQuery());
  for (let attempt = 1; attempt <= 7; attempt += 1) {
    // Wait for the failure before moving the clock, because the retry timer starts only once the
    // failure has been handled.
    await waitFor(() => expect(result.current.failureCount).toBe(attempt));
    await forward(3000);
  }
  await waitFor(() => expect(result.current.data?.email).toContain('@'));
  expect(control.calls(user).map(({ at }) => at - start)).toEqual([
    0, 3000, 6000, 9000, 12_000, 15_000, 18_000, 21_000,
  ]);
});

test('after a server error, counts earlier network errors towards the retry limit', async () => {
  const { control, forward, render, waitFor } = await setUpTradingDataTest();
  control.fault({ path: user, kind: 'drop', times: 4 });
  // The fifth request gets this error with four failures already counted. That exceeds the limit
  // of three for other errors, so the query gives up at once.
  control.fault({ path: user, kind: 'status', status: 500, times: 9 });
  const { result } = render(() => useUserExtendedQuery());
  for (let attempt = 1; attempt <= 4; attempt += 1) {
    await waitFor(() => expect(result.current.failureCount).toBe(attempt));
    await forward(3000);
  }
  await waitFor(() => expect(result.current.isError).toBe(true));
  // Two more retry delays, to show that no sixth request follows.
  await forward(6000);
  expect(control.calls(user)).toHaveLength(5);
});

test.each<[path: string, () => { failureCount: number; data?: unknown }]>([
  [user, () => useUserExtendedQuery()],
  ['*/trades', () => useOpenPositionsQuery()],
])('waits for the time in the Retry-After header before requesting %s again', async (path, useQueryHook) => {
  const { control, clock, forward, render, waitFor } = await setUpTradingDataTest();
  control.fault({ path, kind: 'status', status: 429, headers: { 'Retry-After': '10' } });
  const start = clock.now();
  const { result } = render(() => {
    // Read both fields while rendering, because TanStack Query rerenders a component only for the
    // result fields that it has read.
    const { data, failureCount } = useQueryHook();
    return { data, failureCount };
  });
  await waitFor(() => expect(result.current.failureCount).toBe(1));
  await forward(10_000, 1000);
  await waitFor(() => expect(result.current.data).toBeDefined());
  // For the user query, the header must override the usual delay of three seconds, which would
  // give 3000 as the second value.
  expect(control.calls(path).map(({ at }) => at - start)).toEqual([0, 10_000]);
});

/** Emits late events on all streams opened so far, including the previous account's. */
function emitStaleEvents() {
  // The huge timestamp makes this price newer than any real one, so comparing timestamps can't
  // filter it out. A 9 in the returned values would reveal a leak.
  const price = { instrument: 'EURUSD', timestamp: Number.MAX_VALUE, bids: [{ price: 9 }], homeConversion: { bid: 9 } };
  for (const [, { onEvent }] of jest.mocked(openEventStream).mock.calls) {
    onEvent({ type: 'PricesResponse', data: [price] });
    // The ID isn't empty, so the check for `data.id` in `useAccountUpdateV3` wouldn't drop this
    // event.
    onEvent({ type: 'AccountUpdate', data: { id: 'former', balance: 9 } });
  }
}

/** Mounts the hooks that the app mounts for each account, and returns some of the values that screens use. */
function useAccountData() {
  useAccountUpdateV3();
  useInstrumentStream();
  usePortfolioUpdate(jest.fn(), { navigate: jest.fn() });
  usePriceStreamV3({ instruments: ['EURUSD'], includeHomeConversions: true });
  useFetchAllOpenPositions();
  usePendingOrdersQuery();
  useFavouriteInstruments();
  useInstrumentsByAssetClassWithPricesQuery('INDEX');
  const account = useAccount();
  // Layout effects run before passive ones, so the stale events arrive before any `useEffect`
  // cleanup of the same commit. The store reset in `useAccountUpdateV3` is a layout cleanup and
  // has already run, so a late event could fill the store again.
  useLayoutEffect(emitStaleEvents, [account.id]);
  // Comes from a separate stream instead of the store, so `values` contains the balance twice,
  // once for each route.
  const accountUpdateBalance = useAccountUpdate().balance;
  const cache = useQueryClient();
  return {
    account,
    // Searches the cache when called, not when rendered, so the test sees queries that were
    // removed since the last render.
    findPortfolioQueries: (id: string) =>
      cache.getQueryCache().findAll({ queryKey: ['portfolio'], predicate: ({ queryKey }) => queryKey.includes(id) }),
    values: [usePriceBid('EURUSD'), useHomeConversion('EURUSD')?.bid, useAccountBalance(), accountUpdateBalance],
  };
}

test("discards the previous account's data when another account is selected", async () => {
  const { control, forward, getAccountByName, render, selectAccount, waitFor } = await setUpTradingDataTest();
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.0852, offer: 1.0853 }] });
  const getBalance = (name: string) =>
    (control.books(getAccountByName(name).id) as { summary: { balance: number } }).summary.balance;
  selectAccount(getAccountByName('Live EUR, close only'));
  const { result } = render(useAccountData);
  const closeOnlyBalance = getBalance('Live EUR, close only');
  // The midpoint of 1.0852 and 1.0853 is 1.08525, so a dollar is worth about 0.921 euros. For the
  // dollar account below, the rate is 1.
  const eurToUsdRate = expect.closeTo(1 / 1.08525, 3);
  await waitFor(() =>
    expect(result.current.values).toEqual([1.0852, eurToUsdRate, closeOnlyBalance, closeOnlyBalance]),
  );
  expect(result.current.account.closeOnly).toBe(true);
  // Proves that the queries exist, so that the empty list after the switch means they were
  // removed.
  expect(result.current.findPortfolioQueries(getAccountByName('Live EUR, close only').id)).toHaveLength(2);

  selectAccount(getAccountByName('Practice USD'));
  const balance = getBalance('Practice USD');
  await waitFor(() => expect(result.current.values).toEqual([1.0852, 1, balance, balance]));
  expect(result.current.account.closeOnly).toBeFalsy();
  expect(result.current.findPortfolioQueries(getAccountByName('Live EUR, close only').id)).toEqual([]);

  // Wait for pending requests, because they would be counted below.
  await forward(500);
  // No account in the user record has this ID, so `AccountProvider` supplies an empty account and
  // `isLiveAccount` is false.
  selectAccount({ ...getAccountByName('Practice USD'), id: 'unlisted' });
  await waitFor(() => expect(result.current.account).toEqual({ isLiveAccount: false }));
  const { length } = control.calls();
  await forward(10_000);
  // Without an account, the bid falls back to 0 and the rest is undefined. The call count must
  // also stay the same for ten seconds, so nothing keeps polling.
  expect(result.current.values).toEqual([0, undefined, undefined, undefined]);
  expect(control.calls()).toHaveLength(length);
});
