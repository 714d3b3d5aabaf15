import { act, render, screen, userEvent } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Copy, Locale, PembloProvider, Theme } from '../..';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));
const clipboard = jest.mocked(setStringAsync);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = async () => {
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button'));
};
const show = () =>
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Copy content="12 34" />
    </PembloProvider>,
  );

test('a copy is confirmed for a second, once the clipboard took the text', async () => {
  clipboard.mockResolvedValue(true);
  show();
  await press();
  expect(clipboard).toHaveBeenCalledWith('12 34');
  expect(screen.getByText('Copied')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Copied')).toBeNull();
});

test('a clipboard that refuses is not called a success', async () => {
  clipboard.mockRejectedValue(new Error('Not allowed'));
  show();
  await press();
  expect(screen.queryByText('Copied')).toBeNull();
});
