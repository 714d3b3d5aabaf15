/*
 * Drives the settings through the opened app by pressing visible texts, then checks what reaches
 * the host app, the URL opener or the screen. Server answers are steered with faults, either
 * handed to openSettings or set through control later in a test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { openTradingApp } from '../../../../test/openTradingApp';
import { type Fault } from '~sandbox';

/**
 * findByText waits for the text to appear, so tests can press through sheets that are still
 * opening. It rejects if the text appears twice.
 */
const pressText = async (text: string) => fireEvent.press(await screen.findByText(text));
const openURL = jest.spyOn(Linking, 'openURL');
// The reset also removes the resolved value, so that has to be set again after it. Calls from
// earlier tests are forgotten, which the check for no calls relies on.
beforeEach(() => openURL.mockReset().mockResolvedValue(true));

async function openSettings(...faults: Fault[]) {
  const app = await openTradingApp();
  const tab = await screen.findByRole('button', { name: 'More' });
  // Set once the tab is on screen, so that faults can't keep the app from getting that far, but
  // before the press, so that they are in place when the settings open.
  for (const fault of faults) app.control.fault(fault);
  fireEvent.press(tab);
  return app;
}

test('passes the selected account to the host app when the user presses "Withdrawal"', async () => {
  const { host } = await openSettings();
  await pressText('Withdrawal');
  expect(host.actions).toContainEqual({
    type: 'NATIVE_WITHDRAW_ACCOUNT_FUNDS',
    account: { id: '7100001', type: 'KEL', fund: 'DEMO', name: 'Practice USD', currency: 'USD', division: '4' },
  });
  await pressText('Send feedback');
  // UI joins division 4 and account 7100001. The upper-case D shows that this isn't a spot
  // account.
  expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/\/r\/Torvekfeedback\?UI=4_7100001&S=qn-ios&D=KEL$/));
});

test('shows the settings even if some of their data cannot be loaded', async () => {
  const { control } = await openSettings(
    { path: '*/support', kind: 'status', status: 403, times: 9 },
    { path: '*/instruments/categories', kind: 'hang' },
  );
  await screen.findByText('Log out');
  await pressText('Contact us');
  await screen.findByText('This could not be loaded');
  // Has to come before the retry, or the support request could fail again.
  control.endFaults();
  await pressText('Try again');
  await screen.findByText('support@torvek.example');
});

test('shows an error if one of the links for contacting support cannot be opened', async () => {
  const createOption = (order: number, value: string) => ({ section: 'ContactOptions', type: 'Url', order, value });
  const options = [
    createOption(3, 'javascript:link()'),
    createOption(1, 'https://link.example/1'),
    createOption(2, 'https://link.example/2'),
  ];
  await openSettings({ path: '*/support', kind: 'status', status: 200, body: { data: { options } }, times: 9 });
  await pressText('Contact us');
  const rows = await screen.findAllByText(/link/);
  // The orders in the array are 3, 1, 2, so sorting by order yields the positions 1, 2, 0. The
  // options have no title, so each row shows its value.
  expect(rows.map(({ props }) => props.children as string)).toEqual([1, 2, 0].map((index) => options[index]?.value));
  await pressText('javascript:link()');
  await screen.findByText("This can't be opened on your device");
  // Must be checked before the next press, which does call openURL.
  expect(openURL).not.toHaveBeenCalled();
  await pressText('https://link.example/1');
  expect(openURL).toHaveBeenCalledWith('https://link.example/1');
});

test('shows an error if the server returns no support code', async () => {
  const { control } = await openSettings();
  await screen.findByText('Log out');
  // The refresh below gets a code without a call to endFaults, so this fault must no longer apply
  // by then.
  control.fault({ path: '*/client-identification-code', kind: 'status', status: 200, body: {} });
  await pressText('Support code');
  await screen.findByText('Failed to get the support code, please refresh code.');
  await pressText('Refresh Code');
  await screen.findByText(/^\d{6}$/);
});

test('opens a prefilled email for an account closure request', async () => {
  await openSettings();
  await pressText('Close account');
  await pressText('support@torvek.example');
  // The body names the account by its display name, not by its ID, with spaces encoded as %20.
  expect(openURL).toHaveBeenCalledWith(
    'mailto:support@torvek.example?subject=Account%20Closure&body=Account%20ID%3A%20Practice%20USD',
  );
});
