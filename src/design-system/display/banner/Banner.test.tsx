/*
 * Tests when a banner's content is mounted, how it guards against double taps and which of its
 * controls appear. Layout and touch events are fired by hand, because no real layout takes place.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { Banner, Locale, PembloProvider, Theme } from '../..';
import { type BannerProps } from './Banner';

const createBanner = (props: Partial<BannerProps>) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Banner show maxHeight={200} title="Verify your address" testID="card" {...props} />
  </PembloProvider>
);

test('a banner shows its message until it has fully closed', () => {
  const layout = (height: number) =>
    fireEvent(screen.getByTestId('card'), 'layout', { nativeEvent: { layout: { height } } });
  const { rerender } = render(createBanner({ show: false }));
  expect(screen.queryByText('Verify your address')).toBeNull();
  rerender(createBanner({ show: true }));
  layout(48);
  // The last reported height is still 48, so the content has to remain until a height of 0 is
  // reported.
  rerender(createBanner({ show: false }));
  expect(screen.getByText('Verify your address')).toBeOnTheScreen();
  layout(0);
  expect(screen.queryByText('Verify your address')).toBeNull();
});

test('blocks the second tap of a double tap when a banner opens or closes', () => {
  // Must be active before rendering, so that the timer that removes the shield can be advanced by
  // the test.
  jest.useFakeTimers();
  // Reports a view of 390 × 844 pixels at the window's origin, so touch positions need no
  // conversion.
  const measure = jest
    .spyOn(View.prototype, 'measure')
    .mockImplementation((callback) => callback(0, 0, 390, 844, 0, 0));
  const { rerender } = render(createBanner({ show: false }));
  // The card doesn't handle touches itself, so the event goes up to an ancestor that records the
  // position.
  fireEvent(screen.getByTestId('card'), 'touchStart', { nativeEvent: { pageX: 200, pageY: 300 } });
  const shield = () => screen.queryByTestId('double_tap_shield');
  for (const show of [true, false]) {
    expect(shield()).toBeNull();
    rerender(createBanner({ show }));
    // The shield starts 48 pixels to the left of and above the touch: 200 - 48 = 152 and 300 - 48
    // = 252.
    expect(shield()).toHaveStyle({ left: 152, top: 252 });
    // Lets the shield expire, so the next round starts without one.
    act(() => jest.advanceTimersByTime(600));
  }
  measure.mockRestore();
  jest.useRealTimers();
});

test('a banner can be closed by touch or with a screen reader', async () => {
  const onClosePress = jest.fn();
  render(createBanner({ onClosePress }));
  const close = screen.getByRole('button', { name: 'Close' });
  // Simulates a whole touch, in which both press-out and press fire. The callback may still run
  // only once.
  await userEvent.press(close);
  expect(onClosePress).toHaveBeenCalledTimes(1);
  // Fires the press alone, without a touch before it, as assistive technology does.
  fireEvent.press(close);
  expect(onClosePress).toHaveBeenCalledTimes(2);
});

// `onClosePress` is missing too, so no button of any kind may be found.
test('a banner hides a button without a callback and a link without a URL', () => {
  render(createBanner({ buttonLabel: 'Upload', linkLabel: 'Which documents?' }));
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.queryByRole('link')).toBeNull();
});
