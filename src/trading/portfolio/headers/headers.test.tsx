/*
 * Drives the whole app through the header: it opens a sandbox session, presses or long-presses
 * what the user would, and reads the result from the screen. The sandbox control changes the
 * account on the server side and lists the requests made, so the first test can also check which
 * account the app asked about after a switch.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openTradingApp } from '../../../../test/openTradingApp';

const withinStat = (name: string) => within(screen.getByTestId(`stat:${name}`));
const findTab = (name: string) => screen.findByRole('button', { name });

test('shows no dollar amounts after switching to a yen account, even if the market is closed', async () => {
  const { host, control } = await openTradingApp({ sandbox: { scene: 'market-closed' } });
  // The dollar equity has to be on screen before the switch, or the later check that no "$"
  // remains would prove nothing.
  await waitFor(() => expect(withinStat('equity').getByText(/^\$\d/)).toBeOnTheScreen());
  await screen.findByText('Apple');

  host.applySettings({ account: 'Practice JPY' });
  await waitFor(() => expect(withinStat('equity').getByText(/^¥\d/)).toBeOnTheScreen());
  expect(screen.getByText(/^ID: .* • JPY$/)).toBeOnTheScreen();
  expect(screen.queryAllByText(/\$/)).toEqual([]);
  await screen.findByText('Gold');
  expect(screen.queryByText('Apple')).toBeNull();

  const { id } = host.getView().accounts.find(({ displayName }) => displayName === 'Practice USD')!;
  const calls = control.calls();
  const first = calls.findIndex(({ path }) => path.includes('/kj-demo/'));
  // From the first request of the new account on, no path may contain the ID of the account that
  // was left.
  expect(calls.slice(first).filter(({ path }) => path.includes(id))).toEqual([]);
  expect(control.calls('/api/graphql')).toEqual([]);
});

test('opens the list selector when the portfolio title is pressed', async () => {
  await openTradingApp();
  fireEvent.press(await findTab('Portfolio'));
  fireEvent.press(await screen.findByRole('button', { name: 'Open positions' }));
  expect(screen.getByRole('radio', { name: 'Open positions' })).toBeChecked();
  fireEvent.press(screen.getByRole('radio', { name: 'Activity' }));
  await screen.findByRole('button', { name: 'Activity' });
  expect(screen.queryByRole('radio')).toBeNull();
});

test('opens an explanation when an account value such as the equity is long-pressed', async () => {
  const { control, forward } = await openTradingApp({ sandbox: { scene: 'new-customer' } });
  fireEvent(await screen.findByTestId('stat:equity'), 'longPress');
  const dialog = within(await screen.findByTestId('explanation-dialog'));
  expect(dialog.getByText('What is equity?')).toBeOnTheScreen();
  // The balance changes while the dialog is open, so the dialog has to follow the live value
  // instead of keeping the one it opened with.
  control.balance({ account: '7100001', balance: 1234.5 });
  await waitFor(async () => {
    // Each retry moves the test clock on before it looks again.
    await forward(500);
    expect(dialog.getByText('$1,234.50')).toBeOnTheScreen();
  });
});

test('shows only the accounts button in the header of a disabled account', async () => {
  await openTradingApp({ account: 'Practice GBP, disabled' });
  await screen.findByRole('button', { name: /Accounts/ });
  // `queryByRole` returns null when nothing matches, and the awaited accounts button shows that
  // the header has been rendered by then.
  expect(screen.queryByRole('button', { name: /Search|watchlist|Notifications/ })).toBeNull();
});

test('collapses the account values in the header when the user switches tabs', async () => {
  await openTradingApp();
  fireEvent.press(await screen.findByTestId('stat:equity'));
  expect(screen.getByTestId('stat:equity')).toBeExpanded();
  fireEvent.press(await findTab('Portfolio'));
  await screen.findByRole('button', { name: 'Open positions' });
  fireEvent.press(await findTab('Instruments'));
  await screen.findByRole('button', { name: 'My watchlist' });
  // Takes the first match, because `getByTestId` would throw if more than one header were mounted.
  expect(screen.getAllByTestId('stat:equity')[0]).toBeCollapsed();
});
