/*
 * Tests crypto activation through the rendered components, from ticking the consents to the opened
 * account. Each test sets up a hub with a simulated back end, whose `control` object injects
 * faults, changes the application status and records requests. Tests with slow responses or
 * polling move time on with `forward`. The results are checked on the screen, in the callbacks and
 * in the number of requests sent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Locale } from '~/design-system';
import { useLocation } from '~/page-kit';
import { openUrl } from '~/platform/opener';
import { setUpHubTest } from '../../../../test/setUpHubTest';
import { onboardingChangeEvent } from '../core/onboardingChangeEvent';
import { CryptoActivationForm } from './CryptoActivationForm';
import { CryptoActivationModal } from './CryptoActivationModal';
import { CryptoActivationStatus } from './CryptoActivationStatus';

// Jest hoists this call above the imports, so the components get the mock and no real page is
// opened.
jest.mock('~/platform/opener', () => ({ openUrl: jest.fn(async () => true) }));

/**
 * A function, so that each use finds the button in its current state.
 */
const confirm = () => screen.getByRole('button', { name: 'Confirm' });

/**
 * Renders the form and waits for its checkboxes. `sent` is a function because the requests have to
 * be counted at the time of the check, not now.
 */
async function openActivationForm() {
  const hub = await setUpHubTest({ scene: 'no-crypto' });
  const onConfirm = jest.fn();
  hub.render(<CryptoActivationForm onCancel={jest.fn()} onConfirm={onConfirm} />);
  const consents = await screen.findAllByRole('checkbox');
  expect(consents).toHaveLength(5);
  return { ...hub, onConfirm, consents, sent: () => hub.control.calls('*/onboardCrypto') };
}

test('requires all five consents before the user can activate crypto trading', async () => {
  const { consents, onConfirm, sent } = await openActivationForm();
  // Leaves out the first consent, to show that four of five aren't enough.
  for (const consent of consents.slice(1)) fireEvent.press(consent);
  expect(confirm()).toBeDisabled();
  fireEvent.press(consents[0]!);
  fireEvent.press(confirm());
  // Second tap of a double tap, before any response. It must not send another request.
  fireEvent.press(confirm());
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
  expect(sent()).toHaveLength(1);
});

test('keeps the consents ticked if the request to activate crypto trading fails', async () => {
  const { control, consents, onConfirm, sent } = await openActivationForm();
  for (const consent of consents) fireEvent.press(consent);
  // Set after the form has loaded and before confirming. The retry below succeeds without removing
  // the fault, so the test relies on it affecting one request only.
  control.fault({ path: '*/onboardCrypto', kind: 'status', status: 500 });
  fireEvent.press(confirm());
  await screen.findByText('Sorry, server is not responding');
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  for (const consent of screen.getAllByRole('checkbox')) expect(consent).toBeChecked();
  fireEvent.press(confirm());
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
  // The failed request and the retry.
  expect(sent()).toHaveLength(2);
});

test("doesn't call `onConfirm` if the user closes the crypto activation form while the request is in flight", async () => {
  const { control, consents, forward, onConfirm, sent } = await openActivationForm();
  const onChange = jest.fn();
  const stopListening = onboardingChangeEvent.subscribe(onChange);
  // Keeps the request pending long enough for the form to be unmounted in between.
  control.fault({ path: '*/onboardCrypto', kind: 'slow', ms: 2000 });
  for (const consent of consents) fireEvent.press(consent);
  fireEvent.press(confirm());
  // The form may be unmounted only after the request has left; otherwise the test wouldn't cover a
  // request in flight.
  await waitFor(() => expect(sent()).toHaveLength(1));
  screen.unmount();
  await forward(2000);
  // The event shows that the response has been processed. Without this wait, the next check would
  // pass simply because nothing had happened yet.
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
  expect(onConfirm).not.toHaveBeenCalled();
  stopListening();
});

test.each([
  [401, '/'],
  [500, '/error'],
])('after a %d response to a crypto activation in the portal, opens the page "%s"', async (status, page) => {
  const hub = await setUpHubTest({ scene: 'no-crypto', hostType: 'portal' });
  // Shows the current path as text, so the test can observe the navigation.
  const Address = () => <Text>at {useLocation().pathname}</Text>;
  hub.render(
    <>
      <Address />
      <CryptoActivationModal visible onClose={jest.fn()} />
    </>,
  );
  for (const consent of await screen.findAllByRole('checkbox')) fireEvent.press(consent);
  hub.control.fault({ path: '*/onboardCrypto', kind: 'status', status });
  fireEvent.press(confirm());
  // The button is disabled during the request, so its being enabled again means that the failure
  // has been handled.
  await waitFor(() => expect(confirm()).toBeEnabled());
  // The address is rendered outside the modal, and content behind an open modal can count as
  // hidden.
  expect(screen.getByText(`at ${page}`, { includeHiddenElements: true })).toBeOnTheScreen();
  expect(hub.logout).toHaveBeenCalledTimes(status === 401 ? 1 : 0);
});

test("opens a crypto account for an approved application even if the account list can't be reloaded", async () => {
  const { control, forward, getHubCalls, render } = await setUpHubTest({ scene: 'no-crypto' });
  // Silences the errors logged for the simulated failures, until the mocks are restored at the
  // end.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  control.funnel({ cryptoFunnel: 'PENDING' });
  const created = jest.fn();
  render(
    <CryptoActivationStatus
      onActivateCrypto={jest.fn()}
      onCryptoAccountCreated={created}
      onContainerHeightChange={() => undefined}
    />,
  );
  const complete = () => screen.getByRole('button', { name: 'Complete application' });
  await waitFor(() => expect(complete()).toBeDisabled());
  control.funnel({ cryptoFunnel: 'APPROVED' });
  // Nothing is pressed here: the component has to notice the approval by itself as time passes.
  await forward(30_000, 5000);
  await waitFor(() => expect(complete()).toBeEnabled());

  // First attempt: opening the account fails, so the user sees an error and `created` isn't
  // called.
  control.fault({ path: '*/user/crypto', kind: 'status', status: 500 });
  fireEvent.press(complete());
  await screen.findByText('Sorry, something went wrong. Please Try Again');
  expect(created).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText(/something went wrong/)).toBeNull();

  // Second attempt: the account is opened, slowly, but reloading the account list fails. That must
  // not turn the success into an error.
  control.fault({ path: '*/v1/accounts', kind: 'status', status: 500 });
  control.fault({ path: '*/user/crypto', kind: 'slow', ms: 1000 });
  const frame = screen.getByTestId('cryptoStatusFrame');
  // There is no real layout in Jest, so the height has to be reported by hand. The frame must then
  // keep these 420 pixels while its content is replaced.
  fireEvent(frame, 'layout', { nativeEvent: { layout: { height: 420 } } });
  fireEvent.press(complete());
  // Otherwise the second tap of a double tap would hit the content below.
  await waitFor(() => expect(screen.queryByRole('button')).toBeNull());
  expect(frame).toHaveStyle({ minHeight: 420 });
  await waitFor(() => expect(getHubCalls('v1/user/crypto')).toHaveLength(2));
  await forward(1000);
  await screen.findByText('Success!');
  expect(frame).toHaveStyle({ minHeight: 420 });
  expect(created).toHaveBeenCalledTimes(1);
  // Still the failed and the successful request: the failed reload must not lead to opening a
  // second account.
  expect(getHubCalls('v1/user/crypto')).toHaveLength(2);
  jest.restoreAllMocks();
});

/**
 * Renders the status for a given application state. `resize` records each container height that
 * the component reports.
 */
async function openActivationStatus(cryptoFunnel: 'DISABLED' | 'DENIED', locale?: Locale) {
  const { control, render } = await setUpHubTest({ scene: 'no-crypto', locale });
  control.funnel({ cryptoFunnel });
  const resize = jest.fn();
  render(
    <CryptoActivationStatus
      onActivateCrypto={jest.fn()}
      onCryptoAccountCreated={jest.fn()}
      onContainerHeightChange={resize}
    />,
  );
  return { control, resize };
}

test('the status of a crypto application takes up no space if crypto trading is disabled', async () => {
  const { control, resize } = await openActivationStatus('DISABLED');
  // Waits for the status request, so that the test doesn't only look at the state before loading.
  await waitFor(() => expect(control.calls('*/funnelStatus').length).toBeGreaterThan(0));
  expect(resize.mock.calls).toEqual([[0]]);
});

test('shows a link to customer service to users whose crypto application was rejected', async () => {
  const { resize } = await openActivationStatus('DENIED', Locale.pt);
  const customer = 'CustomerLastName=Alex%20Morgan&CustomerEmail=alex.morgan%40customer.example';
  // The press is repeated until the link exists and opens the complete URL.
  await waitFor(() => {
    fireEvent.press(screen.getByRole('link'));
    expect(openUrl).toHaveBeenCalledWith(
      expect.stringContaining(`?LanguagePreference=pt-PT&${customer}&isRedirect=true&AccountType=Live`),
    );
  });
  // Discards the heights reported so far, so that the final check sees only the collapse to 0
  // after the button press.
  resize.mockClear();
  fireEvent.press(screen.getByRole('button'));
  await waitFor(() => expect(resize.mock.calls).toEqual([[0]]));
});
