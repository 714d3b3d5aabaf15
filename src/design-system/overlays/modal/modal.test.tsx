/*
 * Checks how modals open, close and react to changed props, as a user would see them. Pages are
 * built by `createPage`, which puts the modals inside both providers, and `rerender` with a new
 * page updates the mounted tree. Closing takes two steps: an event starts the fade, then
 * `advanceTime` moves the fake clock on so that `onClose` can run. A test that leaves out the
 * second step sees the state during the fade.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import {
  Button,
  Color,
  Input,
  InputType,
  Locale,
  Modal,
  ModalProvider,
  type ModalProps,
  PembloProvider,
  Text,
  Theme,
} from '../..';

// Applies to every test below. With real timers, `advanceTime` couldn't end a fade.
jest.useFakeTimers();
/**
 * `act` flushes the state updates that the timers cause, so that assertions see the finished
 * render.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

const createPage = (modals: React.ReactNode, theme = Theme.Dark) => (
  <PembloProvider theme={theme} locale={Locale.en}>
    <ModalProvider>{modals}</ModalProvider>
  </PembloProvider>
);

/**
 * Returns a promise that has to be awaited. `getByRole` throws if several buttons match, so no
 * more than one modal on the page may show its close button.
 */
const close = () => userEvent.press(screen.getByRole('button', { name: 'Close' }));

test('applies a new theme to an open modal without remounting its content', () => {
  const onMount = jest.fn();
  const Content = () => {
    useEffect(() => onMount(), []);
    return <Text>Fees</Text>;
  };
  // Both renders get this same element, which leaves the theme as the sole difference between
  // them.
  const modal = (
    <Modal visible title="Costs" onClose={jest.fn()}>
      <Content />
      <Button title="Send" loading testID="send" />
    </Modal>
  );
  const { rerender } = render(createPage(modal));
  const stripe = screen.getByTestId('LOADING_STATE_ANIMATION');
  const button = screen.getByTestId('send');
  expect(screen.getByText('Fees')).toHaveStyle({ color: Color.greyBlue100 });

  rerender(createPage(modal, Theme.Light));
  expect(screen.getByText('Fees')).toHaveStyle({ color: Color.greyBlue999 });
  expect(onMount).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId('send')).toBe(button);
  // The loading animation is the exception: its element is replaced under the new theme, while the
  // button around it stays the same instance.
  expect(screen.getByTestId('LOADING_STATE_ANIMATION')).not.toBe(stripe);
});

test('a modal calls onClose once each time it is closed, after fading out', async () => {
  const onClose = jest.fn();
  const modal = (visible: boolean) => createPage(<Modal visible={visible} title="Costs" onClose={onClose} />);
  const { rerender } = render(modal(true));
  await close();
  // This press falls into the fade that the first one started and must not lead to a second call.
  await close();
  expect(onClose).not.toHaveBeenCalled();
  advanceTime(300);
  expect(onClose).toHaveBeenCalledTimes(1);
  // The modal is gone although its `visible` prop is still true at this point.
  expect(screen.queryByText('Costs')).toBeNull();

  // Taking `visible` through false opens the modal again. Closing it then adds one call, which
  // makes 2 in total.
  rerender(modal(false));
  rerender(modal(true));
  await close();
  advanceTime(300);
  expect(onClose).toHaveBeenCalledTimes(2);
});

test.each([true, false])(
  'updates a modal if its visible prop changes to %s immediately after mounting',
  (isShownThen) => {
    const Page = () => {
      const [isShown, setIsShown] = useState(!isShownThen);
      useEffect(() => setIsShown(isShownThen), []);
      return <Modal visible={isShown} title="Costs" onClose={jest.fn()} />;
    };
    render(createPage(<Page />));
    // No time is advanced here, so a modal hidden through its prop must be gone without waiting
    // for a fade.
    expect(screen.queryAllByText('Costs')).toHaveLength(isShownThen ? 1 : 0);
  },
);

test.each<[string, Partial<ModalProps>, number]>([
  ['not set', {}, 0],
  ['set', { closeOnTouchOverlay: true }, 1],
])('pressing outside a modal closes it only if closeOnTouchOverlay is set (%s)', (_, props, calls) => {
  const onClose = jest.fn();
  render(createPage(<Modal visible title="Costs" {...props} onClose={onClose} />));
  fireEvent(screen.getByTestId('modal_overlay'), 'responderRelease');
  // Also needed where 0 calls are expected, since a call made after the fade would otherwise go
  // unnoticed.
  advanceTime(300);
  expect(onClose).toHaveBeenCalledTimes(calls);
});

test.each<[string, Partial<ModalProps>, number]>([
  ['not set', {}, 1],
  ['set', { requestCloseDisabled: true }, 0],
])('the back button closes a modal unless requestCloseDisabled is set (%s)', (_, props, calls) => {
  const onClose = jest.fn();
  render(createPage(<Modal visible title="Costs" {...props} onClose={onClose} />));
  // The event climbs from the title to the nearest ancestor that handles `onRequestClose`.
  fireEvent(screen.getByText('Costs'), 'requestClose');
  advanceTime(300);
  expect(onClose).toHaveBeenCalledTimes(calls);
});

test('the back button closes a list inside a modal, but not the modal', async () => {
  const onClose = jest.fn();
  render(
    createPage(
      <Modal visible title="Costs" onClose={onClose}>
        <Input
          type={InputType.Select}
          aria-label="Currency"
          placeholder="Choose"
          options={[{ value: 'EUR', label: 'Euro' }]}
        />
      </Modal>,
    ),
  );
  await userEvent.press(screen.getByText('Choose'));
  // The event reaches the window only from an element inside it.
  fireEvent(screen.getByRole('option', { name: 'Euro' }), 'requestClose');
  advanceTime(300);
  expect(screen.queryByRole('option')).toBeNull();
  expect(onClose).not.toHaveBeenCalled();
});

test('closing the upper of two modals keeps the lower one open', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  // The first modal hides its close button, so that `close` finds just the one in the second
  // modal.
  const createModals = (isSecondShown: boolean) =>
    createPage(
      <>
        <Modal visible title="First" showCloseButton={false} onClose={first} />
        <Modal visible={isSecondShown} title="Second" onClose={second} />
      </>,
    );
  const { rerender } = render(createModals(false));
  expect(screen.queryByText('Second')).toBeNull();
  rerender(createModals(true));
  await close();
  advanceTime(300);
  expect(screen.queryByText('Second')).toBeNull();
  expect(screen.getByText('First')).toBeOnTheScreen();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});
