import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useLoadData } from './useLoadData';

test('what was read for another account is gone at once, and a failure can be tried again', async () => {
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

test('each retry reads again, also one that was handed out before another', async () => {
  let reads = 0;
  const { result } = renderHook(() => useLoadData(async () => ++reads, []));
  await waitFor(() => expect(result.current.data).toBe(1));
  const { retry } = result.current;
  act(retry);
  await waitFor(() => expect(result.current.data).toBe(2));
  act(retry);
  await waitFor(() => expect(result.current.data).toBe(3));
});
