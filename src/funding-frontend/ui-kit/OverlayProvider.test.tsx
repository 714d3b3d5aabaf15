import { act, renderHook, screen } from '@testing-library/react-native';
import { OverlayProvider, useOverlay } from './OverlayProvider';

const isOverlayRendered = () => screen.queryByTestId('overlay', { includeHiddenElements: true }) !== null;
const advanceTime = (ms: number) =>
  act(() => {
    jest.advanceTimersByTime(ms);
  });

test('the page stays dimmed until the fade-out has ended, and a new wish takes over from the old one', () => {
  jest.useFakeTimers();
  const overlay = renderHook(useOverlay, { wrapper: OverlayProvider }).result;
  // As a menu does that appears closed: nothing lies over the page even for a moment.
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
