/*
 * Runs the form for a new MT5 account from the filled-in fields to the request, the stored record
 * and the exit callback, and checks how it copes with double taps, slow or lost responses,
 * rejections and maintenance. Most tests open the form through `openForm`, enter valid values with
 * `fillInForm` and only then set a fault, so that the fault meets the creation request. The two
 * tests about a failing configuration request set the fault before rendering instead. Time moves
 * through `forward`, and storage and mocks are reset after each test because the tests share them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Locale } from '~/design-system';
import { storage } from '~/platform/storage';
import { setUpHubTest } from '../../../test/setUpHubTest';
import { onboardingChangeEvent } from '../shell/core/onboardingChangeEvent';
import { HalvixAddNewAccountForm } from './HalvixAddNewAccountForm';

/**
 * The month is zero-based, so this is 15 January 2025. A Wednesday is outside the weekly
 * maintenance window, which would otherwise block account creation.
 */
const wednesdayNoon = Date.UTC(2025, 0, 15, 12);
const record = 'hub@mt5_created_account_id';
const button = (name: string) => screen.getByRole('button', { name });
const outcomeUnknownMessage =
  'We could not confirm that the account was created. Please check your accounts before you try again.';

// A record left in storage by one test would satisfy the check in another that an account ID was
// stored. Restoring the mocks also brings back the real `storage.set` and `console.error`.
afterEach(async () => {
  jest.restoreAllMocks();
  for (const key of await storage.keys()) await storage.remove(key);
});

/**
 * The options come last in the spread, so a test can replace the default time or add a locale.
 * `sent` is a function because the list of requests must be read at the time of each check.
 */
async function openForm(options: Parameters<typeof setUpHubTest>[0] = {}) {
  const hub = await setUpHubTest({ scene: 'no-mt5', division: 4, at: wednesdayNoon, ...options });
  const onExit = jest.fn();
  hub.render(<HalvixAddNewAccountForm onExit={onExit} />);
  return { ...hub, onExit, sent: () => hub.getHubCalls('v1/account/mt5') };
}

/**
 * The labels are English, so this works only with the default locale. It waits until "Create" is
 * enabled, since pressing a disabled button would not send anything.
 */
async function fillInForm(currency = 'EUR') {
  fireEvent.press(await screen.findByRole('button', { name: /^Currency/ }));
  fireEvent.press(await screen.findByRole('option', { name: currency }));
  fireEvent.changeText(screen.getByLabelText('Password'), 'Abcdef1!');
  fireEvent.changeText(screen.getByLabelText('Confirm password'), 'Abcdef1!');
  await waitFor(() => expect(button('Create')).toBeEnabled());
}

/**
 * There is no `await` between the presses, so the second one comes before the response to the
 * first can be handled.
 */
function pressCreateTwice() {
  const create = button('Create');
  fireEvent.press(create);
  fireEvent.press(create);
}

test('creates only one account if the user taps "Create" twice', async () => {
  const { sent, onExit } = await openForm();
  await fillInForm();
  const storedValues: unknown[] = [];
  // The listener reads the record when the event fires. If the event came before the ID was
  // written, the value read could be undefined. A single entry in the list also shows that the
  // event fired once.
  const stop = onboardingChangeEvent.subscribe(() => void storage.get(record).then((text) => storedValues.push(text)));
  pressCreateTwice();
  await waitFor(() => expect(onExit).toHaveBeenCalledWith(true));
  // `toMatchObject` compares the length of arrays too, so a second request would fail here. The
  // recorded body has "…" in place of the password that was typed.
  expect(sent()).toMatchObject([{ body: { currency: 'EUR', password: '…' } }]);
  await waitFor(() => expect(storedValues).toEqual(['{"value":{"mt5AccountId":"7100017","userId":"7000001"}}']));
  expect(onExit).toHaveBeenCalledTimes(1);
  stop();
});

test('stores the ID of a new account even if the user closes the form before the response arrives', async () => {
  const { control, forward, sent, onExit } = await openForm();
  await fillInForm();
  control.fault({ path: '*/account/mt5', kind: 'slow', ms: 3000 });
  fireEvent.press(button('Create'));
  // The request must be under way before the form closes, otherwise the test would not cover a
  // response that arrives late.
  await waitFor(() => expect(sent()).toHaveLength(1));
  fireEvent.press(button('Close'));
  // With the form unmounted, storing the ID can't depend on a component that is still on the
  // screen.
  screen.unmount();
  await forward(3000);
  await waitFor(async () => expect(await storage.get(record)).toBeDefined());
  // Closing reports false once. The late success must not call `onExit` again with true.
  expect(onExit.mock.calls).toEqual([[false]]);
});

test('tells the user that an account may or may not have been created if the response is lost', async () => {
  const { control, sent, onExit } = await openForm();
  await fillInForm();
  control.fault({ path: '*/account/mt5', kind: 'lose' });
  fireEvent.press(button('Create'));
  await screen.findByText(outcomeUnknownMessage);
  // The account may already exist, so another press could create a second one. The form stays open
  // with the button disabled.
  expect(button('Create')).toBeDisabled();
  expect(sent()).toHaveLength(1);
  expect(onExit).not.toHaveBeenCalled();
});

test("keeps the user's input for another attempt if an account could not be created", async () => {
  const { control, onExit } = await openForm();
  await fillInForm();
  const { mock } = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  // Filters by text, because other announcements would distort the count.
  const getAnnouncements = () => mock.calls.filter(([text]) => text === 'Account has not been created successfully');
  // The first two attempts are rejected and the third one succeeds.
  control.fault({ path: '*/account/mt5', kind: 'status', status: 400, body: { message: 'No' }, times: 2 });
  // The count must go from 1 to 2, so the same error has to be announced again after the second
  // failure.
  for (const times of [1, 2]) {
    await waitFor(() => expect(button('Create')).toBeEnabled());
    fireEvent.press(button('Create'));
    await waitFor(() => expect(getAnnouncements()).toHaveLength(times));
  }
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('Abcdef1!');
  await waitFor(() => expect(button('Create')).toBeEnabled());
  fireEvent.press(button('Create'));
  await waitFor(() => expect(onExit).toHaveBeenCalledWith(true));
});

test.each(['the event cannot be sent', 'the storage fails'])(
  'closes the form after creating an account even if %s',
  async (why) => {
    const { control, forward, onExit, sent } = await openForm();
    await fillInForm();
    // The start of the case name selects the fault: either the tracking request hangs, or each
    // write to storage is rejected.
    if (why.startsWith('the event')) control.fault({ path: '/api/tracking', kind: 'hang' });
    else jest.spyOn(storage, 'set').mockRejectedValue(new Error('full'));
    fireEvent.press(button('Create'));
    await waitFor(() => expect(sent()).toHaveLength(1));
    await screen.findByText('Account has been created successfully');
    // The hanging request gets no response, so the form must close without waiting for it to
    // finish.
    await forward(1000);
    await waitFor(() => expect(onExit).toHaveBeenCalledWith(true));
  },
);

const maintenanceMessage = /not possible during the maintenance/;

test('shows a maintenance warning if the back end rejects a new account during maintenance', async () => {
  // Friday, 10 January 2025, 20:59 UTC is one minute before the maintenance window opens.
  const { forward, control, onExit } = await openForm({ at: Date.UTC(2025, 0, 10, 20, 59) });
  const accounts = () => (control.books() as { account: string }[]).map(({ account }) => account);
  const before = accounts();
  await fillInForm();
  expect(screen.queryByText(maintenanceMessage)).toBeNull();
  // Moves the clock to 21:00, the first moment of the window, while the completed form is still
  // open.
  await forward(60_000, 10_000);
  fireEvent.press(button('Create'));
  await screen.findByText(maintenanceMessage);
  expect(screen.getByText('Account has not been created successfully')).toBeOnTheScreen();
  expect(button('Create')).toBeDisabled();
  // Leaves time for a delayed or repeated request to take effect before the accounts are compared
  // with the earlier list.
  await forward(25_000, 5000);
  expect(accounts()).toEqual(before);
  expect(onExit).not.toHaveBeenCalled();
});

test('loads the form for a new account when the user presses "Try again" after a failure', async () => {
  // Doesn't use `openForm`, because the fault must be in place before rendering starts the
  // configuration request.
  const hub = await setUpHubTest({ scene: 'no-mt5', division: 4, at: wednesdayNoon });
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  hub.control.fault({ path: '*/divisionConfig', kind: 'status', status: 500, body: 'down' });
  hub.render(<HalvixAddNewAccountForm onExit={jest.fn()} />);
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  fireEvent.press(await screen.findByRole('button', { name: /^Currency/ }));
  for (const name of ['USD', 'EUR', 'GBP']) await screen.findByRole('option', { name });
});

test('repeats a failed configuration request after the time in its Retry-After header', async () => {
  const { control, getHubCalls, forward, render } = await setUpHubTest({
    scene: 'no-mt5',
    division: 4,
    at: wednesdayNoon,
  });
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // The header gives the delay in seconds, so 20 means 20,000 ms on the test clock.
  const headers = { 'Retry-After': '20' };
  control.fault({ path: '*/divisionConfig', kind: 'status', status: 503, headers, times: 2 });
  render(<HalvixAddNewAccountForm onExit={jest.fn()} />);
  const getRequestCount = () => getHubCalls('*/divisionConfig').length;
  const tryAgain = await screen.findByRole('button', { name: 'Try again' });
  await forward(19_000, 1000);
  // After 19 of the 20 seconds, there must be no automatic repeat yet.
  expect(getRequestCount()).toBe(1);
  // The user doesn't have to wait for the delay. This second request uses up the last of the two
  // faults.
  fireEvent.press(tryAgain);
  await waitFor(() => expect(getRequestCount()).toBe(2));
  await screen.findByRole('button', { name: 'Try again' });
  // Nothing is pressed here, so the third request must start by itself once the delay is over.
  await forward(20_000, 1000);
  await screen.findByRole('button', { name: /^Currency/ });
});

test('translates both the form for a new account and its navigation bar', async () => {
  await openForm({ locale: Locale.de });
  await screen.findByRole('button', { name: 'Erstellen' });
  // "Erstellen" belongs to the form and "Schließen" to the navigation bar, so both parts need the
  // locale.
  expect(button('Schließen')).toBeOnTheScreen();
});
