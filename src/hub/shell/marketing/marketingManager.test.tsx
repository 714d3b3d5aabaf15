/*
 * Drives the marketing strip against a sandbox backend and checks which offers and notices it
 * shows. A test opens a scene, adjusts the backend or the stored entries, renders the strip and
 * then moves time on with `forward`, because most changes reach the strip through polling or a
 * reload. Setup has to come before `renderStrip` where the first requests matter. One test opens
 * the whole portal page instead, to cover the return from the background there.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState } from 'react-native';
import { type HostEventHandler } from '~/app-shell/host-messages';
import { getServiceUrls } from '~/platform/environments';
import { storage } from '~/platform/storage';
import { type SandboxControl } from '~sandbox';
import { openPortalPage } from '../../../../test/openPortalPage';
import { setUpHubTest } from '../../../../test/setUpHubTest';
import { onboardingChangeEvent } from '../core/onboardingChangeEvent';
import { HalvixMarketingManager } from './HalvixMarketingManager';

afterEach(async () => {
  // Spies on `storage`, `console` and `AppState` would otherwise stay active in later tests.
  jest.restoreAllMocks();
  // A leftover account ID would make the next test poll, so the storage is emptied as well.
  for (const key of await storage.keys()) await storage.remove(key);
});

/**
 * Prepares the strip without rendering it, so that a test can still set faults or user data that
 * the first requests should meet. `reload` stands behind both refresh callbacks, so its call count
 * covers the accounts and the CFD funnel together.
 */
async function openMarketingManager(options: Parameters<typeof setUpHubTest>[0]) {
  const hub = await setUpHubTest(options);
  const host = { openForm: jest.fn(), reload: jest.fn() };
  // The cast makes `current` writable for the component, as `createRef` types it as read-only.
  const listenerRef = createRef<HostEventHandler | undefined>() as { current: HostEventHandler | undefined };
  const renderStrip = () =>
    hub.render(
      <HalvixMarketingManager
        accountListOpened
        dispatchListenerRef={listenerRef}
        onActivateMT5={host.openForm}
        onAccountsRefresh={host.reload}
        onCfdFunnelReload={host.reload}
      />,
    );
  return {
    ...hub,
    ...host,
    renderStrip,
    // Reads the ref at the time of the call, so an event sent before a listener is registered does
    // nothing.
    emitHostEvent: (type: string) => act(() => listenerRef.current?.({ type })),
  };
}

/**
 * Uses `queryByRole`, which returns null instead of throwing, so that tests can also assert that
 * the button is absent.
 */
const createAccount = () => screen.queryByRole('button', { name: 'Create account' });
const activateCrypto = () => screen.queryByRole('button', { name: 'Activate' });
const pleaseWait = 'Please wait, your TORVEK One account is being created.';

/**
 * Opens the account directly at the backend, past the strip, which can therefore learn of it only
 * by fetching the accounts again.
 */
async function createMt5Account(control: SandboxControl) {
  const { accessToken } = control.token();
  await fetch(`${getServiceUrls().hub}/v1/account/mt5`, {
    method: 'POST',
    headers: { authorization: `Bearer ${accessToken}`, env: 'live', 'content-type': 'application/json' },
    body: JSON.stringify({ currency: 'USD', password: 'Abcdef1!' }),
  });
}

test('polls for a newly created MT5 account until it appears in the account list', async () => {
  // The `userId` has to be that of the signed-in user, and the account ID the one that the sandbox
  // lists later, because the refresher compares both as strings.
  await storage.setValue('hub@mt5_created_account_id', { value: { mt5AccountId: '7100017', userId: '7000001' } });
  const { control, forward, getHubCalls, renderStrip, reload } = await openMarketingManager({ scene: 'no-mt5' });
  // While the user is unknown, the stored ID can't be matched to anyone, so the MT5 offer shows
  // first. Once the user arrives after 2 seconds, the refresher runs again and the notice replaces
  // the offer.
  control.fault({ path: '*/hub/v1/user', kind: 'slow', ms: 2000 });
  renderStrip();
  await waitFor(() => expect(createAccount()).toBeOnTheScreen());
  await forward(2000);
  await screen.findByText(pleaseWait);
  expect(activateCrypto()).toBeOnTheScreen();
  expect(createAccount()).toBeNull();

  // Counts from here, because the arrival of the user has already caused requests. Polling waits
  // 10 seconds between requests, so the next 10 seconds add exactly one.
  const requestCount = getHubCalls('v1/accountsWithoutDetails').length;
  await forward(10_000);
  await waitFor(() => expect(getHubCalls('v1/accountsWithoutDetails')).toHaveLength(requestCount + 1));

  await createMt5Account(control);
  await forward(40_000);
  fireEvent.press(await screen.findByRole('button', { name: 'Refresh to show the account' }));
  await waitFor(() => expect(reload).toHaveBeenCalledTimes(1));
  expect(screen.queryByText(pleaseWait)).toBeNull();
  // The ID is removed once the account is listed. If it stayed, the next start would take the
  // account for a new one again.
  expect(await storage.get('hub@mt5_created_account_id')).toBeUndefined();
});

test('stops offering an MT5 account once the user has one, even if its ID was never stored', async () => {
  const { control, forward, renderStrip } = await openMarketingManager({ scene: 'no-mt5' });
  renderStrip();
  await waitFor(() => expect(createAccount()).toBeOnTheScreen());
  await createMt5Account(control);
  await forward(40_000);
  // Without a stored ID the refresher fetches once and stops, so the event is what triggers
  // another fetch. The returned list replaces the old one even though there is no ID to look for.
  act(() => onboardingChangeEvent.emit());
  await waitFor(() => expect(createAccount()).toBeNull());
});

test('does not poll for a new MT5 account that belongs to another user of the device', async () => {
  await storage.setValue('hub@mt5_created_account_id', { value: { mt5AccountId: '7100017', userId: '5' } });
  const { forward, getHubCalls, renderStrip } = await openMarketingManager({ scene: 'no-mt5' });
  renderStrip();
  await waitFor(() => expect(createAccount()).toBeOnTheScreen());
  // Until the user is loaded nothing is polled for anyone, so the check would pass without testing
  // the comparison of user IDs.
  await waitFor(() => expect(getHubCalls('v1/user')).toHaveLength(1));
  await forward(1000);
  const requestCount = getHubCalls('v1/accountsWithoutDetails').length;
  // Spans three polling intervals of 10 seconds, in which a matching user would have caused
  // further requests.
  await forward(30_000, 5000);
  expect(getHubCalls('v1/accountsWithoutDetails')).toHaveLength(requestCount);
  // The entry stays in storage, since it belongs to user 5 and not to the current one.
  expect(await storage.get('hub@mt5_created_account_id')).toBeDefined();
});

test.each<[string, Partial<Parameters<SandboxControl['fault']>[0]>]>([
  ['before the user has been loaded', { kind: 'slow', ms: 2000 }],
  ['if the user cannot be loaded', { kind: 'status', status: 500, times: 100 }],
])("doesn't offer crypto trading to users with a retirement account, even %s", async (_when, fault) => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { control, forward, getHubCalls, renderStrip } = await openMarketingManager({
    scene: 'no-crypto',
    division: 1,
  });
  control.hub({ user: { is_ira: true } });
  // The fault of each row is spread last, so its `kind` replaces the default.
  control.fault({ path: '*/hub/v1/user', kind: 'status', ...fault });
  const onOffer = jest.fn();
  renderStrip();
  // Without a funnel status there are no offers at all, so the absence of the button would prove
  // nothing before this request.
  await waitFor(() => expect(getHubCalls('v1/funnelStatus')).toHaveLength(1));
  // Looks once a second rather than only at the end, to catch an offer that appears briefly. In
  // the slow case the user arrives after 2 seconds, so the checks fall on both sides of that
  // moment.
  for (let second = 0; second < 3; second++) {
    await forward(1000);
    if (activateCrypto()) onOffer();
  }
  expect(onOffer).not.toHaveBeenCalled();
});

test('opens the form for a new account only once if the user taps "Create account" twice', async () => {
  const { control, forward, renderStrip, openForm } = await openMarketingManager({ scene: 'no-mt5' });
  renderStrip();
  await waitFor(() => expect(createAccount()).toBeOnTheScreen());
  // Storage fails and tracking never answers from here on, but the form still has to open. Both
  // are set after the offer has appeared, so that they don't disturb the loading of the strip.
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('locked'));
  control.fault({ path: '/api/tracking', kind: 'hang' });
  fireEvent.press(createAccount()!);
  // Follows without any waiting, so the second tap arrives while the first is still being handled.
  fireEvent.press(createAccount()!);
  await forward(1000);
  await waitFor(() => expect(openForm).toHaveBeenCalledTimes(1));
});

test('in the portal, hides the share trading offer when the user returns from the tax form', async () => {
  // Has to be in place before the page opens, because the listeners are later taken from the
  // recorded calls.
  const addListener = jest.spyOn(AppState, 'addEventListener');
  const { control } = await openPortalPage('/accounts', { scene: 'no-shares' });
  await screen.findByRole('button', { name: 'Start now' });
  control.funnel({ w8w9Status: 'interviewinqueue', dataUserType: 'x' });
  // Goes through the background first, so that "active" is a real change of state for the
  // listeners.
  for (const state of ['background', 'active'] as const) {
    AppState.currentState = state;
    act(() => addListener.mock.calls.forEach(([, listener]) => listener(state)));
  }
  await screen.findByText('Share CFDs and ETF CFDs trading enabled');
  expect(screen.queryByRole('button', { name: 'Start now' })).toBeNull();
});

test('shows the progress of a share trading application until the app has loaded the shares', async () => {
  const { control, forward, renderStrip, emitHostEvent, reload } = await openMarketingManager({ scene: 'no-shares' });
  renderStrip();
  await screen.findByRole('button', { name: 'Start now' });
  control.funnel({ w8w9Status: 'interviewinqueue', dataUserType: 'x' });
  // Makes the strip load the funnel again, which now reports the submitted interview.
  emitHostEvent('APP_FOREGROUND');
  await screen.findByText('Share CFDs and ETF CFDs trading enabled');
  expect(screen.queryByRole('button', { name: 'Start now' })).toBeNull();

  control.funnel({ w8w9Status: 'interviewvalid', sharesTradingEnabled: true });
  await forward(30_000, 5000);
  await screen.findByText('Now you can trade Share CFDs and ETF CFDs.');
  fireEvent.press(screen.getByRole('button', { name: 'Refresh the app' }));
  expect(reload).toHaveBeenCalledTimes(1);
  // Unmounting and rendering again stands for a restart of the app, with the flag below recording
  // that the message has been seen.
  screen.unmount();

  await storage.setValue('7000001@quenro@SHARE_CFDS_ENABLED', { hasBeenSeen: true });
  renderStrip();
  await forward(1000);
  // Waits for status requests of the new strip, as the message could not be expected before them.
  await waitFor(() => expect(control.calls('*/funnelStatus').length).toBeGreaterThan(3));
  expect(screen.queryByText('Now you can trade Share CFDs and ETF CFDs.')).toBeNull();
});

test("replaces the offers with the message for the phone's operating system until the user dismisses it", async () => {
  const { control, renderStrip } = await openMarketingManager({ scene: 'no-mt5' });
  // `more` is merged into `general` next to the message, which is where the action belongs.
  const createMessage = (text: string, more = {}) => ({
    general: { message: { id: `x.${text}`, defaultMessage: text }, ...more },
  });
  const action = { label: { id: 'x.more', defaultMessage: 'Read more' }, url: 'https://torvek.example' };
  // Both messages are available at once, which shows that the one for the operating system wins
  // over the one for everybody.
  control.hub({
    messages: { ios: createMessage('Closed on Monday', { action }), all: createMessage('For everybody') },
  });
  renderStrip();
  await screen.findByText('Closed on Monday');
  expect(createAccount()).toBeNull();
  expect(screen.queryByText('For everybody')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(createAccount()).toBeOnTheScreen());
});
