/*
 * Tests how a number field turns keystrokes, pasted text and arrow keys into reported numbers and
 * displayed text. `show` renders the field under a stateful parent, so that a reported value comes
 * back as the `value` prop, as in real use. Some tests type through `userEvent`, and others fire
 * single events to control the key name and the order. The expected text depends on focus, because
 * the field formats its number for the locale when it isn't being edited.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { formatNumber, Input, InputStatus, InputType, Locale, PembloProvider, Theme, type InputProps } from '../..';

type NumberInputProps = Extract<InputProps, { type: InputType.Number }>;

/** Renders a number input whose parent component stores the reported values. */
function show({ locale = Locale.en, ...props }: Partial<NumberInputProps> & { locale?: Locale }) {
  const onChange = jest.fn();
  // Keeps its identity across `rerender`, so the field and its state stay mounted when the owner's
  // value changes.
  function Owner({ ownerValue }: { ownerValue: number | null | undefined }) {
    const [value, setValue] = useState(ownerValue);
    const [lastOwnerValue, setLastOwnerValue] = useState(ownerValue);
    // `Object.is` treats NaN as equal to itself. With `!==`, a NaN from the owner would set state
    // on every render without end.
    if (!Object.is(ownerValue, lastOwnerValue)) {
      setLastOwnerValue(ownerValue);
      setValue(ownerValue);
    }
    return (
      <PembloProvider theme={Theme.Dark} locale={locale}>
        <Input
          aria-label="Amount"
          {...props}
          type={InputType.Number}
          value={value}
          onChange={(next) => {
            // The mock records the value before the state changes, so `reported` lists the calls
            // in order, including those with undefined.
            onChange(next);
            setValue(next);
          }}
        />
      </PembloProvider>
    );
  }
  const { rerender } = render(<Owner ownerValue={props.value} />);
  return {
    field: () => screen.getByLabelText('Amount'),
    reported: () => onChange.mock.calls.map(([value]: [number | undefined]) => value),
    // Has an effect only if the value differs from the owner's previous one, even if the user has
    // typed something else since.
    setOwnerValue: (value: number | undefined) => rerender(<Owner ownerValue={value} />),
  };
}

const type = (field: ReturnType<typeof screen.getByLabelText>, text: string, shouldBlur = true) =>
  userEvent.type(field, text, { skipBlur: !shouldBlur });

// The number list can be shorter than the keys, since only a changed number is reported. For
// "1234.5", the point leaves 1234 as it is, so six keys give five reports. With a maximum of 100,
// the last zero of "1000" is rejected and 100 remains. With a minimum of 1, the 0 of "05" is
// rejected.
test.each<[string, Parameters<typeof show>[0], string, (number | undefined)[], string]>([
  ['digits and a decimal point', {}, '1234.5', [1, 12, 123, 1234, 1234.5], '1,234.5'],
  ['a point in German', { locale: Locale.de }, '1.5', [1, 1.5], '1,5'],
  ['a comma in English', {}, '1,5', [1, 1.5], '1.5'],
  ['more decimals than allowed', {}, '0.129', [0, 0.1, 0.12], '0.12'],
  ['more than the maximum', { max: 100 }, '1000', [1, 10, 100], '100'],
  ['less than the minimum', { min: 1 }, '05', [5], '5'],
  ["decimals that aren't allowed", { precision: 0 }, '1.5', [1], '1'],
  ['a decimal point directly after the minus sign', {}, '-.5', [0, -0.5], '-0.5'],
  ['only a minus sign', {}, '-', [], ''],
  ['minus zero', {}, '-0', [0], '0'],
  ['trailing zeros', { showTrailingZeros: true }, '1.5', [1, 1.5], '1.50'],
])('a number field reports only valid numbers while the user types %s', async (_, props, keys, expected, displayed) => {
  const { field, reported } = show(props);
  await type(field(), keys);
  // `toEqual` tells 0 from -0, so typing "-0" has to report a plain zero.
  expect(reported()).toEqual(expected);
  expect(field()).toHaveDisplayValue(displayed);
});

// In the keys, "<" deletes the last character. The precision helps to decide what a separator
// means: with 2 decimals, "1,000" is 1000, but with 5 decimals, "1,085" is 1.085 until a following
// ".5" turns it into 1085.5. "0,125" is a decimal number, cut to 0.12. The optional last column
// replaces the reported key name, as on keyboards that don't reveal the character, and the result
// has to be the same.
test.each<[Locale, number, string, number, string?]>([
  [Locale.en, 2, '2,380.50', 2380.5],
  [Locale.en, 2, '-1,000', -1000],
  [Locale.en, 2, '99,99', 99.99],
  [Locale.en, 2, '0,125', 0.12],
  [Locale.en, 2, '1,000,000.5', 1000000.5],
  [Locale.en, 2, '1,000,5', 1000.5],
  [Locale.en, 2, '1,0000,5', 10000.5],
  [Locale.en, 2, '4.999,50', 4999.5],
  [Locale.en, 2, '4.999<,50', 4.95],
  [Locale.en, 2, '4.9999,50', 4.99],
  [Locale.en, 2, '1.234.567', 1234567],
  [Locale.en, 0, '12.000,00', 12000],
  [Locale.en, 2, '2,38<80', 2380],
  [Locale.en, 2, '1,000<', 100],
  [Locale.en, 0, '12,000', 12000],
  [Locale.en, 5, '1,085', 1.085],
  [Locale.en, 5, '1,085.5', 1085.5],
  [Locale.en, 5, '1,234,567', 1234567],
  [Locale.en, 5, '1,234,5678', 12345678],
  [Locale.de, 2, '2.380,50', 2380.5],
  [Locale.de, 2, '1.000', 1000],
  [Locale.de, 2, '1,234,567.89', 1234567.89],
  [Locale.de, 5, '1,085.5', 1085.5],
  [Locale.de, 2, '1.5', 1.5],
  [Locale.fr, 2, '2 380,50', 2380.5],
  [Locale.fr, 2, '1.000,50', 1000.5],
  [Locale.en, 2, '1,000', 1000, 'Unidentified'],
  [Locale.en, 2, '1,000', 1000, 'Process'],
])(
  'in the language %s, a number field with %d decimals converts the typed keys "%s" to %d',
  (locale, precision, keys, expected, reportedKey = '') => {
    const { field, reported } = show({ locale, precision });
    // Without focus, the field would show the formatted number, and the keys would be appended to
    // that.
    fireEvent(field(), 'focus');
    for (const key of keys) {
      // Read again for each key, because the field may have reformatted its text or left out keys
      // that it can't accept yet.
      const shown = String(field().props.value);
      // The key press has to come first, because the field remembers the key and uses it up when
      // the text changes.
      fireEvent(field(), 'keyPress', { nativeEvent: { key: reportedKey || key } });
      fireEvent.changeText(field(), key === '<' ? shown.slice(0, -1) : shown + key);
    }
    // Earlier reports may differ, because the meaning of a separator can change with later keys.
    // Only the final number counts.
    expect(reported().at(-1)).toBe(expected);
    fireEvent(field(), 'blur');
    expect(field()).toHaveDisplayValue(formatNumber(expected, { locale }));
  },
);

test('reports an invalid number if a field loses focus while a group of digits is incomplete', async () => {
  const onInvalidEdit = jest.fn();
  const { field } = show({ precision: 0, onInvalidEdit });
  // With no decimals allowed, the comma can only start a group of three digits. "05" could still
  // become "050", so the field waits instead of rejecting the edit.
  await type(field(), '1,05', false);
  expect(onInvalidEdit).not.toHaveBeenCalled();
  // Leaving the field ends the wait: the pending keys are dropped, the callback runs once, and the
  // last accepted number, 1, remains.
  fireEvent(field(), 'blur');
  expect(onInvalidEdit).toHaveBeenCalledTimes(1);
  expect(field()).toHaveDisplayValue('1');
});

test('a number field shows plain digits while focused, and a formatted number otherwise', async () => {
  const { field, reported, setOwnerValue } = show({ value: 1234.5, showTrailingZeros: true });
  expect(field()).toHaveDisplayValue('1,234.50');
  // Typing nothing and skipping the blur just focuses the field.
  await type(field(), '', false);
  expect(field()).toHaveDisplayValue('1234.5');
  // A different number from the owner replaces the text even during editing.
  setOwnerValue(2000);
  expect(field()).toHaveDisplayValue('2000');
  await userEvent.clear(field());
  expect(field()).toHaveDisplayValue('');
  // The single entry also shows that the change by the owner wasn't reported back.
  expect(reported()).toEqual([undefined]);
  setOwnerValue(Number.NaN);
  expect(field()).toHaveDisplayValue('');
});

test('removes the thousands separators from a pasted number', async () => {
  // With 3 decimals, 5.678 would be valid too, so the result shows that the comma in pasted text
  // is read as a thousands separator.
  const { field, reported } = show({ value: 1234, precision: 3 });
  await userEvent.paste(field(), '5,678');
  expect(reported()).toEqual([5678]);
});

// Plain addition would give 0.30000000000000004 for the first row. An empty field counts as zero,
// so up and down give 1 and 0. A step from 20 with a maximum of 20 reports nothing.
test.each<[string, Partial<NumberInputProps>, string[], (number | undefined)[]]>([
  ['without floating-point errors', { value: 0.1, step: 0.2 }, ['ArrowUp'], [0.3]],
  ['starting at zero in an empty field', { step: 1 }, ['ArrowUp', 'ArrowDown'], [1, 0]],
  ['but not beyond the maximum', { value: 20, step: 1, max: 20 }, ['ArrowUp'], []],
  ['but not in a read-only field', { value: 1, step: 1, status: InputStatus.Readonly }, ['ArrowUp'], []],
])('an arrow key changes the value of a number field by one step (%s)', (_, props, keys, expected) => {
  const { field, reported } = show(props);
  // The field calls `preventDefault` on the event when it handles an arrow key, so the fake event
  // has to provide it.
  for (const key of keys) fireEvent(field(), 'keyPress', { nativeEvent: { key }, preventDefault: jest.fn() });
  expect(reported()).toEqual(expected);
});
