/*
 * Runs the deposit page on which methods and forms share one screen against a simulated backend.
 * Each test opens the portal for a division, optionally with changed funding data, and moves on by
 * pressing visible texts. Faults registered on the control object make chosen requests slow, lost
 * or refused. They have to be registered before the press that sends the request, and the recorded
 * calls show what was really sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { browser } from '~/platform/browser';
import { openPortalPage } from '../../../test/openPortalPage';

/**
 * The funding overrides are applied before the caller receives the portal, so they are in place by
 * the test's first query.
 */
const open = (division = 1, funding: object = {}) =>
  openPortalPage('/funding/deposit', { division }).then((portal) => {
    portal.control.funding(funding);
    return portal;
  });
/**
 * Waits for the text to appear before pressing it, which lets tests chain steps without a separate
 * wait for each screen.
 */
const press = async (name: string) => fireEvent.press(await screen.findByText(name));

test('shows the form of a payment method as soon as the user selects the method', async () => {
  const { control } = await open();
  await screen.findByText('Select a payment method');
  await press('ACH');
  await screen.findByText('****0008');
  await press('DEPOSIT');
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '100');
  // Installed just before CONTINUE, so that scrolling caused by the earlier steps can't satisfy
  // the expectation.
  const scrollIntoView = jest.spyOn(browser, 'scrollIntoView');
  await press('CONTINUE');
  // In a narrow window, the steps are below the methods.
  await waitFor(() => expect(scrollIntoView).toHaveBeenCalled());
  // The delay of 1000 ms keeps the payment pending while the disabled card and the unchanged
  // confirmation title are checked. Moving the clock by 1500 ms later goes past it.
  control.fault({ path: '*/payflow-ach/deposit', kind: 'slow', ms: 1000 });
  await press('CONFIRM');
  // The other methods are disabled while the payment is being sent.
  const card = screen.getByRole('button', { name: /Wire Transfer/ });
  await waitFor(() => expect(card).toBeDisabled());
  expect(screen.getByText('Confirm ACH Authorized')).toBeOnTheScreen();
  // The request has to be on its way before the clock moves, or the delay might not have begun.
  await waitFor(() => expect(control.calls('*/payflow-ach/deposit')).toHaveLength(1));
  await control.clock({ forward: 1500 });
  // A string matches the whole text, so the title "Confirm ACH Authorized" that was already on the
  // screen doesn't count here.
  await screen.findByText('ACH Authorized');
  expect(screen.queryByText('Deposit details')).toBeNull();
  expect(control.calls('*/payflow-ach/deposit')[0]?.body).toMatchObject({ ach_advance: true });
});

test('repeats the warning about an unknown outcome when the user returns to the payment methods', async () => {
  const { control } = await open();
  await press('ACH');
  await screen.findByText('****0008');
  await press('DEPOSIT');
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '100');
  await press('CONTINUE');
  control.fault({ path: '*/payflow-ach/deposit', kind: 'lose' });
  await press('CONFIRM');
  const notice = /We could not confirm this transaction/;
  await screen.findByText(notice);
  // The selection is locked in the next event loop turn.
  await act(async () => {});
  expect(screen.getByRole('button', { name: /Wire Transfer/ })).toBeDisabled();
  await press('CANCEL');
  await screen.findByText('Select a payment method');
  // Cancelling keeps the warning, because the first payment may have gone through. Only choosing a
  // method again removes it, as checked below once the form has loaded.
  expect(screen.getByText(notice)).toBeOnTheScreen();
  await press('ACH');
  await screen.findByText('****0008');
  expect(screen.queryByText(notice)).toBeNull();
});

test('mentions the "DEPOSIT" button when explaining why there is no instant credit', async () => {
  await open(1, { bankAccounts: [{ account_id: 8, status: 'confirmed' }] });
  await press('ACH');
  await screen.findByText('click DEPOSIT');
  expect(screen.getByRole('button', { name: 'DEPOSIT' })).toBeEnabled();
});

test('explains that the deposit limit is used up instead of offering payment methods', async () => {
  // With an allowance of 0, hasAllowance in useDepositParameters is false outside demo mode.
  await open(1, { limit: { allowance: 0 } });
  await screen.findByText('You have reached your Deposit Limit');
  expect(screen.queryByText('ACH')).toBeNull();
});

test('offers all payment methods again after a wire transfer', async () => {
  await open(11);
  await press('Bank Transfer');
  await screen.findByText('****0009');
  await press('DEPOSIT');
  await screen.findByText('BPAY Instructions');
  expect(screen.getByText('BACK TO ACCOUNTS')).toBeOnTheScreen();
  // Finding the bank account a second time proves that the same method can be selected again after
  // a finished deposit.
  await press('DEPOSIT AGAIN');
  await press('Bank Transfer');
  await screen.findByText('****0009');
});

test('shows why a payment method cannot be used', async () => {
  const { control } = await open(11);
  control.fault({ path: '*/client-token/*', kind: 'status', status: 422, body: { code: 2018 } });
  await press('Credit & Debit Card - Braintree');
  // The code from the response body is shown in brackets at the start of the message.
  await screen.findByText(/^\[2018\]/);
  await press('BACK');
  await screen.findByText('Select a payment method');
});

test('still offers the payment methods if the accounts cannot be reloaded', async () => {
  const { control, forward } = await open(11);
  control.fault({ path: '*/client-token/*', kind: 'status', status: 422 });
  await press('Credit & Debit Card - Braintree');
  await screen.findByText('BACK');
  // Registered only now, so the first load of the accounts succeeds and just the reload caused by
  // BACK fails. These are the two calls expected below.
  control.fault({ path: '*/trading-accounts', kind: 'status', status: 503 });
  await press('BACK');
  await waitFor(() => expect(control.calls('*/trading-accounts')).toHaveLength(2));
  await forward(1000);
  await press('Bank Transfer');
  await screen.findByText('****0009');
});
