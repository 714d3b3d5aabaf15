/*
 * Checks that a scan sent through the provider's listener slot reaches the hook as a new object
 * each time, and that a result doesn't outlive the page that received it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { type DispatchListenerRef } from '~/app-shell/host-messages';
import { HalvixProvider } from '../core/bootstrap/HalvixProvider';
import { useHostCardScanResult } from './useHostCardScanResult';

test('reports each card scan, even if its result is the same as before', async () => {
  const slot: DispatchListenerRef = { current: undefined };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <HalvixProvider appEnv="live" dispatchListenerRef={slot}>
      {children}
    </HalvixProvider>
  );
  const scan = (payload: object) => act(async () => slot.current?.({ type: 'CARD_SCAN_FINISHED', payload }));
  const { result, unmount } = renderHook(useHostCardScanResult, { wrapper });
  const payload = { status: 'unconfirmed' };
  await scan(payload);
  const first = result.current.cardScanResult;
  await scan(payload);
  expect(result.current.cardScanResult).toEqual(payload);
  // Both scans send the same payload object, so only a copy made for each event can differ in
  // identity.
  expect(result.current.cardScanResult).not.toBe(first);
  unmount();
  // No hook is mounted at this point, so one mounted afterwards has to start without a result.
  await scan({ status: 'confirmed' });
  expect(renderHook(useHostCardScanResult, { wrapper }).result.current).toEqual({ cardScanResult: undefined });
});
