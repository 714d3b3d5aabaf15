import { render, screen, userEvent } from '@testing-library/react-native';
import { CheckboxesGroup, Locale, PembloProvider, Theme } from '../..';

const products = ['Currencies', 'Metals', 'Indices'];

test.each([
  ['Metals', [2, 0], [2, 0, 1]],
  ['Indices', [2, 0, 1], [0, 1]],
])('pressing the checkbox "%s" changes the checked options from %j to %j', async (name, values, expected) => {
  const onChange = jest.fn();
  const group = (disabled: boolean) => (
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <CheckboxesGroup label="Products" options={products} values={values} onChange={onChange} disabled={disabled} />
    </PembloProvider>
  );
  render(group(true));
  await userEvent.press(screen.getByRole('checkbox', { name }));
  expect(onChange).not.toHaveBeenCalled();
  screen.rerender(group(false));
  await userEvent.press(screen.getByRole('checkbox', { name }));
  expect(onChange).toHaveBeenCalledWith(expected);
});
