/*
 * Tests the back office components through what staff see and what the host's callbacks receive.
 * The first test walks through the whole bank account form against a simulated backend, including
 * a failed request and a retry. The others render the tables with generated rows and check paging,
 * sorting and optional columns. Expected calls are compared as complete lists, so an additional
 * call fails a test just like a missing one.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { browser } from '~/platform/browser';
import { getServiceUrls } from '~/platform/environments';
import { pickFiles, readAsBase64 } from '~/platform/files';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { FeAdminCreatBankAccountForm } from './FeAdminCreatBankAccountForm';
import { AdjustmentTable, FailedTransactionsTable, FileUploadResultTable } from './tables';

// Tests can't open a file dialog, so both functions are replaced. They return undefined until a
// test gives them a result.
jest.mock('~/platform/files', () => ({ pickFiles: jest.fn(), readAsBase64: jest.fn() }));

test('notifies the back office of a new bank account only if it was added successfully', async () => {
  const { control } = await setUpFundingTest({ division: 4 });
  const { funding } = getServiceUrls('development');
  jest.spyOn(browser, 'origin').mockReturnValue(new URL(funding).origin);
  jest.mocked(pickFiles).mockResolvedValue([{ name: 'statement.pdf', size: 11, type: '', handle: '' }]);
  jest.mocked(readAsBase64).mockResolvedValue('YWJj');

  const onCreate = jest.fn();
  // Wraps the callback in a new function on every call, so that rendering the form again passes a
  // changed `onCreate`, as a host with an inline callback would.
  const form = (handleCreate: typeof onCreate) => (
    <FeAdminCreatBankAccountForm
      countries={[
        { cc2: 'DE', name: 'Germany' },
        { cc2: 'FR', name: 'France' },
      ]}
      user={{ fullName: 'Alex Morgan', divisionId: 4, userId: 7000001 }}
      onCreate={(...args) => void handleCreate(...args)}
    />
  );
  const { rerender } = render(form(onCreate));
  fireEvent.press(await screen.findByTestId('countrySelector'));
  fireEvent.press(await screen.findByTestId('DE'));
  // Leaves the field after typing, so that handlers for the blur event run as well.
  const type = async (field: string, text: string) => {
    fireEvent.changeText(await screen.findByTestId(field), text);
    fireEvent(screen.getByTestId(field), 'blur');
  };
  await type('bankIdentifierValue', 'TESTDEFF');
  await screen.findByText('Elbe Bank');
  await type('accountNumber', 'DE89370400440532013000');
  fireEvent.press(screen.getByTestId('currencySelector'));
  fireEvent.press(await screen.findByRole('option', { name: 'EUR' }));
  fireEvent.press(screen.getByText('Choose file'));
  await screen.findByText('statement.pdf');
  rerender(form(onCreate));
  // The single call without arguments comes from displaying the form. Rendering it again with a
  // different callback must not add another.
  expect(onCreate.mock.calls).toEqual([[]]);

  // The first attempt must fail and the retry succeed, so the fault may only affect one request.
  control.fault({ path: '*/v1/bank/bank-accounts', kind: 'status', status: 500 });
  fireEvent.press(screen.getByTestId('confirmButton'));
  await screen.findByText('Something went wrong!');
  // The failed request must not unmount the form, or staff would have to enter everything again.
  expect(screen.getByTestId('accountNumber')).toHaveProp('value', 'DE89370400440532013000');
  fireEvent.press(await screen.findByTestId('confirmButton'));
  // The failed attempt adds no call. Only the retry appends one, with the status 201.
  await waitFor(() => expect(onCreate.mock.calls).toEqual([[], [{ status: 201 }]]));
});

const rows = Array.from({ length: 45 }, (_, index) => ({
  id: index + 1,
  state: 'Failed',
  username: 'amorgan',
  account_id: '7100002',
  amount: 10,
  external_ref: `WIRE-${index + 1}`,
}));

test('shows the selected number of failed transactions per page', async () => {
  const onRowsNumberChange = jest.fn();
  const renderNothing = () => null;
  const table = (data: typeof rows) => (
    <FailedTransactionsTable
      {...{ data, onRowsNumberChange }}
      renderState={renderNothing}
      showOriginalRecord={renderNothing}
      retry={renderNothing}
      resolve={renderNothing}
      override={renderNothing}
    />
  );
  const { rerender } = render(table(rows));
  // With 20 rows per page, the third page starts at row 41 and has 45 - 40 = 5 rows, which is the
  // first number reported.
  fireEvent.press(screen.getByText('3'));
  await screen.findByText('WIRE-41');
  fireEvent.press(screen.getByLabelText('Rows per page'));
  fireEvent.press(await screen.findByText('50 rows'));
  await screen.findByText('WIRE-1');
  // Replacing the data removes the old rows but reports no number, so the list below ends with the
  // 45 rows displayed after the change to 50 per page.
  rerender(table(rows.slice(0, 3)));
  expect(screen.queryByText('WIRE-4')).toBeNull();
  expect(onRowsNumberChange.mock.calls).toEqual([[5], [45]]);
});

test('sorts a table by its data columns, but not by columns with buttons', async () => {
  // The states are not in alphabetical order, so the test can't pass without sorting.
  const rowsWithStates = ['Unknown account', 'Booked', 'Name differs'].map((state, index) => ({
    ...rows[index]!,
    state,
  }));
  const renderText = (text: string) => () => <Text>{text}</Text>;
  render(
    <FileUploadResultTable
      data={rowsWithStates.map((row) => ({ ...row, account: row.account_id }))}
      renderState={({ state }) => <Text>{state}</Text>}
      showLink={renderText('Open')}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'State' }));
  expect(screen.getAllByText(/^(Unknown|Booked|Name)/).map(({ props }) => props.children)).toEqual([
    'Booked',
    'Name differs',
    'Unknown account',
  ]);
  // Headers of sortable columns are buttons, so a missing button shows that the column can't be
  // sorted.
  expect(screen.queryByRole('button', { name: 'Link' })).toBeNull();
});

test('shows ten account adjustments per page', async () => {
  const onRowsNumberChange = jest.fn();
  const adjustments = Array.from({ length: 25 }, (_, index) => ({
    username: 'amorgan',
    account: '7100002',
    method: 'Bonus',
    amount: 25,
    currency: 'USD',
    admin_msg: `Welcome ${index + 1}`,
    approver: 'jneil',
  }));
  const table = (showApprover?: boolean) => (
    <AdjustmentTable
      {...{ data: adjustments, showApprover, onRowsNumberChange }}
      renderState={({ admin_msg: text }) => <Text>{text.replace('Welcome ', 'No. ')}</Text>}
    />
  );
  const { rerender } = render(table());
  expect(screen.getByText('No. 10')).toBeOnTheScreen();
  expect(screen.queryByText('No. 11')).toBeNull();
  fireEvent.press(screen.getByText('3'));
  await screen.findByText('Welcome 21');
  // Rows 21 to 25 remain for the third page, as 25 - 2 * 10 = 5.
  expect(screen.getAllByText(/^Welcome/)).toHaveLength(5);
  expect(onRowsNumberChange.mock.calls).toEqual([[5]]);
  expect(screen.queryByText('jneil')).toBeNull();
  rerender(table(true));
  // Showing the column keeps the current page, so there are five approvers, not ten.
  expect(screen.getAllByText('jneil')).toHaveLength(5);
});
