/*
 * Tests event names and the tracking functions against a simulated back end and clock.
 * `openAnalytics` mounts the providers in the order that performance tracking needs, and the tests
 * then inspect the requests to the tracking endpoint.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { storage } from '~/platform/storage';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { AnalyticsProvider, useAnalytics } from './AnalyticsProvider';
import { events } from './events';
import { PerformanceMetricsProvider } from './PerformanceMetricsProvider';

const getTrackedEvents = (calls: { body?: unknown }[]) =>
  calls.map(({ body }) => body as { event: string; properties: object });

test('keeps the names of analytics events that the back ends expect', () => {
  const names = Object.values(events);
  const count = (kind: string) => names.filter((name) => name.startsWith(`[FF] ${kind} | `)).length;
  // 88 views and 85 actions add up to all 173 names, so a name with neither prefix would make the
  // test fail.
  expect([names.length, count('View'), count('Action')]).toEqual([173, 88, 85]);
  expect(events.UNEXPECTED_ERROR).toBe('[FF] View | unexpected error');
  // The spelling is part of the expected event name, so correcting it in `events` would break this
  // check.
  expect(events.WITHDRAWAL_NUVEI_SELECTED).toBe('[FF] Action | select wtihdrawal nuvei');
});

async function openAnalytics() {
  const funding = await setUpFundingTest({ fund: 'demo' });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <funding.Wrapper>
      <PerformanceMetricsProvider>
        <AnalyticsProvider enabled>{children}</AnalyticsProvider>
      </PerformanceMetricsProvider>
    </funding.Wrapper>
  );
  const { result } = renderHook(useAnalytics, { wrapper });
  // `analytics` is a function so that each call reads the latest render. After the start time is
  // cleared, an object that was saved earlier would still hold the old `trackPerformance`.
  return { ...funding, analytics: () => result.current };
}

test('adds the device ID to each analytics event', async () => {
  const { control, forward, analytics } = await openAnalytics();
  // `appEnv: 'x'` checks that the caller can't override the common properties: the event must
  // report `demo`.
  await analytics().track('one', undefined, { appEnv: 'x', page: 1 });
  await forward(700);
  await analytics().trackPerformance('two');
  await forward(500);
  await analytics().trackPerformance('three');
  const [one, two, three] = getTrackedEvents(control.calls('*/tracking'));
  // The second event cleared the start time, so the third sends no request, although another 500
  // ms have passed.
  expect(three).toBeUndefined();
  const deviceId = await storage.get('funding@devide_id');
  expect(one?.properties).toEqual({ appEnv: 'demo', deviceId, page: 1 });
  expect(two?.properties).toEqual({ appEnv: 'demo', deviceId, loadingTime: 700 });
});

test('waits no longer than one second for an analytics request', async () => {
  const { control, forward, analytics } = await openAnalytics();
  const callback = jest.fn();
  control.fault({ path: '*/tracking', kind: 'slow', ms: 5000 });
  const sent = analytics().track('slow', callback);
  // Wait until the request has been sent before advancing the clock, because the device ID is read
  // first.
  await waitFor(() => expect(control.calls('*/tracking')).toHaveLength(1));
  expect(callback).not.toHaveBeenCalled();
  await forward(1000);
  expect(callback).toHaveBeenCalledTimes(1);
  await forward(4000);
  await sent;
  expect(callback).toHaveBeenCalledTimes(1);

  // If storage can't be read, the callback must still run, which raises its count from 1 to 2.
  const read = jest.spyOn(storage, 'get').mockRejectedValue(new Error('full'));
  await analytics().track('lost', callback);
  read.mockRestore();
  expect(callback).toHaveBeenCalledTimes(2);
});
