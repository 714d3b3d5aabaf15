/*
 * Drives the accounts list as a user would and checks both the screen and the actions sent to the
 * host. Most tests render the list directly as the root screen, while the last one opens the app
 * and goes to the list from there. The sandbox answers the gateway requests, and its control
 * object records calls and can replace responses.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openTradingApp } from '../../../../test/openTradingApp';
import { renderRootScreen } from '../../../../test/renderRootScreen';

/**
 * A card's accessible name starts with the account name and a comma. Matching both keeps one name
 * from matching a longer one that begins the same way. The name goes into the pattern unescaped,
 * so it must not contain special characters.
 */
const byAccountName = (name: string) => ({ name: new RegExp(`^${name},`) });
const card = (name: string) => screen.getByRole('radio', byAccountName(name));
const findAccountCard = (name: string) => screen.findByRole('radio', byAccountName(name));

const accountUpdatesPath = '/api/gateway/v4/user/accounts/*/updates';

test('selects an account when its card is pressed', async () => {
  const { host, sandbox } = await renderRootScreen('AccountsList');
  expect(await findAccountCard('Practice USD')).toBeChecked();
  expect(screen.queryByText('Practice GBP, disabled')).toBeNull();

  const account = host.getView().accounts.find(({ displayName }) => displayName === 'Practice EUR');
  const { id, type, fund, division } = account!;
  // Nothing has asked for account updates yet, because no card has been reported as visible.
  expect(sandbox.control.calls(accountUpdatesPath)).toEqual([]);
  expect(within(card('Practice MARL')).queryByText(/%$/)).toBeNull();
  // Tests have no real layout or scrolling, so the visibility event is fired by hand. `fireEvent`
  // looks for the handler on the card and then on its ancestors, which is how the event reaches
  // the list. The percentage can appear only after this step.
  fireEvent(card('Practice EUR'), 'viewableItemsChanged', { viewableItems: [{ key: `torvek-demo DEMO ${id}` }] });
  await waitFor(() => expect(within(card('Practice EUR')).getByText(/^\d.*%$/)).toBeOnTheScreen());
  expect(sandbox.control.calls(accountUpdatesPath)).toHaveLength(1);

  fireEvent.press(card('Practice EUR'));
  await waitFor(() => expect(card('Practice EUR')).toBeChecked());
  // The host receives just these four fields, not the whole account.
  expect(host.actions).toContainEqual({ type: 'NATIVE_SELECT_ACCOUNT', account: { id, type, fund, division } });

  fireEvent.press(screen.getByRole('radio', { name: 'Live' }));
  // The selected account is a practice account, so the crypto card on the live tab must stay
  // unchecked.
  expect(card('SPOT CRYPTO')).not.toBeChecked();
  expect(screen.queryByText('Practice USD')).toBeNull();
});

test('asks the host to add funds to an account', async () => {
  const { host } = await renderRootScreen('AccountsList', { account: 'Live MARL' });
  await findAccountCard('Live MARL');
  // Several buttons can have this title, so the first is taken. The expected action confirms that
  // it belongs to `Live MARL`.
  fireEvent.press(screen.getAllByRole('button', { name: 'ADD FUNDS' })[0]!);
  const action = host.actions.find(({ type }) => type === 'NATIVE_ADD_ACCOUNT_FUNDS');
  expect(action?.account).toEqual({
    id: '001-004-7000001-001',
    type: 'MARL',
    fund: 'LIVE',
    name: 'Live MARL',
    currency: 'USD',
    division: '4',
  });
});

test('offers to open a live account if the user has none', async () => {
  const { host } = await renderRootScreen('AccountsList', { sandbox: { scene: 'new-customer' } });
  await findAccountCard('Practice USD');
  fireEvent.press(screen.getByRole('radio', { name: 'Live' }));
  expect(screen.getByText("You don't have any Live accounts yet.")).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'OPEN LIVE ACCOUNT' }));
  const url = expect.stringMatching(/\/portal\/apply\?source=app$/) as string;
  await waitFor(() => expect(host.actions).toContainEqual({ type: 'OPEN_IN_APP_BROWSER', url }));

  // This promise never settles. The form must still open once the wait for analytics data times
  // out, this time without a query.
  host.bridge.getRegistrationAnalyticsData = () => new Promise(() => undefined);
  fireEvent.press(screen.getByRole('button', { name: 'OPEN LIVE ACCOUNT' }));
  const plainUrl = expect.stringMatching(/\/portal\/apply$/) as string;
  await waitFor(() => expect(host.actions).toContainEqual({ type: 'OPEN_IN_APP_BROWSER', url: plainUrl }));

  fireEvent.press(screen.getByRole('button', { name: 'SIGN OUT' }));
  expect(host.actions).toContainEqual({ type: 'LOGOUT' });
});

test('shows the live accounts if the last practice account no longer exists', async () => {
  // The user's only account is live, so there is no practice account to fall back to.
  const account = { id: '7100002', server: 'torvek', fund: 'LIVE', currency: 'USD', division: 1, experience: 'MARGIN' };
  const data = { name: 'Alex', accounts: [{ ...account, displayName: 'Live USD' }] };
  // The replaced response is set before the app mounts, so that even the first request for the
  // user gets it. It applies up to nine times to cover repeated requests.
  await openTradingApp({
    beforeMount: ({ control }) =>
      control.fault({ path: '/api/gateway/v4/user', kind: 'status', status: 200, body: { data }, times: 9 }),
  });
  fireEvent.press(await screen.findByRole('button', { name: /Accounts/ }));
  // The option also accepts text that is hidden from accessibility.
  await screen.findByText('Live USD', { includeHiddenElements: true });
});
