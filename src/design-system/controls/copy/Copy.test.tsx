/*
 * Tests `Copy` through its rendered button, with the clipboard mocked so that each test decides
 * whether copying succeeds. Fake timers let the confirmation expire without a real wait.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Copy, Locale, PembloProvider, Theme } from '../..';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));
const mockedSetString = jest.mocked(setStringAsync);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * User events wait between their steps, and here those waits advance the fake clock.
 */
const pressCopyButton = async () => {
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button'));
};
const show = () =>
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Copy content="12 34" />
    </PembloProvider>,
  );

test('shows a confirmation for one second after copying text', async () => {
  mockedSetString.mockResolvedValue(true);
  show();
  await pressCopyButton();
  expect(mockedSetString).toHaveBeenCalledWith('12 34');
  expect(screen.getByText('Copied')).toBeOnTheScreen();
  // The timer's callback sets state, so the clock moves inside `act` to have the update rendered
  // before the check.
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Copied')).toBeNull();
});

test('shows no confirmation if copying fails', async () => {
  mockedSetString.mockRejectedValue(new Error('Not allowed'));
  show();
  await pressCopyButton();
  expect(screen.queryByText('Copied')).toBeNull();
});
