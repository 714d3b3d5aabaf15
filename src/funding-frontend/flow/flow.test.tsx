import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { renderRootScreen, type RootScreenOptions } from '../../../test/renderRootScreen';

/** Opens the deposit; what is wrong with the back end is so from the start. */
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

test('a flow waits for the configuration under its bar, then shows the account that it was opened for', async () => {
  const { control, getDismissCount } = await openDeposit({ account: 'Live USD' });
  control.fault({ path: '*/division-config', kind: 'slow', ms: 800 });
  await screen.findByText('Add Funds');
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  await screen.findByText('Live USD');
  await press('Cancel');
  expect(getDismissCount()).toBe(1);
});

test('without accounts the flow ends in one report, and a reload builds all anew', async () => {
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

test.each(['user', 'division-config'])('when the %s fails, the user can try again or close', async (name) => {
  const { control } = await openDeposit();
  control.fault({ path: `*/funding/*/${name}`, kind: 'status', status: 500 });
  await press('Try again');
  await screen.findByText('Practice USD');

  const failing = await openDeposit();
  failing.control.fault({ path: `*/funding/*/${name}`, kind: 'drop' });
  await press('Close');
  expect(failing.getDismissCount()).toBe(1);
});

test('where practice money comes from the website, its page opens once and its link stays', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { control } = await openDeposit();
  control.funding({ experiments: { demo: { divisions: { 4: { isEnabled: false } } } } });
  await screen.findByText('Open the page');
  expect(open.mock.calls).toEqual([[expect.stringMatching(/\/demo-account\/funding$/)]]);
  open.mockRestore();
});

test('a flow that went with a logout asks for no other, which would end the next session', async () => {
  const { host, sandbox } = await renderRootScreen('Deposit');
  sandbox.control.fault({ path: '*/trading-accounts', kind: 'status', status: 401 });
  const count = (type: string) => host.actions.filter((action) => action.type === type).length;
  const stop = host.subscribe(() => {
    if (count('AUTH_REQUEST') < 2) return;
    stop();
    host.bridge.dispatch({ type: 'LOGOUT' });
  });
  await waitFor(() => expect(host.view().signedIn).toBe(false));
  act(() => host.signIn());
  await screen.findByText('Practice USD');
  expect(count('LOGOUT')).toBe(1);
});
