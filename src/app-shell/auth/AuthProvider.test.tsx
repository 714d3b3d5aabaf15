/*
 * Signs in and out through `AuthProvider` against a sandbox identity server, with the browser and
 * the clock replaced. `start` mounts the provider and waits until its attempt to restore a login
 * has ended, and `startSignedIn` adds a login on top. The tests then move `seconds`, swap
 * `mockBrowser`, plant a stored token or inject a server fault before they check the outcome.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { type Sandbox, startSandbox, submitSignInPage } from '~sandbox';
import { installClock } from '~/platform/clock';
import { secureStorage } from '~/platform/secureStorage';
import { storage } from '~/platform/storage';
import { AuthProvider, useAuth } from './index';

jest.mock('expo-web-browser', () => ({
  // Looks up `mockBrowser` on each call, so a test can replace it at any time. Jest lifts this
  // factory above the imports, and accepts the outer variable because its name starts with "mock".
  openAuthSessionAsync: async (address: string) => ({ type: 'success', url: await mockBrowser(address) }),
}));

/**
 * Calls still reach the real method, except where a test makes a single one fail.
 */
const keyStore = jest.spyOn(secureStorage, 'set');
let mockBrowser: (address: string) => Promise<string>;
let sandbox: Sandbox;
let seconds: number;

beforeEach(async () => {
  sandbox = await startSandbox();
  mockBrowser = submitSignInPage;
  seconds = 0;
  // `now` follows `seconds`, so the tests control when a token expires. Callbacks passed to `at`
  // and `every` don't run.
  installClock({ now: () => seconds * 1000, at: () => () => undefined, every: () => () => undefined });
  // A token left by the previous test would otherwise be sent to the server on mounting.
  await secureStorage.remove('token');
});
afterEach(async () => {
  installClock();
  await sandbox.close();
});

const countTokenRequests = () => sandbox.control.calls('/api/identity/token').length;

async function start() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthProvider clientId="torvek-app" domain={`${sandbox.url}/api/identity`} audience="torvek">
      {children}
    </AuthProvider>
  );
  const { result, unmount } = renderHook(useAuth, { wrapper });
  expect(result.current).toMatchObject({ isLoading: true, isAuthenticated: false });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  // `auth` is a function because state changes produce a new context value. A saved value would
  // keep the old `isAuthenticated`.
  return { auth: () => result.current, unmount };
}

async function startSignedIn() {
  const app = await start();
  await act(async () => app.auth().login());
  expect(app.auth().isAuthenticated).toBe(true);
  return app;
}

test('renews the access token a minute before it expires', async () => {
  const { auth } = await startSignedIn();
  const first = await auth().getAccessToken();
  expect(await auth().getIdTokenClaims()).toMatchObject({ name: 'Alex Morgan' });

  // The times fit a token lifetime of 3600 s from a sign-in at 0 s. Less the margin of 60 s, the
  // token is reused until 3540 s, so 3539 still returns it and 3541 renews it.
  seconds = 3539;
  expect(await auth().getAccessToken()).toBe(first);
  expect(countTokenRequests()).toBe(1);

  seconds = 3541;
  // The second call finds the renewal already running and waits for it, so the server sees only
  // one more request.
  const [second, third] = await act(() => Promise.all([auth().getAccessToken(), auth().getAccessToken()]));
  expect(second).not.toBe(first);
  expect(third).toBe(second);
  expect(countTokenRequests()).toBe(2);
});

test('keeps the stored sign-in token if the first attempt to renew it gets no response', async () => {
  (await startSignedIn()).unmount();
  sandbox.control.fault({ path: '/api/identity/token', kind: 'drop' });
  const { auth } = await start();
  expect(auth().isAuthenticated).toBe(false);
  // A lost response is not a `SignInRefusedError`, so the session keeps the refresh token and lets
  // the next token call try again.
  expect(await secureStorage.get('token')).toBeTruthy();

  expect(await act(() => auth().getAccessToken())).toBeTruthy();
  expect(auth().isAuthenticated).toBe(true);
});

test.each([
  ['stored unencrypted by an earlier version', () => undefined],
  ['secure storage is full', () => keyStore.mockRejectedValueOnce(new Error('full'))],
])('removes the stored sign-in token if the server rejects it (%s)', async (_name, prepare) => {
  prepare();
  // Mounting tries to move this token to the secure storage. If that write fails, the plain copy
  // stays, so a rejection has to clear both places.
  await storage.set('token', 'old');
  const { auth } = await start();
  expect(auth().isAuthenticated).toBe(false);
  expect([await storage.get('token'), await secureStorage.get('token')]).toEqual([undefined, undefined]);
  await expect(auth().getAccessToken()).rejects.toThrow('Credentials not available!');
});

test('forgets all tokens on sign-out, even if a renewal completes afterwards', async () => {
  const { auth } = await startSignedIn();
  // Past the expiry at 3540 s, so the next token call starts a renewal.
  seconds = 4000;
  sandbox.control.fault({ path: '/api/identity/token', kind: 'slow', ms: 300 });
  mockBrowser = async (address) => address;
  await act(async () => {
    // The renewal must start before the sign-out, so that it carries the earlier session count.
    // Its late result is then discarded, which leaves no credentials to return.
    const late = expect(auth().getAccessToken()).rejects.toThrow('Credentials not available!');
    await auth().logout();
    await late;
  });
  expect(auth()).toMatchObject({ isLoading: false, isAuthenticated: false });
  expect(await secureStorage.get('token')).toBeUndefined();
});

test('throws an error if the user cancels the sign-in', async () => {
  const { auth } = await start();
  mockBrowser = (address) => submitSignInPage(address, 'no');
  await act(() => expect(auth().login()).rejects.toThrow('access_denied'));
  // `login` updates the state before it rethrows the error, so loading has already ended here.
  expect(auth()).toMatchObject({ isLoading: false, isAuthenticated: false });
});
