import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { installFakeBridge } from '../fakeBridge';
import { StoreProvider } from '../store';
import { AuthWrapper, useAuth } from './index';

const wrapper = ({ children }: { children: ReactNode }) => (
  <StoreProvider>
    <AuthWrapper>{children}</AuthWrapper>
  </StoreProvider>
);

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const answer = (payload?: object) => ({ type: 'AUTH_RESPONSE', payload });

async function openScreens() {
  const host = installFakeBridge();
  const first = renderHook(useAuth, { wrapper });
  const second = renderHook(useAuth, { wrapper });
  await pass(100);
  return { host, first: first.result.current, second: second.result.current, requests: () => host.sent.length };
}

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

test('one answer settles the calls of all screens; a silent host leaves the last token until the user signs out', async () => {
  const { host, first, second, requests } = await openScreens();

  const burst = [first.getAccessToken(), second.getAccessToken(), second.getIdTokenClaims(), first.getAccessToken()];
  expect(host.sent).toEqual([{ type: 'AUTH_REQUEST' }]);
  host.send(answer({ accessToken: 'A1', idTokenClaims: { sub: '7' } }));
  expect(await Promise.all(burst)).toEqual(['A1', 'A1', { sub: '7' }, 'A1']);

  const start = Date.now();
  const settled: string[] = [];
  for (const ms of [0, 3000, 3000]) {
    await pass(ms);
    void first.getAccessToken().then((token) => settled.push(`${token} at ${Date.now() - start}`));
    settled.push(`${requests() - 1} sent`);
  }
  await pass(6000);
  expect(settled).toEqual(['1 sent', '1 sent', 'A1 at 5000', '2 sent', 'A1 at 8000', 'A1 at 11000']);

  void second.logout();
  expect(host.sent.at(-1)).toEqual({ type: 'LOGOUT' });
  const afterwards = first.getAccessToken();
  await pass(5000);
  expect(await afterwards).toBeUndefined();
});

test('an answer without a payload ends the waiting at once', async () => {
  const { host, first } = await openScreens();
  const calls = [first.getAccessToken(), first.getIdTokenClaims()];
  host.send(answer());
  expect(await Promise.all(calls)).toEqual([undefined, undefined]);
});

test('the answer to a request from before the sign-out serves nobody', async () => {
  const { host, first, requests } = await openScreens();
  const former = first.getAccessToken();
  void first.logout();
  expect(await former).toBeUndefined();

  const next = first.getAccessToken();
  host.send(answer({ accessToken: 'former' }));
  expect(requests()).toBe(3);
  host.send(answer({ accessToken: 'next' }));
  expect(await next).toBe('next');
});
