/*
 * Simulates swiping by firing layout and scroll events, then checks which pages are mounted and
 * what is reported to the parent.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { TabsView } from '../..';

/** Renders three pages of 400 px each. */
function show() {
  const [onPageChange, onPageScroll] = [jest.fn(), jest.fn()];
  const createView = (activePage: number) => (
    <TabsView activePage={activePage} onPageChange={onPageChange} onPageScroll={onPageScroll}>
      <Text>Trades</Text>
      <Text>Orders</Text>
      <Text>History</Text>
    </TabsView>
  );
  const { rerender } = render(createView(0));
  const view = screen.UNSAFE_getByType(ScrollView);
  // Scroll events are ignored until the view has a width, so this must come first.
  fireEvent(view, 'layout', { nativeEvent: { layout: { width: 400 } } });
  const scroll = (x: number) => fireEvent.scroll(view, { nativeEvent: { contentOffset: { x } } });
  return { onPageChange, onPageScroll, scroll, setActivePage: (page: number) => rerender(createView(page)) };
}

/**
 * Includes hidden elements, because inactive pages are mounted but inert.
 */
const getRenderedPages = () =>
  screen.getAllByText(/./, { includeHiddenElements: true }).map(({ props }) => props.children);

test('does not report a tab change until the new tab is fully visible', () => {
  const { onPageChange, onPageScroll, scroll } = show();
  expect(getRenderedPages()).toEqual(['Trades']);
  // 100 of 400 px is position 0.25, which touches pages 0 and 1 and mounts both.
  scroll(100);
  expect(getRenderedPages()).toEqual(['Trades', 'Orders']);
  expect(onPageChange).not.toHaveBeenCalled();
  scroll(400);
  expect(onPageScroll.mock.calls).toEqual([[0.25], [0]]);
  expect(onPageChange.mock.calls).toEqual([[1]]);
});

test("scrolling to a new active tab doesn't report the tabs in between", () => {
  const { onPageChange, scroll, setActivePage } = show();
  // Sets page 2 as the target at 800 px. Passing page 1 at 400 px is therefore not reported, and
  // arriving at 800 px only clears the target.
  setActivePage(2);
  for (const x of [400, 800]) scroll(x);
  expect(onPageChange).not.toHaveBeenCalled();
  expect(screen.getByText('History')).toBeOnTheScreen();
});
