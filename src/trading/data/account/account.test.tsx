import { startTradingData } from '../../../../test/tradingData';
import { useAccount } from './AccountProvider';
import { useAccountUpdate } from './useAccountUpdate';
import { useUserExtendedQuery } from './useUserExtendedQuery';

const user = '/api/gateway/v4/user';

test('an unreachable gateway is tried for 21 seconds', async () => {
  const { control, clock, forward, render, waitFor } = await startTradingData();
  control.fault({ path: user, kind: 'drop', times: 7 });
  const start = clock.now();
  const { result } = render(() => useUserExtendedQuery());
  for (let tries = 1; tries <= 7; tries += 1) {
    await waitFor(() => expect(result.current.failureCount).toBe(tries));
    await forward(3000);
  }
  await waitFor(() => expect(result.current.data?.email).toContain('@'));
  expect(control.calls(user).map(({ at }) => at - start)).toEqual([
    0, 3000, 6000, 9000, 12_000, 15_000, 18_000, 21_000,
  ]);
});

test('a failing server gets fewer tries, those before it counted', async () => {
  const { control, forward, render, waitFor } = await startTradingData();
  control.fault({ path: user, kind: 'drop', times: 4 });
  control.fault({ path: user, kind: 'status', status: 500, times: 9 });
  const { result } = render(() => useUserExtendedQuery());
  for (let tries = 1; tries <= 4; tries += 1) {
    await waitFor(() => expect(result.current.failureCount).toBe(tries));
    await forward(3000);
  }
  await waitFor(() => expect(result.current.isError).toBe(true));
  await forward(6000);
  expect(control.calls(user)).toHaveLength(5);
});

test('nothing of the former account is left when another one is selected', async () => {
  const { control, named, render, select, waitFor } = await startTradingData();
  select(named('Live EUR, close only'));
  const { result } = render(() => ({ account: useAccount(), live: useAccountUpdate() }));
  await waitFor(() => expect(result.current.account.closeOnly).toBe(true));
  await waitFor(() => expect(result.current.live.balance).toBeGreaterThan(0));

  select(named('Practice USD'));
  await waitFor(() => expect(result.current.account.currency).toBe('USD'));
  expect(result.current.account.closeOnly).toBeFalsy();

  select({ ...named('Practice USD'), id: 'unlisted' });
  await waitFor(() => expect(result.current.account).toEqual({ isLiveAccount: false }));
  expect(result.current.live.balance).toBeUndefined();
  expect(control.calls().filter(({ path }) => /unlisted|undefined/.test(path))).toEqual([]);
});
