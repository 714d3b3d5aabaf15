/*
 * Tests lists and menus through the public components, from the press that opens them to the
 * callbacks that reach their owner. `SelectOwner` holds the state and logs its callbacks in
 * `reportedChanges`, so the tests can check both their values and their order. Window size decides
 * between bottom sheet and anchored list, and a fake clock steps through the sheet's closing
 * animation.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useRef, useState } from 'react';
import { Dimensions, View } from 'react-native';
import {
  ButtonContextMenu,
  Locale,
  PembloProvider,
  type SelectOption,
  type SelectProps,
  Text,
  Theme,
  useSelect,
} from '../..';
import { OlderThemeProvider } from '../../foundations/theme/ThemeProvider';

// The sheet calls `onClose` only after its closing animation, so the tests must control the time.
jest.useFakeTimers();

/**
 * `act` applies the re-renders and effects caused by the new size before the next assertion.
 */
const resizeWindow = (width: number, height: number) => {
  const size = { width, height, scale: 1, fontScale: 1 };
  act(() => Dimensions.set({ window: size, screen: size }));
};
// Starts each test in a narrow window, so the sizes set by individual tests don't carry over.
beforeEach(() => resizeWindow(390, 844));

const options: SelectOption[] = [
  { value: 'a', label: 'Gold' },
  { value: 'b', label: 'Silver' },
  { value: 'c', label: 'Copper', disabled: true },
];

const reportedChanges: unknown[] = [];
// Empties the array in place, because `SelectOwner` keeps pushing to the same one.
beforeEach(() => reportedChanges.splice(0));

/** Parent component that stores the selection and records callback calls. */
function SelectOwner(props: Partial<SelectProps>) {
  const [isOpen, setIsOpen] = useState(false);
  const [value, setValue] = useState(['a']);
  const viewRef = useRef<View>(null);
  useSelect({
    options,
    ...props,
    isOpen,
    viewRef,
    // A new array with the same values must not count as a change.
    value: [...value],
    // Logs the selection before storing it. The stored value then returns through `value`, so the
    // next press builds on it.
    onChange(next) {
      reportedChanges.push(next);
      setValue(next);
    },
    onClose() {
      reportedChanges.push('closed');
      setIsOpen(false);
    },
  });
  return (
    <View ref={viewRef}>
      <Text onPress={() => setIsOpen(true)}>Metals</Text>
    </View>
  );
}

const show = (element: React.ReactNode) =>
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      {element}
    </PembloProvider>,
  );
/**
 * Waits for the element to appear. The cast only satisfies the type of `findByRole`; the role is
 * passed on unchanged.
 */
const pressByRole = async (role: string, name: string) =>
  userEvent.press(await screen.findByRole(role as 'button', { name }));
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('on phones, a multi-select list reports the selected options only after "Apply" is pressed', async () => {
  show(<SelectOwner multiselect />);
  await pressByRole('button', 'Metals');
  await pressByRole('option', 'Silver');
  expect(screen.getByRole('option', { name: 'Silver' })).toBeSelected();
  await pressByRole('button', 'Cancel');
  expect(reportedChanges).toEqual([]);
  // Cancelling only collapses the sheet. The entry is removed, and "closed" logged, once the
  // animation has ended.
  advanceTime(200);
  expect(reportedChanges).toEqual(['closed']);
  expect(screen.queryByRole('option')).toBeNull();

  await pressByRole('button', 'Metals');
  // The cancelled choice of Silver was never reported, so reopening starts from the owner's
  // selection, `['a']`.
  expect(screen.getByRole('option', { name: 'Silver' })).not.toBeSelected();
  await pressByRole('option', 'Silver');
  await pressByRole('option', 'Copper');
  await pressByRole('button', 'Apply');
  // Copper is disabled, so pressing it adds nothing to the applied selection.
  expect(reportedChanges).toEqual(['closed', ['a', 'b'], 'closed']);
});

test('closes an option list after a selection, a press outside it or a window resize', async () => {
  show(<SelectOwner />);
  await pressByRole('button', 'Metals');
  await pressByRole('option', 'Silver');
  // A single selection replaces the old value and is reported before the list closes.
  expect(reportedChanges).toEqual([['b'], 'closed']);

  await pressByRole('button', 'Metals');
  // The backdrop is hidden from accessibility queries, so finding it needs
  // `includeHiddenElements`.
  fireEvent(screen.getByTestId('drawer_backdrop', { includeHiddenElements: true }), 'responderRelease');
  advanceTime(200);
  await pressByRole('button', 'Metals');
  resizeWindow(844, 390);
  // Skips the two entries from the first selection. The backdrop press and the resize add one
  // "closed" each.
  expect(reportedChanges.slice(2)).toEqual(['closed', 'closed']);
});

test('updates an open option list when its options change', async () => {
  const { rerender } = show(<SelectOwner />);
  await pressByRole('button', 'Metals');
  rerender(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <SelectOwner options={[{ value: 'd', label: 'Zinc' }]} />
    </PembloProvider>,
  );
  // The selection is still `['a']`, so the store replaces the entry in place and the sheet stays
  // open.
  expect(screen.getByRole('option', { name: 'Zinc' })).toBeOnTheScreen();
  expect(screen.queryByRole('option', { name: 'Gold' })).toBeNull();
});

test('closes a cancelled option list even if its parent component re-renders during the animation', async () => {
  show(<SelectOwner />);
  await pressByRole('button', 'Metals');
  // Unlike `userEvent`, `fireEvent` doesn't advance the clock, so the re-render below comes
  // exactly 100 ms into the animation.
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  advanceTime(100);
  screen.rerender(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <SelectOwner />
    </PembloProvider>,
  );
  // The re-render passes an equal selection, which leaves `expanded` false. The other 100 ms
  // therefore complete the closing.
  advanceTime(100);
  expect(reportedChanges).toEqual(['closed']);
});

test('a list opened from a menu covers the menu until an option is selected', async () => {
  show(<ButtonContextMenu title="More" renderContent={() => <SelectOwner />} />);
  await pressByRole('button', 'More');
  await pressByRole('button', 'Metals');
  // The covered menu is still mounted but inert, so role queries don't find its button.
  expect(screen.queryByRole('button', { name: 'Metals' })).toBeNull();
  await pressByRole('option', 'Silver');
  expect(reportedChanges).toEqual([['b'], 'closed']);
  expect(screen.getByRole('button', { name: 'Metals' })).toBeOnTheScreen();
});

test('an option list ignores presses on section headers and disabled options', async () => {
  // The second section has no label and therefore gets no header row.
  show(<SelectOwner options={[{ label: 'Precious', value: options.slice(0, 2) }, { value: options.slice(2) }]} />);
  await pressByRole('button', 'Metals');
  await userEvent.press(screen.getByText('Precious'));
  await pressByRole('option', 'Copper');
  expect(screen.getAllByRole('option')).toHaveLength(3);
  expect(reportedChanges).toEqual([]);
});

test('in wide windows, a multi-select list reports each change immediately', async () => {
  resizeWindow(1280, 800);
  // An anchored list needs its control's position, so the mock reports a 200 × 40 control at (100,
  // 100).
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((callback) => callback(100, 100, 200, 40));
  show(<SelectOwner multiselect />);
  await pressByRole('button', 'Metals');
  await pressByRole('option', 'Silver');
  await pressByRole('option', 'Gold');
  // Silver is added to `['a']`. Gold is then removed from the updated `['a', 'b']`, which leaves
  // `['b']`.
  expect(reportedChanges).toEqual([['a', 'b'], ['b']]);
  fireEvent(screen.getByTestId('select_backdrop', { includeHiddenElements: true }), 'responderRelease');
  expect(reportedChanges.at(-1)).toBe('closed');
});

test('changes to the content of an open menu appear only when it is reopened', async () => {
  const menu = (text: string) => (
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <ButtonContextMenu title="More" renderContent={(close) => <Text onPress={close}>{text}</Text>} />
    </PembloProvider>
  );
  const { rerender } = render(menu('Settings'));
  await pressByRole('button', 'More');
  rerender(menu('Help'));
  // The open menu still shows the content it was opened with. Pressing it calls `close`, and only
  // the next opening reads the new `renderContent`.
  await pressByRole('button', 'Settings');
  expect(screen.queryByText('Settings')).toBeNull();
  await pressByRole('button', 'More');
  expect(screen.getByText('Help')).toBeOnTheScreen();
});

test("a select list doesn't open if its provider component is missing", async () => {
  render(
    <OlderThemeProvider theme={Theme.Dark}>
      <SelectOwner />
    </OlderThemeProvider>,
  );
  // The press sets `isOpen`, but `useSelect` registers an entry only if the context supplies
  // `open`.
  await pressByRole('button', 'Metals');
  expect(screen.queryByRole('option')).toBeNull();
});
