import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { saveFile } from '~/platform/files';
import { openPortal } from '../../../../test/openPortal';

jest.mock('~/platform/files', () => ({ saveFile: jest.fn(async () => undefined) }));
const saved = () => jest.mocked(saveFile).mock.calls.map(([name]) => name);

const january = Date.UTC(2025, 0, 15, 12);
const liveMarl = '001-004-7000001-001';

const generate = () => screen.getByRole('button', { name: 'Generate report' });

async function openDay(path: string, options: Parameters<typeof openPortal>[1] = {}) {
  jest.mocked(saveFile).mockClear();
  const portal = await openPortal(`/reports/statements/${path}`, { scene: 'long-history', at: january, ...options });
  await waitFor(() => expect(generate()).toBeEnabled());
  return portal;
}

async function pick(day: string) {
  const field = screen.getByLabelText('Choose date');
  fireEvent.changeText(field, day);
  await waitFor(() => expect(field).toHaveDisplayValue(day));
}

test('a confirmation of trades is saved, and a day without any says so', async () => {
  const { control } = await openDay('daily');
  expect(screen.getByLabelText('Choose date')).toHaveDisplayValue('2025-01-14');
  await pick('2024-12-04');
  const button = generate();
  fireEvent.press(button);
  fireEvent.press(button);
  await screen.findByText('Your daily trade confirmation report has been successfully generated');
  expect(saved()).toEqual([`2024_12_04-${liveMarl}_marl.pdf`]);
  expect(control.calls('*/daily-confirmation/*').map(({ path }) => path)).toEqual([
    `/api/statements/v1/daily-confirmation/marl/${liveMarl}/2024-12-4`,
  ]);

  await pick('2024-12-15');
  fireEvent.press(generate());
  await screen.findByText('No trades were found for this day');
  expect(saved()).toHaveLength(1);
});

test('the address chooses account and day; a failure tells what to do, until another day is chosen', async () => {
  const { control } = await openDay('by-day/7100004/2025/1/7');
  expect(screen.getByRole('button', { name: /^Select Account: 7100004 / })).toBeOnTheScreen();
  expect(screen.getByLabelText('Choose date')).toHaveDisplayValue('2025-01-07');
  control.fault({ path: '*/statements/2025/1/7', kind: 'status', status: 429 });
  fireEvent.press(generate());
  await screen.findByText(/^You have already started statements generation/);
  control.fault({ path: '*/statements/2025/1/7', kind: 'lose' });
  fireEvent.press(generate());
  await screen.findByRole('button', { name: 'CONTACT US' });
  await pick('2025-01-08');
  expect(screen.queryByRole('button', { name: 'CONTACT US' })).toBeNull();
  fireEvent.press(generate());
  await waitFor(() => expect(saved()).toEqual(['2025_01_08-7100004_mt5.pdf']));
});
