/*
 * Covers when the application status is requested again, first as a plain rule and then through
 * the provider with simulated time. The provider cases count calls to the status endpoint, so an
 * extra or a skipped poll fails them. They also fix what consumers see after a failed request and
 * in the demo environment: `emptyFunnelStatus`.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setUpHubTest } from '../../../../test/setUpHubTest';
import { onboardingChangeEvent } from '../core/onboardingChangeEvent';
import { emptyFunnelStatus, type FunnelStatus } from './FunnelStatus';
import { useFunnelStatusContext } from './FunnelStatusProvider';
import { shouldPollFunnelStatus } from './shouldPollFunnelStatus';

// Either a `w8w9Status` or a `dataUserType` is enough to keep polling, unless trading is enabled
// or the interview is invalid. With both null there is no application to wait for.
test.each<[FunnelStatus | null, boolean]>([
  [null, true],
  [{ cryptoFunnel: 'PENDING' }, true],
  [{ cryptoFunnel: 'APPROVED', cfdFunnel: null }, false],
  [{ cfdFunnel: { sharesTradingEnabled: false, w8w9Status: 'interviewinqueue' } }, true],
  [{ cfdFunnel: { sharesTradingEnabled: false, w8w9Status: null, dataUserType: 'x' } }, true],
  [{ cfdFunnel: { sharesTradingEnabled: false, w8w9Status: 'interviewinvalid', dataUserType: 'x' } }, false],
  [{ cfdFunnel: { sharesTradingEnabled: false, w8w9Status: null, dataUserType: null } }, false],
  [{ cfdFunnel: { sharesTradingEnabled: true, w8w9Status: 'interviewstarted' } }, false],
])('polls only while the application status can change without the user (%j: %s)', (status, shouldPoll) =>
  expect(shouldPollFunnelStatus(status)).toBe(shouldPoll),
);

test('polls the application status while an application is pending', async () => {
  const { control, forward, getHubCalls, renderHook } = await setUpHubTest({ scene: 'no-crypto' });
  const getRequestCount = () => getHubCalls('v1/funnelStatus').length;
  const { result } = renderHook(useFunnelStatusContext);
  await waitFor(() => expect(result.current[0]?.cryptoFunnel).toBe('NOTFOUND'));
  await forward(60_000, 10_000);
  // `NOTFOUND` without a share trading application is final, so a minute later there is still just
  // the initial request.
  expect(getRequestCount()).toBe(1);

  control.funnel({ cryptoFunnel: 'PENDING' });
  act(() => onboardingChangeEvent.emit());
  await waitFor(() => expect(result.current[0]?.cryptoFunnel).toBe('PENDING'));
  // A failed poll must not end the polling, or the later approval would go unnoticed.
  control.fault({ path: '*/funnelStatus', kind: 'status', status: 500 });
  await forward(30_000, 10_000);
  await waitFor(() => expect(result.current[0]).toEqual(emptyFunnelStatus));
  control.funnel({ cryptoFunnel: 'APPROVED' });
  await forward(30_000, 10_000);
  await waitFor(() => expect(result.current[0]?.cryptoFunnel).toBe('APPROVED'));
  await forward(60_000, 10_000);
  // The four requests are the initial load, the refresh after the event, the failed poll and the
  // poll that returns `APPROVED`.
  expect(getRequestCount()).toBe(4);
});

test('does not request the application status for demo accounts', async () => {
  const { getHubCalls, renderHook } = await setUpHubTest({ appEnv: 'demo' });
  const { result } = renderHook(useFunnelStatusContext);
  // Waiting for the settled status first keeps the check below from passing merely because nothing
  // has run yet.
  await waitFor(() => expect(result.current[0]).toEqual(emptyFunnelStatus));
  expect(getHubCalls('v1/funnelStatus')).toEqual([]);
});
