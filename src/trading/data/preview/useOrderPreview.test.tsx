/*
 * Types an amount in three steps under a controlled clock and checks that a single preview request
 * goes out, for the last amount. It then clears the amount and expects the margin to disappear.
 */
import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { OrderType, Side } from '~/design-system';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useAccount } from '../account/AccountProvider';
import { useOrderPreview } from './useOrderPreview';

test('requests the required margin of an order only after the user has stopped typing', async () => {
  const { clock, control, forward, render, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    const [value, setValue] = useState<number>();
    const preview = useOrderPreview({
      symbol: 'AAPL_CFD.US',
      value,
      selectedSide: Side.Buy,
      orderType: OrderType.Market,
      instrumentFillTypes: ['FOK'],
      takeProfitEnabled: false,
      stopLossEnabled: false,
    });
    return { ...preview, setValue, account: useAccount() };
  });
  // Without an account the query is skipped, so typing starts only once there is one.
  await waitFor(() => expect(result.current.account.id).toBeTruthy());

  const start = clock.now();
  // The amounts are set at 0, 100 and 200 ms. Each change restarts the 400 ms delay, so the
  // request for 120 leaves at 200 + 400 = 600 ms.
  for (const value of [1, 12, 120]) {
    act(() => result.current.setValue(value));
    await waitFor(() => expect(result.current.isPending).toBe(true));
    if (value < 120) await forward(100, 100);
  }
  await forward(500, 100);
  await waitFor(() => expect(result.current.isPending).toBe(false));
  const previewRequests = control
    .calls('/api/gateway/*/preview')
    .map(({ at, body }) => [at - start, (body as { quantity: number }).quantity]);
  expect(previewRequests).toEqual([[600, 120]]);
  expect(result.current.marginRequired).toBeGreaterThan(0);

  // An empty amount makes the input incomplete, which hides the old margin without starting a new
  // wait.
  act(() => result.current.setValue(undefined));
  await waitFor(() => expect(result.current.marginRequired).toBeUndefined());
  expect(result.current.isPending).toBe(false);
});
