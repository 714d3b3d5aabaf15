import { renderHook } from '@testing-library/react-native';
import { useLoader, useLoaderState } from './loaders';

test('reports that the app is loading while at least one component is loading', () => {
  const state = renderHook(useLoaderState).result;
  const first = renderHook(useLoader, { initialProps: true });
  const second = renderHook(useLoader, { initialProps: true });
  first.rerender(false);
  expect(state.current.isLoading).toBe(true);
  second.unmount();
  expect(state.current.isLoading).toBe(false);
});
