/*
 * Tests the dropdown through its rendered button and list, and two functions from `dropdownRules`
 * directly. The rendered tests go through `show`, which never updates `dropdownItems`, so what is
 * reported to `onSelection` and what the list displays can differ.
 */
import { fireEvent, render, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { Modal, View } from 'react-native';
import { Dropdown, type DropdownProps, Locale, PembloProvider, Theme } from '../..';
import { getDropdownListHeight, select } from './dropdownRules';

const dropdownItems = [
  { text: 'Price', key: 'price', selected: true },
  { text: 'Volume', key: 'volume', selected: true },
  { text: 'Spread', key: 'spread' },
];

const show = (props: Partial<DropdownProps<(typeof dropdownItems)[number]>>) => {
  const onSelection = jest.fn();
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Dropdown dropdownItems={dropdownItems} buttonText="Columns" onSelection={onSelection} {...props} />
    </PembloProvider>,
  );
  return onSelection;
};
const pressByRole = (role: string, name: string) => userEvent.press(screen.getByRole(role as 'button', { name }));

test('pressing an item in a drop-down list reports its index and the updated selection', async () => {
  const onSelection = show({ allowMultiselect: true, footerText: 'Two at least' });
  expect(screen.queryByText('Two at least')).toBeNull();
  await pressByRole('button', 'Columns');
  await pressByRole('checkbox', 'Spread');
  const [index, items] = onSelection.mock.calls[0];
  expect(index).toBe(2);
  expect(items).toEqual(dropdownItems.map((item) => ({ ...item, selected: true })));
  expect(screen.getByRole('checkbox', { name: 'Price' })).toBeChecked();
  // The reported copies aren't passed back as `dropdownItems`, so the row stays unchecked although
  // it was reported as selected.
  expect(screen.getByRole('checkbox', { name: 'Spread' })).not.toBeChecked();
  await pressByRole('button', 'Columns');
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('a drop-down button shows the last selected item if showSelectedItemLabel is set', async () => {
  const buttonTextFormat = (text: string) => `by ${text}`;
  const onSelection = show({ showSelectedItemLabel: true, buttonTextFormat, closeOnSelect: true });
  // Price and Volume are both selected initially, and the label takes the one with the higher
  // index.
  await pressByRole('button', 'by Volume');
  await pressByRole('checkbox', 'Spread');
  expect(onSelection.mock.calls[0][1].map(({ selected }: { selected: boolean }) => selected)).toEqual([
    false,
    false,
    true,
  ]);
  expect(screen.queryByRole('checkbox')).toBeNull();
  // The dropdown remembers the index for its label itself, so the label changes even though the
  // items don't.
  await pressByRole('button', 'by Spread');
  await pressByRole('checkbox', 'Price');
  // Price is still selected in the unchanged items, so pressing it deselects it. A deselected item
  // doesn't become the label.
  expect(screen.getByRole('button', { name: 'by Spread' })).toBeOnTheScreen();
});

test('on phones, opens a drop-down list at the position of its button', async () => {
  // The first measurement stands for the dropdown and the second for the layer that fills the
  // window. As the layer starts at (0, 0), the list's box is expected at the dropdown's own
  // coordinates.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementationOnce((callback) => callback(120, 300, 90, 40))
    .mockImplementationOnce((callback) => callback(0, 0, 390, 844));
  show({});
  await pressByRole('button', 'Columns');
  const window = within(screen.UNSAFE_getByType(Modal));
  // The views that contain the item are listed from the outside in. The first is skipped, and the
  // position is checked on the child of the second.
  const [box] = window
    .UNSAFE_getAllByType(View)
    .filter((view) => within(view).queryByText('Price'))
    .slice(1);
  await waitFor(() => expect(box?.children[0]).toHaveStyle({ left: 120, top: 300, width: 90, height: 40 }));
  fireEvent(window.getByTestId('dropdown_overlay'), 'responderRelease');
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('deselects a selected item in a drop-down list when it is pressed again', () => {
  // An item without `selected`, such as B, also comes back with an explicit false.
  expect(select([{ text: 'A', selected: true }, { text: 'B' }], 0, false).map(({ selected }) => selected)).toEqual([
    false,
    false,
  ]);
});

// Six items take 6 × 45 = 270 px, and a footer adds 45 to make 315. With seven items, the height
// no longer follows the number of items.
test.each([
  [6, false, 270],
  [6, true, 315],
  [7, true, 270],
  [0, true, 45],
])('a drop-down list with %d items and hasFooter=%s is %d px high', (items, hasFooter, height) => {
  expect(getDropdownListHeight(items, hasFooter)).toBe(height);
});
