/*
 * Tests when tooltips appear and disappear, and where they are placed. The delay tests re-render
 * one tooltip with a changed `active` prop under fake timers. The phone test presses and touches
 * elements around a tooltip in a portal, with a simulated anchor position. The last test calls
 * `getBubblePosition` directly, so it needs no rendering.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import {
  Locale,
  TooltipPlacement,
  PembloProvider,
  Text,
  Theme,
  Tooltip,
  TooltipInPortal,
  type TooltipProps,
  TooltipType,
} from '../..';
import { getBubblePosition } from './getBubblePosition';

jest.useFakeTimers();
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * The given props come last, so a test can replace the delay of 125 ms.
 */
const createTooltip = (props: TooltipProps) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Tooltip type={TooltipType.Error} content="Too small" delay={125} {...props} />
  </PembloProvider>
);
const isTooltipShown = () => screen.queryByText('Too small') !== null;

test('a tooltip appears after its delay, unless its active prop becomes false in the meantime', () => {
  // Starts inactive, because a tooltip that is active from the start appears without a delay.
  const { rerender } = render(createTooltip({ active: false }));
  rerender(createTooltip({ active: true }));
  advanceTime(124);
  expect(isTooltipShown()).toBe(false);
  // Becomes inactive 1 ms before the delay ends, which has to cancel the pending appearance.
  rerender(createTooltip({ active: false }));
  advanceTime(1000);
  expect(isTooltipShown()).toBe(false);

  rerender(createTooltip({ active: true }));
  advanceTime(125);
  expect(isTooltipShown()).toBe(true);
  // The delay applies to hiding as well, so the tooltip stays for another 125 ms.
  rerender(createTooltip({ active: false }));
  advanceTime(124);
  expect(isTooltipShown()).toBe(true);
  advanceTime(1);
  expect(isTooltipShown()).toBe(false);
});

test.each<[string, TooltipProps, boolean]>([
  ['is active from the start', { active: true }, true],
  ['has no delay', { active: true, delay: 0 }, true],
  ['is inactive', { active: false, delay: 0 }, false],
])('shows or hides a tooltip immediately if it %s', (_, props, expected) => {
  render(createTooltip(props));
  expect(isTooltipShown()).toBe(expected);
});

test('on phones, pressing an element shows its tooltip until the next touch', async () => {
  // There is no real layout in the tests, so the measurement is simulated: the anchor covers 100
  // to 160 px horizontally and 100 to 120 px vertically.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((callback) => callback(100, 100, 60, 20));
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <TooltipInPortal type={TooltipType.Info} content="Fee: 2 EUR">
        <Text>100 EUR</Text>
      </TooltipInPortal>
      <Text>Elsewhere</Text>
    </PembloProvider>,
  );
  const anchor = screen.getByRole('button', { name: '100 EUR' });
  // Screen readers get the content as a hint on the anchor, even before the bubble opens.
  expect(screen.getByHintText('Fee: 2 EUR')).toBe(anchor);
  await userEvent.press(anchor);
  // The bubble appears asynchronously after the press, so the test has to wait for it.
  await screen.findByText('Fee: 2 EUR');
  await userEvent.press(anchor);
  expect(screen.queryByText('Fee: 2 EUR')).toBeNull();

  await userEvent.press(anchor);
  await screen.findByText('Fee: 2 EUR');
  // The touch at (10, 500) is outside the anchor, and has to close the tooltip without a complete
  // press.
  fireEvent(screen.getByText('Elsewhere'), 'touchStart', { nativeEvent: { pageX: 10, pageY: 500 } });
  expect(screen.queryByText('Fee: 2 EUR')).toBeNull();

  await userEvent.press(anchor);
  await screen.findByText('Fee: 2 EUR');
  // Simulates scrolling with a finger on the anchor.
  fireEvent(anchor, 'touchCancel');
  expect(screen.queryByText('Fee: 2 EUR')).toBeNull();
});

// The bubble is 200 x 50 px, the anchor 60 x 20 px, and the window 400 x 600 px. The preferred position is below the
// anchor.
test.each([
  ['centred if there is enough space', 170, 100, { left: 100, top: 130 }, 95],
  ['with a shifted arrow near the right edge', 330, 100, { left: 192, top: 130 }, 163],
  ['above the element if there is no space below', 170, 540, { left: 100, bottom: 70 }, 95],
])('places a tooltip next to its element and inside the window (%s)', (_, startX, startY, style, arrowPlacement) => {
  const anchor = { startX, startY, endY: startY + 20, width: 60, height: 20, windowWidth: 400, windowHeight: 600 };
  // In the first case, the anchor's centre is at 170 + 30 = 200, so the bubble starts at 200 - 100
  // = 100, and at 120 + 10 = 130 vertically. In the second, the centre is at 360, and the bubble
  // is held 8 px from the right edge: 400 - 200 - 8 = 192. The arrow moves to 360 - 192 - 5 = 163
  // to keep pointing at the centre. In the third, 560 + 10 + 50 exceeds 600, so the bubble is
  // placed above, with a bottom of 600 - 540 + 10 = 70.
  expect(getBubblePosition(anchor, { width: 200, height: 50 }, TooltipPlacement.Bottom)).toMatchObject({
    style,
    arrowPlacement,
  });
});
