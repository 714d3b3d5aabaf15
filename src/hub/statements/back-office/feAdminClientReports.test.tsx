/*
 * Tests the embedded reports against a sandbox, with the real providers around them.
 * `startBackOffice` starts the sandbox, connects the app to it and returns its clients in the
 * shape of the `user` prop, along with a spy on `fetch`. The tests cover the request headers,
 * failing requests and the switch from one client to another.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { browser } from '~/platform/browser';
import { saveFile } from '~/platform/files';
import { connectAppToSandbox, startTestSandbox } from '../../../../test/connectAppToSandbox';
import { FeAdminDailyStatements } from './FeAdminDailyStatements';
import { FeAdminTransactionHistory } from './FeAdminTransactionHistory';

// Lets the export test check the file name without saving a file.
jest.mock('~/platform/files', () => ({ saveFile: jest.fn(async () => undefined) }));
// Removes the spies on `browser`, `console` and `fetch`, so that they don't carry over into the
// next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Starts the back office with three clients: Alex, Sam, who also has a legacy account, and Kim, who has no accounts.
 */
async function startBackOffice() {
  // `Date.UTC` counts months from 0, so this is noon on 15 January 2025.
  const sandbox = await startTestSandbox({ held: true, at: Date.UTC(2025, 0, 15, 12), division: 4 });
  const { forward } = connectAppToSandbox(sandbox);
  jest.spyOn(browser, 'origin').mockReturnValue(sandbox.url);
  // Keeps errors that the tests provoke on purpose out of the output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const clients = sandbox.control.clients().map(({ user_id, division_id, username, one_id }) => ({
    userId: user_id,
    divisionId: division_id,
    username,
    oneId: one_id,
  }));
  // The spy has no replacement implementation, so requests still go through while they are
  // recorded.
  return { ...sandbox, forward, clients, sent: jest.spyOn(globalThis, 'fetch') };
}

test('in the back office, identifies the client with request headers instead of an access token', async () => {
  const { clients, sent } = await startBackOffice();
  // Returns the headers of the first recorded request whose address ends with the path, or
  // undefined if there is none.
  const findRequestHeaders = (path: string) =>
    sent.mock.calls.find(([address]) => (address as string).endsWith(path))?.[1]?.headers;
  const clientHeaders = { userid: '7000001', divisionid: '4', oneid: clients[0]!.oneId, env: 'live' };
  render(<FeAdminTransactionHistory user={clients[0]!} onError={jest.fn()} />);
  await screen.findByText('Live MARL');
  expect(findRequestHeaders('/api/v1/accounts')).toMatchObject(clientHeaders);
  // With a single pattern, `arrayContaining` matches as soon as one header name fits, so the
  // negation demands that neither name occurs, in upper or lower case. The second name belongs to
  // the daily statements only.
  expect(Object.keys(findRequestHeaders('/api/v1/accounts')!)).not.toEqual(
    expect.arrayContaining([expect.stringMatching(/^(authorization|canonboardmt5)$/i)]),
  );
  screen.unmount();
  // Discards the requests of the first report, since `findRequestHeaders` would otherwise return
  // those instead of the new ones.
  sent.mockClear();
  render(<FeAdminDailyStatements user={clients[0]!} onError={jest.fn()} />);
  await screen.findByText('Live MARL');
  expect(findRequestHeaders('/api/v1/accounts')).toMatchObject({ ...clientHeaders, canonboardmt5: 'true' });
});

test("shows the client's accounts in the back office even if the division's configuration can't be loaded", async () => {
  const { control, clients } = await startBackOffice();
  const onError = jest.fn();
  control.fault({ path: '*/v1/divisionConfig', kind: 'status', status: 500 });
  // Matters only once the button is pressed; the accounts come from another path and still load.
  control.fault({ path: '*/v1/transactionHistory/*', kind: 'status', status: 500 });
  render(<FeAdminTransactionHistory user={clients[0]!} onError={onError} />);
  await screen.findByText('Live MARL');
  // Compares the complete list of calls, so the error must be reported exactly once.
  expect(onError.mock.calls).toEqual([
    ['Error during loading division config (divisionId=4).', expect.objectContaining({ status: 500 })],
  ]);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Show transactions' })).toBeEnabled());
  fireEvent.press(screen.getByRole('button', { name: 'Show transactions' }));
  await screen.findByText('Sorry, something went wrong. Please Try Again');
  expect(onError).toHaveBeenLastCalledWith(
    'Transaction History data fetch error',
    expect.objectContaining({ status: 500 }),
  );
});

test("replaces the previous client's accounts when the back office switches to another client", async () => {
  const { clients, forward, control } = await startBackOffice();
  const [alex, sam, kim] = clients;
  // Only the `user` prop differs between renders, so the old data has to disappear through the
  // `key` in `FeAdminClientProviders`.
  const page = (user = alex!) => <FeAdminTransactionHistory user={user} onError={jest.fn()} />;
  const { rerender } = render(page());
  await screen.findByText('Live MARL');
  rerender(page(sam));
  await screen.findByText('Sam MARL');
  expect(screen.queryByText('Live MARL')).toBeNull();

  fireEvent.press(screen.getByTestId('accountSelector'));
  fireEvent.press(await screen.findByText('Old USD'));
  fireEvent.press(await screen.findByRole('button', { name: 'Export to CSV' }));
  // Calls `forward(500)` on each attempt, because the export takes several requests: the check
  // below expects two 404 responses before the 200.
  await waitFor(async () => {
    await forward(500);
    expect(saveFile).toHaveBeenCalledWith('transactions_310022.csv', expect.anything(), expect.anything());
  });
  expect(control.calls('*/get_legacy_transactionHistory').map(({ status }) => status)).toEqual([404, 404, 200]);

  // Covers the switch to a client without accounts, where the notice must replace the report,
  // including its button.
  rerender(page(kim));
  await screen.findByText('No accounts available to generate statements for.');
  expect(screen.queryByText('Show transactions')).toBeNull();
});
