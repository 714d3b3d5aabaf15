/*
 * Tests both ends of the messaging between the app and the deposit page in its web view. For the
 * app's side, `openPage` opens the native deposit, fires events on a mocked web view and reads
 * what the app posted to it. For the page's side, a portal page runs against a mocked app
 * connection that records messages and can answer them. `handOverDeposit` joins the two by passing
 * the app's real `init` message on to the page. The recorded messages are module state that
 * outlives a test, so they are cleared before a new page or hook uses them.
 */
import { act, cleanup, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { pages } from '../../../../test/__mocks__/react-native-webview';
import { FundingMobile, HubFundingMobile } from '~/funding-frontend';
import { createDeviceClock, getElapsedTime, installClock, now } from '~/platform/clock';
import { openDeposit, pressWhenEnabled } from '../../../../test/openFundingScreens';
import { openPortalPage } from '../../../../test/openPortalPage';
import { PAYMENT_UNDER_WAY } from './messages';
import { useNativeAppMessaging } from './useNativeAppMessaging';

type Message = { type: string; payload?: { type?: string; payload?: unknown } };
/**
 * Jest hoists `jest.mock` above the imports and rejects outer variables in its factory unless
 * their names start with `mock`. `send` does nothing until the page connects.
 */
const mockApp = { received: [] as Message[], send: (_message: object) => {}, onMessage: (_message: Message) => {} };
jest.mock('~/platform/appConnection', () => ({
  isEmbeddedInApp: () => true,
  connectToApp: (receive: (text: string) => void) => {
    mockApp.send = (message) => receive(JSON.stringify(message));
    const post = (text: string) => {
      const message = JSON.parse(text) as Message;
      mockApp.received.push(message);
      // Answers in a microtask because `getToken` posts its request before it queues its listener.
      // A synchronous answer would find an empty queue, and the token would be lost.
      queueMicrotask(() => mockApp.onMessage(message));
    };
    return { post, disconnect: () => undefined };
  },
}));

const getPostedMessages = () =>
  pages.receivedMessages.map((text) => JSON.parse(text) as { type: string; payload: Record<string, unknown> });

/** Opens the deposit up to the card page, and returns functions that simulate that page. */
async function openPage(beforePage?: () => void) {
  pages.receivedMessages = [];
  const deposit = await openDeposit('Live USD', { division: 4 });
  // Runs once the deposit is open but before the press that leads to the card page, so a clock
  // installed here is in place when that page starts its timeout.
  beforePage?.();
  await pressWhenEnabled();
  const view = await screen.findByLabelText('Deposit', { includeHiddenElements: true });
  const { uri } = (view.props as { source: { uri: string } }).source;
  const go = (url: string) => fireEvent(view, 'navigationStateChange', { url });
  // `url` is the sender's address. It defaults to the page's own, and a test can pass another one
  // to imitate a different website.
  const sendFromPage = (type: string, payload?: unknown, url = uri) =>
    fireEvent(view, 'message', { nativeEvent: { data: JSON.stringify({ type, payload }), url } });
  go(uri);
  fireEvent(view, 'loadEnd');
  return { ...deposit, uri, go, sendFromPage };
}

test('sends access tokens only to the deposit page, not to other websites', async () => {
  const { control, uri, go, sendFromPage } = await openPage();
  expect(uri).toMatch(/\/mobile\/deposit\?platform=ios&appType=example\.torvek\.trading$/);
  sendFromPage('init');
  expect(getPostedMessages()).toMatchObject([{ type: 'init', payload: { locale: 'en', user: { division_id: 4 } } }]);
  sendFromPage('token');
  await waitFor(() =>
    expect(getPostedMessages().at(-1)).toMatchObject({ type: 'token', payload: { token: expect.any(String) } }),
  );
  // The count must survive two cases: a request from another address, and a request that still
  // gives the page's address after the web view has navigated elsewhere.
  const before = pages.receivedMessages.length;
  sendFromPage('token', undefined, 'https://elsewhere.example/mobile/deposit');
  go('https://elsewhere.example/');
  sendFromPage('token');
  // The app fetches the token asynchronously, so counting right after the request could miss a
  // reply.
  await act(() => control.clock());
  expect(pages.receivedMessages).toHaveLength(before);
});

/** Like `openPage`. `triggerTimeout` ends the 30 seconds within which the page has to respond. */
async function openPageWithTimeout() {
  const clock = createDeviceClock(now() - Date.now());
  const pendingTimeouts = new Set<() => void>();
  const page = await openPage(() =>
    installClock({
      ...clock,
      at: (time, run) => {
        // Shorter timers run normally. Timers of 29 seconds or more wait for the test, and the
        // second of margin covers time that passes before this check: a 30-second timeout with
        // 29,995 ms left is still caught.
        if (time - clock.now() < 29_000) return clock.at(time, run);
        pendingTimeouts.add(run);
        // Cancelling has to remove the timer here too. Otherwise `triggerTimeout` would run a
        // timeout that the app has already called off.
        return () => pendingTimeouts.delete(run);
      },
    }),
  );
  return { ...page, triggerTimeout: () => act(() => pendingTimeouts.forEach((run) => run())) };
}

test('lets the user reload the deposit page if it does not respond for 30 seconds', async () => {
  const { uri, triggerTimeout } = await openPageWithTimeout();
  triggerTimeout();
  fireEvent.press(await screen.findByText('Try again'));
  const view = await screen.findByLabelText('Deposit', { includeHiddenElements: true });
  expect(view.props).toMatchObject({ source: { uri } });
});

test('tells the user that the outcome is unknown if the deposit page stops responding during a payment', async () => {
  const { sendFromPage, triggerTimeout } = await openPageWithTimeout();
  sendFromPage('init');
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: true });
  expect(screen.getByLabelText('Deposit')).toBeOnTheScreen();
  triggerTimeout();
  await screen.findByText(/We could not confirm this transaction/);
  // This query skips hidden elements, unlike the one in `openPage`. The web view has to stay
  // mounted, because the end of the payment below still arrives through it.
  expect(screen.queryByLabelText('Deposit')).toBeNull();
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: false });
  expect(screen.getByLabelText('Deposit')).toBeOnTheScreen();
  expect(screen.queryByText(/We could not confirm this transaction/)).toBeNull();
});

test('reloads the accounts after a payment on the embedded deposit page', async () => {
  const { sendFromPage, control } = await openPage();
  const reads = () => control.calls('*/trading-accounts').length;
  const before = reads();
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: true });
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: false });
  sendFromPage('reset');
  await screen.findByTestId('paymentMethodSelector');
  await waitFor(() => expect(reads()).toBe(before + 1));
});

/** Hands the deposit over to a portal page, up to the payment with a saved card. */
async function handOverDeposit(page: ReactElement) {
  const { sendFromPage } = await openPage();
  sendFromPage('init');
  // The last message posted to the page is the app's answer to `init`, which carries the deposit
  // state.
  const handover = getPostedMessages().at(-1)!;
  // Older app versions don't have all payment methods.
  delete (handover.payload.state as { gamePayment?: object }).gamePayment;
  // Unmounts the app's side, so that the queries below find only the portal page.
  cleanup();
  mockApp.received = [];
  const { control } = await openPortalPage('/mobile/deposit', { division: 4 }, [{ path: '/*', page }]);
  // Set only now, because the token comes from the `control` of the portal page that has just
  // opened.
  mockApp.onMessage = ({ type }) => {
    if (type === 'token') mockApp.send({ type: 'token', payload: { token: control.token().accessToken } });
  };
  // `mockApp.send` reaches the page only after the page has connected, so the handover waits for
  // its `init`.
  await waitFor(() => expect(mockApp.received).toEqual([{ type: 'init' }]));
  act(() => mockApp.send(handover));
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '250');
  fireEvent.press(screen.getByRole('radio', { name: /Mastercard/ }));
  await pressWhenEnabled();
  return control;
}

test('logs the user out after a payment is rejected with status 401', async () => {
  const control = await handOverDeposit(<FundingMobile />);
  control.fault({ path: '*spreedly/deposit-init', kind: 'status', status: 401 });
  await pressWhenEnabled('CONFIRM');
  await waitFor(() => expect(mockApp.received).toContainEqual({ type: 'logout' }));
  const order = mockApp.received.filter(
    ({ type, payload }) => type === 'logout' || payload?.type === PAYMENT_UNDER_WAY,
  );
  // Payment updates give their inner `true` or `false`, which `??` keeps, and the logout has no
  // payload and gives its type. The order matters: the app must learn that the payment has ended
  // before it logs the user out.
  expect(order.map(({ type, payload }) => payload?.payload ?? type)).toEqual([true, false, 'logout']);
});

test('continues a deposit on the hub page without requesting an access token from the app', async () => {
  const control = await handOverDeposit(<HubFundingMobile />);
  // Skips the leading `init`, which `handOverDeposit` has already checked.
  expect(mockApp.received.slice(1)).toContainEqual({
    type: 'UPDATE',
    payload: { type: 'SPREEDLY_SET_AMOUNT', payload: 250 },
  });

  // After an unknown outcome, the app's back button restarts the deposit.
  control.fault({ path: '*spreedly/deposit-init', kind: 'lose' });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(/check its status/);
  const payload = { type: PAYMENT_UNDER_WAY, payload: false, fate: 'unknown' };
  await waitFor(() => expect(mockApp.received).toContainEqual({ type: 'UPDATE', payload }));
  act(() => mockApp.send({ type: 'update', payload: { type: 'SPREEDLY_MOBILE_BACK', payload: 'SPREEDLY_INIT' } }));
  await waitFor(() => expect(mockApp.received).toContainEqual({ type: 'reset' }));
  // The page uses the hub's session, so it doesn't request a token.
  expect(mockApp.received).not.toContainEqual({ type: 'token' });
});

test('blocks "Back" and "Cancel" during a payment on the embedded deposit page', async () => {
  const { sendFromPage, getDismissCount } = await openPage();
  sendFromPage('init');
  sendFromPage('UPDATE', { type: 'SPREEDLY_SHOW_CONFIRM_DEPOSIT' });
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: true });
  // The app reports its current step in these updates when moving forward too, so
  // `SPREEDLY_CONFIRM` arrives before anyone presses "Back".
  const steps = () => getPostedMessages().filter(({ payload }) => payload.type === 'SPREEDLY_MOBILE_BACK');
  await waitFor(() => expect(steps().at(-1)?.payload.payload).toBe('SPREEDLY_CONFIRM'));
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  press('Back');
  press('Cancel');
  // Neither press has changed the step or dismissed the deposit. The same "Back" button works
  // again once the payment has ended.
  expect([steps().at(-1)?.payload.payload, getDismissCount()]).toEqual(['SPREEDLY_CONFIRM', 0]);
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: false });
  press('Back');
  await waitFor(() => expect(steps().at(-1)?.payload.payload).toBe('SPREEDLY_INIT'));
  sendFromPage('close');
  await waitFor(() => expect(getDismissCount()).toBe(1));
});

test('requests only one access token for simultaneous calls', async () => {
  mockApp.received = [];
  mockApp.onMessage = () => {};
  const handler = jest.fn();
  const { result } = renderHook(() => useNativeAppMessaging(handler));
  // All three calls run before any reply, so the first one posts the request and the others only
  // join the queue.
  const tokens = Promise.all([1, 2, 3].map(() => result.current.getToken()));
  expect(mockApp.received).toEqual([{ type: 'token' }]);
  act(() => mockApp.send({ type: 'token', payload: { token: 'one' } }));
  await expect(tokens).resolves.toEqual(['one', 'one', 'one']);
  act(() => mockApp.send({ type: 'update', payload: { type: 'GO_BACK' } }));
  // The handler got the update but not the token message, which the hook keeps to itself.
  expect(handler.mock.calls).toEqual([[{ type: 'update', payload: { type: 'GO_BACK' } }]]);
  // The reply has emptied the queue, so this call posts a second request. Its promise stays
  // pending.
  void result.current.getToken();
  expect(mockApp.received).toHaveLength(2);
});

test('keeps showing the receipt for a deposit after the deposit limit has been used up', async () => {
  const { sendFromPage, control } = await openPage();
  sendFromPage('init');
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: true });
  // Added only after the deposit has opened, so the first read of the limits succeeds and the
  // second, after the payment, gets the error.
  control.fault({ path: '*/deposit-limits', kind: 'status', status: 422, body: { code: 2027 } });
  sendFromPage('UPDATE', { type: 'SPREEDLY_SHOW_COMPLETE_DEPOSIT' });
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: false });
  await waitFor(() => expect(control.calls('*/deposit-limits')).toHaveLength(2));
  await act(() => control.clock());
  expect(screen.getByLabelText('Deposit', { includeHiddenElements: true })).toBeOnTheScreen();
  // A critical error is thrown during rendering, and React logs such errors to the console.
  // Silencing it keeps the test output readable.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  sendFromPage('critical_error');
  await screen.findByText(/Your last transaction has been accepted/);
});

test('repeats on the error page that the outcome of a payment is unknown', async () => {
  const { sendFromPage, control, getDismissCount } = await openPage();
  sendFromPage('init');
  sendFromPage('UPDATE', { type: 'SPREEDLY_SHOW_CONFIRM_DEPOSIT' });
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: true });
  // Stops the clock, so that the user can't have read the outcome yet.
  const later = getElapsedTime() + 1000;
  installClock({ ...createDeviceClock(now() - Date.now()), elapsed: () => later });
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: false, fate: 'unknown' });
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  // "Cancel" must not close the deposit while the user can't have read the outcome yet.
  expect(getDismissCount()).toBe(0);
  // Makes reading the accounts fail after "Back", which leads to the error page with its "RELOAD"
  // button.
  control.fault({ path: '*/trading-accounts', kind: 'status', status: 500 });
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await screen.findByText('RELOAD');
  expect(screen.getByText(/We could not confirm this transaction/)).toBeOnTheScreen();
});

test('tells the user that the outcome is unknown if the deposit page fails during a payment', async () => {
  const { sendFromPage } = await openPage();
  sendFromPage('UPDATE', { type: PAYMENT_UNDER_WAY, payload: true });
  // Moves the clock 31 seconds ahead while the payment is still open, so the page fails well after
  // the payment began.
  installClock(createDeviceClock(now() + 31_000 - Date.now()));
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  sendFromPage('critical_error');
  await screen.findByText(/We could not confirm this transaction/);
});
