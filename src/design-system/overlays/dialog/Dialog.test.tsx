import { render, screen, userEvent } from '@testing-library/react-native';
import {
  DarkTheme,
  Dialog,
  type DialogProps,
  HighSeveritySingleActionDialog,
  Locale,
  PembloProvider,
  Theme,
} from '../..';

const show = (props: DialogProps, DialogComponent = Dialog) =>
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <DialogComponent acceptButtonTitle="Close trade" {...props} />
    </PembloProvider>,
  );

test('a dialog can be cancelled while its accept button is disabled', async () => {
  const [onAcceptButtonPress, onCancelButtonPress] = [jest.fn(), jest.fn()];
  show({ acceptButtonDisabled: true, onAcceptButtonPress, cancelButtonTitle: 'Keep it', onCancelButtonPress });
  for (const button of screen.getAllByRole('button')) await userEvent.press(button);
  expect(onAcceptButtonPress).not.toHaveBeenCalled();
  expect(onCancelButtonPress).toHaveBeenCalledTimes(1);
});

test('a high-severity dialog has a red accept button', () => {
  show({ cancelButtonTitle: 'Keep it' }, HighSeveritySingleActionDialog);
  expect(screen.getByRole('button')).toHaveStyle({ backgroundColor: DarkTheme.colors.interactiveError });
});
