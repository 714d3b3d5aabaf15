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

jest.useFakeTimers();

const resize = (width: number, height: number) => {
  const size = { width, height, scale: 1, fontScale: 1 };
  act(() => Dimensions.set({ window: size, screen: size }));
};
beforeEach(() => resize(390, 844));

const options: SelectOption[] = [
  { value: 'a', label: 'Gold' },
  { value: 'b', label: 'Silver' },
  { value: 'c', label: 'Copper', disabled: true },
];

const reported: unknown[] = [];
beforeEach(() => reported.splice(0));

/** An owner that keeps the choice and says what it is told. */
function Owner(props: Partial<SelectProps>) {
  const [isOpen, setIsOpen] = useState(false);
  const [value, setValue] = useState(['a']);
  const viewRef = useRef<View>(null);
  useSelect({
    options,
    ...props,
    isOpen,
    viewRef,
    // A fresh list at each drawing.
    value: [...value],
    onChange(next) {
      reported.push(next);
      setValue(next);
    },
    onClose() {
      reported.push('closed');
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
const press = async (role: string, name: string) =>
  userEvent.press(await screen.findByRole(role as 'button', { name }));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('on a phone several choices are reported together by Apply, and not at all by Cancel', async () => {
  show(<Owner multiselect />);
  await press('button', 'Metals');
  await press('option', 'Silver');
  expect(screen.getByRole('option', { name: 'Silver' })).toBeSelected();
  await press('button', 'Cancel');
  expect(reported).toEqual([]);
  pass(200);
  expect(reported).toEqual(['closed']);
  expect(screen.queryByRole('option')).toBeNull();

  await press('button', 'Metals');
  expect(screen.getByRole('option', { name: 'Silver' })).not.toBeSelected();
  await press('option', 'Silver');
  await press('option', 'Copper');
  await press('button', 'Apply');
  expect(reported).toEqual(['closed', ['a', 'b'], 'closed']);
});

test('a single choice closes the list; the backdrop and a new window size close it without one', async () => {
  show(<Owner />);
  await press('button', 'Metals');
  await press('option', 'Silver');
  expect(reported).toEqual([['b'], 'closed']);

  await press('button', 'Metals');
  fireEvent(screen.getByTestId('drawer_backdrop', { includeHiddenElements: true }), 'responderRelease');
  pass(200);
  await press('button', 'Metals');
  resize(844, 390);
  expect(reported.slice(2)).toEqual(['closed', 'closed']);
});

test('an open list follows the options and callbacks of its owner', async () => {
  const { rerender } = show(<Owner />);
  await press('button', 'Metals');
  rerender(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Owner options={[{ value: 'd', label: 'Zinc' }]} />
    </PembloProvider>,
  );
  expect(screen.getByRole('option', { name: 'Zinc' })).toBeOnTheScreen();
  expect(screen.queryByRole('option', { name: 'Gold' })).toBeNull();
});

test('a cancelled sheet goes down even if its owner is drawn again on the way', async () => {
  show(<Owner />);
  await press('button', 'Metals');
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  pass(100);
  screen.rerender(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Owner />
    </PembloProvider>,
  );
  pass(100);
  expect(reported).toEqual(['closed']);
});

test('a list that is opened from a menu covers the menu until a choice is made', async () => {
  show(<ButtonContextMenu title="More" renderContent={() => <Owner />} />);
  await press('button', 'More');
  await press('button', 'Metals');
  expect(screen.queryByRole('button', { name: 'Metals' })).toBeNull();
  await press('option', 'Silver');
  expect(reported).toEqual([['b'], 'closed']);
  expect(screen.getByRole('button', { name: 'Metals' })).toBeOnTheScreen();
});

test('the header of a section shows but is no option; a disabled option is passed over', async () => {
  show(<Owner options={[{ label: 'Precious', value: options.slice(0, 2) }, { value: options.slice(2) }]} />);
  await press('button', 'Metals');
  await userEvent.press(screen.getByText('Precious'));
  await press('option', 'Copper');
  expect(screen.getAllByRole('option')).toHaveLength(3);
  expect(reported).toEqual([]);
});

test('beside its control a list reports each of several choices at once and stays open', async () => {
  resize(1280, 800);
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((tell) => tell(100, 100, 200, 40));
  show(<Owner multiselect />);
  await press('button', 'Metals');
  await press('option', 'Silver');
  await press('option', 'Gold');
  expect(reported).toEqual([['a', 'b'], ['b']]);
  fireEvent(screen.getByTestId('select_backdrop', { includeHiddenElements: true }), 'responderRelease');
  expect(reported.at(-1)).toBe('closed');
});

test('a menu keeps the content that it was opened with and closes itself', async () => {
  const menu = (text: string) => (
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <ButtonContextMenu title="More" renderContent={(close) => <Text onPress={close}>{text}</Text>} />
    </PembloProvider>
  );
  const { rerender } = render(menu('Settings'));
  await press('button', 'More');
  rerender(menu('Help'));
  await press('button', 'Settings');
  expect(screen.queryByText('Settings')).toBeNull();
  await press('button', 'More');
  expect(screen.getByText('Help')).toBeOnTheScreen();
});

test('without a provider nothing opens and nothing fails', async () => {
  render(
    <OlderThemeProvider theme={Theme.Dark}>
      <Owner />
    </OlderThemeProvider>,
  );
  await press('button', 'Metals');
  expect(screen.queryByRole('option')).toBeNull();
});
