/*
 * Checks the filter selection rules by calling them directly, and the funding history page by
 * opening it in the portal against a simulated back end. The page tests start with openHistory,
 * whose handles let a test inject faults, change a transfer behind the page's back and read the
 * requests sent so far. Most then press something and wait for rows or messages, looking the rows
 * up again because the list may have been rendered anew.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openPortalPage } from '../../../../test/openPortalPage';
import { filters, type SelectedFilters, selectFilterValue, toggleFilterValue } from './filters';

const history = '/api/funding/api/v1/funding-history/';

/**
 * Resolves after the first ten rows are shown, so the initial request is already recorded. Request
 * counts in the tests therefore start at one, not zero.
 */
async function openHistory() {
  const { control, forward } = await openPortalPage('/funding/funding-history', { scene: 'many-transfers' });
  await waitFor(() => expect(rows()).toHaveLength(10));
  // A function rather than a list, so that each call sees the requests made up to then. Cutting
  // off the prefix leaves only the query part, such as "1/desc/date/-1/all/all/all".
  const getRequestedPaths = () => control.calls(`${history}*`).map(({ path }) => path.slice(history.length));
  return { control, forward, getRequestedPaths };
}
const rows = () => screen.queryAllByTestId('funding-history-table_row');
/**
 * getByRole throws unless exactly one button matches, so this helper relies on the pager offering
 * a single button, as the tests expect on the first page.
 */
const goToNextPage = () => fireEvent.press(within(screen.getAllByLabelText('Page')[0]!).getByRole('button'));

test.each([
  ['a value replaces "all"', ['all'], 'deposit', ['deposit']],
  ['a second value is added', ['deposit'], 'withdrawal', ['deposit', 'withdrawal']],
  ['"all" replaces the other values', ['deposit', 'withdrawal'], 'all', ['all']],
  ['one of several values is removed', ['deposit', 'withdrawal'], 'deposit', ['withdrawal']],
  ['"all" replaces the last value', ['deposit'], 'deposit', ['all']],
  ['"all" is pressed again', ['all'], 'all', ['all']],
])('updates the selected values of a history filter when %s', (_name, chosen, value, expected) => {
  expect(toggleFilterValue(chosen, value)).toEqual(expected);
});

// Pressing "1w" while "1d" is chosen starts from an empty selection and gives ["1w"]. Pressing
// "1d" again empties the selection, which falls back to ["all"]. The last check passes the current
// statuses as the fallback, so the only chosen value can't be deselected.
test('allows only one period in the filter for the funding history', () => {
  const chosen: SelectedFilters = { types: ['all'], period: ['1d'], statuses: ['new'] };
  expect(selectFilterValue(filters.period, chosen, '1w').period).toEqual(['1w']);
  expect(selectFilterValue(filters.period, chosen, '1d').period).toEqual(['all']);
  expect(toggleFilterValue(chosen.statuses, 'new', chosen.statuses)).toEqual(['new']);
});

test('requests each page and sort order of the funding history from the back end', async () => {
  const { control, getRequestedPaths } = await openHistory();
  fireEvent.press(screen.getByTestId('column-tranaction-date'));
  await waitFor(() => expect(rows()).toHaveLength(10));
  fireEvent.press(screen.getByText('AMOUNT'));
  await waitFor(() => expect(rows()).toHaveLength(10));
  expect(getRequestedPaths()).toEqual([
    '1/desc/date/-1/all/all/all',
    '1/asc/date/-1/all/all/all',
    '1/desc/amount/-1/all/all/all',
  ]);
  goToNextPage();
  await waitFor(() => expect(getRequestedPaths().at(-1)).toBe('2/desc/amount/-1/all/all/all'));

  // Makes the next sort request fail. The retry must bring back ten rows, so the test relies on
  // the fault being over by then.
  control.fault({ path: `${history}*`, kind: 'status', status: 422, body: {} });
  fireEvent.press(screen.getByTestId('sort-button'));
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(rows()).toHaveLength(10));
});

test('shows a transfer in the funding history even if most of its data is missing', async () => {
  const { control } = await openHistory();
  // Apart from these null fields, the row has only a reference; date, amount and status are absent
  // altogether.
  const unknown = { transaction_type: null, transaction_from: null, discriminator_from: null, transaction_to: null };
  const body = { transfers: [{ reference: '17', ...unknown }, control.transfers()[0]], total_results: 2 };
  control.fault({ path: `${history}*`, kind: 'status', status: 200, body });
  fireEvent.press(screen.getByText('AMOUNT'));
  await waitFor(() => expect(rows()).toHaveLength(2));
  expect(within(rows()[0]!).getByText('17')).toBeOnTheScreen();
});

test('cancels a pending withdrawal only once', async () => {
  const { control, getRequestedPaths } = await openHistory();
  const row = within(rows()[0]!);
  expect(row.getByTestId('funding-history-table_column_total_amount')).toHaveTextContent('$95.00');
  // Keeps the element, so that both presses hit the same button with no waiting in between, before
  // the page can react to a response.
  const cancel = row.getByText('Cancel');
  fireEvent.press(cancel);
  fireEvent.press(cancel);
  await waitFor(() => expect(within(rows()[0]!).getByText('CANCELED')).toBeOnTheScreen());
  expect(control.calls('/api/funding/api/v1/account-transfers/cancel/*')).toHaveLength(1);
  // The initial request plus one reload after the cancellation.
  expect(getRequestedPaths()).toHaveLength(2);
});

test('shows the current status if it is too late to cancel a withdrawal', async () => {
  const { control } = await openHistory();
  // Changes the transfer only in the back end. The page still shows the old status and its cancel
  // button, so the request comes too late.
  control.moveTransfer({ reference: control.transfers()[0]!.reference, status: 'completed' });
  fireEvent.press(within(rows()[0]!).getByText('Cancel'));
  await waitFor(() => expect(within(rows()[0]!).getByText('COMPLETED')).toBeOnTheScreen());
  expect(screen.getByText(/\[2505\]/)).toBeOnTheScreen();
});

test('does not claim that no money was moved if it is too late to cancel a withdrawal', async () => {
  const { control } = await openHistory();
  control.moveTransfer({ reference: control.transfers()[0]!.reference, status: 'completed' });
  // Lets the reload of the history fail as well, so the page can't find out what became of the
  // withdrawal.
  control.fault({ path: `${history}*`, kind: 'status', status: 503 });
  fireEvent.press(within(rows()[0]!).getByText('Cancel'));
  await screen.findByText('Please try reloading the page');
  // Checked only after the error has appeared, since the text would trivially be missing before
  // that.
  expect(screen.queryByText(/No money has been moved/)).toBeNull();
});

test('shows the error for a failed cancellation even after the user has opened the next page', async () => {
  const { control, forward, getRequestedPaths } = await openHistory();
  control.moveTransfer({ reference: control.transfers()[0]!.reference, status: 'completed' });
  control.fault({ path: '*/account-transfers/cancel/*', kind: 'slow', ms: 500 });
  fireEvent.press(within(rows()[0]!).getByText('Cancel'));
  // The cancellation must be under way before the page changes; its response is held back until
  // the clock is moved forward by 500 ms.
  await waitFor(() => expect(control.calls('*/account-transfers/cancel/*')).toHaveLength(1));
  goToNextPage();
  await waitFor(() => expect(getRequestedPaths()).toHaveLength(2));
  await waitFor(() => expect(rows()).toHaveLength(10));
  await forward(500);
  await screen.findByText(/\[2505\]/);
});

test('does not offer to cancel a withdrawal again while it is being cancelled', async () => {
  const { control, forward } = await openHistory();
  const path = '*/account-transfers/cancel/*';
  control.fault({ path, kind: 'slow', ms: 5000 });
  fireEvent.press(within(rows()[0]!).getByText('Cancel'));
  await waitFor(() => expect(control.calls(path)).toHaveLength(1));
  // Sorting by amount and then by date ends at date in descending order, because a new column
  // starts descending. The withdrawal is thus in the first row again, but in freshly loaded data.
  fireEvent.press(screen.getByText('AMOUNT'));
  fireEvent.press(screen.getByTestId('column-tranaction-date'));
  await waitFor(() => expect(rows()).toHaveLength(10));
  expect(within(rows()[0]!).queryByText('Cancel')).toBeNull();
  await forward(5000);
  await within(rows()[0]!).findByText('CANCELED');
  expect(control.calls(path)).toHaveLength(1);
});
