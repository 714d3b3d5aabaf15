/*
 * Tests the funding client, its response cache and its request IDs through the hooks that screens
 * use. `setUpFundingTest` supplies a simulated back end and clock, and `control` injects faults
 * and lists the requests that were sent. Tests of caching count the requests for accounts: an
 * unchanged count means that the cache answered.
 */
import { Locale } from '~/design-system';
import { installCrashReporter } from '~/platform/crashReporting';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { useTradingAccounts } from '../accounts/useTradingAccounts';
import { CacheActionType, CacheKey, cacheReducer } from './CacheProvider';
import { generateRequestId, lastRequestIds } from './requestIds';
import { useAjax } from './useAjax';

// The reporter is global, so the mock that one test installs must not stay active in the next.
afterEach(() => installCrashReporter());

const game = '/api/v1/game/deposit';
const refresh = { keysToRefresh: [CacheKey.ACCOUNTS] };

test('reloads the accounts after each payment, even a failed one', async () => {
  const { control, forward, renderHook } = await setUpFundingTest({ fund: 'demo' });
  const { result } = renderHook(() => ({ ...useAjax(), ...useTradingAccounts() }));
  const getRequestCount = () => control.calls('*/trading-accounts').length;
  const loadAccounts = () => result.current.getTradingAccounts();

  const [first] = (await loadAccounts())!;
  expect(first).toMatchObject({ name: 'Practice USD', display_account_id: expect.any(String) });
  // Moves to one millisecond before the cache expires, counted from the first request: 1,799,999
  // of 1,800,000 ms. The accounts must still come from the cache.
  await control.clock({ at: control.calls('*')[0]!.at + 1_799_999 });
  await loadAccounts();
  expect(getRequestCount()).toBe(1);
  // One more millisecond reaches the limit, so the next call has to send a second request.
  await forward(1, 1);
  await loadAccounts();
  expect(getRequestCount()).toBe(2);

  // A dropped connection doesn't show whether the payment was processed. The balances may have
  // changed, so the cached accounts must be discarded even though the write rejects.
  control.fault({ path: `*${game}`, kind: 'drop' });
  await expect(result.current.post(game, {}, refresh)).rejects.toMatchObject({ 'endpoint-path': game });
  await loadAccounts();
  expect(getRequestCount()).toBe(3);
});

// The early response may show the balance from before the payment. If it were cached on arrival,
// it would undo the refresh that the payment caused.
test('does not cache accounts that were requested before a payment but arrived after it', async () => {
  const { control, forward, renderHook } = await setUpFundingTest({ fund: 'demo' });
  const { result } = renderHook(() => ({ ...useAjax(), ...useTradingAccounts() }));
  // The delay of two seconds lets the payment finish while the accounts are still loading.
  control.fault({ path: '*/trading-accounts', kind: 'slow', ms: 2000 });
  const early = result.current.getTradingAccounts();
  const payment = { destination_account: { id: '501' }, amount: '500', currency: 'USD' };
  await result.current.post(game, payment, refresh);
  // The simulated delay may not have started yet, so advance the clock until the response arrives.
  let hasArrived = false;
  void early.then(() => (hasArrived = true));
  while (!hasArrived) await forward(500);
  await result.current.getTradingAccounts();
  // One early request and one after the payment. A count of 1 would mean that the outdated
  // response had been cached.
  expect(control.calls('*/trading-accounts')).toHaveLength(2);
});

test('keeps the status of an error response with an unreadable body', async () => {
  const { control, renderHook } = await setUpFundingTest({ locale: Locale.de });
  const { result } = renderHook(useAjax);
  const sent = jest.spyOn(globalThis, 'fetch');
  // The path has no leading slash here, but must still be joined correctly to the base URL.
  await result.current.get('api/v1/user');
  const [address, options] = sent.mock.lastCall!;
  sent.mockRestore();
  expect(address).toMatch(/\/api\/funding\/api\/v1\/user$/);
  expect(options?.headers).toMatchObject({
    source: 'mobile',
    authorization: expect.stringMatching(/^Bearer ./),
    'Accept-Language': 'de',
    client_request_id: lastRequestIds[0],
    'APP-ENV': 'live',
  });

  // The body is plain text instead of JSON, and the status must survive the failed parsing. The
  // fault applies to one request, so the second post reaches the simulated back end, which rejects
  // the empty payment with 422.
  control.fault({ path: `*${game}`, kind: 'status', status: 502, body: 'Bad gateway' });
  await expect(result.current.post(game)).rejects.toMatchObject({ status: 502 });
  await expect(result.current.post(game)).rejects.toMatchObject({ status: 422, data: { code: 2003 } });
});

test("translates field errors from the back end into the app's language", async () => {
  const { control, renderHook } = await setUpFundingTest({ locale: Locale.cz });
  const { result } = renderHook(useAjax);
  // Only texts that are translation keys may change. `constructor` is a property that every plain
  // object inherits, so a careless lookup would find a function instead of leaving the text as it
  // is.
  const errors = { iban: 'common.cancel', name: 'Too long', reason: 'constructor', title: 'common.ok' };
  control.fault({ path: `*${game}`, kind: 'status', status: 422, body: { errors } });
  await expect(result.current.post(game)).rejects.toMatchObject({
    data: { errors: { iban: 'Zrušit', name: 'Too long', reason: 'constructor', title: 'Ok' } },
  });
});

// The last column tells whether a logout is expected. A 403 for an unverified email address
// redirects the user instead.
test.each([
  ['a 401 response', { status: 401 }, 1],
  ['a 403 response for an unverified email address', { status: 403, body: { message: 'Email is not validated' } }, 0],
])('after %s, returns undefined for reads and rejects writes', async (_name, response, logouts) => {
  const { control, logout, renderHook } = await setUpFundingTest();
  const { result } = renderHook(useAjax);
  // Three faults, one for each of the requests below.
  control.fault({ path: '*/v1/*', kind: 'status', times: 3, ...response });
  const { get, post, del } = result.current;
  await expect(get('/api/v1/user')).resolves.toBeUndefined();
  await expect(post(game)).rejects.toMatchObject({ status: response.status });
  await expect(del('/api/v1/bank/1')).rejects.toMatchObject({ status: response.status });
  // Compares only whether a logout happened, not how often. Each request that obtains a token
  // resets `isLoggingOut`, so several 401 responses in a row may each log the user out.
  expect(logout.mock.calls.length > 0).toBe(logouts > 0);
});

test('logs the user out only once if there is no access token', async () => {
  const { control, logout, renderHook } = await setUpFundingTest({ getAccessToken: async () => undefined });
  const { result } = renderHook(useAjax);
  const reports = jest.fn();
  installCrashReporter(reports);
  const { get, post } = result.current;
  // Both requests start together and find no token. The first one sets `isLoggingOut`, so the
  // second rejects without another logout or crash report.
  await Promise.all([
    expect(get('/api/v1/user')).rejects.toMatchObject({ status: 401 }),
    expect(post(game)).rejects.toMatchObject({ status: 401 }),
  ]);
  expect(logout).toHaveBeenCalledTimes(1);
  expect(reports).toHaveBeenCalledTimes(1);
  // The missing token is noticed while the headers are built, so no request may reach the back
  // end.
  expect(control.calls('*/funding/*')).toEqual([]);
});

test('treats an empty response to a payment as an error', async () => {
  const { control, renderHook } = await setUpFundingTest();
  const { result } = renderHook(useAjax);
  control.fault({ path: `*${game}`, kind: 'status', status: 200, times: 2 });
  // Turns the rejection into a value that can be checked. If the post resolved instead, its result
  // would fail the match below.
  const failure = await result.current.post(game).catch((error: unknown) => error);
  expect(failure).toMatchObject({ code: 'ERR_UNREADABLE', status: undefined });
});

test('removes cached data by its key', () => {
  const add = { type: CacheActionType.ADD, payload: { key: CacheKey.ACCOUNTS, value: 1 } } as const;
  const remove = { type: CacheActionType.REMOVE, payload: { keys: [CacheKey.ACCOUNTS, CacheKey.USER] } } as const;
  const full = cacheReducer({}, add);
  expect(full).toMatchObject({ accounts: { value: 1 }, last_action: { value: add } });
  // `toBe` checks for the identical object: removing no keys must not count as a change.
  expect(cacheReducer(full, { type: CacheActionType.REMOVE, payload: { keys: [] } })).toBe(full);
  // `USER` was never cached, so removing it has no effect. The record of the last action remains.
  expect(cacheReducer(full, remove)).toEqual({ last_action: expect.objectContaining({ value: remove }) });
});

test('remembers the last 25 request IDs, newest first', () => {
  const ids = Array.from({ length: 30 }, generateRequestId);
  // Of 30 IDs, the list keeps the 30th down to the 6th, and the five oldest drop out.
  expect(lastRequestIds).toEqual(ids.toReversed().slice(0, 25));
  expect(ids.every((id) => /^[a-z0-9]{25}$/.test(id))).toBe(true);
});
