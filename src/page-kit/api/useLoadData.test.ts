import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useLoadData } from './useLoadData';

test('clears the loaded data immediately when the account changes', async () => {
  const load = jest.fn(async (id: string) => `data of ${id}`);
  const { result, rerender } = renderHook((id: string) => useLoadData(() => load(id), [id]), { initialProps: 'a' });
  expect(result.current).toMatchObject({ data: undefined, failed: false });
  await waitFor(() => expect(result.current.data).toBe('data of a'));

  load.mockRejectedValueOnce(new Error('away'));
  rerender('b');
  expect(result.current).toMatchObject({ data: undefined, failed: false });
  await waitFor(() => expect(result.current.failed).toBe(true));
  act(result.current.retry);
  await waitFor(() => expect(result.current).toMatchObject({ data: 'data of b', failed: false }));
});

test('reloads the data with each retry, even if the retry function is from an earlier render', async () => {
  let reads = 0;
  const { result } = renderHook(() => useLoadData(async () => ++reads, []));
  await waitFor(() => expect(result.current.data).toBe(1));
  const { retry } = result.current;
  act(retry);
  await waitFor(() => expect(result.current.data).toBe(2));
  act(retry);
  await waitFor(() => expect(result.current.data).toBe(3));
});
