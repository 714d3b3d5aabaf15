/*
 * Covers deposits by card and by PayPal, in the app and in the portal, against a simulated
 * backend. The helpers lead to the point just before the money moves; each test then makes a
 * response fail, stall or lack data and checks what the user is told. Two rules recur: a payment
 * must not be sent twice, and it may be called confirmed only if a response says so. The tables
 * near the end check single functions without any screens.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openUrl } from '~/platform/opener';
import { choosePaymentMethod, openDeposit, pressText, pressWhenEnabled } from '../../../test/openFundingScreens';
import { openPortalPage } from '../../../test/openPortalPage';
import { PortalPages } from '../../../test/PortalPages';
import { setUpFundingTest } from '../../../test/setUpFundingTest';
import { routes } from '../../../host/portal/routes';
import { isCardAmountValid } from '../payment-methods/card-payment/CardAmountField';
import { calculateNetAmount } from '../payment-methods/paypal/CompleteDeposit';
import { getReturnToAppLink } from '../payment-methods/paypal/paypalStatus';
import { usePaypal } from '../payment-methods/paypal/usePaypal';
import { buildBraintreeDepositBody } from '../payment-methods/braintree/buildBraintreeDepositBody';
import { TradingAccountDiscriminator } from '../core/accounts/FundingTradingAccount';
import { recreateDepositState } from './recreateDepositState';

// Nothing is really opened. The PayPal tests read the address from this mock, which all tests in
// the file share.
jest.mock('~/platform/opener', () => ({ openUrl: jest.fn(async () => true) }));

/** Opens the confirmation for a deposit with a saved card. */
async function confirmWithSavedCard() {
  const { control, forward } = await openPortalPage('/funding/deposit', { division: 4 });
  await pressWhenEnabled();
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '250');
  fireEvent.press(screen.getByRole('radio', { name: /Mastercard .*4444/ }));
  await pressWhenEnabled();
  await screen.findByText('Confirm Deposit');
  // `inits` counts the payment requests at the moment it is called, so a test can use it after
  // confirming.
  return { control, forward, inits: () => control.calls('*spreedly/deposit-init').length };
}

/** Opens the confirmation for a deposit with a card entered in the processor's form. */
async function confirmWithNewCard() {
  const { control } = await openPortalPage('/funding/deposit', { division: 1 });
  // Card profiles are switched off before the payment method is chosen, so the card details come
  // from the processor's form instead of a saved card.
  control.funding({ config: { paymentMethods: { creditCard: { isCardProfilesEnabled: false } } } });
  await pressText('Debit Card - Braintree');
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '250');
  await pressWhenEnabled();
  // The form hands over a one-time token and a few digits of the card, not the whole number. The
  // token is what pays for the deposit later.
  const card = { token: 'once', brand: 'visa', firstSix: '411111', lastFour: '1111' };
  const expiry = { expiryMonth: '12', expiryYear: '2030' };
  await sendPageMessage('Card details', { type: 'card-processor', kind: 'card', ...card, ...expiry });
  await screen.findByText('Confirm Deposit');
  return { control };
}

test('does not resend a card payment if the response is lost', async () => {
  const { control, inits } = await confirmWithSavedCard();
  // The app cannot know whether the card was charged. It therefore points to the transaction
  // status and leaves CONFIRM disabled, because a second press could charge the card again.
  control.fault({ path: '*spreedly/deposit-init', kind: 'drop' });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(/status/i);
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  expect(inits()).toBe(1);
});

/** Sends a message from the processor or bank page with this title. */
async function sendPageMessage(page: string, message: object) {
  // A web view delivers a page's message as a string, hence the JSON. The page is found by its
  // accessibility label, and `findByLabelText` waits until it is shown.
  const data = JSON.stringify(message);
  fireEvent(await screen.findByLabelText(page), 'message', { nativeEvent: { data, url: 'https://processor.example' } });
}

const outcomeUnknownMessage = /^We could not confirm this transaction/;

// The bank's check is reported as passed in all three rows, so the outcome on the screen can come
// only from the status that is requested afterwards.
test.each([
  ['completed', 'Deposit Confirmed'],
  ['pending', outcomeUnknownMessage],
  ['declined', /^\[1300\]/],
])('shows the outcome of a card deposit that is "%s" after the bank\'s security check', async (status, text) => {
  const { control } = await confirmWithSavedCard();
  const mockResponse = (path: string, body: object) => control.fault({ path, kind: 'status', status: 200, body });
  const question = { state: 'pending', token: 'one', challenge_url: 'https://bank.example/question' };
  // The responses follow the order of the payment: the first one asks for the security check, the
  // second completes it and the third gives the status. The `id` 7 from the first is the one in
  // the path of the third. All must be set before CONFIRM is pressed.
  mockResponse('*spreedly/deposit-init', { id: 7, spreedly_3ds2: question });
  mockResponse('*spreedly/spreedly-complete', {});
  mockResponse('*spreedly/deposit-status/7', { status });
  await pressWhenEnabled('CONFIRM');
  await sendPageMessage('Confirm the payment', { type: 'card-challenge', passed: true });
  await screen.findByText(text);
});

// Both responses have status 200, but neither confirms anything. The first is empty, and the
// second is pending without an address for a security check, so the payment cannot go on.
test.each([
  ['Braintree', {}],
  ['Spreedly', { id: 7, spreedly_3ds2: { state: 'pending' } }],
])(
  'tells the user that the outcome is unknown if the response from %s does not confirm the payment',
  async (processor, body) => {
    const isSpreedly = processor === 'Spreedly';
    const { control } = isSpreedly ? await confirmWithSavedCard() : await confirmWithNewCard();
    // The name in the table becomes part of the path, for example `*braintree/deposit*`, so it has
    // to match the backend's spelling apart from upper case.
    control.fault({ path: `*${processor.toLowerCase()}/deposit*`, kind: 'status', status: 200, body });
    await pressWhenEnabled('CONFIRM');
    await screen.findByText(outcomeUnknownMessage);
  },
);

test('tells the user that the outcome is unknown if the card processor stops responding during a payment', async () => {
  const { control, forward } = await openPortalPage('/funding/deposit/7100004', { division: 13 });
  await pressWhenEnabled();
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '100');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  // From this message on, the form may be charging the card, so silence no longer means that
  // nothing happened.
  await sendPageMessage('Card details', { type: 'card-processor', kind: 'paying' });
  // The app waits 30 seconds. After 29.5 seconds there must be no notice yet, and the next 500
  // milliseconds bring it up. The order must still have been opened just once.
  await forward(29_500, 5000);
  expect(screen.queryByText(/status/i)).toBeNull();
  await forward(500);
  await screen.findByText(/status/i);
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  expect(control.calls('*nuvei/open-order')).toHaveLength(1);
});

test('returns to the amount field and shows an error if the card form cannot be loaded', async () => {
  await openPortalPage('/funding/deposit', { division: 1 });
  await pressText('Debit Card - Nuvei');
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '250');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  // No payment has started when the form fails to load. Unlike after a lost response, the user may
  // therefore simply try again from the amount field.
  fireEvent(await screen.findByLabelText('Card details'), 'error', { nativeEvent: { description: 'offline' } });
  await screen.findByText(/^Please try again.*@/);
  await screen.findByLabelText('Deposit Amount');
});

test('shows the receipt after a payment with a saved card', async () => {
  const { control } = await confirmWithSavedCard();
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('Deposit Confirmed');
  expect(control.transfers()[0]).toMatchObject({ status: 'completed', amount: '250.00' });
  expect(screen.getByRole('button', { name: 'PRINT' })).toBeOnTheScreen();
});

/** Opens the step with the PayPal button. */
async function startPaypalDeposit() {
  const deposit = await openDeposit('Live USD', { division: 4 });
  await choosePaymentMethod('PayPal');
  await pressWhenEnabled();
  fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '300');
  // Removes the calls of earlier tests. Otherwise waiting for `openUrl` could succeed before
  // PayPal is opened, and the check that it was not opened could fail.
  jest.mocked(openUrl).mockClear();
  return { ...deposit, goToPaypal: () => fireEvent.press(screen.getByRole('button', { name: 'PayPal' })) };
}

/** Opens PayPal's page and approves the payment. */
async function approvePaypalPayment() {
  const { goToPaypal, ...deposit } = await startPaypalDeposit();
  const comeBack = () => deposit.host.send({ type: 'APP_FOREGROUND' });
  // Returning to the app before a payment was started must change nothing, so the amount has to be
  // still there.
  comeBack();
  expect(screen.getByLabelText('Deposit Amount')).toHaveDisplayValue(/300/);

  goToPaypal();
  await waitFor(() => expect(openUrl).toHaveBeenCalled());
  // Takes the address that the app wanted to open and answers in the user's place. With `redirect:
  // 'manual'`, `fetch` does not follow the way back from PayPal; the tests bring the app back
  // themselves with `comeBack`.
  const [address] = jest.mocked(openUrl).mock.lastCall!;
  await fetch(address, { method: 'POST', body: new URLSearchParams({ answer: 'approve' }), redirect: 'manual' });
  return { ...deposit, comeBack };
}

test('completes a PayPal payment only once when the app returns to the foreground', async () => {
  const { control, getRequestBodies, comeBack } = await approvePaypalPayment();
  comeBack();
  await screen.findByText('Deposit Confirmed');
  // The payment is already settled here, so returning to the app again must not send a second
  // request.
  comeBack();
  expect(getRequestBodies('*paypal/settle*')).toHaveLength(1);
  expect(control.transfers()[0]).toMatchObject({ status: 'completed', method: 'paypal' });

  await pressText('DEPOSIT AGAIN');
  await screen.findByTestId('paymentMethodSelector');
});

test('does not open PayPal if the user goes back before a slow response arrives', async () => {
  const { control, getRequestBodies, goToPaypal } = await startPaypalDeposit();
  control.fault({ path: '*/paypal/deposits', kind: 'slow', ms: 3000 });
  goToPaypal();
  // The request has to be under way before the user goes back; otherwise there would be no late
  // response to ignore.
  await waitFor(() => expect(getRequestBodies('*/paypal/deposits')).toHaveLength(1));
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await screen.findByTestId('paymentMethodSelector');
  await control.clock({ forward: 4000 });
  // Proves that the response did arrive, as 4000 milliseconds are more than its delay of 3000.
  // Without this, the next check would also pass if the response were still pending.
  expect(control.calls('*/paypal/deposits')).toMatchObject([{ status: 200 }]);
  expect(openUrl).not.toHaveBeenCalled();
});

// The limit is 100 US dollars and the amount is 300. The account in euros shows no error, because
// the limit is not compared with an amount in another currency.
test.each([
  ['Live USD', 1],
  ['Live EUR', 0],
])(
  'applies a deposit limit in US dollars only to accounts in US dollars (errors for "%s": %i)',
  async (account, notices) => {
    await openDeposit(account, { division: 4, funding: { limit: { allowance: 100 } } });
    await choosePaymentMethod('PayPal');
    await pressWhenEnabled();
    fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '300');
    await waitFor(() => expect(screen.queryAllByText(/Please enter a lower amount/)).toHaveLength(notices));
  },
);

test('tells the user that the outcome of a PayPal payment is unknown', async () => {
  // This is the address to which PayPal returns, so the page starts by settling transfer 7 without
  // any earlier step.
  const { control } = await openPortalPage('/funding/deposit/paypal_success?objid=7', { division: 3 });
  control.fault({ path: '*paypal/settle*', kind: 'status', status: 500 });
  await screen.findByTestId('paymentMethodSelector');
  expect(screen.getByText(/check your transaction status/)).toBeOnTheScreen();
  // A response with status 500 leaves the outcome open, so the request is not repeated. The
  // failure is tracked once.
  expect(control.calls('*paypal/settle*')).toHaveLength(1);
  const events = () => control.calls('*tracking*').map(({ body }) => (body as { event: string }).event);
  await waitFor(() => expect(events().filter((event) => event.includes('paypal error'))).toHaveLength(1));
});

test('says that a PayPal payment is being processed until the response arrives', async () => {
  const { control, forward } = await openPortalPage('/funding/deposit/paypal_success?objid=7', { division: 11 });
  control.fault({ path: '*paypal/settle*', kind: 'slow', ms: 1000 });
  await waitFor(() => expect(control.calls('*/trading-accounts')).toHaveLength(1));
  // The response takes 1000 milliseconds. After 900 the notice must be visible, and the remaining
  // 100 lead on to the payment methods.
  await forward(900);
  expect(screen.getByText('Your payment is being processed.')).toBeOnTheScreen();
  await forward(100);
  await screen.findByText('Bank Transfer');
});

// Status 422 is a definite refusal, so the user learns that no money was moved. After status 500
// the outcome is unknown. Either message has to survive the second failure, that of the accounts.
test.each([
  [500, /We could not confirm this transaction/],
  [422, /No money has been moved/],
])(
  'shows the outcome of a PayPal payment after a response with status %i even if the accounts cannot be loaded',
  async (status, expectedMessage) => {
    const { control, comeBack } = await approvePaypalPayment();
    const accounts = { path: '*/trading-accounts', kind: 'status', status: 500, times: 2 } as const;
    control.fault({ path: '*paypal/settle*', kind: 'status', status });
    control.fault(accounts);
    comeBack();
    await screen.findByText('RELOAD');
    expect(screen.getByText(expectedMessage)).toBeOnTheScreen();
    // The message must not reappear, because the user would think that it is about the new payment.
    control.endFaults();
    await pressText('RELOAD');
    await choosePaymentMethod('PayPal');
    await pressWhenEnabled();
    fireEvent.changeText(await screen.findByLabelText('Deposit Amount'), '100');
    // Causes a new error in the next payment. The screen for it must not bring back the message
    // about the previous one.
    control.fault({ path: '*/paypal/deposits', kind: 'status', status: 500 });
    fireEvent.press(screen.getByRole('button', { name: 'PayPal' }));
    await screen.findByText('RELOAD');
    expect(screen.queryByText(expectedMessage)).toBeNull();

    // The portal starts on the return page instead of coming back to a running app, but has to
    // show the same message.
    const portal = await openPortalPage('/funding/deposit/paypal_success?objid=7', { division: 3 });
    portal.control.fault({ path: '*paypal/settle*', kind: 'status', status });
    portal.control.fault(accounts);
    await screen.findByText('Try again');
    expect(screen.getByText(expectedMessage)).toBeOnTheScreen();
  },
);

test.each([
  [503, 0],
  [422, 0],
  [401, 1],
])(
  'shows the receipt for a completed payment even if all further requests fail with status %i',
  async (status, logouts) => {
    const { host, control, getRequestBodies, comeBack } = await approvePaypalPayment();
    const loggedOut = () => host.actions.filter(({ type }) => type === 'LOGOUT').length;
    // Limited to GET, so that the request which settles the payment still succeeds while the ones
    // that load data fail.
    control.fault({ path: '/api/*', method: 'GET', kind: 'status', status, times: 20 });
    comeBack();
    await screen.findByText('Deposit Confirmed');
    // Waits until a request has really failed. The checks below would otherwise run before the
    // failure could disturb the receipt.
    await waitFor(() => expect(control.calls('*/deposit-limits').at(-1)).toMatchObject({ status }));
    expect(screen.getByText('Live USD')).toBeOnTheScreen();
    // A retry message above the receipt might make the user pay again.
    expect(screen.queryByText(/try again/i)).toBeNull();
    expect(getRequestBodies('*paypal/settle*')).toHaveLength(1);
    // After a 401 the logout is put off until the screen is closed, so the user can still read the
    // receipt. The other two codes cause no logout at all.
    expect(loggedOut()).toBe(0);
    screen.unmount();
    expect(loggedOut()).toBe(logouts);
  },
);

test('omits details from the receipt if the response does not contain them', async () => {
  const { control, comeBack } = await approvePaypalPayment();
  // The amount is missing and the fee is null. Neither may be shown as 0.00, which would look like
  // a real value.
  const body = { destination_account_id: '502', amount_currency: 'USD', fee: null };
  control.fault({ path: '*paypal/settle*', kind: 'status', status: 200, body });
  comeBack();
  await screen.findByText('Deposit Confirmed');
  expect(screen.getByText('Live USD')).toBeOnTheScreen();
  expect(screen.queryByText(/0\.00/)).toBeNull();
});

// The middle row answers with status 200 but an empty body, which must count as a failed attempt
// as well.
test.each([
  [503, 4, 1],
  [200, 4, 1],
  // In the one-step layout, the selection and the receipt both load the accounts.
  [422, 11, 2],
])(
  'adds the account to the receipt as soon as it can be loaded after a response with status %i',
  async (status, division, times) => {
    const { control, forward, render, renderHook } = await setUpFundingTest({ hostType: 'portal', division });
    // Creates the transfer with the hook alone, before any page is rendered. The portal can then
    // start on the return page with the id of an approved payment.
    const { transferId, url } = await renderHook(usePaypal).result.current.createPaypalTransfer('502', 300, 'USD');
    await fetch(url, { method: 'POST', body: new URLSearchParams({ answer: 'approve' }), redirect: 'manual' });
    control.fault({ path: '*/trading-accounts', kind: 'status', status, body: {}, times });
    control.fault({ path: '*/deposit-limits', kind: 'status', status: 422, body: { code: 2027 }, times: 2 });
    render(<PortalPages start={`/funding/deposit/paypal_success?objid=${transferId}`} pages={routes} />);
    await screen.findByText('Deposit Confirmed');
    await waitFor(() => expect(control.calls('*/deposit-limits')).toHaveLength(2));
    expect(screen.queryByText('Live USD')).toBeNull();
    expect(screen.queryByText(/try again/i)).toBeNull();
    // The user does nothing here: the accounts are requested again after a while, and the name is
    // added to a receipt that stays open.
    await forward(5000);
    await screen.findByText('Live USD');
    expect(screen.getByText('Deposit Confirmed')).toBeOnTheScreen();
  },
);

// The limit itself is allowed: 500 of 500 is valid, 500.01 is not. An undefined limit means that
// there is none, whereas 0 means that nothing is left. A missing amount or an amount of 0 is
// invalid in any case.
test.each([
  [500, 500, true],
  [500.01, 500, false],
  [500.01, undefined, true],
  [1, 0, false],
  [0, undefined, false],
  [undefined, 500, false],
])(
  'accepts a card amount only if it is within the remaining card limit (amount %s, limit %s)',
  (amount, remaining, isValid) => expect(isCardAmountValid(amount, remaining)).toBe(isValid),
);

// Null and undefined differ here. The success page without an `objid` still restores the payment
// step, with null as the id. The cancel page, a path in other letter case and the plain deposit
// page give undefined.
test.each([
  ['/deposit/paypal_success', 'objid=123', '123'],
  ['/deposit/paypal_success', '', null],
  ['/deposit/paypal_cancel', 'objid=123', undefined],
  ['/deposit/PAYPAL_SUCCESS', 'objid=123', undefined],
  ['/deposit', '', undefined],
])('when the page %s?%s is opened, continues the PayPal transfer %s', (path, query, transferId) =>
  expect(recreateDepositState(path, new URLSearchParams(query))?.paypalPayment.transferId).toBe(transferId),
);

// The first platform in the path decides on the kind of link, and the part right after it on the
// target; whatever follows is ignored. Without a platform or without a target there is no link.
// `toEqual` is needed because `toBe` does not accept a pattern as the expected value.
test.each([
  ['/deposit/ios/paypal_cancel', 'halvix://paypal_cancel'],
  ['/deposit/ios/paypal_success/paypal_cancel', 'halvix://paypal_success'],
  ['/deposit/android/ios/paypal_success', expect.stringMatching(/^intent:\/\/paypal_success\/#Intent;scheme=halvix;/)],
  ['/deposit/paypal_success', undefined],
  ['/deposit/ios', undefined],
])('links from the page %s back to the app through %s', (path, link) => expect(getReturnToAppLink(path)).toEqual(link));

// With the same currency, 1000 - 60 gives 940. A fee in US dollars cannot be subtracted from
// Singapore dollars without a rate, so the amount stays 1000.
test('does not subtract a fee from a deposit in another currency', () => {
  const payment = { currentStep: 'PAYPAL_COMPLETE', amount: 1000, amountCurrency: 'SGD', fee: 60 } as const;
  expect(calculateNetAmount({ ...payment, feeCurrency: 'SGD' }).toFixed(2)).toBe('940.00');
  expect(calculateNetAmount({ ...payment, feeCurrency: 'USD' }).toFixed(2)).toBe('1000.00');
});

// An ordinary account is sent by its numeric id as a string, a crypto account by the id shown to
// the user. The name of the device field differs too, and the request must contain just one of the
// two. The amount becomes '12.5' without being padded to two decimals.
test.each([
  ['an ordinary account', TradingAccountDiscriminator.MARL, true, { id: '7' }, 'device_data'],
  ['a crypto account', TradingAccountDiscriminator.CRYPTO, false, { account_login: 'C7' }, 'kount_device_data'],
])(
  'builds the request for a card deposit to %s',
  (_name, discriminator, hasAdvancedDataCollector, destination_account, deviceField) => {
    // Holds just the fields needed for the request; `as never` lets it pass as a complete account.
    const account = { account_id: 7, display_account_id: 'C7', currency: 'USD', discriminator } as never;
    expect(
      buildBraintreeDepositBody({
        amount: 12.5,
        nonce: 'once',
        account,
        deviceData: 'device',
        hasAdvancedDataCollector,
      }),
    ).toEqual({
      amount: '12.5',
      currency: 'USD',
      destination_account,
      nonce: 'once',
      [deviceField]: 'device',
    });
  },
);
