/*
 * Covers what deposits have in common whatever the payment method: which methods are offered, when
 * a deposit is refused, how the deposit limit is applied and how the screens recover from failed
 * requests. Demo accounts serve for the complete run, since adding virtual funds needs no bank or
 * card. Most tests open the flow with `openDeposit` and then use `control` to make single requests
 * fail. Whether something was sent twice is read from the recorded requests.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Locale } from '~/design-system';
import {
  choosePaymentMethod,
  type FundingScreenOptions,
  openDeposit,
  openPaymentMethods,
  pressText,
  pressWhenEnabled,
} from '../../../test/openFundingScreens';
import { setUpFundingTest } from '../../../test/setUpFundingTest';
import { DepositLimits } from '../payment-methods/limits/DepositLimits';

test('adds virtual funds to a demo account only once', async () => {
  const { control, getRequestBodies, getDismissCount } = await openDeposit('Practice USD');
  await screen.findByText('Add virtual funds');
  await pressWhenEnabled();
  await pressText('$500');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('Deposit Confirmed');
  expect(screen.getByText('DEPOSIT AGAIN')).toBeOnTheScreen();
  expect(screen.queryByText(/PRINT|BACK/)).toBeNull();
  // Comparing the whole list also proves that there was just one request.
  expect(getRequestBodies('*/game/deposit')).toEqual([
    { destination_account: { id: '501' }, amount: '500', currency: 'USD' },
  ]);
  expect(control.transfers()[0]).toMatchObject({ status: 'completed', amount: '500.00' });
  await pressText('Close');
  expect(getDismissCount()).toBe(1);
});

test('still shows that a deposit was confirmed if the deposit limit cannot be reloaded', async () => {
  const { control, getRequestBodies } = await openDeposit('Practice USD');
  await pressWhenEnabled();
  await pressText('$500');
  await pressWhenEnabled();
  await screen.findByText('CONFIRM');
  // The limit was already requested when the deposit was opened, so only the difference counts.
  // The fault is set after that and hits the reload that follows the deposit.
  const requestsBefore = getRequestBodies('*/deposit-limits').length;
  control.fault({ path: '*/deposit-limits', kind: 'status', status: 500 });
  await pressWhenEnabled('CONFIRM');
  // The logged error shows that the reload has failed by now, so the checks below see the screen
  // after the failure.
  await waitFor(() => expect(getRequestBodies('*/log/error')).toHaveLength(1));
  expect(getRequestBodies('*/deposit-limits')).toHaveLength(requestsBefore + 1);
  expect(screen.getByText('Deposit Confirmed')).toBeOnTheScreen();
});

// After a 401 there is no notice about the outcome. After a lost response the deposit may have
// been carried out, so the user has to be told that the outcome is unknown.
test.each([
  ['a 401', { kind: 'status', status: 401 }, undefined],
  ['a lost response', { kind: 'lose' }, /We could not confirm this transaction/],
] as const)('does not report a deposit as complete after %s', async (_, fault, notice) => {
  const { control, getRequestBodies } = await openDeposit('Practice USD');
  await pressWhenEnabled();
  await pressText('$500');
  await pressWhenEnabled();
  control.fault({ path: '*/game/deposit', ...fault });
  await pressWhenEnabled('CONFIRM');
  await waitFor(() => expect(getRequestBodies('*/game/deposit')).toHaveLength(1));
  if (notice) await screen.findByText(notice);
  // Waits until nothing is loading anymore. Otherwise the confirmation might be missing just
  // because it had not appeared yet.
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  expect(screen.queryByText('Deposit Confirmed')).toBeNull();
  if (!notice) return;
  // The previous step would let the user send the same payment again, so "Back" skips it.
  fireEvent.press(screen.getByLabelText('Back'));
  await screen.findByTestId('paymentMethodSelector');
  // Shown again, because the user may have pressed "Back" before reading it.
  expect(screen.getByText(notice)).toBeOnTheScreen();
  // Going forward and back once more removes the notice, so it does not seem to belong to the next
  // deposit.
  await pressWhenEnabled();
  await pressText('BACK');
  await screen.findByTestId('paymentMethodSelector');
  expect(screen.queryByText(notice)).toBeNull();
});

// The preselected method need not be the first in the list: for Live EUR the list starts with Wire
// Transfer, but the debit card is selected. The account matters as well as the division, as Live
// Crypto lacks a method that Live USD has in division 1.
test.each<[string, number, string, string[]]>([
  ['Live USD', 4, 'Credit & Debit Card', ['Credit & Debit Card', 'Bank Transfer', 'PayPal']],
  ['Live USD', 1, 'ACH', ['ACH', 'Wire Transfer', 'Debit Card - Braintree', 'Debit Card - Nuvei']],
  ['Live Crypto', 1, 'ACH', ['ACH', 'Wire Transfer', 'Debit Card - Nuvei']],
  ['Live EUR', 1, 'Debit Card - Nuvei', ['Wire Transfer', 'Debit Card - Nuvei']],
])(
  'for the account %s in division %i, preselects the payment method %s',
  async (account, division, first, expectedMethods) => {
    const { control } = await openDeposit(account, { division });
    await screen.findByText(first);
    expect(await openPaymentMethods()).toEqual(expectedMethods);
    const requestedPaths = control.calls('*deposit-methods*').map(({ path }) => path);
    if (division === 4)
      expect(requestedPaths).toEqual([expect.stringMatching(/v2.*\/amorgan\/kel\/GB\/false\/individual$/)]);
  },
);

// Each row has a different reason, but all must offer a way out: Cancel closes the deposit exactly
// once. An allowance of 0 counts as used up, not as a missing limit.
test.each<[string, string, FundingScreenOptions, string | RegExp]>([
  ['a locked account', 'Practice GBP, disabled', {}, 'subaccount is locked'],
  ['a retirement account', 'Live USD', { scene: 'ira-customer' }, /IRA accounts are limited/],
  ['a user who may not deposit', 'Live USD', { funding: { user: { can_deposit: false } } }, /You cannot proceed/],
  [
    'a currency without a payment method',
    'Live JPY',
    { division: 13 },
    'No payment method is available for this account',
  ],
  [
    'a deposit limit that is used up',
    'Live USD',
    { funding: { limit: { allowance: 0 } } },
    'You have reached your Deposit Limit',
  ],
])('explains that a deposit is impossible because of %s', async (_, account, options, text) => {
  const { getDismissCount } = await openDeposit(account, options);
  await screen.findByText(text);
  await pressText('Cancel');
  expect(getDismissCount()).toBe(1);
});

test.each([
  ['Practice USD', 4, 'Add virtual funds'],
  ['Live Crypto', 1, 'ACH'],
])(
  'for a deposit to %s in division %i, lets the user retry if the enabled features cannot be loaded',
  async (account, division, method) => {
    const { control } = await openDeposit(account, { division });
    // The fault affects the first attempt, and the second one gets through.
    control.fault({ path: '*/experiments-config', kind: 'status', status: 503 });
    await pressText('Try again');
    await screen.findByText(method);
  },
);

test('does not wait for the list of enabled features if the account does not depend on it', async () => {
  const { control } = await openDeposit('Live USD');
  // The request gets no answer at all, so the payment method could not appear if this account had
  // to wait for it.
  control.fault({ path: '*/experiments-config', kind: 'hang' });
  await screen.findByText('Credit & Debit Card');
});

test('does not apply the deposit limit to demo accounts', async () => {
  // An allowance of 0 would stop a deposit to a live account. Here the limit first fails to load
  // and then arrives as 0, and the virtual funds are offered all the same.
  const { control } = await openDeposit('Practice USD', { funding: { limit: { allowance: 0 } } });
  control.fault({ path: '*/deposit-limits', kind: 'status', status: 422 });
  await pressText('Try again');
  await screen.findByText('Add virtual funds');
  // The first attempt's error has been removed.
  await waitFor(() => expect(screen.getByTestId('banner')).toHaveStyle({ maxHeight: 0 }));
});

test('shows the complete deposit limit message in Japanese, where the text continues after the amount', async () => {
  const { render } = await setUpFundingTest({ locale: Locale.ja });
  render(<DepositLimits depositLimit={{ allowance: 250, amount: 2500, currency: 'USD' }} />);
  // The words after the amount are part of the expected text, so a message that ended with the
  // amount would fail.
  await waitFor(() => expect(screen.root).toHaveTextContent('お客様の入金限度額は$250.00 USDです'));
});

// 250 of 2500 is exactly 10 percent and still brings the warning; 251 is 10.04 percent and does
// not. The allowance itself is shown in both cases, in US dollars even though the account is in
// pounds.
test.each([
  [250, true],
  [251, false],
])('warns about the deposit limit only if 10 percent or less is left (%i of 2500)', async (allowance, isWarned) => {
  await openDeposit('Live GBP', { funding: { limit: { amount: 2500, allowance } } });
  await choosePaymentMethod('Bank Transfer');
  await screen.findByText('Bank Account');
  await pressWhenEnabled();
  expect(await screen.findByTestId('depositAllowance')).toHaveTextContent(`$${allowance}.00 USD`);
  expect(screen.queryAllByText(/As you are nearing your Deposit Limit/)).toHaveLength(isWarned ? 1 : 0);
  expect(screen.getAllByText('TORVEK 7100006 #, Alex Morgan')).toHaveLength(2);
  expect(screen.getByText('Send CHAPS, BACS or FASTER transfers to:')).toBeOnTheScreen();
});

test('preselects the newest bank account that can send a wire transfer', async () => {
  const bankAccounts = [{ account_id: 3 }, { account_id: 5 }, { account_id: 7 }, { account_id: 9 }];
  await openDeposit('Live USD', { funding: { bankAccounts } });
  await choosePaymentMethod('Bank Transfer');
  const header = await screen.findByTestId('bankAccountSelector');
  // Searching within the header makes sure that the account is selected and not merely listed.
  await waitFor(() => expect(within(header).getByText('****0009')).toBeOnTheScreen());
  fireEvent.press(header);
  // Four numbers are visible only when the list has opened, so the order is not read too early.
  await waitFor(() => expect(screen.getAllByText(/^\*\*\*\*000\d$/)).toHaveLength(4));
  const numbers = screen.getAllByText(/^\*\*\*\*000\d$/).map(({ props }) => props.children as string);
  expect(numbers).toEqual(['****0009', '****0005', '****0007', '****0003']);
});

// The second row has no bank accounts, which leads to another button but to the same form. Going
// back must restore Bank Transfer instead of the method that is preselected for this account.
test.each([
  ['Add Bank Account', {}],
  ['Create new bank account', { bankAccounts: [] }],
])('keeps the selected payment method when the user goes back from "%s"', async (button, funding) => {
  await openDeposit('Live USD', { funding });
  await choosePaymentMethod('Bank Transfer');
  await pressText(button);
  await screen.findByTestId('countrySelector');
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await screen.findByTestId('continueButton');
  // The method list takes a moment to close.
  await waitFor(() => expect(screen.getByText('Bank Transfer')).toBeOnTheScreen());
});

// Reloading loads the methods again and ends at the preselected one, as if the deposit had just
// been opened.
test('restarts the deposit when the user reloads it after an error', async () => {
  const { control } = await openDeposit('Live USD');
  control.fault({ path: '*/deposit-methods/*', kind: 'status', status: 503 });
  await pressText('RELOAD');
  await screen.findByText('Credit & Debit Card');
});
