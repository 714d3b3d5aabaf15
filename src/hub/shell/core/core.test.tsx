/*
 * Runs the hub's hooks inside the test setup, with simulated time and injected network faults, to
 * check how the core parts behave together. The cases cover caching, request headers, signing out
 * after a 401 response, recovery from failed loading, redaction in logs, analytics callbacks and
 * ID token claims. Most render a hook, inject a fault or move the clock, and then look at the
 * recorded requests or the hook's result.
 */
import { act, waitFor } from '@testing-library/react-native';
import { storage } from '~/platform/storage';
import { setUpHubTest } from '../../../../test/setUpHubTest';
import { checkCanOnboard, parseIdToken } from './accounts/IdTokenProvider';
import { useAccounts } from './accounts/useAccounts';
import { useAnalytics } from './analytics/AnalyticsProvider';
import { useAjax } from './api/useAjax';
import { useCache } from './api/CacheProvider';
import { useDivisionConfigContext } from './division/DivisionConfigProvider';
import { useLogger } from './logging/useLogger';
import { useUserContext, useUserLoadState } from './user/UserProvider';

/**
 * Returns the spy, so a test can also assert on what was logged. The hook below restores the
 * console after each test.
 */
const silenceConsoleErrors = () => jest.spyOn(console, 'error').mockImplementation(() => undefined);
afterEach(() => jest.restoreAllMocks());

test("fetches the user's accounts again after half an hour", async () => {
  const { control, forward, getHubCalls, renderHook } = await setUpHubTest();
  const { result } = renderHook(useAccounts);
  const getRequestCount = () => getHubCalls('v1/accounts').length;
  await result.current.getAccounts();
  // Half an hour is 1,800,000 ms. The clock is set to 1 ms before that, counted from the recorded
  // time of the first request, so the second call must still be answered from the cache.
  await control.clock({ at: getHubCalls('v1/accounts')[0]!.at + 1_799_999 });
  await result.current.getAccounts();
  expect(getRequestCount()).toBe(1);
  await forward(1, 1);
  await result.current.getAccounts();
  expect(getRequestCount()).toBe(2);
  // The previous call has just renewed the entry, so a third request proves that the refresh
  // argument bypasses a fresh cache entry.
  await result.current.getAccounts(true);
  expect(getRequestCount()).toBe(3);
});

test('sends the access token, environment and operating system in the request headers', async () => {
  const { control, renderHook } = await setUpHubTest({ appEnv: 'demo' });
  const { result } = renderHook(() => ({ ...useAjax(), cache: useCache() }));
  const sent = jest.spyOn(globalThis, 'fetch');
  await result.current.get('v1/funnelStatus');
  // Setup may send requests of its own, so the call is looked up by its address rather than its
  // position.
  const [, options] = sent.mock.calls.find(([address]) => (address as string).endsWith('/funnelStatus'))!;
  expect(options?.headers).toMatchObject({
    authorization: expect.stringMatching(/^Bearer ./),
    env: 'demo',
    source: 'ios',
  });
  // A 200 response whose body isn't JSON must reject and must not be cached. If it were stored,
  // later reads would keep getting the bad answer until it expired.
  control.fault({ path: '*/accounts', kind: 'status', status: 200, body: 'a page' });
  await expect(result.current.get('v1/accounts', { cache: true })).rejects.toThrow();
  expect(result.current.cache[0]('v1/accounts')).toBeNull();
  await expect(result.current.patch('v1/accounts/marl', {})).resolves.toBeUndefined();
});

// The portal isn't a phone host, so useAjax passes the logout function to the client. The read
// then resolves to undefined because the error counts as handled, whereas a write still rejects,
// so its caller can't mistake it for a success.
test('signs the user out of the portal after a 401 response', async () => {
  const refused = { path: '*/v1/user*', kind: 'status', status: 401, times: 9 } as const;
  const portal = await setUpHubTest({ hostType: 'portal' });
  const { result } = portal.renderHook(useAjax);
  portal.control.fault(refused);
  await expect(result.current.get('v1/user')).resolves.toBeUndefined();
  expect(portal.logout).toHaveBeenCalled();
  await expect(result.current.post('v1/user/onboardCrypto')).rejects.toMatchObject({ status: 401 });
});

test("lets the app reload the user's data after a failed request", async () => {
  const { control, renderHook } = await setUpHubTest({ division: 4 });
  const log = silenceConsoleErrors();
  control.fault({ path: '*/hub/v1/user', kind: 'status', status: 500, body: 'down' });
  const { result } = renderHook(() => ({
    user: useUserContext(),
    load: useUserLoadState(),
    config: useDivisionConfigContext(),
  }));
  await waitFor(() => expect(result.current.user).toBeNull());
  expect(log).toHaveBeenCalledWith('Error during loading user!', expect.objectContaining({ status: 500 }));
  // The failure must reach the remote log as well as the console, with the status kept in the
  // logged data.
  await waitFor(() => expect(control.calls('*/log/error')).toMatchObject([{ body: { data: { status: 500 } } }]));

  // The reload changes React state, so it runs inside act. The user, the status and the division's
  // configuration must then all arrive without remounting.
  act(() => result.current.load.reload());
  await waitFor(() => expect(result.current.user?.user).toMatchObject({ user_id: 7000001, name: 'Alex Morgan' }));
  expect(result.current.user?.user_status).toMatchObject({ cryptoDepositEnabled: true });
  await waitFor(() => expect(result.current.config?.name).toBe('KEL'));
});

// The experiments file is optional for loading: without it the user status still arrives, here
// with crypto deposits disabled.
test("loads the user's data even if the experiments file is unavailable", async () => {
  const { control, renderHook } = await setUpHubTest();
  silenceConsoleErrors();
  control.fault({ path: '*/config.json', kind: 'drop' });
  const { result } = renderHook(useUserContext);
  await waitFor(() => expect(result.current?.user_status).toMatchObject({ cryptoDepositEnabled: false }));
});

test('redacts tokens and passwords in logs', async () => {
  const { control, renderHook } = await setUpHubTest();
  const log = silenceConsoleErrors();
  const { result } = renderHook(useLogger);
  const { accessToken } = control.token();
  // The secrets travel in two ways, the token within the message text and the password as an extra
  // property of the error, so both the text and the properties need redacting.
  result.current.logError('It failed', Object.assign(new Error(`Bearer ${accessToken}`), { password: 'Abcdef1!' }));
  await waitFor(() => expect(control.calls('*/log/error')).toHaveLength(1));
  // Remote and console output are joined into one string, so a leak through either fails the test.
  // The check for 'It failed' ensures that something was logged at all.
  const output = JSON.stringify([control.calls('*/log/error'), log.mock.calls]);
  expect(output).toContain('It failed');
  expect(output).not.toContain(accessToken);
  expect(output).not.toContain('Abcdef1!');
});

// Press handlers continue in this callback, so a lost call would block the user's action and a
// second call would repeat it.
test.each(['the event cannot be sent', 'the storage fails'])(
  'after tracking an analytics event, calls the callback once even if %s',
  async (why) => {
    const { control, forward, renderHook } = await setUpHubTest();
    const { result } = renderHook(useAnalytics);
    // The row's text selects the fault: a tracking request that never gets an answer, or a storage
    // read that rejects.
    if (why.startsWith('the event')) control.fault({ path: '/api/tracking', kind: 'hang' });
    else jest.spyOn(storage, 'get').mockRejectedValue(new Error('locked'));
    const onTracked = jest.fn();
    void result.current.track('Action | Test', onTracked);
    await forward(1000);
    await waitFor(() => expect(onTracked).toHaveBeenCalledTimes(1));
  },
);

// Claims may be an object or its JSON text. The value must be the number 1, so '1' and true are
// refused. Text that isn't JSON and a missing token must give false instead of throwing.
test.each([
  [{ 'https://torvek.example': { canOnboardCrypto: 1 } }, true],
  [JSON.stringify({ 'https://torvek.example': { canOnboardCrypto: 1 } }), true],
  [{ 'https://torvek.example': { canOnboardCrypto: '1' } }, false],
  [{ 'https://torvek.example': { canOnboardCrypto: true } }, false],
  [{}, false],
  ['an access token', false],
  [undefined, false],
])(
  'the user can open a crypto account only if the ID token contains `canOnboardCrypto: 1` (%j: %s)',
  (claims, isAllowed) => {
    expect(checkCanOnboard(parseIdToken(claims))).toBe(isAllowed);
  },
);
