/*
 * Runs the funding screens against a sandbox back end to check when the Polish division's screens
 * replace the regular ones. Tests look at the visible text, the actions sent to the host and the
 * requests the sandbox has recorded. Those requests show which flow ran, because the two load
 * their accounts from different paths.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { pressText, pressWhenEnabled } from '../../test/openFundingScreens';
import { renderRootScreen, type RootScreenOptions } from '../../test/renderRootScreen';

const polishAccounts = '*/zelmo/accounts';
const allAccounts = [polishAccounts, '*/trading-accounts'];

/** Opens a funding screen, by default for a customer of the Polish division. */
async function open(name: string, options: RootScreenOptions = {}) {
  // The options are spread last and replace whole entries, so passing `sandbox` also discards the
  // default division 14.
  const { host, sandbox } = await renderRootScreen(name, { sandbox: { division: 14 }, account: 'PL/1001', ...options });
  return { host, control: sandbox.control };
}

test.each([
  ['Deposit', 'Available payment methods'],
  ['Withdrawal', 'Amount to withdraw *'],
  ['Transfer', 'SEND'],
])('opens a separate %s screen for customers of the Polish division', async (name, divisionText) => {
  const { host } = await open(name);
  await screen.findByText(divisionText);
  await screen.findByText('PL/1001');
  await pressText('Cancel');
  // Compares just the last action, so earlier ones don't matter.
  expect(host.actions.at(-1)).toEqual({ type: 'NATIVE_DISMISS_SCREEN' });
});

test('offers customers of the Polish division only accounts in that division', async () => {
  // 'Live USD' lies outside the division, so the form has to start with no account selected
  // instead of showing it.
  const { control } = await open('Transfer', { account: 'Live USD' });
  await screen.findByText('SEND');
  await screen.findAllByText('Select account');
  expect(screen.queryByText('Live USD')).toBeNull();
  expect(control.calls('*/trading-accounts')).toHaveLength(0);
});

// The spelling of the fund varies because upper and lower case must not matter. The customer still
// belongs to the Polish division here, so the fund alone leads to the regular screen.
test.each(['DEMO', 'demo', 'Demo'])(
  'opens the regular transfer screen for practice accounts (fund: "%s")',
  async (fund) => {
    const { control } = await open('Transfer', { account: 'Practice USD', properties: { fund } });
    await screen.findByText('Practice USD');
    expect(control.calls(polishAccounts)).toHaveLength(0);
  },
);

test('does not request accounts until the customer’s data has loaded', async () => {
  const { control } = await open('Deposit');
  control.fault({ path: '*/funding/api/v1/user', kind: 'status', status: 500 });
  await screen.findByText('Try again');
  expect(allAccounts.flatMap((path) => control.calls(path))).toEqual([]);
  // The delay holds back the customer's data after the retry. Once the division settings have been
  // requested a second time, the data is still pending, and a premature account request would show
  // up in the check below.
  control.fault({ path: '*/funding/api/v1/user', kind: 'slow', ms: 500 });
  await pressText('Try again');
  await waitFor(() => expect(control.calls('*/division-config')).toHaveLength(2));
  expect(allAccounts.flatMap((path) => control.calls(path))).toEqual([]);
  await screen.findByText('Available payment methods');
});

test('requests the customer’s data only once when the transfer screen opens', async () => {
  const { control } = await open('Transfer', { sandbox: { division: 4 }, account: 'Live USD' });
  await screen.findByText('Live USD');
  // The wildcard would also catch a request to another version of the path, so the comparison
  // covers those too.
  expect(control.calls('*/funding/*/user').map(({ path }) => path)).toEqual(['/api/funding/api/v1/user']);
});

test('the phone’s back button returns from the verification code to the transfer form', async () => {
  const listeners: (() => boolean)[] = [];
  // Must be in place before the screen opens, or listeners added on mount would be missed.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    const handlePress = listener as () => boolean;
    listeners.push(handlePress);
    return { remove: () => void listeners.splice(listeners.indexOf(handlePress), 1) };
  });
  // Like Android, calls the newest listener first, until one handles the press.
  const pressBack = () => listeners.findLast((listener) => listener());
  const { host } = await open('Transfer');
  await pressText('Select account');
  // The account's name can appear more than once, so this presses the last match.
  fireEvent.press((await screen.findAllByText('PL/1002')).at(-1)!);
  fireEvent.changeText(screen.getByLabelText('Amount'), '200');
  await pressWhenEnabled('SEND');
  await screen.findByLabelText('Code from the text message');
  pressBack();
  // The amount typed as 200 must survive the way back, now formatted with two decimals.
  expect(await screen.findByLabelText('Amount')).toHaveProp('value', '200.00');
  expect(host.actions).not.toContainEqual({ type: 'NATIVE_DISMISS_SCREEN' });
  // From the form itself, the same button closes the screen.
  pressBack();
  expect(host.actions.at(-1)).toEqual({ type: 'NATIVE_DISMISS_SCREEN' });
});
