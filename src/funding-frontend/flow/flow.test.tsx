import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { renderRootScreen, type RootScreenOptions } from '../../../test/renderRootScreen';

/** Opens the deposit. Faults set immediately after this call affect the first requests. */
async function openDeposit(options: RootScreenOptions = {}) {
  const { host, sandbox } = await renderRootScreen('Deposit', options);
  const { control } = sandbox;
  return {
    control,
    getRequestCounts: () =>
      ['user', 'experiments-config', 'division-config'].map((name) => control.calls(`*/funding/*/${name}`).length),
    getDismissCount: () => host.actions.filter(({ type }) => type === 'NATIVE_DISMISS_SCREEN').length,
  };
}

const press = async (name: string) => fireEvent.press(await screen.findByText(name));

test('shows the navigation bar while the configuration is loading', async () => {
  const { control, getDismissCount } = await openDeposit({ account: 'Live USD' });
  control.fault({ path: '*/division-config', kind: 'slow', ms: 800 });
  await screen.findByText('Add Funds');
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  await screen.findByText('Live USD');
  await press('Cancel');
  expect(getDismissCount()).toBe(1);
});

test('lets the user reload all data if the accounts cannot be loaded', async () => {
  const { control, getRequestCounts, getDismissCount } = await openDeposit();
  control.fault({ path: '*/trading-accounts', kind: 'drop' });
  await screen.findByText('RELOAD');
  expect(getRequestCounts()).toEqual([1, 1, 1]);
  await waitFor(() => expect(control.calls('*/log/error')).toHaveLength(1));
  control.fault({ path: '*/trading-accounts', kind: 'status', status: 500 });
  await press('RELOAD');
  await waitFor(() => expect(getRequestCounts()).toEqual([2, 2, 2]));
  await press('Close');
  expect(getDismissCount()).toBe(1);
});

test.each(['user', 'division-config'])(
  'lets the user retry or close the deposit if the %s cannot be loaded',
  async (name) => {
    const { control } = await openDeposit();
    control.fault({ path: `*/funding/*/${name}`, kind: 'status', status: 500 });
    await press('Try again');
    await screen.findByText('Practice USD');

    const failing = await openDeposit();
    failing.control.fault({ path: `*/funding/*/${name}`, kind: 'drop' });
    await press('Close');
    expect(failing.getDismissCount()).toBe(1);
  },
);

test('opens the website for demo money only once', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { control } = await openDeposit();
  control.funding({ experiments: { demo: { divisions: { 4: { isEnabled: false } } } } });
  await screen.findByText('Open the page');
  expect(open.mock.calls).toEqual([[expect.stringMatching(/\/demo-account\/funding$/)]]);
  open.mockRestore();
});

test('does not request a second logout when a logout closes the deposit', async () => {
  const { host, sandbox } = await renderRootScreen('Deposit');
  sandbox.control.fault({ path: '*/trading-accounts', kind: 'status', status: 401 });
  const count = (type: string) => host.actions.filter((action) => action.type === type).length;
  const stop = host.subscribe(() => {
    if (count('AUTH_REQUEST') < 2) return;
    stop();
    host.bridge.dispatch({ type: 'LOGOUT' });
  });
  await waitFor(() => expect(host.getView().signedIn).toBe(false));
  act(() => host.signIn());
  await screen.findByText('Practice USD');
  expect(count('LOGOUT')).toBe(1);
});
