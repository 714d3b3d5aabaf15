/*
 * Runs the daily report page inside the portal with a fixed clock and simulated responses, and
 * checks what the user sees, which requests are sent and which files are saved. File saving is
 * mocked, so the recorded file names stand for the downloads.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { saveFile } from '~/platform/files';
import { openPortalPage } from '../../../../test/openPortalPage';

jest.mock('~/platform/files', () => ({ saveFile: jest.fn(async () => undefined) }));
const getSavedFileNames = () => jest.mocked(saveFile).mock.calls.map(([name]) => name);

/**
 * Noon in UTC on 15 January 2025, which makes 14 January the default day.
 */
const january = Date.UTC(2025, 0, 15, 12);
const liveMarlAccountId = '001-004-7000001-001';

const generate = () => screen.getByRole('button', { name: 'Generate report' });

/**
 * Clears the recorded saves, since the mock is shared by the tests. The button becomes enabled
 * only when an account is selected, so waiting for it means that the page is ready.
 */
async function openDailyReport(path: string, options: Parameters<typeof openPortalPage>[1] = {}) {
  jest.mocked(saveFile).mockClear();
  const portal = await openPortalPage(`/reports/statements/${path}`, {
    scene: 'long-history',
    at: january,
    ...options,
  });
  await waitFor(() => expect(generate()).toBeEnabled());
  return portal;
}

/**
 * Waits until the field shows the new day, so that the next press requests that day and not the
 * previous one.
 */
async function pickDay(day: string) {
  const field = screen.getByLabelText('Choose date');
  fireEvent.changeText(field, day);
  await waitFor(() => expect(field).toHaveDisplayValue(day));
}

test('saves the trade confirmation for the selected day', async () => {
  const { control } = await openDailyReport('daily');
  expect(screen.getByLabelText('Choose date')).toHaveDisplayValue('2025-01-14');
  await pickDay('2024-12-04');
  // Pressed twice in a row, the button must start one download only: one file and one request are
  // expected below. The file name pads the day to 04, while the request path has 4.
  const button = generate();
  fireEvent.press(button);
  fireEvent.press(button);
  await screen.findByText('Your daily trade confirmation report has been successfully generated');
  expect(getSavedFileNames()).toEqual([`2024_12_04-${liveMarlAccountId}_marl.pdf`]);
  expect(control.calls('*/daily-confirmation/*').map(({ path }) => path)).toEqual([
    `/api/statements/v1/daily-confirmation/marl/${liveMarlAccountId}/2024-12-4`,
  ]);

  await pickDay('2024-12-15');
  fireEvent.press(generate());
  await screen.findByText('No trades were found for this day');
  expect(getSavedFileNames()).toHaveLength(1);
});

test('preselects the account and day from the URL of a daily report', async () => {
  const { control } = await openDailyReport('by-day/7100004/2025/1/7');
  expect(screen.getByRole('button', { name: /^Select Account: 7100004 / })).toBeOnTheScreen();
  expect(screen.getByLabelText('Choose date')).toHaveDisplayValue('2025-01-07');
  // Status 429 has its own message. The lost response set up afterwards has no such message and
  // leads to the general error with the contact link.
  control.fault({ path: '*/statements/2025/1/7', kind: 'status', status: 429 });
  fireEvent.press(generate());
  await screen.findByText(/^You have already started statements generation/);
  control.fault({ path: '*/statements/2025/1/7', kind: 'lose' });
  fireEvent.press(generate());
  await screen.findByRole('button', { name: 'CONTACT US' });
  // Changing the day hides the error of the earlier day without closing it.
  await pickDay('2025-01-08');
  expect(screen.queryByRole('button', { name: 'CONTACT US' })).toBeNull();
  fireEvent.press(generate());
  await waitFor(() => expect(getSavedFileNames()).toEqual(['2025_01_08-7100004_mt5.pdf']));
});
