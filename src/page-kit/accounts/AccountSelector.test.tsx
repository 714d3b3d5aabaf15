/*
 * Tests the account selector through what a user sees and presses: the options and their balances,
 * rejected accounts, the option for a new account, the header text and the height of the open
 * list. Most tests go through `open`, which renders the selector with shared accounts and labels
 * and hands back the `onSelect` mock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { Theme, ThemeProvider } from '~/design-system/funding-ui-kit';
import { HostTypeProvider } from '../host-type';
import { SelectProvider } from '../select/SelectProvider';
import { AccountSelector } from './AccountSelector';
import { getAccountDescription } from './AccountSelectorOption';

const message = (id: string, defaultMessage = id) => ({ id, defaultMessage });

const labels = {
  cancel: message('common.cancel'),
  newAccount: message('new', 'New account'),
  selectAccount: message('select', 'Select account'),
};
/**
 * The balances cover the distinct cases: "0" is shown, "" and null count as no balance, and the
 * entry with ID "-1" shows only its name despite its balance of 7. The first account has two
 * types, of which MT4 comes first in the badge list and wins.
 */
const accounts = [
  { account_id: '1', name: 'First', balance: '0', currency: 'EUR', account_type: ['LEGACY', 'MT4'] },
  { account_id: '2', name: 'Second', balance: '', currency: 'USD', account_type: ['other'] },
  { account_id: '3', name: 'Third', balance: null, currency: 'USD' },
  { account_id: '-1', name: 'All accounts', balance: '7', currency: 'USD' },
];

/**
 * `props` is spread last, so a test can override the defaults. Without a `selectedId`, the header
 * shows the placeholder and account names occur only in the list.
 */
function open(props: Partial<ComponentProps<typeof AccountSelector>>) {
  const onSelect = jest.fn();
  render(
    <ThemeProvider theme={Theme.Dark}>
      <SelectProvider>
        <AccountSelector accounts={accounts} onSelect={onSelect} labels={labels} {...props} />
      </SelectProvider>
    </ThemeProvider>,
  );
  fireEvent.press(screen.getByTestId('accountSelector'));
  return onSelect;
}

test('the account list shows a balance only for accounts that have one', () => {
  open({});
  expect(screen.getByText('MT4')).toBeOnTheScreen();
  expect(screen.queryByText('LEGACY')).toBeNull();
  expect(screen.getAllByTestId('accountSelectorOptionBalance')).toHaveLength(1);
  expect(screen.getByText('€0')).toBeOnTheScreen();
});

test('shows two decimals if an account balance includes cents', () => {
  expect(getAccountDescription({ account_id: '1', name: 'First', balance: '92880.9', currency: 'USD' })).toBe(
    'First $92,880.90 USD',
  );
});

test("shows why an account can't be selected and ignores presses on it", () => {
  // For the other accounts the validator returns `false`, which leaves them selectable.
  const onSelect = open({ validateAccount: ({ name }) => name === 'First' && message('locked', 'It is locked') });
  expect(screen.getByText('It is locked')).toBeOnTheScreen();
  expect(screen.getByRole('radio', { name: 'First MT4 €0 EUR, It is locked' })).toBeOnTheScreen();
  fireEvent.press(screen.getByText('First'));
  expect(onSelect).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('accountSelector'));
  fireEvent.press(screen.getByText('Second'));
  expect(onSelect).toHaveBeenCalledWith(accounts[1]);
});

test('reports only an ID if the user selects "New account" in the account list', () => {
  const onSelect = open({ addNewAccountOption: true });
  fireEvent.press(screen.getByText('New account'));
  expect(onSelect).toHaveBeenCalledWith({ account_id: '0' });
});

// ID "9" matches no account, so the header falls back to the same text as for "0".
test.each([
  [undefined, 'Select account'],
  ['2', 'Second'],
  ['0', 'New account'],
  ['9', 'New account'],
])('with the selected account ID %s, the account selector shows "%s"', (selectedId, text) => {
  render(<AccountSelector accounts={accounts} selectedId={selectedId} onSelect={jest.fn()} labels={labels} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test.each([
  [6, 6],
  [7, 6.5],
])('a list of %d accounts in a wide window is %d rows high', (count, rows) => {
  // Fake timers let the test skip through the opening animation below.
  jest.useFakeTimers();
  const size = { width: 1400, height: 900, scale: 1, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
  // Without a type or balance, the accessible name of an option is just its name, such as "A1".
  const numbered = Array.from({ length: count }, (_, index) => ({ account_id: `${index + 1}`, name: `A${index + 1}` }));
  render(
    <HostTypeProvider hostType="portal">
      <ThemeProvider theme={Theme.Dark}>
        <SelectProvider>
          <AccountSelector accounts={numbered} onSelect={jest.fn()} labels={labels} />
        </SelectProvider>
      </ThemeProvider>
    </HostTypeProvider>,
  );
  fireEvent.press(screen.getByTestId('accountSelector'));
  const firstRow = screen.getByRole('option', { name: 'A1' });
  // The test renderer computes no layout, so this event supplies the row height of 40.
  fireEvent(firstRow, 'layout', { nativeEvent: { layout: { height: 40 } } });
  act(() => jest.advanceTimersByTime(1000));
  // Climbs to the nearest ancestor with an animated style, which holds the list height.
  let list = firstRow.parent;
  while (list && !list.props.jestAnimatedStyle) list = list.parent;
  // Six rows give 240, while seven are capped at 6.5 rows, which gives 260.
  expect(StyleSheet.flatten(list?.props.jestAnimatedStyle.value).height).toBe(rows * 40);
});
