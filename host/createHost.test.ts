/*
 * Runs the simulated host against a real sandbox server, so its requests go over HTTP instead of
 * to a mocked back end. Tests act as a screen: they dispatch messages over the bridge, or change
 * settings directly, and compare the events sent back and the stack of mounted screens. Every test
 * creates its own host, but the sandbox is shared, so a scene, division or card profile changed by
 * one test is still there for the next unless it is reset.
 */
import type { HostMessage } from '~/platform/hostBridge';
import { type Sandbox, startSandbox } from '~sandbox';
import { createHost, getHostSettings, type Host, type HostOptions } from './createHost';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

/** Starts a host and records the events that a screen receives from it. */
async function startHost(options: HostOptions = {}) {
  const host = createHost({ url: sandbox.url, ...options });
  await host.start();
  const received: HostMessage[] = [];
  // Recording begins after the start, which itself sends a `BRIDGE_STATE` event when it selects
  // the account. Tests can therefore compare the whole array with the events they caused.
  host.bridge.listen((event) => received.push(event));
  const getOpenScreens = () => host.screens.map(({ name, properties }) => ({ name, ...properties }));
  const dispatch = async (action: HostMessage) => {
    host.bridge.dispatch(action);
    // The bridge runs handlers in a microtask. This await continues after it, so synchronous
    // handlers are done when `dispatch` returns. Handlers that wait for the back end, such as
    // those for tokens and card scans, are not, and their tests must wait for the result
    // themselves.
    await Promise.resolve();
  };
  return { host, received, getOpenScreens, dispatch };
}

test('opens a transaction screen with the newest transaction of its type if none is selected', async () => {
  const { host, getOpenScreens } = await startHost({ screen: 'OrderFill' });
  const { journal } = sandbox.control.books(String(host.screens[0]?.properties.accountID)) as {
    journal: { id: string }[];
  };
  // Mirrors the host's own lookup: the last journal entry that has the field counts as the newest.
  const newest = (field: string) => journal.findLast((entry) => field in entry)?.id;
  expect(getOpenScreens()).toMatchObject([{ transactionID: newest('halfSpreadCost') }]);
  // With an explicit ID, the host skips the request for the newest transaction and swaps the
  // screen before this call returns, so no waiting is needed.
  host.applySettings({ screen: 'DailyFinancing', properties: { transactionID: '3' } });
  expect(getOpenScreens()).toMatchObject([{ transactionID: '3' }]);
});

const account = { id: '9', type: 'KGM', fund: 'LIVE', division: 13 };

// Each row pairs an action with the single event it causes. The fund decides the flavour: "LIVE"
// gives "TRADE", and any other fund gives "PRACTICE".
test.each<[HostMessage, HostMessage]>([
  [
    { type: 'NATIVE_SELECT_ACCOUNT', account },
    { type: 'BRIDGE_STATE', payload: { nativeSelectedAccount: account, flavour: 'TRADE' } },
  ],
  [
    { type: 'NATIVE_SELECT_ACCOUNT', account: { ...account, fund: 'DEMO' } },
    { type: 'BRIDGE_STATE', payload: { nativeSelectedAccount: { ...account, fund: 'DEMO' }, flavour: 'PRACTICE' } },
  ],
  [
    { type: 'USER_SET_PREFERENCES', preferences: { theme: 'light' } },
    { type: 'BRIDGE_STATE', payload: { theme: 'light' } },
  ],
  [{ type: 'ACCOUNT_SWITCHER_UP_UI_OPENED' }, { type: 'RN_ACCOUNT_SWITCHER_OPENED' }],
  [{ type: 'ACCOUNT_SWITCHER_UP_UI_DISMISSED' }, { type: 'RN_ACCOUNT_SWITCHER_DISMISSED' }],
])('the host app responds to the action %j with the event %j', async (action, event) => {
  const { host, received, dispatch } = await startHost();
  await dispatch(action);
  expect(received).toEqual([event]);
  expect(host.actions).toEqual([action]);
});

test.each<[HostMessage, Record<string, unknown>]>([
  [
    { type: 'NATIVE_ADD_ACCOUNT_FUNDS', account },
    { name: 'Deposit', accountID: '9', fund: 'LIVE' },
  ],
  [
    { type: 'NATIVE_WITHDRAW_ACCOUNT_FUNDS', account },
    { name: 'Withdrawal', accountID: '9', fund: 'LIVE' },
  ],
  [
    { type: 'NATIVE_TRANSFER_ACCOUNT_FUNDS', account },
    { name: 'Transfer', accountID: '9', fund: 'LIVE' },
  ],
  [
    { type: 'NATIVE_ORDER_FILL_SHOW', accountID: '9', transactionID: '31' },
    { name: 'OrderFill', accountID: '9', transactionID: '31' },
  ],
  [
    { type: 'NATIVE_DAILY_FINANCING_SHOW', accountID: '9', transactionID: '32' },
    { name: 'DailyFinancing', accountID: '9', transactionID: '32' },
  ],
  [{ type: 'NATIVE_NAVIGATE_TO_SCREEN', payload: 'SPOT_CRYPTO_ONBOARDING' }, { name: 'CryptoActivationForm' }],
  [
    { type: 'NAVIGATE_TO_SCREEN_COMPONENT', payload: { component: 'HalvixIHSFlow' } },
    { name: 'NativeScreenComponent', component: 'HalvixIHSFlow' },
  ],
  [
    { type: 'NATIVE_OPEN_CARD_DEPOSIT', account },
    { name: 'CardDeposit', account },
  ],
  [
    { type: 'NATIVE_TRANSACTIONS_FULL_HISTORY', accountID: '9' },
    { name: 'FullHistory', accountID: '9' },
  ],
])('on the action %j, the host app opens the screen %j', async (action, screen) => {
  const { getOpenScreens, dispatch } = await startHost();
  await dispatch(action);
  // The new screen is matched loosely, because the host may fill in more properties than the
  // action contains.
  expect(getOpenScreens()).toEqual([{ name: 'Quenro' }, expect.objectContaining(screen)]);
  await dispatch({ type: 'NATIVE_DISMISS_SCREEN' });
  expect(getOpenScreens()).toEqual([{ name: 'Quenro' }]);
});

const visa = { brand: 'Visa', firstSix: '411111', lastFour: '1111', name: 'Alex Morgan' };

// The columns are the action, the scan settings, the result sent to the screens and the last
// digits of the cards stored afterwards. Empty settings mean a confirmed Visa 1111. The card 4444
// exists after a reset, so a submitted Mastercard 4444 makes two, while "Try again" submits
// nothing and leaves one.
test.each<[string, Parameters<Host['setCardScan']>[0], Record<string, string>, string[]]>([
  ['SHOW_CARD_SCAN', {}, { ...visa, status: 'confirmed' }, ['4444', '1111']],
  ['SHOW_CARD_GALLERY', { cardScan: 'In review' }, { ...visa, status: 'unconfirmed' }, ['4444', '1111']],
  [
    'SHOW_CARD_SCAN',
    { scannedCard: 'Mastercard 4444', cardScan: 'Rejected' },
    { brand: 'Mastercard', firstSix: '555555', lastFour: '4444', name: 'Robin Morgan', status: 'disabled' },
    ['4444', '4444'],
  ],
  ['SHOW_CARD_SCAN', { cardScan: 'Try again' }, { status: 'try_again' }, ['4444']],
])(
  'after the action %s with the scan settings %j, the host app sends the card scan result %j',
  async (type, scan, payload, storedCards) => {
    // Removes the cards stored by earlier rows, which would otherwise appear in the list of
    // profiles.
    sandbox.control.reset();
    const { host, received, dispatch } = await startHost();
    host.setCardScan(scan);
    await dispatch({ type });
    // A submitted scan takes several requests, so the result arrives long after `dispatch`
    // returns.
    while (received.length === 0) await new Promise((resolve) => setTimeout(resolve, 5));
    expect(received).toEqual([{ type: 'CARD_SCAN_FINISHED', payload }]);
    const profiles = await (await fetch(`${sandbox.url}/api/v1/card-profiles`)).json();
    expect(profiles).toEqual({
      card_profiles: storedCards.map((digits) => expect.objectContaining({ last_four_digits: digits })),
    });
  },
);

test('applies a requested height to the embedded screen, even if a full screen is open above it', async () => {
  const { host, dispatch } = await startHost({ screen: 'CryptoOnboardingStatus' });
  await dispatch({ type: 'UPDATE_CONTAINER_HEIGHT', height: 120 });
  await dispatch({ type: 'NATIVE_NAVIGATE_TO_SCREEN', payload: 'SPOT_CRYPTO_ONBOARDING' });
  await dispatch({ type: 'UPDATE_CONTAINER_HEIGHT', height: 64 });
  // The host looks for the topmost embedded screen, not the topmost screen. The second height
  // therefore replaces 120 with 64 on the lower screen, and the form above it gets none.
  expect(host.screens.map(({ height }) => height)).toEqual([64, undefined]);
  await dispatch({ type: 'NATIVE_DISMISS_CRYPTO_ACTIVATION' });
  expect(host.screens).toHaveLength(1);
});

test('reloading the app remounts all open screens with the same properties', async () => {
  const { host, getOpenScreens, dispatch } = await startHost();
  await dispatch({ type: 'NATIVE_ADD_ACCOUNT_FUNDS', account });
  const before = { screens: getOpenScreens(), keys: host.screens.map(({ key }) => key) };
  await dispatch({ type: 'RELOAD_APP' });
  expect(getOpenScreens()).toEqual(before.screens);
  // No old key may survive on any screen, because a screen that keeps its key is not remounted.
  expect(host.screens.some(({ key }) => before.keys.includes(key))).toBe(false);
});

test('sends an access token on request only while the user is signed in', async () => {
  const { host, dispatch } = await startHost();
  // Must be called before the action is dispatched, because events are not kept for later
  // listeners. Further events don't matter, as a promise settles only once.
  const waitForEvent = () => new Promise<HostMessage>((resolve) => host.bridge.listen(resolve));
  const first = waitForEvent();
  await dispatch({ type: 'AUTH_REQUEST' });
  expect(await first).toEqual({
    type: 'AUTH_RESPONSE',
    payload: { accessToken: expect.any(String), idTokenClaims: expect.objectContaining({ sub: expect.any(String) }) },
  });

  await dispatch({ type: 'LOGOUT' });
  const afterLogout = waitForEvent();
  await dispatch({ type: 'AUTH_REQUEST' });
  expect(await afterLogout).toEqual({ type: 'AUTH_RESPONSE' });
  expect(host.screens).toEqual([]);
  host.signIn();
  expect(host.screens).toHaveLength(1);
});

test('stores a new language before notifying the screens of the change', async () => {
  const { host } = await startHost();
  const stored: unknown[] = [];
  // Reads the storage while the event is being delivered. If the host notified the screens before
  // storing, this would record the old language.
  host.bridge.listen(async () => stored.push(await host.bridge.syncStorage()));
  host.updateState({ locale: 'de' });
  await Promise.resolve();
  expect(stored).toEqual([
    expect.objectContaining({ locale: 'de', nativeConfigs: expect.objectContaining({ language: 'de' }) }),
  ]);
});

test("the host app opens no screen if the servers don't respond", async () => {
  // Starting and closing a sandbox yields an address where nothing listens any more, so the first
  // request for accounts fails. The host catches this, so `start` still resolves.
  const closed = await startSandbox();
  await closed.close();
  const host = createHost({ url: closed.url });
  await host.start();
  expect(host.getView()).toMatchObject({ phase: 'failed', screens: [] });
});

test('opens a screen with a supported account if the selected one is not supported', async () => {
  const { host, getOpenScreens } = await startHost({ account: 'Live EUR' });
  const [first] = host.getView().accounts.filter(({ type, fund }) => type === 'MARL' && fund === 'LIVE');
  host.applySettings({ screen: 'Transactions' });
  expect(getOpenScreens()).toEqual([{ name: 'Transactions', accountID: first?.id, fund: 'LIVE' }]);
  // The account is selected before the screen opens, so the deposit screen already uses the
  // practice account.
  host.applySettings({ screen: 'Deposit', account: 'Practice USD' });
  expect(getOpenScreens()).toEqual([expect.objectContaining({ name: 'Deposit', fund: 'DEMO' })]);
  // Settings contain an account's name only if exactly one account has it, and its ID otherwise.
  expect(getHostSettings(host.getView())).toMatchObject({ screen: 'Deposit', account: 'Practice USD' });
});

test('selects the account with the same name after switching to another division', async () => {
  const { host } = await startHost({ account: 'Live USD', division: 1 });
  expect(getHostSettings(host.getView())).toMatchObject({ account: 'Live USD', division: 1 });
  // Subscribes before the change, because `applySettings` doesn't return the promise of the
  // restart. The phase is still "ready" from the first start, but the restart sets it to
  // "starting" before the first notification, so this can't resolve too early.
  const isReady = new Promise<void>((resolve) => {
    host.subscribe(() => {
      if (host.getView().phase === 'ready') resolve();
    });
  });
  host.applySettings({ division: 11 });
  await isReady;
  // The host remembers the selection by name across the restart and looks it up in the new account
  // list.
  expect(getHostSettings(host.getView())).toMatchObject({ account: 'Live USD', division: 11 });
  expect(sandbox.control.clients()[0]).toMatchObject({ division_id: 11 });
});

test('loads newly opened accounts when the app is reloaded', async () => {
  const { host, dispatch } = await startHost({ scene: 'no-crypto' });
  const names = () => host.getView().accounts.map(({ displayName }) => displayName);
  expect(getHostSettings(host.getView())).toMatchObject({ scene: 'no-crypto' });
  expect(names()).not.toContain('Live Crypto');

  sandbox.control.funnel({ cryptoFunnel: 'APPROVED' });
  const { accessToken } = sandbox.control.token();
  const options = { method: 'POST', headers: { authorization: `Bearer ${accessToken}` } };
  // Opens the account without involving the host, whose list stays outdated until the reload.
  await fetch(`${sandbox.url}/api/hub/v1/user/crypto`, options);
  await dispatch({ type: 'RELOAD_APP' });
  // Waits with `setImmediate`, because a loop that only awaits resolved promises would never let
  // the network response in.
  while (!names().includes('Live Crypto')) await new Promise(setImmediate);
  host.applySettings({ scene: 'everyday' });
  // The scene name is the last thing a restart updates, so the restart's requests have finished
  // before the sandbox is closed.
  while (host.getView().scene !== 'everyday') await new Promise(setImmediate);
});
