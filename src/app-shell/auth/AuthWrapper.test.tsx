/*
 * Checks how several screens under `AuthWrapper` share the tokens of one host. A fake bridge
 * records or answers the requests, and Jest's fake timers move the time, so timeouts and gaps
 * between screens are exact. The token session lives in module state that outlasts a screen, which
 * is why the tests open and close screens in a fixed order and watch what the next one receives.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { wait } from '~/platform/clock';
import { installFakeBridge } from '../fakeBridge';
import { StoreProvider } from '../store';
import { AuthWrapper, registerMountedScreen, useAuth } from './index';

function RootScreen({ children }: { children: ReactNode }) {
  // The effect returns the function that unregisters the screen, so unmounting counts as closing
  // it.
  useEffect(registerMountedScreen, []);
  return (
    <StoreProvider>
      <AuthWrapper>{children}</AuthWrapper>
    </StoreProvider>
  );
}

async function openScreen() {
  const { result, unmount } = renderHook(useAuth, { wrapper: RootScreen });
  // Every opening moves the clock by 100 ms, which is part of the times expected further down.
  await pass(100);
  return { auth: result.current, close: unmount };
}

/**
 * The async variant also lets promise callbacks run between timers, so a token request that times
 * out can send its successor within the same step.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const tokenResponse = (payload?: object) => ({ type: 'AUTH_RESPONSE', payload });

async function openScreens() {
  const host = installFakeBridge();
  const { auth: first } = await openScreen();
  const { auth: second } = await openScreen();
  // Counts every message to the host, including `LOGOUT`.
  return { host, first, second, requests: () => host.sent.length };
}

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

test('requests an access token only once for simultaneous calls from several screens', async () => {
  const { host, first, second, requests } = await openScreens();

  const burst = [first.getAccessToken(), second.getAccessToken(), second.getIdTokenClaims(), first.getAccessToken()];
  expect(host.sent).toEqual([{ type: 'AUTH_REQUEST' }]);
  host.send(tokenResponse({ accessToken: 'A1', idTokenClaims: { sub: '7' } }));
  expect(await Promise.all(burst)).toEqual(['A1', 'A1', { sub: '7' }, 'A1']);

  const start = Date.now();
  const settled: string[] = [];
  // The calls are made at 0, 3000 and 6000 ms, and the host answers none of them. The first call
  // sends a request, which the second joins. At 5000 the first call falls back to A1, and the
  // request times out and is sent again for the second call. Each caller waits its own 5000 ms,
  // hence 8000 and 11000. The subtracted 1 is the request answered before `start`.
  for (const ms of [0, 3000, 3000]) {
    await pass(ms);
    void first.getAccessToken().then((token) => settled.push(`${token} at ${Date.now() - start}`));
    settled.push(`${requests() - 1} sent`);
  }
  await pass(6000);
  expect(settled).toEqual(['1 sent', '1 sent', 'A1 at 5000', '2 sent', 'A1 at 8000', 'A1 at 11000']);

  void second.logout();
  expect(host.sent.at(-1)).toEqual({ type: 'LOGOUT' });
  // The sign-out has replaced the session, so there is no A1 to fall back on after the timeout.
  const afterwards = first.getAccessToken();
  await pass(5000);
  expect(await afterwards).toBeUndefined();
});

test('ends all pending token requests immediately if the host app responds without a token', async () => {
  const { host, first } = await openScreens();
  const calls = [first.getAccessToken(), first.getIdTokenClaims()];
  host.send(tokenResponse());
  // The fake time doesn't advance here, so the calls can only end through the empty response. The
  // session has no earlier token to offer instead.
  expect(await Promise.all(calls)).toEqual([undefined, undefined]);
});

test('ignores an access token that was requested before the user signed out', async () => {
  const { host, first, requests } = await openScreens();
  const former = first.getAccessToken();
  void first.logout();
  expect(await former).toBeUndefined();

  const next = first.getAccessToken();
  // Responses carry no identifier, so this one is credited to the request sent before the
  // sign-out, and `next` keeps waiting. Only then is a request sent for the new session, which
  // makes three messages with the `LOGOUT`.
  host.send(tokenResponse({ accessToken: 'former' }));
  expect(requests()).toBe(3);
  host.send(tokenResponse({ accessToken: 'next' }));
  expect(await next).toBe('next');
});

/**
 * Installs a fake host that responds after the given times in milliseconds, with the tokens "token 1", "token 2" and so
 * on.
 */
function installSlowHost(responseTimes: readonly (number | 'never')[]) {
  let requests = 0;
  const host = installFakeBridge({
    async dispatch() {
      // Read before the counter goes up, so the first request gets the first time and "token 1".
      // Requests beyond the list get no response.
      const responseTime = responseTimes[requests] ?? 'never';
      const accessToken = `token ${++requests}`;
      if (responseTime === 'never') return;
      await wait(responseTime);
      host.send(tokenResponse({ accessToken }));
    },
  });
  return host;
}

// The host's response times are measured from each request. All other times are measured from when the first screen
// closes, right after an order has requested a token. All are in milliseconds.
test.each([
  ['reload', [300, 'never'], 900, 'token 1 at 300', 'token 1 at 6000'],
  ['another user', [3000, 100], 4000, 'token 1 at 3000', 'token 2 at 4200'],
  ['another user, then no response', [3000, 'never'], 4000, 'token 1 at 3000', 'undefined at 9100'],
  ['another user before a late response', [3000, 100], 1500, 'token 1 at 3000', 'token 2 at 3100'],
  [
    'another user before a late response, then no response',
    [3000, 'never'],
    1500,
    'token 1 at 3000',
    'undefined at 6600',
  ],
  ['reload after a lost request', ['never', 100], 900, 'last token at 5000', 'token 2 at 5100'],
  ['another user after a lost request', ['never', 100], 1500, 'last token at 5000', 'token 2 at 5100'],
] as const)(
  'passes a pending access token to the next screen after a reload, but not to another user (%s)',
  async (_, responseTimes, reopenedAt, orderToken, nextScreenToken) => {
    const host = installSlowHost(responseTimes);
    const { auth, close } = await openScreen();
    // Without a pending request, the response goes to the current session and gives it a token to
    // fall back on.
    host.send(tokenResponse({ accessToken: 'last token' }));

    const start = Date.now();
    const getTokenAndTime = async ({ getAccessToken }: typeof auth) =>
      `${await getAccessToken()} at ${Date.now() - start}`;
    // Has to run before `close`, so that the order waits in the session of the closing screen.
    const order = getTokenAndTime(auth);
    close();
    await pass(reopenedAt);
    // The next screen asks 100 ms after it opens. Reopened at 900, it asks at 1000, keeps the
    // session and falls back to "token 1" at 6000. Reopened at 4000, it gets a new session, asks
    // at 4100 and has "token 2" at 4200. Reopened at 1500, it has to wait until the first request
    // ends at 3000.
    const nextScreen = getTokenAndTime((await openScreen()).auth);
    await pass(10_000);
    expect(await Promise.all([order, nextScreen])).toEqual([orderToken, nextScreenToken]);
  },
);

test('closing a screen keeps the access token if another screen is still open', async () => {
  const { host } = await openScreens();
  host.send(tokenResponse({ accessToken: 'last token' }));
  const { close } = await openScreen();
  close();
  // Longer than the 1000 ms allowed for a reload, but two screens are still mounted, so the
  // session stays and its token is returned after the timeout.
  await pass(2000);
  const { auth } = await openScreen();
  const token = auth.getAccessToken();
  await pass(5000);
  expect(await token).toBe('last token');
});
