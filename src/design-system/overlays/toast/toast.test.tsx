/*
 * Tests toasts through the public provider, from being added to the list until they are removed.
 * Fake timers make the display time and the 150 ms fade exact. `ToastPoster` dispatches actions
 * directly, `SaveButton` uses `useToasts`, and the last two tests mount `Toast` components. Many
 * waits are split into two steps, as the fade can only start once React has processed the end of
 * the timer.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useEffect } from 'react';
import {
  Locale,
  PembloProvider,
  Theme,
  Toast,
  ToastAction,
  type ToastMessage,
  ToastPlacement,
  ToastProvider,
  ToastSeverity,
  useToastDispatch,
  Button,
} from '../..';
import { OlderPembloProvider } from '../../PembloProvider';
import { useToasts } from './useToasts';

jest.useFakeTimers();
/**
 * `act` applies state changes and runs effects before it returns. A timer started by such an
 * effect therefore needs another call to elapse.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Displays the messages as toasts and removes each one after it has closed. */
function ToastPoster({ messages }: { messages: Partial<ToastMessage>[] }) {
  const dispatch = useToastDispatch();
  useEffect(() => {
    for (const message of messages) {
      // The text serves as the ID, so the messages of a test have to differ. Otherwise, closing
      // one would remove the others with the same text.
      const id = message.message ?? '';
      const onClose = () => {
        message.onClose?.();
        dispatch({ type: ToastAction.Remove, payload: id });
      };
      // `onClose` comes last, so that the message's own callback can't replace the one that
      // removes the toast.
      dispatch({ type: ToastAction.Add, payload: { id, placement: ToastPlacement.Bottom, ...message, onClose } });
    }
  }, [dispatch, messages]);
  return null;
}

/**
 * Each call passes one array to the poster, whose effect depends on it, so the messages are added
 * once.
 */
const showToasts = (messages: Partial<ToastMessage>[], Provider = PembloProvider) =>
  render(
    <Provider theme={Theme.Dark} locale={Locale.en}>
      <ToastProvider>
        <ToastPoster messages={messages} />
      </ToastProvider>
    </Provider>,
  );

test('a pressable toast stays open while it is focused', () => {
  const [onPress, onClose] = [jest.fn(), jest.fn()];
  showToasts([{ message: 'Order placed', onPress, onClose }]);
  const button = screen.getByRole('button', { name: 'Order placed' });
  fireEvent(button, 'focus');
  // Without the focus, the first step would end the timer and the second one the fade.
  advanceTime(20_000);
  advanceTime(1000);
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(button);
  // Both the toast and its text have the handler, but a press must call it only once.
  expect(onPress).toHaveBeenCalledTimes(1);
});

function SaveButton() {
  const toasts = useToasts();
  // The fixed ID makes a second press replace the toast instead of adding another.
  const toast = { id: 'saved', message: 'Saved', placement: ToastPlacement.Bottom, timeout: 2000 };
  return <Button title="Save" onPress={() => toasts.show(toast)} />;
}

test('showing the same toast again restarts its timer', () => {
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <ToastProvider>
        <SaveButton />
      </ToastProvider>
    </PembloProvider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  advanceTime(1900);
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  // The first timer would have ended 100 ms into this step, and the next step would have completed
  // its fade.
  advanceTime(1000);
  advanceTime(900);
  // 1900 ms after the second press, the new timer still has 100 ms left. The length also shows
  // that the first toast was replaced.
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  advanceTime(100);
  advanceTime(1000);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a toast stays open while the pointer is over it', () => {
  const onClose = jest.fn();
  showToasts([{ message: 'Order placed', testID: 'toast', onClose }]);
  advanceTime(2000);
  // 2000 ms of the default 5000 ms have passed, so 3000 ms have to remain after the pointer
  // leaves, however long it stays.
  fireEvent(screen.getByTestId('toast'), 'pointerEnter');
  advanceTime(8000);
  fireEvent(screen.getByTestId('toast'), 'pointerLeave');
  advanceTime(3000);
  // The timer has ended, and the fade lacks 1 ms.
  advanceTime(149);
  expect(onClose).not.toHaveBeenCalled();
  advanceTime(1);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Order placed')).toBeNull();
});

test('a toast stays open if its timeout is 0, autoHide is off or a press has stopped the timer', async () => {
  const [onPress, onAction] = [jest.fn(), jest.fn()];
  showToasts([
    { message: 'Without a time', timeout: 0 },
    { message: 'Not hiding', autoHide: false, action: { label: 'Undo', onPress: onAction } },
    { message: 'Kept', stopTimeoutOnContentPress: true, onPress, testID: 'kept' },
    { message: 'Passing' },
  ]);
  // The press includes a press-in event, which stops the timer for good because of
  // `stopTimeoutOnContentPress`.
  await userEvent.press(screen.getByTestId('kept'));
  await userEvent.press(screen.getByText('Undo'));
  expect([onPress.mock.calls.length, onAction.mock.calls.length]).toEqual([1, 1]);
  advanceTime(5000);
  advanceTime(150);
  const left = ['Without a time', 'Not hiding', 'Kept', 'Passing'].filter((text) => screen.queryByText(text));
  expect(left).toEqual(['Without a time', 'Not hiding', 'Kept']);

  // The buttons are in insertion order, so the first one belongs to the toast without a time.
  const [close] = screen.getAllByRole('button', { name: 'Close' });
  if (close) await userEvent.press(close);
  advanceTime(150);
  expect(screen.queryByText('Without a time')).toBeNull();
});

// The older theme has no default duration, so an omitted timeout counts as 0.
test('in the older design, toasts stay open unless they have a timeout', () => {
  showToasts([{ message: 'Staying' }, { message: 'Going', timeout: 1000 }], OlderPembloProvider);
  advanceTime(999);
  expect(screen.getByText('Going')).toBeOnTheScreen();
  // No additional 150 ms are needed, as this design has no fade.
  advanceTime(1);
  expect(screen.queryByText('Going')).toBeNull();
  expect(screen.getByText('Staying')).toBeOnTheScreen();
});

test('removes a toast when its component unmounts', () => {
  const page = (visible: boolean) => (
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      <ToastProvider>
        {visible && (
          <Toast visible message="No connection" severity={ToastSeverity.Error} placement={ToastPlacement.Top} />
        )}
        <Toast visible message="Saved" placement={ToastPlacement.Top} />
      </ToastProvider>
    </PembloProvider>
  );
  const { rerender } = render(page(true));
  expect(screen.getByText('No connection')).toBeOnTheScreen();
  // Unmounting dispatches the removal directly, so the toast disappears without a fade and no time
  // has to pass.
  rerender(page(false));
  expect(screen.queryByText('No connection')).toBeNull();
  expect(screen.getByText('Saved')).toBeOnTheScreen();
});

test('a toast keeps its position and remaining time when its message changes', () => {
  const onClose = jest.fn();
  // Reusing the same element lets React skip this toast when the page is rendered again, so only
  // the other one is updated.
  const saved = <Toast visible message="Saved" placement={ToastPlacement.Bottom} />;
  const page = (message: string) => (
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      <ToastProvider>
        <Toast visible message={message} placement={ToastPlacement.Bottom} timeout={1000} onClose={onClose} />
        {saved}
      </ToastProvider>
    </PembloProvider>
  );
  const { rerender } = render(page('Sending'));
  advanceTime(600);
  rerender(page('Sent'));
  // The updated toast is still first. Removing and adding it again would have put it behind the
  // other one.
  expect(screen.getAllByText(/^S/).map(({ props }) => props.children)).toEqual(['Sent', 'Saved']);
  // 600 + 400 ms complete the timeout of 1000 ms. If the new message had restarted the timer, it
  // would still have 600 ms left.
  advanceTime(400);
  advanceTime(150);
  expect(onClose).toHaveBeenCalledTimes(1);
});
