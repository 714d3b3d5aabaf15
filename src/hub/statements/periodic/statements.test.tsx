/*
 * Tests the statements page inside the whole portal, with a simulated back end and a clock that
 * the tests move forward. `control` injects faults and records requests, while the mocked
 * `saveFile` records downloads. Controls are mostly found by their accessible names, so changing a
 * label can break these tests. A test that checks saved files has to start with `openStatements`,
 * which clears the calls of earlier tests.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { saveFile } from '~/platform/files';
import { openPortalPage } from '../../../../test/openPortalPage';

jest.mock('~/platform/files', () => ({ saveFile: jest.fn(async () => undefined) }));
// The page logs every poll.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => undefined));
/**
 * Includes saves that failed, since the mock records a call before its promise is rejected.
 */
const getSavedFileNames = () => jest.mocked(saveFile).mock.calls.map(([name]) => name);

/**
 * Noon in UTC on 15 January 2025, as months count from 0. The last complete month is December
 * 2024, which the page is expected to preselect.
 */
const january = Date.UTC(2025, 0, 15, 12);
const ready = 'Your statement is ready.';

/**
 * Resolves once the generator is on the screen. `options` is spread last, so a test can replace
 * the default scene or time.
 */
async function openStatements(options: Parameters<typeof openPortalPage>[1] = {}) {
  jest.mocked(saveFile).mockClear();
  const portal = await openPortalPage('/reports/statements', { scene: 'long-history', at: january, ...options });
  await screen.findByRole('button', { name: 'Generate' });
  const getRequestCount = () => portal.control.calls('/api/statements/v1/statements/summary*').length;
  return { ...portal, getRequestCount };
}

/**
 * Names of the rows in display order. The cast holds as long as the name is the only child of its
 * text element.
 */
const rows = () => screen.getAllByTestId('statements-identifier').map((row) => row.props.children as string);

/**
 * The name of the select contains its current value, as in "Month: December", so the pattern
 * accepts any value. The last step waits until the new choice has been applied.
 */
async function selectOption(field: string, option: string) {
  fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${field}: `) }));
  fireEvent.press(await screen.findByRole('radio', { name: option }));
  await screen.findByRole('button', { name: `${field}: ${option}` });
}

/**
 * Doesn't wait for the new account's content. Callers have to do so with a `findBy` query or
 * `waitFor`.
 */
async function selectAccount(name: RegExp) {
  fireEvent.press(screen.getByTestId('accountSelector'));
  fireEvent.press(await screen.findByRole('radio', { name }));
}

/**
 * Returns when the button is enabled again, even if the request failed. The statement itself may
 * still be queued then.
 */
async function generate() {
  fireEvent.press(await screen.findByRole('button', { name: 'Generate' }));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Generate' })).toBeEnabled());
}

/**
 * Finds the field by its value, so this works only from page 1.
 */
function goToPage(page: string) {
  const field = screen.getByDisplayValue('1');
  fireEvent.changeText(field, page);
  fireEvent(field, 'blur');
}

/** Advances the clock until the toast appears. */
const waitForToast = (text: string, forward: (ms: number) => Promise<void>) =>
  waitFor(async () => {
    // Each attempt moves the clock by a second, which lets the page's timers run.
    await forward(1000);
    expect(screen.getAllByText(text)).toHaveLength(1);
  });

test('shows a single message when a requested statement is ready', async () => {
  const { control, forward, getRequestCount } = await openStatements();
  expect(screen.getByRole('button', { name: 'Month: December' })).toBeOnTheScreen();
  await screen.findByText('You have not generated any statements yet.');
  await generate();
  await screen.findByText('QUEUED');
  // A failed request for the list must not end the polling: the message still has to appear.
  control.fault({ path: '*/statements/summary', kind: 'status', status: 500 });
  await waitForToast(ready, forward);
  expect(screen.getByText('READY')).toBeOnTheScreen();
  // Nothing is in progress any more, so the next 15 seconds must not add a request.
  const requestCount = getRequestCount();
  await forward(15_000);
  expect(getRequestCount()).toBe(requestCount);

  const save = async () => fireEvent.press(await screen.findByRole('button', { name: 'Download 2024, December' }));
  // Only the first save fails. The second one succeeds, which makes two recorded calls.
  jest.mocked(saveFile).mockRejectedValueOnce(new Error('The device is full'));
  const logged = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await save();
  await screen.findByText('Sorry, something went wrong. Please Try Again');
  logged.mockRestore();
  await save();
  await waitFor(() => expect(getSavedFileNames()).toHaveLength(2));

  // Same month, but a separate file for the other account.
  await selectAccount(/^7100004 /);
  await generate();
  await waitForToast(ready, forward);
  await save();
  await waitFor(() => expect(getSavedFileNames().at(-1)).toBe('2024-12_7100004.pdf'));
  // The path is the same for both accounts. Only the query shows whose statement was loaded.
  expect(control.calls('*/statements/2024/m/12').at(-1)!.query).toMatchObject({ accountId: '7100004' });
});

// February and the second quarter share the number 2, so their paths differ only in `m/2` and
// `q/2`. The test fails if the page tells statements apart by year and number alone.
test('generates separate statements for February and the second quarter', async () => {
  const { control, forward } = await openStatements({ division: 6 });
  await selectOption('Month', 'February');
  await generate();
  await selectOption('Time range', 'Quarterly');
  await selectOption('Quarter', 'Q2');
  await generate();
  await waitFor(async () => {
    await forward(1000);
    expect(screen.getAllByText('READY')).toHaveLength(2);
  });
  for (const [name, path] of [
    ['2024, February', 'm/2'],
    ['2024, Q2', 'q/2'],
  ]) {
    fireEvent.press(screen.getByRole('button', { name: `Download ${name}` }));
    await waitFor(() => expect(control.calls(`*/statements/2024/${path}`).at(-1)).toMatchObject({ method: 'GET' }));
  }
  await waitFor(() => expect(getSavedFileNames()).toEqual(['2024-02_7100002.pdf', '2024-q2_7100002.pdf']));
});

test('rejects a request for a fourth statement while three are in progress', async () => {
  const { control, forward } = await openStatements();
  await generate();
  // Repeats the request for the same month. Both requests are sent, but the list must still have a
  // single row.
  await generate();
  await waitFor(() => expect(control.calls('/api/statements/v1/statements/2024/m/12')).toHaveLength(2));
  expect(rows()).toEqual(['2024, December']);

  // The December statement is ready by now, so the next press of the button saves it.
  await forward(31_000);
  await generate();
  await waitFor(() => expect(getSavedFileNames()).toEqual(['2024-12_7100002.pdf']));

  // November, October and September fill the three places, and August is rejected. Together with
  // December, this leaves four rows.
  for (const month of ['November', 'October', 'September', 'August']) {
    await selectOption('Month', month);
    await generate();
  }
  await screen.findByText('You have requested too many statements. Please try again later.');
  expect(rows()).toHaveLength(4);
  expect(rows()).not.toContain('2024, August');
});

test('lets the user filter the list of requested statements by type', async () => {
  const { control, forward } = await openStatements();
  await selectAccount(/^Live MARL /);
  await screen.findByText('2024, December');
  const queries = () => control.calls('*/statements/summary').map(({ query }) => query);
  goToPage('3');
  await screen.findByText('2023, May');
  fireEvent.press(screen.getByRole('button', { name: 'Show: All' }));
  // Confirms the filter without a change. The list has to stay on page 3, where the statement to
  // retry is.
  fireEvent.press(await screen.findByRole('button', { name: 'Show' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Retry 2023, May' }));
  await screen.findByText('QUEUED');
  await waitForToast(ready, forward);
  expect(rows()[0]).toBe('2023, May');

  const tick = async (type: string) => fireEvent.press(await screen.findByRole('checkbox', { name: type }));
  fireEvent.press(screen.getByRole('button', { name: 'Show: All' }));
  await tick('Yearly');
  fireEvent.press(screen.getByRole('button', { name: 'Show' }));
  await waitFor(() => expect(rows()).toEqual(['2024', '2023']));
  // Filtering starts again at the first page, so `skip` is 0 although page 3 was open before.
  expect(queries().at(-1)).toMatchObject({ skip: '0', filters: 'a' });

  fireEvent.press(screen.getByRole('button', { name: 'Show: Yearly' }));
  await tick('Monthly');
  // Cancelling discards the new tick, so the filter is still "Yearly" afterwards.
  fireEvent.press(await screen.findByText('Cancel'));
  fireEvent.press(await screen.findByRole('button', { name: 'Show: Yearly' }));
  await tick('Quarterly');
  // "Yearly" was ticked before, so this removes it and leaves only "Quarterly".
  await tick('Yearly');
  fireEvent.press(screen.getByRole('button', { name: 'Show' }));
  await screen.findByText('No statement matches this filter.');
  expect(screen.getByRole('button', { name: 'Show: Quarterly' })).toBeOnTheScreen();
});

// Only the second of these divisions offers quarterly statements.
test.each([
  [4, ['Monthly', 'Yearly']],
  [6, ['Monthly', 'Quarterly', 'Yearly']],
])('in division %d, offers the statement types %j', async (division, types) => {
  await openStatements({ division });
  await selectOption('Year', '2023');
  fireEvent.press(await screen.findByRole('button', { name: 'Month: December' }));
  // Collects the options of all open drawers, including one that is still closing. The checks
  // below therefore wait for the expected list.
  const offered = () => screen.getAllByRole('radio').map((option) => option.props.accessibilityLabel as string);
  // Wait until the previous drawer has closed.
  await waitFor(() => expect(offered()).toHaveLength(8));
  fireEvent.press(screen.getByText('Cancel'));
  fireEvent.press(await screen.findByRole('button', { name: 'Time range: Monthly' }));
  await waitFor(() => expect(offered()).toEqual(types));
});

// At 23:00 UTC on 31 December 2024, it is already 08:00 on 1 January in Tokyo. By local time,
// December and 2024 would be over, but in UTC they aren't, so November and 2023 are expected.
test("on New Year's morning in Tokyo, preselects a statement period that is also over in UTC", async () => {
  await openStatements({ at: Date.UTC(2024, 11, 31, 23) });
  expect(screen.getByRole('button', { name: 'Month: November' })).toBeOnTheScreen();
  await selectOption('Time range', 'Yearly');
  expect(screen.getByRole('button', { name: 'Year: 2023' })).toBeOnTheScreen();
});

test("offers no statements during an account's first month", async () => {
  // `openStatements` can't be used here, because it waits for the button that has to be missing.
  await openPortalPage('/reports/statements', { scene: 'approved-customer', at: january });
  await screen.findByText('Statements are not ready yet');
  expect(screen.queryByRole('button', { name: 'Generate' })).toBeNull();
});

test("lets the user try again if the list of statements can't be loaded", async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { control } = await openStatements();
  // Wait for the initial list, which would otherwise trigger the faults below.
  await screen.findByText('You have not generated any statements yet.');
  control.fault({ path: '*/statements/2024/m/12', kind: 'status', status: 500 });
  await generate();
  await screen.findByText('Sorry, something went wrong. Please Try Again');
  expect(logged).toHaveBeenCalledTimes(1);
  logged.mockRestore();
  // Wait for the list to reload, so that the next fault affects only the other account's list.
  await waitFor(() => expect(control.calls('*/statements/summary')).toMatchObject([{ status: 200 }, { status: 200 }]));
  control.fault({ path: '*/statements/summary', kind: 'lose' });
  await selectAccount(/^7100004 /);
  // The fault affected just one request, so the second attempt loads the list.
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('You have not generated any statements yet.');
});
