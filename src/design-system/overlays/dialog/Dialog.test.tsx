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

test('a dialog that can not be accepted can still be cancelled', async () => {
  const [onAcceptButtonPress, onCancelButtonPress] = [jest.fn(), jest.fn()];
  show({ acceptButtonDisabled: true, onAcceptButtonPress, cancelButtonTitle: 'Keep it', onCancelButtonPress });
  for (const button of screen.getAllByRole('button')) await userEvent.press(button);
  expect(onAcceptButtonPress).not.toHaveBeenCalled();
  expect(onCancelButtonPress).toHaveBeenCalledTimes(1);
});

test('what can not be undone is accepted by a red button; a cancel title alone makes no second one', () => {
  show({ cancelButtonTitle: 'Keep it' }, HighSeveritySingleActionDialog);
  expect(screen.getByRole('button')).toHaveStyle({ backgroundColor: DarkTheme.colors.interactiveError });
});
