import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { now } from '~/platform/clock';
import { type Fault } from '~sandbox';
import { openTradingApp } from '../../../../test/openTradingApp';

const user = '/api/gateway/v4/user';
const getSentActions = ({ actions }: { actions: readonly { type?: unknown }[] }, type: string) =>
  actions.filter((action) => action.type === type);

/** The host has read the accounts; the app's own first calls meet the fault. */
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
  ['without a network', { kind: 'drop' }, /offline/i],
  ['when the user is refused', { kind: 'status', status: 403 }, /not supported/i],
])('%s the app says so, tells the host once and offers to log out', async (_, fault, title) => {
  const { host, waitUntil } = await openAppWithFault({ path: user, times: 99, ...fault } as Fault);
  await waitUntil(() => expect(screen.getByRole('heading', { name: title })).toBeOnTheScreen());
  expect(getSentActions(host, 'SEND_ACCOUNT_ERROR')).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: /go back/i }));
  await waitFor(() => expect(getSentActions(host, 'LOGOUT')).toHaveLength(1));
});

/** A page that a hotel's WiFi puts in the way. */
const page: Partial<Fault> = { kind: 'status', status: 200, headers: { 'Content-Type': 'text/html' }, body: '<html>' };

test.each<[string, Partial<Fault>, within: number]>([
  ['fails', { kind: 'status', status: 500 }, 10_000],
  ['is busy for an hour', { kind: 'status', status: 503, headers: { 'Retry-After': '3600' } }, 1000],
  ['refuses the token', { kind: 'status', status: 401 }, 10_000],
  ['is hidden by a page to sign in', page, 10_000],
  ['says nothing', { kind: 'hang' }, 35_000],
])('while the server %s, the app says that the trouble is there, and goes on by itself', async (_, fault, within) => {
  const { control, waitUntil } = await openAppWithFault({ path: user, times: 99, ...fault } as Fault);
  const start = now();
  await waitUntil(() => expect(screen.getByText(/went wrong on our side/i)).toBeOnTheScreen());
  expect(now() - start).toBeLessThanOrEqual(within);
  control.endFaults();
  await waitUntil(() => expect(screen.getByText('Gold')).toBeOnTheScreen());
  expect(now() - start).toBeLessThanOrEqual(within + 32_000);
});

test('once there is a network again, the app goes on by itself', async () => {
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

test('an account that the user does not have: the record is read again, then the host is asked once for the first', async () => {
  const { host, control, forward } = await openTradingApp({ account: 'Practice EUR' });
  await screen.findByText(/• EUR$/);
  const userRequestCount = control.calls(user).length;
  host.change({ nativeSelectedAccount: { ...host.state.nativeSelectedAccount!, id: '404' } });
  await screen.findByText('ID: 7100001 • USD');
  await forward(5000);
  expect(getSentActions(host, 'NATIVE_SELECT_ACCOUNT')).toMatchObject([{ account: { id: '7100001' } }]);
  expect(control.calls(user).length).toBeGreaterThan(userRequestCount);
  expect(control.calls('*/404/*')).toEqual([]);
});

test('when the user can not be read later on, the app stays as it is', async () => {
  const { host, control, forward } = await openTradingApp();
  await screen.findByText('Gold');
  control.fault({ path: user, kind: 'status', status: 500, times: 99 });
  // The settings read the user again.
  fireEvent.press(screen.getByRole('button', { name: 'More' }));
  await waitFor(async () => {
    await forward(1000);
    expect(getSentActions(host, 'SEND_ACCOUNT_ERROR')).toHaveLength(1);
  });
  expect(screen.getByText('Log out')).toBeOnTheScreen();
});

test("all accounts but the engine's own are registered for notices, once", async () => {
  const { host, forward } = await openTradingApp();
  await screen.findByText('Gold');
  host.choose({ account: 'Live EUR' });
  await screen.findByText(/• EUR$/);
  await forward(1000);
  const registrations = getSentActions(host, 'UPDATE_NOTIFICATION_TOKEN');
  const ids = host
    .view()
    .accounts.filter(({ type }) => type !== 'MARL')
    .map(({ id }) => id);
  expect(registrations).toMatchObject([
    { payload: ids.map((accountId) => ({ accountId, deviceId: expect.any(String) as string })) },
  ]);
});

test('nobody waits more than three seconds to hear of a maintenance', async () => {
  const { control, forward } = await openAppWithFault({ path: '*/maintenance', kind: 'hang', times: 9 });
  await waitFor(() => expect(control.calls('*/updates')).not.toEqual([]));
  await forward(1000);
  expect(screen.queryByText('Instruments')).toBeNull();
  await forward(2000);
  await screen.findByText('Instruments');
});
