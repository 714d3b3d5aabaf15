/*
 * Checks how gradual rollouts are decided and loaded, how a division's configuration is adapted,
 * and how `useAsync` treats late results. The rollout tests go from the bare percentage check to
 * `useRollout` under `UserProvider` and `RolloutProvider`; both are needed, because the hook
 * reports that it is loading until the user and the experiments are there. Experiments and faults
 * are set before the hook is rendered, since the providers send their requests on mount.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { type HostType, isRolledOut, useAsync } from '~/page-kit';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { normaliseDivisionConfig } from './DivisionConfigProvider';
import { RolloutFeatures, RolloutProvider, useRollout } from './RolloutProvider';
import { UserProvider } from './UserProvider';

// The limit itself is included: 0.5 * 100 is exactly 50. In floating point, 0.07 * 100 is
// 7.000000000000001, slightly above 7, so that user is left out. A user without a segment is left
// out even at 100 percent.
test.each([
  ['0.5', 50, true],
  ['0.51', 50, false],
  ['0.07', 7, false],
  ['0', 0, true],
  ['1', 100, true],
  [undefined, 100, false],
])(
  'enables a feature only if the user is within the rollout (segment %s, rollout to %d percent)',
  (segment, percentage, isOn) => {
    expect(isRolledOut({ isEnabled: true, percentage }, segment)).toBe(isOn);
    expect(isRolledOut({ isEnabled: false, percentage }, segment)).toBe(false);
  },
);

test("enables features that are rolled out to the user's division", async () => {
  const { control, Wrapper } = await setUpFundingTest({ division: 1 });
  const only = (division: number) => ({ divisions: { [division]: { isEnabled: true, percentage: 42 } } });
  control.funding({ experiments: { demo: only(1), funding: { cryptoDeposit: { divisions: null }, fullRollout: {} } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Wrapper>
      <UserProvider>
        <RolloutProvider>{children}</RolloutProvider>
      </UserProvider>
    </Wrapper>
  );
  const { result } = renderHook(useRollout, { wrapper });
  // On the first render, the user and the experiments are both null, so `shouldEnable` answers
  // false instead of throwing.
  expect(result.current).toMatchObject({ isConfigLoading: true });
  expect(result.current.shouldEnable(RolloutFeatures.Demo)).toBe(false);
  await waitFor(() => expect(result.current.isConfigLoading).toBe(false));
  // The two crypto features at the end aren't among the overrides above. They come from the
  // set-up's own experiments, with which the overrides are merged. The order is that of
  // `RolloutFeatures`.
  expect(Object.values(RolloutFeatures).filter(result.current.shouldEnable)).toEqual([
    RolloutFeatures.Demo,
    RolloutFeatures.CryptoWithdrawal,
    RolloutFeatures.CryptoTransfer,
  ]);
});

// The last column is the number of enabled features, and 0 also marks the permanent error, for
// which there is no failed state to wait for.
test.each([
  ['503 response', { status: 503, times: 2 }, 1],
  ['401 response', { status: 401, times: 2 }, 1],
  ['404 response', { status: 404, times: 99 }, 0],
])('after a %s, requests the enabled features again unless the error is permanent', async (_name, fault, features) => {
  const { control, forward, Wrapper } = await setUpFundingTest({ division: 1, hostType: 'portal' });
  control.funding({ experiments: { demo: { divisions: { 1: { isEnabled: true, percentage: 100 } } } } });
  control.fault({ path: '*/experiments-config', kind: 'status', ...fault });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Wrapper>
      <UserProvider>
        <RolloutProvider>{children}</RolloutProvider>
      </UserProvider>
    </Wrapper>
  );
  const { result } = renderHook(useRollout, { wrapper });
  if (features) {
    // A temporary failure leaves `experiments` null, so the rollouts count as loading while
    // `hasFailed` is already true.
    await waitFor(() => expect(result.current).toMatchObject({ hasFailed: true, isConfigLoading: true }));
    // Two requests fail, so it takes two delays until the third one succeeds.
    await forward(10_000);
    await forward(10_000);
  }
  await waitFor(() => expect(result.current.isConfigLoading).toBe(false));
  expect([RolloutFeatures.Demo].filter(result.current.shouldEnable)).toHaveLength(features);
});

const ach = (instantAchCreditAllowance?: string, isInstantAchEnabled = true) => ({
  paymentMethods: { ach: { isInstantAchEnabled, instantAchCreditAllowance } },
});

// A missing allowance becomes 0. With instant ACH disabled, '5' remains a string, so
// `isInstantAchEnabled` has to be checked before calculating with the allowance.
test.each<[string, Parameters<typeof normaliseDivisionConfig>[0], HostType, object]>([
  ['the allowance is sent as text', ach('250.50'), 'phone', { instantAchCreditAllowance: 250.5 }],
  ['the allowance is missing', ach(), 'phone', { instantAchCreditAllowance: 0 }],
  ['instant ACH is disabled', ach('5', false), 'phone', { instantAchCreditAllowance: '5' }],
])('reads how much instant credit is allowed for ACH deposits if %s', (_name, config, hostType, expected) =>
  expect(normaliseDivisionConfig(config, hostType).paymentMethods?.ach).toMatchObject(expected),
);

// The division's setting is true in all three cases, so the host type alone decides.
test('allows the one-step layout for deposits only in the portal', () => {
  const oneStep = (hostType: HostType) =>
    normaliseDivisionConfig({ oneStepDepositFlow: true }, hostType).oneStepDepositFlow;
  expect([oneStep('phone'), oneStep('webView'), oneStep('portal')]).toEqual([false, false, true]);
});

test('ignores the result of an outdated request', async () => {
  const resolvers: ((value: string) => void)[] = [];
  const load = () => new Promise<string>((resolve) => resolvers.push(resolve));
  const [onSuccess, onFailure] = [jest.fn(), jest.fn()];
  const { rerender } = renderHook((run: number) => useAsync(load, onSuccess, onFailure, [run]), {
    initialProps: 0,
  });
  // The new dependency starts a second request while the first is still pending.
  rerender(1);
  resolvers[0]?.('former');
  // The mock starts to throw only now. This also shows that an error thrown by the success
  // callback reaches the failure callback.
  onSuccess.mockImplementation(() => {
    throw new Error('unusable');
  });
  resolvers[1]?.('latest');
  await waitFor(() => expect(onFailure).toHaveBeenCalledWith(new Error('unusable')));
  expect(onSuccess.mock.calls).toEqual([['latest']]);
});
