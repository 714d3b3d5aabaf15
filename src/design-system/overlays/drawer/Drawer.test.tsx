import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Drawer, type DrawerProps, Locale, PembloProvider, Text, Theme } from '../..';

jest.useFakeTimers();
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

const createDrawer = (props: Partial<DrawerProps>) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Drawer expanded {...props}>
      <Text>Filter</Text>
    </Drawer>
  </PembloProvider>
);

test('a drawer stays open until its parent component closes it', () => {
  const [onBackdropPress, onClose, onOpen] = [jest.fn(), jest.fn(), jest.fn()];
  const callbacks = { onBackdropPress, onClose, onOpen };
  const { rerender } = render(createDrawer(callbacks));
  fireEvent(screen.getByTestId('drawer_backdrop', { includeHiddenElements: true }), 'responderRelease');
  advanceTime(1000);
  expect([onBackdropPress.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 0]);

  rerender(createDrawer({ ...callbacks, expanded: false }));
  advanceTime(199);
  expect(onClose).not.toHaveBeenCalled();
  advanceTime(1);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Filter')).toBeNull();

  rerender(createDrawer(callbacks));
  expect(screen.getByText('Filter')).toBeOnTheScreen();
  expect(onOpen).toHaveBeenCalledTimes(2);
});
