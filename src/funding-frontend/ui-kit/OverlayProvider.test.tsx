import { act, renderHook, screen } from '@testing-library/react-native';
import { OverlayProvider, useOverlay } from './OverlayProvider';

const isDrawn = () => screen.queryByTestId('overlay', { includeHiddenElements: true }) !== null;
const pass = (ms: number) =>
  act(() => {
    jest.advanceTimersByTime(ms);
  });

test('the page stays dimmed until the fade-out has ended, and a new wish takes over from the old one', () => {
  jest.useFakeTimers();
  const overlay = renderHook(useOverlay, { wrapper: OverlayProvider }).result;
  // As a menu does that appears closed: nothing lies over the page even for a moment.
  act(() => overlay.current.hideOverlay());
  expect([isDrawn(), overlay.current.animationInProgress]).toEqual([false, undefined]);
  act(() => overlay.current.showOverlay());
  expect([isDrawn(), overlay.current.animationInProgress]).toEqual([true, true]);
  pass(200);
  act(() => overlay.current.hideOverlay());
  pass(150);
  act(() => overlay.current.showOverlay());
  pass(100);
  expect([isDrawn(), overlay.current.animationInProgress]).toEqual([true, true]);
  act(() => overlay.current.hideOverlay());
  pass(200);
  expect([isDrawn(), overlay.current.animationInProgress]).toEqual([false, false]);
});
