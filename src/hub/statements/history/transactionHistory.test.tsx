/*
 * Drives the transaction history screen through its visible controls and checks what reaches the
 * back end and the saved file. openHistory renders the screen for a simulated hub at a fixed time
 * and returns once transactions can be requested; the tests then press buttons and compare the
 * recorded request paths. Saving is mocked, so parseSavedFile reads the exported rows from the
 * mock's first call. Expected dates are mostly built in local time, so they follow the device's
 * time zone, which is set back to Tokyo after each test.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { parse } from 'papaparse';
import { AppMode, AppModeProvider, BannerWrapper, SelectProvider } from '~/page-kit';
import { saveFile } from '~/platform/files';
import { setDeviceTimeZone } from '../../../../test/setDeviceTimeZone';
import { setUpHubTest } from '../../../../test/setUpHubTest';
import { TransactionHistory } from './TransactionHistory';

// Saving succeeds by default without writing anything. A test that needs a failure overrides a
// single call.
jest.mock('~/platform/files', () => ({ saveFile: jest.fn(async () => undefined) }));

const january = Date.UTC(2025, 0, 15, 12);
const hour = 3_600_000;
const failure = 'Sorry, something went wrong. Please Try Again';

async function openHistory({
  config = {},
  isConfigDelayed = false,
  ...options
}: Parameters<typeof setUpHubTest>[0] & { config?: Record<string, unknown>; isConfigDelayed?: boolean } = {}) {
  // parseSavedFile reads the first recorded call, so calls from earlier tests have to go.
  jest.mocked(saveFile).mockClear();
  // Options given by a test come last and replace the defaults here, such as division 4.
  const hub = await setUpHubTest({ hostType: 'portal', at: january, division: 4, ...options });
  hub.control.hub({ config });
  if (isConfigDelayed) hub.control.fault({ path: '*/divisionConfig', kind: 'status', status: 500 });
  hub.render(
    <AppModeProvider mode={AppMode.WebApp}>
      <BannerWrapper isHub>
        <SelectProvider>
          <TransactionHistory />
        </SelectProvider>
      </BannerWrapper>
    </AppModeProvider>,
  );
  // The first load of the configuration has failed, so the screen is usable only after another
  // attempt.
  if (isConfigDelayed) fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Live MARL');
  // A press on a disabled button would do nothing, so the tests start once it is enabled.
  await waitFor(() => expect(button('Show transactions')).toBeEnabled());
  return {
    ...hub,
    // Keeps what follows "History/": page, account, start, end and time zone, separated by
    // slashes, with "batch/" in front for a batch.
    getRequestedPaths: () => hub.getHubCalls('v1/transactionHistory/*').map(({ path }) => path.split('History/')[1]),
  };
}

const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** Returns the name and parsed rows of the saved file. */
async function parseSavedFile() {
  await waitFor(() => expect(saveFile).toHaveBeenCalled());
  const [name, file] = jest.mocked(saveFile).mock.calls[0]!;
  const text = Buffer.from(await new Response(file as Blob).arrayBuffer()).toString();
  // The file's first character is not parsed. With header: true, the keys of a row are the titles
  // in column order.
  return { name, lines: parse<Record<string, string>>(text.slice(1), { header: true }).data };
}

test("waits for the division's configuration so that exported transactions contain all columns", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await openHistory({ division: 1, isConfigDelayed: true });
  fireEvent.press(button('Show transactions'));
  fireEvent.press(await screen.findByRole('button', { name: 'Export to CSV' }));
  const { lines } = await parseSavedFile();
  expect(Object.keys(lines[0]!)).toContain('GUARANTEED STOP LOSS');
});

test('exports the transactions of the last week in the selected time zone', async () => {
  const { getRequestedPaths, forward } = await openHistory();
  await screen.findByText('No transactions to show');
  // Opening the screen must not request transactions; that takes a press of the button.
  expect(getRequestedPaths()).toHaveLength(0);
  fireEvent.press(button(/^Time zone/));
  fireEvent.changeText(await screen.findByTestId('searchInput'), 'tokyo');
  await forward(100);
  fireEvent.press(await screen.findByText('(GMT +09:00) Tokyo, Seoul'));
  fireEvent.press(button('Show transactions'));
  await screen.findAllByText('EUR/USD');
  // The bounds are whole days on the device's calendar. The selected zone doesn't move them: it is
  // sent separately, as the 25 at the end of the path.
  const week = [new Date(2025, 0, 8), new Date(2025, 0, 15, 23, 59, 59)].map((time) => time.toISOString());
  const choice = ['1/001-004-7000001-001', ...week, '25'].join('/');
  expect(getRequestedPaths()).toEqual([choice]);

  // Affects the next save alone, so the second export succeeds.
  jest.mocked(saveFile).mockRejectedValueOnce(new Error('The device is full'));
  fireEvent.press(button('Export to CSV'));
  await screen.findByText(failure);
  jest.mocked(saveFile).mockClear();
  fireEvent.press(button('Export to CSV'));
  // Pressed while the export is running, so it must not start another one. That is why three
  // presses lead to two batch requests below.
  fireEvent.press(button(/^Generating/));
  const { name, lines } = await parseSavedFile();
  expect(name).toBe('transactions_001-004-7000001-001.csv');
  expect(Object.keys(lines[0]!)).toHaveLength(17);
  expect(lines.at(-1)!['TRANSACTION DATE']).toMatch(/ \+09:00$/);
  expect(getRequestedPaths()).toEqual([choice, `batch/${choice}`, `batch/${choice}`]);
  await waitFor(() => expect(screen.queryByText(failure)).toBeNull());
  await screen.findByRole('button', { name: 'Export to CSV' });
});

test('requests transactions up to the end of the last selected day', async () => {
  const { getRequestedPaths } = await openHistory();
  fireEvent.changeText(screen.getByLabelText('Start Date:'), '2025-01-06');
  fireEvent.changeText(screen.getByLabelText('End Date:'), '2025-01-09');
  fireEvent.press(button('Show transactions'));
  const range = [new Date(2025, 0, 6), new Date(2025, 0, 9, 23, 59, 59)].map((time) => time.toISOString());
  await waitFor(() => expect(getRequestedPaths()[0]?.split('/').slice(2, 4)).toEqual(range));
});

afterEach(() => setDeviceTimeZone('Asia/Tokyo'));

// The days are set at 21:00 in Tokyo but become moments at the press. Midnight in Los Angeles is
// 08:00 UTC in January, so the last day ends at 07:59:59 UTC on the 16th.
test("requests the transactions of full days after the device's time zone has changed", async () => {
  const { getRequestedPaths } = await openHistory();
  setDeviceTimeZone('America/Los_Angeles');
  fireEvent.press(button('Show transactions'));
  await screen.findAllByText('EUR/USD');
  expect(getRequestedPaths()[0]?.split('/').slice(2, 4)).toEqual([
    '2025-01-08T08:00:00.000Z',
    '2025-01-16T07:59:59.000Z',
  ]);
});

test.each([
  ['no results', false, '2025-01-16'],
  ['with results', true, '2025-01-15'],
])(
  'updates the end date of the transaction history after midnight, unless results are shown (%s)',
  async (_what, isShown, expected) => {
    // This is 23:54 in Tokyo, so moving on by a quarter of an hour passes midnight.
    const { forward } = await openHistory({ at: january + 2.9 * hour });
    const end = screen.getByLabelText('End Date:');
    expect(end).toHaveDisplayValue('2025-01-15');
    if (isShown) {
      fireEvent.press(button('Show transactions'));
      await screen.findAllByText('EUR/USD');
    }
    await forward(hour / 4, hour / 60);
    await waitFor(() => expect(end).toHaveDisplayValue(expected));
    // Once the day has changed, January 16 can be entered by hand in both cases.
    fireEvent.changeText(end, '2025-01-16');
    fireEvent(end, 'blur');
    expect(end).toHaveDisplayValue('2025-01-16');
  },
);

test('lets the user try again if the transactions fail to load', async () => {
  const { control } = await openHistory();
  control.fault({ path: '*/transactionHistory/*', kind: 'status', status: 500 });
  fireEvent.press(button('Show transactions'));
  await screen.findByText(failure);
  // A failed request must not look like an empty result.
  expect(screen.queryByText('No transactions to show')).toBeNull();
  fireEvent.press(button('Try again'));
  await screen.findAllByText('EUR/USD');
  await waitFor(() => expect(screen.queryByText(failure)).toBeNull());
});

// A batch size of 0 counts as not configured, so the export requests single pages.
test('exports transactions page by page if no batch size is configured', async () => {
  const { getRequestedPaths } = await openHistory({
    division: 1,
    config: { transactionHistory: { requestsInBatch: 0 } },
  });
  fireEvent.press(button('Show transactions'));
  await screen.findByText('ESTIMATED SPREAD COST');
  expect(screen.getByText('GSL PREMIUM')).toBeOnTheScreen();
  fireEvent.press(button('Export to CSV'));
  const { lines } = await parseSavedFile();
  const titles = Object.keys(lines[0]!);
  // Division 1 exports 23 columns here, six more than division 4 does above; the spread cost is
  // the ninth.
  expect([titles.length, titles[8]]).toEqual([23, 'ESTIMATED SPREAD COST']);
  expect(getRequestedPaths().some((path) => path?.startsWith('batch'))).toBe(false);
});
