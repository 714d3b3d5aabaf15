import { render, screen, userEvent, within } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import {
  ColumnType,
  Locale,
  PembloProvider,
  SortDirection,
  Table,
  type TableColumn,
  type TableProps,
  TableVariant,
  Theme,
} from '../..';
import { getColumnLayout } from './columns';
import { findRowAtOffset, getRowOffsets } from './rowOffsets';
import { sortRows } from './sortRows';

// The list uses timers to render more rows.
jest.useFakeTimers();

interface Fee {
  key: string;
  name: string;
  amount?: number | string;
}

const name: TableColumn<Fee> = { name: 'name', title: 'Name', width: 100, type: ColumnType.Text, alwaysVisible: true };
const amount: TableColumn<Fee> = { name: 'amount', title: () => 'Amount', width: 80, type: ColumnType.Number };
const id: TableColumn<Fee> = { name: 'key', title: 'Number', width: 80, preventSort: true, initialHidden: true };

const fees: Fee[] = [
  { key: 'a', name: 'Ärger', amount: 9 },
  { key: 'b', name: 'zwei' },
  { key: 'c', name: 'Art 10', amount: '100' },
  { key: 'd', name: 'Art 9', amount: 9 },
];

const columns = [name, amount, id];

const createTable = (props: Partial<TableProps<Fee>>) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Table columns={columns} data={fees} testID="fees" {...props} />
  </PembloProvider>
);
const show = (props: Partial<TableProps<Fee>>) => render(createTable(props));

const rows = () => screen.getAllByTestId('fees_row').map((row) => within(row).getAllByText(/./)[0]?.props.children);

test.each([
  [amount, SortDirection.Ascending, 'adcb'],
  [amount, SortDirection.Descending, 'cadb'],
  [name, SortDirection.Ascending, 'adcb'],
  [name, SortDirection.Descending, 'bcda'],
])('sorts a table by the column %j in %s order, with empty values last', (column, direction, expected) => {
  const sorted = sortRows(fees, column, direction, Locale.de);
  expect(sorted.map(({ key }) => key).join('')).toBe(expected);
});

test.each([
  ['numbers', [-5, 0.5, -20, 0.25], [-20, -5, 0.25, 0.5]],
  ['amounts in strings', ['-35', '1000.00', '', '-1000.00', '25'], ['-1000.00', '-35', '25', '1000.00', '']],
  ['names', ['rmorgan', 'amorgan', '7100002'], ['7100002', 'amorgan', 'rmorgan']],
])("the column type doesn't affect how a table sorts %s", (_title, values, expected) => {
  const rows = values.map((value) => ({ key: '', name: '', amount: value }));
  for (const type of [undefined, ColumnType.Text, ColumnType.Number]) {
    const sorted = sortRows(rows, { ...amount, type }, SortDirection.Ascending, Locale.en);
    expect(sorted.map((fee) => fee.amount)).toEqual(expected);
  }
});

test('scales all columns of a compact table, including pinned ones', () => {
  const sticky = { ...name, sticky: true };
  const layout = getColumnLayout([sticky, { ...amount, width: 150 }, { ...id, sticky: true }], 0.82, 60, true);
  expect(layout.totalWidth).toBeCloseTo(370.6);
  expect(layout.stickyPositions).toEqual([40, 122, 122]);
});

test('pins table columns to the right edge, or to the left of the action buttons if there are any', () => {
  const right = { ...amount, sticky: 'right' } as const;
  const { stickyPositions, pinned } = getColumnLayout([{ ...name, sticky: true }, id, right, right], 1, 60);
  expect(stickyPositions.slice(2)).toEqual([140, 60]);
  expect(pinned).toEqual({ left: 100, right: 220, outerRight: 60 });
  expect(getColumnLayout([id, right, right], 1).pinned).toEqual({ left: 0, right: 160, outerRight: 80 });
});

test('finds the table row at a scroll position if the rows have different heights', () => {
  const offsets = getRowOffsets([36, 86, 36, 36], (height) => height);
  expect([-5, 0, 35, 36, 121, 122, 9999].map((offset) => findRowAtOffset(offsets, offset))).toEqual([
    0, 0, 0, 1, 1, 2, 3,
  ]);
});

test('pressing a column header again reverses the sort order of a table', async () => {
  show({});
  const header = screen.getByRole('button', { name: 'Amount' });
  await userEvent.press(header);
  expect(rows()).toEqual(['Ärger', 'Art 9', 'Art 10', 'zwei']);
  await userEvent.press(header);
  expect(rows()).toEqual(['Art 10', 'Ärger', 'Art 9', 'zwei']);
});

test('a table with an onSortChange callback reports the sort order instead of sorting its rows', async () => {
  const onSortChange = jest.fn();
  show({ onSortChange });
  await userEvent.press(screen.getByRole('button', { name: 'Amount' }));
  expect(onSortChange.mock.calls).toEqual([[{ name: 'amount', direction: SortDirection.Ascending }]]);
  expect(rows()[1]).toBe('zwei');
});

test('keeps table rows expanded when the sort order changes', async () => {
  show({ hasExpandableRows: true, renderExpandedRow: ({ key }) => <Text>Details of {key}</Text> });
  const [first, second] = screen.getAllByRole('button', { name: 'Show more' });
  await userEvent.press(first!);
  await userEvent.press(second!);
  expect(screen.getAllByText(/Details/)).toHaveLength(2);
  await userEvent.press(screen.getByRole('button', { name: 'Amount' }));
  expect(screen.getByText('Details of b')).toBeOnTheScreen();
  await userEvent.press(screen.getAllByRole('button', { expanded: true })[0]!);
  expect(screen.getAllByText(/Details/)).toHaveLength(1);
});

test('a hidden table column returns to its position when it is shown again', async () => {
  show({ actionColumn: { width: 60, columnSelector: { showAllText: 'Show all' } } });
  const titles = () =>
    within(screen.getByTestId('fees_header'))
      .getAllByText(/^(Name|Amount|Number)$/)
      .map(({ props }) => props.children);
  const choose = (text: string) => userEvent.press(screen.getByRole('checkbox', { name: text }));
  await userEvent.press(screen.getByRole('button', { name: 'Settings' }));
  await choose('Show all');
  expect(screen.getByRole('checkbox', { name: 'Show all' })).toBeChecked();
  await choose('Show all');
  expect(screen.queryByRole('button', { name: 'Amount' })).toBeNull();
  await choose('Number');
  await choose('Amount');
  expect(titles().slice(0, 3)).toEqual(['Name', 'Amount', 'Number']);

  await choose('Amount');
  screen.rerender(createTable({ columns: [name, amount] }));
  expect(titles()).toEqual(['Name', 'Amount']);
});

test('the rowHeight prop of a table overrides the default row height, unless it is 0', () => {
  const heights = () => screen.getAllByTestId('fees_row').map((row) => StyleSheet.flatten(row.props.style).height);
  show({ rowHeight: 44 });
  expect(heights()).toEqual([44, 44, 44, 44]);
  screen.unmount();
  show({ rowHeight: 0, variant: TableVariant.Tertiary });
  expect(heights()[0]).toBe(44);
});
