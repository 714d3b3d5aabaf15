/*
 * Runs the hook on fake timers, so that the end of its 500 ms interval can be checked to the
 * millisecond.
 */
import { renderHook } from '@testing-library/react-native';
import { useThrottledCallback } from './useThrottledCallback';

jest.useFakeTimers();

test('a throttled callback reports the first value immediately, and the last one after the interval', () => {
  const report = jest.fn();
  const { result } = renderHook(() => useThrottledCallback<number>(500, report));
  for (const value of [1, 2, 3]) {
    result.current(value);
    jest.advanceTimersByTime(100);
  }
  // The loop ends at 300 ms, so this stops at 499 ms.
  jest.advanceTimersByTime(199);
  expect(report.mock.calls).toEqual([[1]]);
  jest.advanceTimersByTime(1);
  expect(report.mock.calls).toEqual([[1], [3]]);
});
