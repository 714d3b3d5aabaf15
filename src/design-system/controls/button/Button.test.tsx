import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Color,
  hexToRgba,
  IconName,
  Locale,
  PembloProvider,
  Theme,
  type ButtonProps,
} from '../..';
import { Button as HubButton } from '../../hub';

const show = (props: ButtonProps) =>
  render(
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      <Button testID="button" {...props} />
    </PembloProvider>,
  );

function setFontScale(fontScale: number) {
  const window = { ...Dimensions.get('window'), fontScale };
  Dimensions.set({ window, screen: window });
}
beforeEach(() => setFontScale(1));

const disabledColor = hexToRgba(Color.greyBlue500, '0.12');

test.each<[string, ButtonProps, object]>([
  [
    'without a type or size',
    { title: 'Go' },
    { backgroundColor: Color.blue500, height: 40, paddingLeft: 24, borderRadius: 4, width: '100%' },
  ],
  ['with only an icon', { icon: IconName.Close, size: ButtonSize.Small }, { width: 32, height: 32, paddingLeft: 0 }],
  [
    'with an icon before the title',
    { title: 'Go', icon: IconName.Plus, size: ButtonSize.Medium },
    { paddingLeft: 12, paddingRight: 16 },
  ],
  ['that is disabled', { title: 'Go', disabled: true, backgroundColor: 'red' }, { backgroundColor: disabledColor }],
  [
    'that is disabled and has no background',
    { title: 'Go', disabled: true, type: ButtonType.Tertiary },
    { backgroundColor: 'transparent' },
  ],
  [
    'that is disabled and has a border',
    { title: 'Go', disabled: true, type: ButtonType.Bordered },
    { borderColor: hexToRgba(Color.greyBlue500, '0.24') },
  ],
  [
    'that is loading',
    { title: 'Go', loading: true, borderColor: 'red' },
    { borderWidth: 0, borderColor: 'transparent', paddingLeft: 26 },
  ],
  ['with square corners', { title: 'Go', borderRadius: 0 }, { borderRadius: 0 }],
])('sets the size, colours and border of a button %s', (_, props, style) => {
  show(props);
  expect(screen.getByTestId('button')).toHaveStyle(style);
});

test('a button grows with the system font size, unless it has only an icon', () => {
  setFontScale(1.3);
  show({ title: 'Close the trade' });
  expect(screen.getByTestId('button')).toHaveStyle({ height: undefined, minHeight: 40 });
  screen.unmount();
  show({ icon: IconName.Close, size: ButtonSize.Small });
  expect(screen.getByTestId('button')).toHaveStyle({ width: 32, height: 32 });
});

test('pressing a button calls onPress, unless the button is disabled or loading', async () => {
  const onPress = jest.fn();
  const { rerender } = show({ icon: IconName.Close, onPress });
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onPress).toHaveBeenCalledWith();

  for (const state of [{ disabled: true }, { loading: true }]) {
    rerender(
      <PembloProvider theme={Theme.Light} locale={Locale.en}>
        <Button title="Buy" onPress={onPress} {...state} />
      </PembloProvider>,
    );
    const button = screen.getByRole('button', { name: 'Buy' });
    expect(button).toBeDisabled();
    await userEvent.press(button);
  }
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('highlights a buy button while it is pressed', () => {
  show({ title: 'Buy', type: ButtonType.Buy });
  fireEvent(screen.getByTestId('button'), 'pressIn');
  expect(screen.getByTestId('button')).toHaveStyle({ backgroundColor: Color.green300 });
  fireEvent(screen.getByTestId('button'), 'pressOut');
  expect(screen.getByTestId('button')).toHaveStyle({ backgroundColor: Color.green400 });
});

test.each([
  [true, 'continue', 'continueDisabled'],
  [false, 'continue', 'continue'],
  [true, undefined, undefined],
])('a button with disabled=%s and testID=%s has the test ID %s', (disabled, testID, expected) => {
  render(
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      <HubButton title="Continue" disabled={disabled} testID={testID} />
    </PembloProvider>,
  );
  expect(screen.getByRole('button').props.testID).toBe(expected);
});
