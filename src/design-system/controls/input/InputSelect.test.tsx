/*
 * Renders the select field inside a provider with a fixed theme and language, and checks it
 * through roles, texts and callbacks. The last test replaces real layout with simulated layout
 * events, because the number of labels shown depends on measured widths.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Input, InputStatus, InputType, Locale, PembloProvider, Theme, type InputProps } from '../..';

type SelectInputProps = Partial<Extract<InputProps, { type: InputType.Select }>>;

/**
 * Mixes a section with plain options, so the tests also cover the flattening of sections.
 */
const options = [
  { label: 'Europe', value: [{ value: 'EUR', label: 'Euro' }] },
  { value: 'USD', label: 'Dollar' },
  { value: 'GBP', label: 'Pound' },
];

const createSelectInput = (props: SelectInputProps) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Input aria-label="Currency" placeholder="Select" options={options} {...props} type={InputType.Select} />
  </PembloProvider>
);

test('a select field closes its list when the user selects an option', async () => {
  const [onChange, onFocus, onBlur] = [jest.fn(), jest.fn(), jest.fn()];
  render(createSelectInput({ value: null, onChange, onFocus, onBlur }));
  const field = screen.getByRole('combobox', { name: 'Currency' });
  expect(screen.getByText('Select')).toBeOnTheScreen();
  await userEvent.press(field);
  expect(field).toBeExpanded();
  expect(onFocus).toHaveBeenCalledTimes(1);
  await userEvent.press(screen.getByRole('option', { name: 'Dollar' }));
  // Even a single selection is reported as an array.
  expect(onChange).toHaveBeenCalledWith(['USD']);
  expect(onBlur).toHaveBeenCalledTimes(1);
  expect(field).toBeCollapsed();
});

test('a select field shows the selected options in list order, even if the options load later', async () => {
  // Without options the values match nothing, so the placeholder appears until the second render
  // supplies the list.
  const { rerender } = render(createSelectInput({ value: ['USD', 'EUR'], options: [] }));
  expect(screen.getByText('Select')).toBeOnTheScreen();
  rerender(createSelectInput({ value: ['USD', 'EUR'], status: InputStatus.Disabled }));
  expect(screen.getByText('Euro, Dollar')).toBeOnTheScreen();
  expect(screen.getByRole('combobox')).toHaveAccessibilityValue({ text: 'Euro, Dollar' });
  await userEvent.press(screen.getByRole('combobox'));
  // The field is disabled by now, so the press must not open the list.
  expect(screen.queryByRole('option')).toBeNull();
});

// Each row holds the container width, the label widths and the expected texts. In the first row
// the 60 px reserved for the counter plus 90 and 80 make 230, and another 100 would exceed 300, so
// two labels and "+3" remain.
test.each([
  [300, [90, 80, 100, 70, 70], ['A,', 'B', '+3']],
  [600, [90, 80, 100, 70, 70], ['A,', 'B,', 'C,', 'D,', 'E']],
  [140, [90, 80, 100, 70, 70], ['+5']],
])(
  'if %d px are available for labels with the widths %j, a select field displays %j',
  (availableWidth, widths, expected) => {
    const labels = ['A', 'B', 'C', 'D', 'E'];
    const manyOptions = labels.map((label) => ({ value: label, label }));
    render(createSelectInput({ options: manyOptions, value: labels, multiselect: true, testID: 'field' }));
    const layout = (element: Parameters<typeof fireEvent>[0], width: number) =>
      fireEvent(element, 'layout', { nativeEvent: { layout: { width } } });
    // Jest calculates no layout, so the container and each label get their widths from these
    // events.
    layout(screen.getByTestId('chosen_options'), availableWidth);
    manyOptions.forEach(({ value }, index) =>
      layout(screen.getByTestId(`measured_${value}`, { includeHiddenElements: true }), widths[index] ?? 0),
    );
    // The measuring copies are hidden from accessibility, so this query skips them. Trimming
    // removes the space after each comma.
    const shownTexts = screen.getAllByText(/./).map(({ props }) => String(props.children).trim());
    expect(shownTexts).toEqual(expected);
  },
);
