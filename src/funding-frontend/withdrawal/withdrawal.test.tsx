/*
 * Runs the withdrawal flow through its rendered screens, from choosing a method to the receipt,
 * against a simulated server. `openWithdrawal` starts each test with its own account, division and
 * data, and returns a `control` object that injects faults, changes balances and lists transfers.
 * The tests check both what the user sees and which request bodies were sent. A fault has to be
 * registered before the press that triggers the request it is meant for.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import {
  choosePaymentMethod,
  openPaymentMethods,
  openWithdrawal,
  pressText,
  pressWhenEnabled,
} from '../../../test/openFundingScreens';

/**
 * Division IDs for `openWithdrawal`. The division affects which methods are offered and what they
 * are called: cards are 'Credit & Debit Card' in KEL but 'Credit Card' in KAP.
 */
const [KC, KAP, KEL] = [1, 3, 4];

/**
 * The field is disabled until fee and limit are loaded, and text entered before that would be
 * lost.
 */
const type = async (amount: string) => {
  await waitFor(() => expect(screen.getByTestId('withdrawAmountInput')).toBeEnabled());
  fireEvent.changeText(screen.getByTestId('withdrawAmountInput'), amount);
};
const findAmount = (id: string) => screen.findByTestId(id);
const findConfirmation = () => screen.findByText('Withdrawal Confirmed');

async function chooseBankAccount(number: string) {
  const field = await screen.findByTestId('bankAccountSelector');
  // A masked number in the field shows that the bank accounts have loaded and one is preselected.
  await within(field).findByText(/^\*{4}/);
  fireEvent.press(field);
  // The number may be shown in the field as well as in the open list, so the last match is
  // pressed.
  fireEvent.press((await screen.findAllByText(number)).at(-1)!);
  await within(field).findByText(number);
}

/** Opens the confirmation page for a withdrawal of 500 to bank account 5. */
async function confirmTransfer() {
  const opened = await openWithdrawal('Live USD', { division: KEL });
  await choosePaymentMethod('International Bank Transfer');
  await chooseBankAccount('****0005');
  await pressWhenEnabled();
  await type('500');
  await pressWhenEnabled();
  await screen.findByText('Confirm Withdrawal');
  return opened;
}

test('subtracts the fee from a withdrawal to a bank account', async () => {
  const { control, getRequestBodies, getDismissCount } = await openWithdrawal('Live USD', { division: KEL });
  expect(await openPaymentMethods()).toEqual(['Credit & Debit Card', 'PayPal', 'International Bank Transfer']);
  await pressText('International Bank Transfer');
  fireEvent.press(await screen.findByTestId('bankAccountSelector'));
  await waitFor(() => expect(screen.getAllByText(/^\*{4}\d{4}$/)).toHaveLength(6));
  // Reduces each masked number to its last digit, so that one string checks both content and
  // order: '957643' starts with ****0009 and ****0005.
  const numbers = screen.getAllByText(/^\*{4}\d{4}$/).map(({ props }) => (props.children as string).at(-1));
  expect(numbers.join('')).toBe('957643');
  // The EUR account is listed but can't be selected, because the trading account is in USD.
  expect(screen.getByRole('radio', { name: /0007 EUR Not available for the selected account$/ })).toBeDisabled();
  await pressText('****0005');

  await pressWhenEnabled();
  expect(await findAmount('feeAmount')).toHaveTextContent('$20.00');
  // Nothing has been typed yet, so the total is 0 - 20.
  expect(screen.getByTestId('totalAmountValue')).toHaveTextContent('-$20.00');
  // One cent below the fee, the largest amount that is still too low to cover it.
  await type('19.99');
  expect(screen.getByText(/lower than the fee of \$20.00/)).toBeOnTheScreen();
  await type('500');
  expect(screen.getByTestId('totalAmountValue')).toHaveTextContent('$480.00');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await findConfirmation();
  // The server gets the full amount as a string. The fee of 20 is neither subtracted nor sent.
  expect(getRequestBodies('*/bank/withdrawals')).toEqual([
    { amount: '500', currency: 'USD', destination_account: { id: '5' }, source_account: { id: '502' } },
  ]);
  const { reference } = control.transfers()[0]!;
  expect(screen.getByTestId('refreneceIdRow')).toHaveTextContent(`Reference #${reference}`);
  expect(screen.getByText('1-5 business days')).toBeOnTheScreen();
  expect(screen.queryByText(/PRINT|BACK TO/)).toBeNull();

  await pressText('WITHDRAW AGAIN');
  // The balance was 10,000, so 9,500 shows that the accounts were refreshed after the withdrawal.
  await screen.findByText('$9,500');
  await pressText('Cancel');
  expect(getDismissCount()).toBe(1);
});

test('asks for a bank statement if the bank account is not known to belong to the user', async () => {
  const { control } = await openWithdrawal('Live USD', { division: KEL });
  await choosePaymentMethod('International Bank Transfer');
  // Account 9 is the preselected one. The request fails once, so the retry leads on to the upload
  // step.
  control.fault({ path: '*/bank-accounts/9', kind: 'status', status: 422 });
  await pressWhenEnabled();
  await pressText('Try again');
  await screen.findByText(/confirm that you are the holder/);
  await pressText('BACK');
  await screen.findByText('International Bank Transfer');
});

test('lets the user retry if data for a withdrawal cannot be loaded', async () => {
  const { control } = await openWithdrawal('Live USD', { division: KEL });
  const paths = ['*/trading-accounts', '*/withdrawal-methods', '*/bank/bank-accounts', '*/paypal/accounts'];
  // All faults are registered up front but surface one after the other: the first retry recovers
  // the trading accounts and methods, the second the bank accounts and the third the PayPal
  // accounts.
  for (const path of paths) control.fault({ path, kind: 'status', status: 422 });
  await pressText('Try again');
  await choosePaymentMethod('International Bank Transfer');
  await pressText('Try again');
  await screen.findByText('****0009');
  await choosePaymentMethod('PayPal');
  await pressWhenEnabled();
  await pressText('Try again');
  await screen.findByText('Select account');
});

test('charges a lower fee for a withdrawal by domestic bank transfer', async () => {
  await openWithdrawal('Live GBP', { division: KEL });
  await choosePaymentMethod('International Bank Transfer');
  // No existing bank account is preselected for the international transfer here, so continuing
  // opens the form for adding one.
  await screen.findByText('Create new bank account');
  await pressWhenEnabled();
  await screen.findByText('Add Bank Account');
  await pressText('BACK');
  await choosePaymentMethod('Domestic Bank Transfer');
  await screen.findByText('****0004');
  await pressWhenEnabled();
  await type('100');
  await pressWhenEnabled();
  // 100 minus a domestic fee of 2.50.
  expect(await findAmount('withdrawSummaryAmount')).toHaveTextContent('97.50');
  await screen.findByText('1-3 business days');
});

test('sends a withdrawal only once even if "Confirm" is pressed twice', async () => {
  const { control, getRequestBodies } = await confirmTransfer();
  // Keeps the request pending long enough for the second press and the press on "Back" to fall
  // into it.
  control.fault({ path: '*/bank/withdrawals', kind: 'slow', ms: 1500 });
  const confirm = screen.getByText('CONFIRM');
  // Within one `act`, React doesn't render between the presses, so a button that is disabled by a
  // render can't stop the second one.
  act(() => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  // Going back must have no effect while the withdrawal is being sent; the receipt still has to
  // appear.
  fireEvent.press(screen.getByLabelText('Back'));
  await findConfirmation();
  expect(getRequestBodies('*/bank/withdrawals')).toHaveLength(1);
  expect(screen.getByText('Close')).toBeOnTheScreen();
});

test('shows the new available amount if the balance falls before the user confirms a withdrawal', async () => {
  const { control } = await confirmTransfer();
  // The page still offers 500 while the server now holds only 400, so the request is refused.
  control.balance({ account: '7100002', balance: 400 });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(/\[2017\]/);
  await pressText('BACK');
  // The new limit comes from the accounts that were reloaded after the refusal.
  await screen.findByText('Available to withdraw: $400');
});

/**
 * Shown when it is unclear whether the withdrawal went through. A test below also compares its
 * `notice` with this constant to tell such cases from a refusal.
 */
const unknown = /We could not confirm this transaction/;

// Each row holds a name, a change made on the server while the confirmation page is open, and the
// text that shows the selection is gone.
test.each<[string, (control: Awaited<ReturnType<typeof confirmTransfer>>['control']) => void, string]>([
  [
    'a bank account that has been disabled',
    (control) => control.reviews({ bankAccount: 5, status: 'disabled' }),
    '****0009',
  ],
  [
    'an account that has been emptied',
    (control) => control.balance({ account: '7100002', balance: 0 }),
    'insufficient funds',
  ],
])('deselects %s after a rejected withdrawal', async (_, change, shown) => {
  const { control } = await confirmTransfer();
  change(control);
  await pressWhenEnabled('CONFIRM');
  // For the disabled bank account 5, the selector falls back to ****0009. The emptied trading
  // account is marked as having insufficient funds.
  await screen.findByText(shown);
  // The error from the server has to remain visible after the return to the first step.
  await screen.findByText(/^\[\d+\]/);
});

// `as const` keeps the fault kinds as literal types and lets the rows be told apart by `notice`.
test.each([
  [
    'a refusal because of outdated agreements',
    { kind: 'status', status: 403, body: { message: 'User agreements outdated.' } },
    /try again/,
  ],
  ['an empty response', { kind: 'status', status: 200, body: {} }, unknown],
  ['a lost response', { kind: 'lose' }, unknown],
] as const)('does not show a withdrawal as confirmed after %s', async (_, fault, notice) => {
  const { control } = await confirmTransfer();
  control.fault({ path: '*/bank/withdrawals', ...fault });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(notice);
  // Holds for all three rows, so none of them allows the same request to be sent again from this
  // page.
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  expect(screen.queryByText('Withdrawal Confirmed')).toBeNull();
  await pressText('CANCEL');
  // A lost response means that the server did carry out the withdrawal, hence 10,000 - 500. The
  // other two faults replace the request, so the balance is unchanged.
  await screen.findByText(fault.kind === 'lose' ? '$9,500' : '$10,000');
  // The selections are kept only if the withdrawal was rejected.
  expect(
    await screen.findByText(notice === unknown ? 'Select method' : 'International Bank Transfer'),
  ).toBeOnTheScreen();
  // After an unknown outcome the notice must survive the cancellation, and must appear once, not
  // twice.
  expect(screen.queryAllByText(unknown)).toHaveLength(notice === unknown ? 1 : 0);
});

test('lets the user reload the accounts if the session expires after a withdrawal', async () => {
  const { control } = await confirmTransfer();
  control.fault({ path: '*/bank/withdrawals', kind: 'lose' });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(unknown);
  // Makes the reload that follows the cancellation fail, so that the retry is needed to see the
  // new balance.
  control.fault({ path: '*/trading-accounts', kind: 'status', status: 401 });
  await pressText('CANCEL');
  await pressText('Try again');
  await screen.findByText('$9,500');
  // The warning about the unknown outcome must also outlast the failed reload.
  expect(screen.getByText(unknown)).toBeOnTheScreen();
});

test('accepts a new e-mail address for a PayPal withdrawal if it is valid', async () => {
  const { getRequestBodies } = await openWithdrawal('Live USD', { division: KEL });
  await choosePaymentMethod('PayPal');
  await pressWhenEnabled();
  const field = await screen.findByTestId('paypalAccountSelector');
  fireEvent.press(field);
  const rows = await screen.findAllByTestId('cardSelectorRow');
  // Checks the order as well: the usable account first, then the entry for a new one, and last the
  // account in another currency.
  expect(
    rows.map((row) =>
      within(row)
        .queryAllByText(/./)
        .map(({ props }) => props.children as string),
    ),
  ).toEqual([
    [expect.stringContaining('@'), 'USD'],
    ['Use a different PayPal account'],
    [expect.stringContaining('@'), 'EUR', 'Not in the currency of your trading account'],
  ]);
  fireEvent.press(rows[0]!);
  await screen.findByText('Available to withdraw: $2,500');
  await type('40');
  // Selecting a different payee must clear the 40 typed for the saved account.
  fireEvent.press(field);
  await pressText('Use a different PayPal account');
  await waitFor(() => expect(screen.getByTestId('withdrawAmountInput')).toBeEnabled());
  expect(screen.getByTestId('withdrawAmountInput')).toHaveDisplayValue('');
  await type('50');
  // Rejected because of the one-letter ending. The next address is accepted although it has a
  // trailing space, which is gone when the field is shown again.
  fireEvent.changeText(screen.getByTestId('emailInput'), 'x@y.c');
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  fireEvent.changeText(screen.getByTestId('emailInput'), 'x@y.co ');
  await pressWhenEnabled();
  await pressText('BACK');
  await screen.findByDisplayValue('x@y.co');
  // One request for the saved account and one for the new one. Returning from the confirmation
  // page reuses the fee that was already loaded.
  expect(getRequestBodies('*/fees')).toHaveLength(2);
  // The amount has to be typed again, because the page doesn't keep it when the user comes back.
  await type('50');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await findConfirmation();
  // A new PayPal account is identified by its e-mail address and not by an ID.
  expect(getRequestBodies('*/paypal/withdrawal')).toEqual([
    expect.objectContaining({ destination_account: { email: 'x@y.co', currency: 'USD' } }),
  ]);
});

/**
 * Matches the ending followed by a dash, as cards are labelled in the list. The last match is
 * pressed because the selected card may show the same text in the field.
 */
const chooseCard = async (ending: string) => {
  fireEvent.press(await screen.findByTestId('cardsSelector'));
  fireEvent.press((await screen.findAllByText(new RegExp(`${ending} - `))).at(-1)!);
};

test('limits a card withdrawal to the amount that was paid with the card', async () => {
  const { control } = await openWithdrawal('Live USD', { division: KEL });
  await choosePaymentMethod('Credit & Debit Card');
  control.fault({ path: '*/spreedly/cards', kind: 'status', status: 422 });
  await pressWhenEnabled();
  // Registered before the card list is retried, so it hits the first fee request, which is sent
  // once a card is chosen. The two retries therefore recover from different failures.
  control.fault({ path: '*/fees', kind: 'status', status: 422 });
  await pressText('Try again');
  await chooseCard('4444');
  await pressText('Try again');
  await screen.findByText('Available to withdraw: $1,500.50');
  await type('100');
  await pressWhenEnabled();
  expect(await findAmount('withdrawSummaryAmount')).toHaveTextContent('97.50');
  await pressWhenEnabled('CONFIRM');
  await findConfirmation();
  await pressText('WITHDRAW AGAIN');
  await choosePaymentMethod('Credit & Debit Card');
  await pressWhenEnabled();
  await chooseCard('4444');
  // The allowance falls by the full 100, from 1,500.50 to 1,400.50, and not by the 97.50 that is
  // paid out.
  await screen.findByText('Available to withdraw: $1,400.50');
});

// The columns are the method, the number of fee requests before the card is verified, and whether
// the user stays on the verification page while the scan is in review.
test.each([
  ['Debit Card - Nuvei', 1, false],
  ['Debit Card - Braintree', 0, true],
] as const)('allows a %s withdrawal once the card has been verified', async (method, feesAtFirst, staysInReview) => {
  const { host, control, getRequestBodies } = await openWithdrawal('Live USD', { division: KC });
  await choosePaymentMethod(method);
  await pressWhenEnabled();
  await chooseCard('1111');
  await screen.findByText('VERIFY CARD');
  await screen.findByText(/Verification needed/i);
  await waitFor(() => expect(getRequestBodies('*/fees')).toHaveLength(feesAtFirst));

  await pressText('VERIFY CARD');
  act(() => host.setCardScan({ cardScan: 'In review' }));
  await pressText('Scan card');
  await screen.findByText(/review/i);
  // Remembers the number of reads so far, to prove below that returning to the amount page doesn't
  // load the card profiles again.
  const reads = control.calls('*/card-profiles').length;
  if (staysInReview) {
    await pressText('BACK');
    await screen.findByText(/Verification needed/i);
  } else {
    await screen.findByText('VERIFY CARD');
    expect(control.calls('*/card-profiles')).toHaveLength(reads);
  }

  await pressText('VERIFY CARD');
  act(() => host.setCardScan({ cardScan: 'Confirmed' }));
  await pressText('Scan card');
  // Each card has its own fee and limit.
  for (const [ending, left] of [
    ['1111', '$400'],
    ['4444', '$1,500.50'],
    ['1111', '$400'],
  ] as const) {
    // Waits for the current limit first, so that the fee requests are sent in the order of the
    // selections.
    await screen.findByText(/^Available to withdraw: \$/);
    await chooseCard(ending);
    await screen.findByText(`Available to withdraw: ${left}`);
  }
  const payees = getRequestBodies('*/fees').map((body) => (body as { account_id: string }).account_id);
  // The last three requests belong to the cards 1111, 4444 and 1111, so the first and third payee
  // match and the one between them differs.
  expect(payees.at(-1)).toBe(payees.at(-3));
  expect(payees.at(-1)).not.toBe(payees.at(-2));
  await type('50');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await findConfirmation();
});

test('keeps the selected bank account when the user switches from a wire transfer to FAST', async () => {
  // The balance has to exceed the 250,000 withdrawn below, or the amount would be rejected before
  // it reaches the server.
  const accounts = { 510: { balance: '300000', margin_avail: '300000' } };
  const { control, getRequestBodies } = await openWithdrawal('Live SGD', { division: KAP, funding: { accounts } });
  await choosePaymentMethod('Wire Transfer');
  await pressText('USE FAST');
  await screen.findByText('FAST');
  expect(screen.getByText('****0006')).toBeOnTheScreen();
  await pressWhenEnabled();
  await screen.findByText(/200,000/);
  // Above the 200,000 mentioned in the notice but within the balance. The page lets it through,
  // and the refusal comes from the server.
  await type('250000');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(/^\[2011\]/);
  control.fault({ path: '*/fast/withdrawal', kind: 'lose' });
  // The button can be pressed again after this refusal, unlike after the refusal because of
  // outdated agreements.
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(unknown);
  // The message of the first attempt must not remain next to that of the second.
  expect(screen.queryByText(/^\[2011\]/)).toBeNull();
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  // Two attempts, two requests. Here the trading account is identified by its login and not by its
  // ID.
  expect(getRequestBodies('*/fast/withdrawal')).toEqual(
    [1, 2].map(() => expect.objectContaining({ source_account: { account_login: '7100010' } }) as object),
  );
});

test('offers a bank transfer if no bank account can receive a FAST transfer', async () => {
  // Leaves the user with bank account 5 alone, which can't receive FAST transfers.
  await openWithdrawal('Live SGD', { division: KAP, funding: { bankAccounts: [{ account_id: 5 }] } });
  await choosePaymentMethod('FAST');
  await screen.findByText(/^FAST needs/);
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  await pressText('USE A BANK TRANSFER');
  await screen.findByText('Create new bank account');
  // The button is enabled without an existing bank account, because continuing leads to adding a
  // new one.
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled();
});

test('if a server message blocks a withdrawal method, disables only this method', async () => {
  const message = { id: 'notice.check', defaultMessage: 'No cheques today' };
  // The message is stored under the key of one method, so the credit card in the same session must
  // stay available.
  const messages = { all: { withdraw: { check: { type: 'ERROR', message, isEnabled: false } } } };
  await openWithdrawal('Live USD', { division: KAP, funding: { messages } });
  await choosePaymentMethod('Cheque');
  await screen.findByText('No cheques today');
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  await choosePaymentMethod('Credit Card');
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
});

test('sends a cheque withdrawal without a destination account', async () => {
  const { getRequestBodies } = await openWithdrawal('Live USD', { division: KAP });
  await choosePaymentMethod('Cheque');
  await pressWhenEnabled();
  await type('50');
  await pressWhenEnabled();
  // 50 minus a fee of 5.
  expect(await findAmount('withdrawSummaryAmount')).toHaveTextContent('45.00');
  await pressWhenEnabled('CONFIRM');
  await findConfirmation();
  // The body is compared as a whole, so a `destination_account` sent by mistake would fail the
  // test.
  expect(getRequestBodies('*/check/withdrawal')).toEqual([
    { amount: '50', currency: 'USD', source_account: { id: '502' } },
  ]);
});

test('charges no fee for a withdrawal of virtual funds', async () => {
  const { getRequestBodies } = await openWithdrawal('Practice USD');
  await choosePaymentMethod('Withdrawal virtual funds');
  await pressWhenEnabled();
  await type('500');
  await pressWhenEnabled();
  await pressText('EDIT');
  // Editing starts with an empty field, not with the 500 entered before.
  await waitFor(() => expect(screen.getByTestId('withdrawAmountInput')).toHaveDisplayValue(''));
  // The whole balance can be withdrawn because there is no fee, which leaves the account without
  // funds for another withdrawal.
  await type('10000');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await findConfirmation();
  expect(getRequestBodies('*/fees')).toEqual([]);
  await pressText('WITHDRAW AGAIN');
  await screen.findByText('insufficient funds');
});

// Each row names the user, the account, the options for `openWithdrawal` and the text that
// explains the obstacle.
test.each<[string, string, Parameters<typeof openWithdrawal>[1], string | RegExp]>([
  [
    'a user with a retirement account',
    'Live USD',
    { scene: 'ira-customer' },
    /^Withdrawals from IRA accounts are limited/,
  ],
  ['a user without permission', 'Live USD', { funding: { user: { can_withdraw: false } } }, /You cannot proceed/],
  [
    'a user with an incomplete registration',
    'Live USD',
    { funding: { user: { can_withdraw: false, is_9vr: true } } },
    'Action required',
  ],
  [
    'a user without a withdrawal method for the currency',
    'Live JPY',
    { division: 13 },
    'No payment method is available for this account',
  ],
])('explains why %s cannot withdraw money', async (_, account, options, text) => {
  const { getDismissCount } = await openWithdrawal(account, options);
  await screen.findByText(text);
  // Even without a usable method, the user must be able to leave the flow, and it must be
  // dismissed exactly once.
  await pressText('Cancel');
  expect(getDismissCount()).toBe(1);
});

test('completes a withdrawal even if analytics does not respond', async () => {
  // With card profiles switched off, the card can be used without a verification step.
  const { control, getRequestBodies } = await openWithdrawal('Live USD', {
    division: 13,
    funding: { config: { paymentMethods: { creditCard: { isCardProfilesEnabled: false } } } },
  });
  await choosePaymentMethod('Credit Card');
  await pressWhenEnabled();
  await chooseCard('4444');
  await type('100');
  await pressWhenEnabled();
  const confirm = await screen.findByText('CONFIRM');
  // Registered only when the confirmation page is open, so the earlier steps are tracked normally.
  // The high count covers each tracking call that follows.
  control.fault({ path: '*/tracking*', kind: 'hang', times: 20 });
  act(() => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  await findConfirmation();
  // The second press falls into the wait for analytics, before the request is sent, and must still
  // not cause a second withdrawal.
  expect(getRequestBodies('*/nuvei/withdrawal')).toHaveLength(1);
  // The tracking failure doesn't disturb the user but has to end up in the error log, which may
  // happen after the receipt is shown.
  await waitFor(() =>
    expect(JSON.stringify(getRequestBodies('*/log/error'))).toContain('[TRACK GTM] Sending analytics failed.'),
  );
});
