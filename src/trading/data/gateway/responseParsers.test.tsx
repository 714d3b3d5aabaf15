/*
 * Checks how the gateway's query hooks and response parsers deal with unusable, delayed and
 * incomplete responses. Most tests set up a fresh environment, make `control.fault` answer one
 * path with a chosen response, and then render the real hook, so that parsing and retries are
 * tested together. The fault has to be registered before the hook is rendered, because rendering
 * starts the request. Only the test of null fields in rows calls the parsers directly.
 */
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useUserExtendedQuery } from '../account/useUserExtendedQuery';
import { useFavouriteInstruments } from '../favourites/useFavouriteInstruments';
import { useAvailableAssetClassesQuery } from '../instruments/useAvailableAssetClassesQuery';
import { useInstrumentListsQuery } from '../instruments/useInstrumentListsQuery';
import { useInstrumentsByAssetClassWithPricesQuery } from '../instruments/useInstrumentPages';
import { useInstrumentsBaseInfiniteQuery } from '../instruments/useInstrumentsBaseInfiniteQuery';
import { useOpenPositionsQuery, usePortfolioPositionByInstrumentQuery } from '../portfolio/useOpenPositions';
import { usePendingOrdersQuery } from '../portfolio/usePortfolioOrders';
import { parseList, parsePage } from './responseParsers';
import { type OrderPreviewRequest } from '../preview/orderPreview';
import { useOrderPreviewQuery } from '../preview/useOrderPreview';
import { useContactUsQuery } from '../support/useContactUsQuery';

type QueryHook = () => { data?: unknown; failureReason: unknown };

const order = {
  instrument: 'EURUSD',
  orderType: 'MARKET',
  direction: 'LONG',
  quantity: 1,
  fillType: 'FOK',
} as OrderPreviewRequest;

// The bodies fail for different reasons: some aren't a list, some lack `data`, and some have rows
// without a required field. The trade in the fourth row has neither instrument nor price; a
// missing instrument alone is accepted, as a later test shows.
test.each<[path: string, body: unknown, QueryHook]>([
  ['user', { data: { oneId: '1' } }, () => useUserExtendedQuery()],
  ['preview', 'null', () => useOrderPreviewQuery({ body: order, debounceMs: 0 })],
  ['trades', '', () => useOpenPositionsQuery()],
  ['trades', [{ id: '1', direction: 'LONG', quantity: 1 }], () => useOpenPositionsQuery()],
  ['orders', {}, () => usePendingOrdersQuery()],
  ['positions/EURUSD', {}, () => usePortfolioPositionByInstrumentQuery(' EURUSD ')],
  ['extended', { count: 11 }, () => useInstrumentsByAssetClassWithPricesQuery('INDEX')],
  ['prices', {}, () => useInstrumentsByAssetClassWithPricesQuery('INDEX')],
  ['instruments', { data: [{ name: 'Gold' }] }, () => useInstrumentsBaseInfiniteQuery({ search: 'gold' })],
  ['categories', '<html>', () => useAvailableAssetClassesQuery()],
  ['lists', {}, () => useInstrumentListsQuery()],
  ['favourites', {}, () => useFavouriteInstruments()],
  ['support', { data: {} }, () => useContactUsQuery()],
])(
  'when requesting %s, treats the invalid response %j as an error and tries again',
  async (path, body, useQueryHook) => {
    const { control, forward, render, waitFor } = await setUpTradingDataTest();
    // With status 200 the request itself succeeds, so the error can only come from reading the
    // body.
    control.fault({ path: `/api/gateway/*/${path}`, kind: 'status', status: 200, body });
    // React Query re-renders a component only for result fields that it has read, so both fields
    // are read during rendering.
    const { result } = render(() => {
      const { data, failureReason } = useQueryHook();
      return { data, failureReason };
    });
    // `failureReason` is already set after the first failed attempt, whereas `error` stays empty
    // until no retries are left.
    await waitFor(() => expect(result.current.failureReason).toMatchObject({ code: 'ERR_UNREADABLE' }));
    expect(result.current.data).toBeUndefined();
    // The retry is delayed, so time has to move on before valid data can arrive.
    await forward(3000);
    await waitFor(() => expect(result.current.data).toBeDefined());
  },
);

// `isError` only becomes true once the query has stopped retrying. Time isn't moved forward here,
// so the test would fail if the query waited out the 3600 seconds from `Retry-After`.
test.each<[path: string, () => { isError: boolean }]>([
  ['user', () => useUserExtendedQuery()],
  ['trades', () => useOpenPositionsQuery()],
])('requesting %s fails immediately if the server asks the app to wait for an hour', async (path, useQueryHook) => {
  const { control, render, waitFor } = await setUpTradingDataTest();
  control.fault({ path: `*/${path}`, kind: 'status', status: 429, headers: { 'Retry-After': '3600' } });
  const { result } = render(() => useQueryHook().isError);
  await waitFor(() => expect(result.current).toBe(true));
});

test('omits fields with the value null from the data of an account', async () => {
  const { control, render, waitFor } = await setUpTradingDataTest();
  const body = { data: { accounts: [{ id: '1', tags: null, currency: null }] } };
  control.fault({ path: '*/user', kind: 'status', status: 200, body });
  const { result } = render(() => useUserExtendedQuery().data);
  await waitFor(() => expect(result.current?.accounts).toEqual([{ id: '1' }]));
});

test('omits fields with the value null from the rows of a server response', () => {
  // Nulls occur at several depths: `parseList` drops the null row itself, while `removeNulls`
  // drops `profit`, `liquidity` and the null entry inside `levels`.
  const rows = [{ id: '1', profit: null, levels: [{ price: 2, liquidity: null }, null] }, null];
  expect(parseList(rows, [])).toEqual([{ id: '1', levels: [{ price: 2 }] }]);
  // With a null offset, the next page would be the first one again.
  expect(parsePage({ data: [], offset: null, limit: null, count: 3 }, [])).toEqual({ data: [], count: 3 });
});

test('returns open trades even if they have no instrument or its details are incomplete', async () => {
  const { control, render, waitFor } = await setUpTradingDataTest();
  const trade = { direction: 'LONG', quantity: 1, price: 1 };
  const trades = [
    { ...trade, id: '1', instrument: 'EURUSD' },
    { ...trade, id: '2' },
  ];
  // The null entry must be skipped without losing the details of EURUSD. As its name is null, the
  // trade's `instrumentName` falls back to the symbol. `icons` must be absent altogether, not
  // merely undefined.
  const details = { data: [null, { id: 'EURUSD', name: null, icons: null, marketHours: null }] };
  control.fault({ path: '*/trades', kind: 'status', status: 200, body: trades });
  control.fault({ path: '*/extended', kind: 'status', status: 200, body: details });
  const { result } = render(() => useOpenPositionsQuery().data);
  await waitFor(() => expect(result.current).toMatchObject([{ instrumentName: 'EURUSD' }, { instrument: '' }]));
  expect(result.current![0]!.instrumentDetails).not.toHaveProperty('icons');
});
