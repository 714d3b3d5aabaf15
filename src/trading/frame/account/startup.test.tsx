import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { now } from '~/platform/clock';
import { type Fault } from '~sandbox';
import { openTradingApp } from '../../../../test/openTradingApp';

const user = '/api/gateway/v4/user';
const getSentActions = ({ actions }: { actions: readonly { type?: unknown }[] }, type: string) =>
  actions.filter((action) => action.type === type);

/** The host has already loaded the accounts, so the fault only affects the app's own requests. */
async function openAppWithFault(fault: Fault) {
  const app = await openTradingApp({ beforeMount: ({ control }) => control.fault(fault) });
  const waitUntil = (check: () => void, step = 1000) =>
    waitFor(async () => {
      await app.forward(step);
      check();
    });
  return { ...app, waitUntil };
}

test.each<[string, Partial<Fault>, RegExp]>([
  ['the device is offline', { kind: 'drop' }, /offline/i],
  ['the server rejects the user', { kind: 'status', status: 403 }, /not supported/i],
])('shows an error and offers to log out if the app cannot start because %s', async (_, fault, title) => {
  const { host, waitUntil } = await openAppWithFault({ path: user, times: 99, ...fault } as Fault);
  await waitUntil(() => expect(screen.getByRole('heading', { name: title })).toBeOnTheScreen());
  expect(getSentActions(host, 'SEND_ACCOUNT_ERROR')).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: /go back/i }));
  await waitFor(() => expect(getSentActions(host, 'LOGOUT')).toHaveLength(1));
});

/** Login page of a public Wi-Fi network, returned instead of the server's response. */
const page: Partial<Fault> = { kind: 'status', status: 200, headers: { 'Content-Type': 'text/html' }, body: '<html>' };

test.each<[string, Partial<Fault>, within: number]>([
  ['fails', { kind: 'status', status: 500 }, 10_000],
  ['is overloaded for an hour', { kind: 'status', status: 503, headers: { 'Retry-After': '3600' } }, 1000],
  ['rejects the token', { kind: 'status', status: 401 }, 10_000],
  ['is behind a Wi-Fi login page', page, 10_000],
  ['does not respond', { kind: 'hang' }, 35_000],
])('shows an error at startup and recovers automatically if the server %s', async (_, fault, within) => {
  const { control, waitUntil } = await openAppWithFault({ path: user, times: 99, ...fault } as Fault);
  const start = now();
  await waitUntil(() => expect(screen.getByText(/went wrong on our side/i)).toBeOnTheScreen());
  expect(now() - start).toBeLessThanOrEqual(within);
  control.endFaults();
  await waitUntil(() => expect(screen.getByText('Gold')).toBeOnTheScreen());
  expect(now() - start).toBeLessThanOrEqual(within + 32_000);
});

test('keeps trying to load the user data at startup until the device is online', async () => {
  const { host, control, waitUntil } = await openAppWithFault({ path: user, kind: 'drop', times: 99 });
  const expectOfflineScreen = () => expect(screen.getByRole('heading', { name: /offline/i })).toBeOnTheScreen();
  await waitUntil(expectOfflineScreen);
  const userRequestCount = control.calls(user).length;
  await waitUntil(() => expect(control.calls(user).length).toBeGreaterThan(userRequestCount));
  expectOfflineScreen();
  control.endFaults();
  await waitUntil(() => expect(screen.getByText('Gold')).toBeOnTheScreen());
  expect(getSentActions(host, 'SEND_ACCOUNT_ERROR')).toHaveLength(1);
});

test('asks the host app to select the first account if the selected account does not exist', async () => {
  const { host, control, forward } = await openTradingApp({ account: 'Practice EUR' });
  await screen.findByText(/• EUR$/);
  const userRequestCount = control.calls(user).length;
  host.updateState({ nativeSelectedAccount: { ...host.state.nativeSelectedAccount!, id: '404' } });
  await screen.findByText('ID: 7100001 • USD');
  await forward(5000);
  expect(getSentActions(host, 'NATIVE_SELECT_ACCOUNT')).toMatchObject([{ account: { id: '7100001' } }]);
  expect(control.calls(user).length).toBeGreaterThan(userRequestCount);
  expect(control.calls('*/404/*')).toEqual([]);
});

test('keeps the app open if the user data cannot be reloaded', async () => {
  const { host, control, forward } = await openTradingApp();
  await screen.findByText('Gold');
  control.fault({ path: user, kind: 'status', status: 500, times: 99 });
  // Opening the settings refetches the user.
  fireEvent.press(screen.getByRole('button', { name: 'More' }));
  await waitFor(async () => {
    await forward(1000);
    expect(getSentActions(host, 'SEND_ACCOUNT_ERROR')).toHaveLength(1);
  });
  expect(screen.getByText('Log out')).toBeOnTheScreen();
});

test('registers each account for push notifications once, but skips MARL accounts', async () => {
  const { host, forward } = await openTradingApp();
  await screen.findByText('Gold');
  host.applySettings({ account: 'Live EUR' });
  await screen.findByText(/• EUR$/);
  await forward(1000);
  const registrations = getSentActions(host, 'UPDATE_NOTIFICATION_TOKEN');
  const ids = host
    .getView()
    .accounts.filter(({ type }) => type !== 'MARL')
    .map(({ id }) => id);
  expect(registrations).toMatchObject([
    { payload: ids.map((accountId) => ({ accountId, deviceId: expect.any(String) as string })) },
  ]);
});

test('waits at most three seconds for the maintenance status at startup', async () => {
  const { control, forward } = await openAppWithFault({ path: '*/maintenance', kind: 'hang', times: 9 });
  await waitFor(() => expect(control.calls('*/updates')).not.toEqual([]));
  await forward(1000);
  expect(screen.queryByText('Instruments')).toBeNull();
  await forward(2000);
  await screen.findByText('Instruments');
});
