import { act, renderHook, screen } from '@testing-library/react-native';
import { OverlayProvider, useOverlay } from './OverlayProvider';

const isOverlayRendered = () => screen.queryByTestId('overlay', { includeHiddenElements: true }) !== null;
const advanceTime = (ms: number) =>
  act(() => {
    jest.advanceTimersByTime(ms);
  });

test('keeps the page dimmed until the overlay has faded out', () => {
  jest.useFakeTimers();
  const overlay = renderHook(useOverlay, { wrapper: OverlayProvider }).result;
  // Initially closed menus hide the overlay on mount. It must not appear then.
  act(() => overlay.current.hideOverlay());
  expect([isOverlayRendered(), overlay.current.animationInProgress]).toEqual([false, undefined]);
  act(() => overlay.current.showOverlay());
  expect([isOverlayRendered(), overlay.current.animationInProgress]).toEqual([true, true]);
  advanceTime(200);
  act(() => overlay.current.hideOverlay());
  advanceTime(150);
  act(() => overlay.current.showOverlay());
  advanceTime(100);
  expect([isOverlayRendered(), overlay.current.animationInProgress]).toEqual([true, true]);
  act(() => overlay.current.hideOverlay());
  advanceTime(200);
  expect([isOverlayRendered(), overlay.current.animationInProgress]).toEqual([false, false]);
});
