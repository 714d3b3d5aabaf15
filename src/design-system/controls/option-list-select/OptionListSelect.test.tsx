import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Locale, PembloProvider, Theme } from '../..';
import { Select } from '../../funding';

jest.useFakeTimers();

const options = ['EUR', 'USD', 'GBP', 'JPY', 'CHF', 'PLN', 'CZK'].map((value) => ({
  value,
  label: `${value} account`,
  disabled: value === 'JPY',
}));

type Props = Partial<ComponentProps<typeof Select>>;
const createSelect = (props: Props) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Select open options={options} selectedValues={['USD']} onSelection={jest.fn()} {...props} />
  </PembloProvider>
);
const pressOption = (name: string) => userEvent.press(screen.getByRole('option', { name }));

test.each<[string, Props, string, unknown[]]>([
  ['an unselected option of a multi-select list', { multiSelect: true }, 'EUR account', [[['USD', 'EUR']]]],
  ['a selected option of a multi-select list', { multiSelect: true }, 'USD account', [[[]]]],
  ['the selected option of a single-select list', {}, 'USD account', [[['USD']]]],
  ['a disabled option', { multiSelect: true }, 'JPY account', []],
])('an option list reports the correct selection after a press on %s', async (_, props, name, expectedCalls) => {
  const onSelection = jest.fn();
  render(createSelect({ ...props, onSelection }));
  await pressOption(name);
  expect(onSelection.mock.calls).toEqual(expectedCalls);
});

test('updates an open option list when its props change', async () => {
  const onSelection = jest.fn();
  const { rerender } = render(createSelect({}));
  rerender(
    createSelect({
      selectedValues: ['EUR'],
      onSelection,
      optionRenderer: ({ option, isChecked }) => <Text>{`${option.value}${isChecked ? ' ✓' : ''}`}</Text>,
    }),
  );
  expect(screen.getByText('EUR ✓')).toBeOnTheScreen();
  await pressOption('USD account');
  expect(onSelection).toHaveBeenCalledWith(['USD']);
});

/** Returns the open list's height in rows of 40 px. */
function getOpenHeightInRows(props: Props) {
  const { rerender } = render(createSelect({ ...props, open: false }));
  rerender(createSelect(props));
  for (const { value } of options.slice(0, 2)) {
    const row = screen.getByRole('option', { name: `${value} account` });
    fireEvent(row, 'layout', { nativeEvent: { layout: { height: 40 } } });
  }
  // One row is 20 px higher than the others.
  const contentHeight = 40 * (props.options ?? options).length + 20;
  fireEvent(screen.getByRole('option', { name: 'EUR account' }), 'contentSizeChange', 300, contentHeight);
  act(() => jest.advanceTimersByTime(1000));
  let element = screen.getByRole('option', { name: 'EUR account' }).parent;
  while (element && StyleSheet.flatten(element.props.jestAnimatedStyle?.value ?? {})?.height === undefined)
    element = element.parent;
  return Number(element?.props.jestAnimatedStyle.value.height) / 40;
}

test.each<[string, Props, number]>([
  ['at most six rows', {}, 6],
  ['the top slot in addition to the rows', { slotTop: <Text>Search</Text> }, 7],
  ['the bottom slot as one of the rows', { slotBottom: <Text>More</Text>, options: options.slice(0, 6) }, 6],
  ['all rows of a short list', { options: options.slice(0, 3) }, 3],
  [
    'all rows of a short list whose rows differ in height',
    { options: options.slice(0, 3), useFirstOptionHeight: true },
    3.5,
  ],
])('an open option list is high enough for %s', (_, props, rows) => {
  expect(getOpenHeightInRows(props)).toBe(rows);
});

test('keeps the options of a list mounted until its closing animation ends', () => {
  const { rerender } = render(createSelect({}));
  rerender(createSelect({ open: false }));
  const rows = () => screen.queryAllByRole('option', { includeHiddenElements: true }).length;
  act(() => jest.advanceTimersByTime(299));
  expect(rows()).toBeGreaterThan(0);
  act(() => jest.advanceTimersByTime(1));
  expect(rows()).toBe(0);
});
