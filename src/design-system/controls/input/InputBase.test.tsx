/*
 * Tests input fields through the public `Input` component and, for colours, by calling
 * `getInputAppearance` directly. The tables pair a status, focus state or locale with the expected
 * style or text. The password and currency tests render the whole field, so they also cover how
 * its slots and buttons are put together.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { type TextStyle } from 'react-native';
import {
  Color,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  LightTheme,
  Locale,
  PembloProvider,
  Theme,
  type ColorRole,
  type InputProps,
} from '../..';
import { LightTheme as OlderLightTheme } from '../../older';
import { getInputAppearance, type InputState } from './inputAppearance';

/**
 * The cast is needed because a partial union of props doesn't match a single member of
 * `InputProps`. The props come after the label, so a test can override it.
 */
const createInput = (props: Partial<InputProps>) => (
  <PembloProvider theme={Theme.Light} locale={Locale.en}>
    <Input aria-label="Name" {...(props as object)} />
  </PembloProvider>
);

// Only the differences between the statuses are listed. `Active` changes the weight and stays
// editable, while `Readonly` keeps the normal colour but blocks editing.
test.each<[InputStatus, TextStyle, boolean]>([
  [InputStatus.Default, { color: Color.greyBlue999, fontWeight: '400' }, true],
  [InputStatus.Active, { fontWeight: '500' }, true],
  [InputStatus.Readonly, { color: Color.greyBlue999 }, false],
  [InputStatus.Disabled, { color: Color.greyBlue400 }, false],
])('an input field with the status "%s" has the matching text style and editability', (status, style, isEditable) => {
  render(createInput({ status, value: 'Ann', size: InputSize.Large }));
  const field = screen.getByLabelText('Name');
  expect(field).toHaveStyle({ fontSize: 16, ...style });
  expect(field.props.editable).toBe(isEditable);
});

/**
 * Each row below overrides only the properties it is about, so an empty object stands for an
 * unfocused primary field.
 */
const defaultInputState = {
  status: InputStatus.Default,
  variant: InputVariant.Primary,
  isFocused: false,
  disableFocusRing: false,
};
const borderedVariant = InputVariant.SecondaryBordered;

// The rows fix the precedence: `Disabled` hides both borders even with focus, and `Invalid` wins
// over the focus colour. Without focus, an invalid field colours only the outer border. With the
// focus ring disabled, a focused bordered field repeats its normal border colour on the inside.
test.each<[Partial<InputState>, outer: ColorRole, inner: ColorRole]>([
  [{}, 'transparent', 'transparent'],
  [{ variant: borderedVariant }, 'borderPrimary', 'transparent'],
  [{ isFocused: true }, 'interactivePrimary', 'interactivePrimary'],
  [{ isFocused: true, disableFocusRing: true }, 'transparent', 'transparent'],
  [{ isFocused: true, disableFocusRing: true, variant: borderedVariant }, 'borderPrimary', 'borderPrimary'],
  [{ status: InputStatus.Invalid }, 'interactiveError', 'transparent'],
  [{ status: InputStatus.Invalid, isFocused: true }, 'interactiveError', 'interactiveError'],
  [{ status: InputStatus.Disabled, isFocused: true, variant: borderedVariant }, 'transparent', 'transparent'],
])(
  'an input field with the state %j has the outer border colour %s and the inner border colour %s',
  (state, outer, inner) => {
    const { colors } = LightTheme;
    // `toMatchObject` ignores the other properties of the appearance, such as the fill and the
    // icon.
    expect(getInputAppearance(LightTheme, { ...defaultInputState, ...state })).toMatchObject({
      border: colors[outer],
      innerBorder: colors[inner],
    });
  },
);

test('only the older design fills the background of bordered secondary input fields', () => {
  // The state is the same for both themes, so a difference in the fill can come only from the
  // theme.
  const fills = [LightTheme, OlderLightTheme].map(
    (theme) => getInputAppearance(theme, { ...defaultInputState, variant: borderedVariant }).fill,
  );
  expect(fills).toEqual([Color.transparent, Color.white]);
});

test('the button in a password field shows and hides the password', async () => {
  render(createInput({ type: InputType.Password, value: 'secret' }));
  // The element is queried once and its props are read again after each press. This works as long
  // as the toggle updates the same text input instead of mounting a new one.
  const field = screen.getByLabelText('Name');
  expect(field.props.secureTextEntry).toBe(true);
  await userEvent.press(screen.getByRole('button', { name: 'Show' }));
  expect(field.props.secureTextEntry).toBe(false);
  await userEvent.press(screen.getByRole('button', { name: 'Hide' }));
  expect(field.props.secureTextEntry).toBe(true);
});

// A sign before the number is a text of its own, so English dollars give two texts. A sign after
// the number is joined with the code, so German euros give the single text "€ EUR".
test.each([
  [Locale.en, { currencyCode: 'USD' }, ['$', 'USD']],
  [Locale.de, { currencyCode: 'EUR' }, ['€ EUR']],
  [Locale.de, { currencyCode: 'EUR', showCurrencyCode: false }, ['€']],
  [Locale.en, { currencyCode: 'PLN', showCurrencySign: false }, ['PLN']],
  [Locale.en, { currencyCode: 'CHF' }, ['CHF']],
])('in the language %s, a currency input with the props %j displays %j', (locale, props, expected) => {
  render(
    <PembloProvider theme={Theme.Light} locale={locale}>
      <Input aria-label="Amount" type={InputType.Currency} {...props} />
    </PembloProvider>,
  );
  // The pattern matches every text that isn't empty, in render order, so an unexpected extra label
  // also fails the test.
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(expected);
});
