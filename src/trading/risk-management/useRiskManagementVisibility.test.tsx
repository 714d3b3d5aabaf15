/*
 * Checks which source decides whether the panel is visible: the user's choice, existing levels or
 * the stored record. A mock replaces the storage and holds each read until the test resolves it,
 * so a test controls whether the choice or the stored record comes first. The mock is shared, and
 * `renderVisibility` sets its record anew before rendering.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useRiskManagementVisibility } from './useRiskManagementVisibility';

/** Device storage that doesn't respond until the test calls `resolve`. */
const mockStorage = { record: { isHidden: true }, resolve: () => undefined as void };
// Jest moves this call above the imports. The factory may refer to `mockStorage` because of its
// `mock` prefix, and reads it only when the hook loads or stores.
jest.mock('../data/storage/useAsyncStorage', () => ({
  useAsyncStorage: () => [
    () => {
      // Captured when the read starts, so a choice stored meanwhile doesn't alter what the pending
      // read returns. The test of an older choice loading later depends on this.
      const { record } = mockStorage;
      return new Promise((resolve) => (mockStorage.resolve = () => resolve(record)));
    },
    async (record: { isHidden: boolean }) => void (mockStorage.record = record),
  ],
}));

function renderVisibility(hasLevels: boolean, isHidden: boolean) {
  mockStorage.record = { isHidden };
  const { result, rerender } = renderHook(
    (isRiskManagementEnabled: boolean) => useRiskManagementVisibility({ isRiskManagementEnabled }),
    { initialProps: hasLevels },
  );
  const isVisible = async () => {
    await act(async () => mockStorage.resolve());
    return result.current.riskManagementVisiblity;
  };
  return {
    rerender,
    isVisible,
    choose: (next: boolean) => act(() => result.current.setRiskManagementVisibility(next)),
  };
}

test.each([true, false])(
  'restores the stored visibility of the risk management panel (hidden: %s)',
  async (isHidden) => {
    expect(await renderVisibility(false, isHidden).isVisible()).toBe(!isHidden);
  },
);

test("keeps the user's choice to show the risk management panel when an older choice is loaded later", async () => {
  const { choose, isVisible } = renderVisibility(false, true);
  choose(true);
  expect(await isVisible()).toBe(true);
  expect(mockStorage.record).toEqual({ isHidden: false });
});

test('expands the risk management panel if there is a take profit or stop loss', async () => {
  const { isVisible, rerender } = renderVisibility(true, true);
  expect(await isVisible()).toBe(true);
  // The record says hidden and the levels are gone, but the hook remembers that there were some.
  rerender(false);
  expect(await isVisible()).toBe(true);
});
