/*
 * Tests the overflow button, its list and automatic scrolling. No real layout happens in these
 * tests, so `show` fires the layout events itself, and the widths it passes decide whether the
 * tabs overflow. It returns the mocks and an `update` function that renders the same tabs again
 * with changed props.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Locale, PembloProvider, Tabs, TabState, TabsVariant, Theme } from '../..';
import { PembloProvider as OlderPembloProvider } from '../../older';
import { type TabsProps } from './Tabs';

/**
 * `x` can stay 0 for every tab, because `Tabs` adds up widths and doesn't read positions.
 */
const layout = (width: number) => ({ nativeEvent: { layout: { x: 0, width, height: 40 } } });

/** Renders four tabs of equal width in a scroll area of 352 px. */
function show(tabWidth: number, props: Partial<TabsProps> = {}, isOlder = false) {
  const Provider = isOlder ? OlderPembloProvider : PembloProvider;
  const onChange = jest.fn();
  const tabs = ['Forex', 'Indices', 'Shares', 'Crypto'].map((label) => ({ label }));
  const createTabs = (changedProps: Partial<TabsProps> = {}) => (
    <Provider theme={Theme.Dark} locale={Locale.en}>
      <Tabs tabs={tabs} onChange={onChange} variant={TabsVariant.Web} {...props} {...changedProps} />
    </Provider>
  );
  const { rerender } = render(createTabs());
  const scrollView = screen.UNSAFE_getByType(ScrollView);
  // Replaces nothing in `Tabs`, but records the calls it makes through its ref to this instance.
  const scrollTo = jest.spyOn(scrollView.instance, 'scrollTo');
  // The button depends on the width of every tab and of the scroll area, so all five layout events
  // are needed.
  for (const { label } of tabs) fireEvent(screen.getByText(label), 'layout', layout(tabWidth));
  fireEvent(scrollView, 'layout', layout(352));
  return { onChange, scrollTo, update: (changedProps: Partial<TabsProps>) => rerender(createTabs(changedProps)) };
}

const queryMoreButton = () => screen.queryByRole('button', { name: 'Show more' });

// The four tabs need 320, 352 or 400 px of the 352 px. An exact fit of 4 × 88 px already counts as
// an overflow.
test.each<[string, boolean, number, Partial<TabsProps>, boolean]>([
  ['with enough space for all tabs', false, 80, {}, false],
  ['whose tabs fit exactly', true, 88, {}, false],
  ['whose tabs overflow', true, 100, {}, false],
  ['in the mobile variant', false, 100, { variant: TabsVariant.Mobile }, false],
  ['with stretched tabs', false, 100, { stretched: true }, false],
  ['in the older design, which ignores stretching', true, 100, { stretched: true }, true],
])('shows a "more" button only where it is needed in a tab bar %s', (_, hasButton, width, props, isOlder) => {
  show(width, props, isOlder);
  expect(!!queryMoreButton()).toBe(hasButton);
});

test('the "more" button of a tab bar lists all tabs', async () => {
  const tabs = [
    { label: 'Forex' },
    { label: 'Indices', state: TabState.Disabled },
    { label: 'Shares' },
    { label: 'ETF' },
  ];
  const { onChange } = show(100);
  // The new tabs have the same indices and therefore the same keys, so the measured widths of 100
  // px remain and no layout events are needed.
  screen.rerender(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Tabs tabs={tabs} onChange={onChange} variant={TabsVariant.Web} />
    </PembloProvider>,
  );
  await userEvent.press(screen.getByRole('button', { name: 'Indices' }));
  await userEvent.press(screen.getByRole('button', { name: 'Show more' }));
  expect(screen.getAllByRole('option')).toHaveLength(4);
  // The disabled tab must be inert in the list as well as in the bar.
  await userEvent.press(screen.getByRole('option', { name: 'Indices' }));
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.press(screen.getByRole('option', { name: 'ETF' }));
  // The list reports the position among all tabs, which is 3 for the last one.
  expect(onChange.mock.calls).toEqual([[3]]);
});

test('scrolls to the selected tab unless it is fully visible', () => {
  const { scrollTo, update } = show(100);
  // The third tab spans 200 to 300 px, inside the visible 352 px.
  act(() => update({ selected: 2 }));
  expect(scrollTo).not.toHaveBeenCalled();
  // The fourth tab spans 300 to 400 px and is cut off at 352 px, so its start is scrolled to the
  // left edge.
  act(() => update({ selected: 3 }));
  expect(scrollTo.mock.calls).toEqual([[{ x: 300 }]]);
});
