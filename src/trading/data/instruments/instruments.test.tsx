import { isMarketOpenNow } from '~/design-system';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { marginInstruments } from '../../../../sandbox/broker/instruments';
import { type InstrumentsService } from './InstrumentsService';
import { useInstrumentsService } from './InstrumentsServiceProvider';
import {
  useFavouriteInstrumentsWithPricesQuery,
  useInstrumentsByAssetClassWithPricesQuery,
} from './useInstrumentPages';
import { useInstrumentsBaseInfiniteQuery } from './useInstrumentsBaseInfiniteQuery';
import { useInstrumentsSearchQuery } from './useInstrumentsSearchQuery';
import { useInstrumentsDetailsQuery } from './useInstrumentsDetailsQuery';
import { useInstrumentStream } from './useInstrumentStream';
import { useIsMarketOpen } from './useInstrumentStore';

const extended = '/api/gateway/*/instruments/extended';

async function startInstrumentsService() {
  const data = await setUpTradingDataTest();
  const { result } = data.render(() => useInstrumentsService());
  await data.waitFor(() => expect(result.current).toBeDefined());
  return { ...data, service: result.current as InstrumentsService };
}

test('combines simultaneous requests for instrument details into a single one', async () => {
  const { control, forward, service } = await startInstrumentsService();
  const request = Promise.all([
    service.getInstruments(['EURUSD']),
    service.getInstruments(['GBPUSD', 'NOSUCH', 'XAUUSD', 'GBPUSD']),
  ]);
  await forward(1);
  const ids = (await request).map((details) => details.map(({ id }) => id));
  expect(ids).toEqual([['EURUSD'], ['GBPUSD', 'XAUUSD']]);
  await service.getInstruments(['XAUUSD', 'EURUSD']);
  expect(control.calls(extended).map(({ query }) => query)).toEqual([
    { ids: 'EURUSD,GBPUSD,NOSUCH,XAUUSD', offset: '0', limit: '4' },
  ]);
});

test('loads the details of at most 100 instruments per request', async () => {
  const { control, forward, service } = await startInstrumentsService();
  const request = service.getInstruments(Array.from({ length: 250 }, (_, index) => `SHARE${index}`).concat('EURUSD'));
  await forward(1);
  await expect(request).resolves.toMatchObject([{ id: 'EURUSD' }]);
  // The requests run in parallel and arrive in any order.
  expect(
    control
      .calls(extended)
      .map(({ query }) => String(query.limit))
      .toSorted(),
  ).toEqual(['100', '100', '51']);
});

test.each([
  [500, {}],
  [200, {}],
  [200, '<html>'],
])('requests the instrument details again after a failed response with status %d and body %j', async (status, body) => {
  const { control, forward, service } = await startInstrumentsService();
  control.fault({ path: extended, kind: 'status', status, body });
  const firstAttempt = service.getInstruments(['EURUSD']).then(
    () => 'found',
    () => 'failed',
  );
  await forward(1);
  await expect(firstAttempt).resolves.toBe('failed');
  const secondAttempt = service.getInstruments(['EURUSD']);
  await forward(1);
  await expect(secondAttempt).resolves.toHaveLength(1);
});

test('loads a list of 45 instruments in pages of 20, 20 and 5', async () => {
  const { control, render, waitFor } = await setUpTradingDataTest();
  const allIds = marginInstruments.slice(0, 45).map(({ id }) => id);
  const { result } = render(() => useFavouriteInstrumentsWithPricesQuery(allIds));
  for (const rows of [20, 40, 45]) {
    await waitFor(() => expect(result.current.data?.pages.flatMap(({ data }) => data)).toHaveLength(rows));
    if (rows < 45) await result.current.fetchNextPage();
  }
  expect(result.current.hasNextPage).toBe(false);
  expect(result.current.data?.pages[2]?.data[4]).toMatchObject({
    instrument: { id: allIds[44] },
    initialPrice: { instrument: allIds[44], dailyChanges: expect.anything() },
  });
  expect(control.calls(extended).map(({ query }) => String(query.ids).split(',').length)).toEqual([20, 20, 5]);
});

test('searches for instruments only if the search text has at least three characters', async () => {
  const { control, getAccountByName, render, selectAccount, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    useInstrumentsSearchQuery('at');
    useInstrumentsBaseInfiniteQuery({ search: ' at ' });
    useInstrumentsBaseInfiniteQuery({ listId: 'ETF', search: 'at' });
    return {
      found: useInstrumentsSearchQuery('AT&T').data,
      browsed: useInstrumentsBaseInfiniteQuery({ search: ' AT&T ' }).data?.pages[0]?.data,
    };
  });
  await waitFor(() =>
    expect(result.current).toMatchObject({
      found: [{ instrument: { id: 'T_CFD.US' }, initialPrice: { instrument: 'T_CFD.US' } }],
      browsed: [{ id: 'T_CFD.US' }],
    }),
  );
  expect(control.calls('*/instruments*')).toHaveLength(2);

  control.fault({ path: '*/instruments*', kind: 'hang', times: 2 });
  selectAccount(getAccountByName('Practice SGD'));
  await waitFor(() => expect(result.current).toEqual({}));
});

test('shows a market as closed after its trading hours if there are no live updates', async () => {
  const { clock, control, render, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    const [details] = useInstrumentsDetailsQuery(['EURUSD']).data ?? [];
    return { hours: details?.marketHours, isOpen: useIsMarketOpen('EURUSD') };
  });
  await waitFor(() => expect(result.current.isOpen).toBe(true));
  const { closes } = result.current.hours!.find((session) => session.closes > clock.now())!;
  await control.clock({ at: closes });
  expect(result.current.isOpen).toBe(true);
  await control.clock({ forward: 1 });
  await waitFor(() => expect(result.current.isOpen).toBe(false));
});

test('shows a market as closed during its trading hours if the server reports that it has closed', async () => {
  const { control, forward, render, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    useInstrumentStream();
    useInstrumentsByAssetClassWithPricesQuery('CURRENCY');
    return useIsMarketOpen('EURUSD');
  });
  await waitFor(() => expect(result.current).toBe(true));
  control.markets({ open: false, instruments: ['EURUSD'] });
  await forward(1);
  await waitFor(() => expect(result.current).toBe(false));
});

test.each([
  [[], false],
  [[-1, 0], true],
  [[0, 1], true],
  [[-2, -1, 1, 2], false],
  [[-1, 1, 2], false],
])('with opening and closing times %j relative to now, isMarketOpenNow returns %s', (moments, expected) => {
  jest.spyOn(Date, 'now').mockReturnValue(1000);
  expect(isMarketOpenNow(moments.map((moment) => ({ timestamp: 1000 + moment })))).toBe(expected);
  jest.restoreAllMocks();
});
