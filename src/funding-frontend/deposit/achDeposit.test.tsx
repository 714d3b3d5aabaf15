/*
 * Runs ACH deposits through the rendered screens against a simulated backend, which each test
 * adjusts through its `funding` options or `control`. Most tests open the flow with
 * `openAchDeposit`, get to the confirmation with `enterAmount` and then press CONFIRM. What
 * happened is read from three places: the instant credit line on the screen, the `ach_advance`
 * flags in the requests, and the balance in the simulated books.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { pickFiles, readAsBase64 } from '~/platform/files';
import { completeBankLink } from '../../../test/completeBankLink';
import { type FundingScreenOptions, openDeposit, pressText, pressWhenEnabled } from '../../../test/openFundingScreens';

// Both functions return undefined until a test gives them a result, as the bank statement test
// does. Jest moves this call above the imports, so the screens get the mocks too.
jest.mock('~/platform/files', () => ({ pickFiles: jest.fn(), readAsBase64: jest.fn() }));

/**
 * `options` is spread last, so a test can replace the division or even `funding` through it.
 */
const openAchDeposit = async (funding?: object, options: FundingScreenOptions = {}) => {
  const deposit = await openDeposit('Live USD', { division: 1, funding, ...options });
  return {
    ...deposit,
    // Has one flag for each deposit request sent up to the moment of the call, including rejected
    // ones. A refused attempt followed by a successful one therefore gives two entries.
    advances: () =>
      deposit.getRequestBodies('*/payflow-ach/deposit').map((body) => (body as { ach_advance: boolean }).ach_advance),
  };
};

const findAmountField = () => screen.findByLabelText('Deposit Amount');

/** Continues from the bank account selection to the confirmation. */
async function enterAmount(amount: string) {
  // Waiting for the account number ensures that the bank accounts are loaded before the button is
  // pressed. The helper therefore works only if the account ending in 0008 is on the screen.
  await screen.findByText('****0008');
  await pressWhenEnabled();
  fireEvent.changeText(await findAmountField(), amount);
  await pressWhenEnabled();
}

/**
 * Reads the texts of the line in display order. It throws if the line is missing, so tests that
 * expect no instant credit use `queryByTestId` instead. The cast holds only while each text has a
 * single string as its child.
 */
const getInstantCreditTexts = () =>
  within(screen.getByTestId('instantLine'))
    .getAllByText(/./)
    .map(({ props }) => (props as { children: string }).children);

// The allowance starts at $1,000. Half of 1200 is 600, which leaves 400. Half of 1000 would be
// 500, but only 400 is left, so 600 has to wait. For the third deposit nothing is left, and the
// line disappears.
test('credits half of an ACH deposit instantly until the instant credit is used up', async () => {
  const { control, advances } = await openAchDeposit();
  // A function, because the books have to be read again after each step.
  const balance = () => (control.books('7100002') as { summary: { balance: number } }).summary.balance;
  const before = balance();
  const pay = async (amount: string) => {
    await enterAmount(amount);
    await screen.findByText('Confirm ACH Authorized');
    await pressWhenEnabled('CONFIRM');
    await screen.findByText('ACH Authorized');
  };
  await pay('1200');
  expect(getInstantCreditTexts()).toEqual(['$600.00', 'Instant', '+ $600.00', 'up to 5 business day(s)']);
  expect(screen.getByText('$400.00')).toBeOnTheScreen();
  expect(balance() - before).toBeCloseTo(600);

  await pressText('DEPOSIT AGAIN');
  await pay('1000');
  expect(getInstantCreditTexts()).toEqual(['$400.00', 'Instant', '+ $600.00', 'up to 5 business day(s)']);
  expect(screen.getByText('$0.00')).toBeOnTheScreen();

  await pressText('DEPOSIT AGAIN');
  await pay('500');
  expect(screen.queryByTestId('instantLine')).toBeNull();
  expect(screen.queryByText('Instant ACH')).toBeNull();
  expect(screen.queryByText(/error processing your advance credit/)).toBeNull();
  // The third request asks for an advance as well, although none is left. The flag says what the
  // user wants, not what is granted.
  expect(advances()).toEqual([true, true, true]);

  // Settlement must add just the part that was not credited before. That is 600 both for the first
  // deposit (1200 - 600) and for the second (1000 - 400), so crediting a full amount again would
  // fail here.
  const balanceBeforeSettlement = balance();
  control.moveTransfer({ reference: control.transfers()[2]!.reference, status: 'completed' });
  expect(balance() - balanceBeforeSettlement).toBeCloseTo(600);
});

test('shows no instant credit on the receipt if it was used up on another device', async () => {
  const { control } = await openAchDeposit();
  const balance = () => (control.books('7100002') as { summary: { balance: number } }).summary.balance;
  const before = balance();
  // The instant line has to be visible before the press. This shows that the confirmation still
  // promised a credit which the receipt then leaves out.
  const confirm = async () => {
    await screen.findByTestId('instantLine');
    await pressWhenEnabled('CONFIRM');
    await screen.findByText('ACH Authorized');
    expect(screen.queryByText('Instant ACH')).toBeNull();
  };
  await enterAmount('1200');
  await screen.findByText('Confirm ACH Authorized');
  // Changed while the confirmation is already open, so the screen still works with the old
  // allowance.
  control.funding({ config: { paymentMethods: { ach: { instantAchCreditAllowance: 0 } } } });
  await confirm();
  expect(balance()).toBe(before);

  control.funding({ config: { paymentMethods: { ach: { instantAchCreditAllowance: 1000 } } } });
  await pressText('DEPOSIT AGAIN');
  await enterAmount('100');
  await screen.findByText('Confirm ACH Authorized');
  // The receipt must not wait for this request, which gets no answer. The credit itself is
  // granted: half of 100 raises the balance by 50.
  control.fault({ path: '*/remaining-credit', kind: 'hang' });
  await confirm();
  expect(balance() - before).toBeCloseTo(50);
});

// The first request is refused because of the expired login, and the instant line disappears.
// Renewing the login brings it back, so the second request asks for the advance again.
test('offers no instant credit for an ACH deposit while the bank login is expired', async () => {
  const { advances } = await openAchDeposit({ expiredLogins: [8] });
  await enterAmount('100');
  await screen.findByTestId('instantLine');
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('PLAID token is expired');
  expect(screen.queryByTestId('instantLine')).toBeNull();
  await completeBankLink(await screen.findByText('REFRESH TOKEN INSTANTLY'), 'again');
  await screen.findByTestId('instantLine');
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('ACH Authorized');
  expect(advances()).toEqual([true, true]);
});

// Pressing CONFIRM a second time without renewing the login sends the deposit with `ach_advance:
// false`. The receipt then explains why there was no credit.
test('deposits without an instant credit if the user ignores an expired bank login', async () => {
  const { advances } = await openAchDeposit({ expiredLogins: [8] });
  await enterAmount('100');
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('PLAID token is expired');
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('ACH Authorized');
  await screen.findByText(/error processing your advance credit/);
  expect(advances()).toEqual([true, false]);
});

test('shows the receipt without an instant credit if the response does not contain one', async () => {
  const { control } = await openAchDeposit();
  await enterAmount('100');
  await screen.findByTestId('instantLine');
  // The date cannot be parsed and the remaining credit is null, yet the receipt has to appear.
  // `getByText` fails on several matches, so exactly one field may fall back to a dash.
  const body = { id: '7', created_at: 'soon', ach_advance_credit_remaining: null };
  control.fault({ path: '*/payflow-ach/deposit', kind: 'status', status: 200, body });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('ACH Authorized');
  expect(screen.queryByTestId('instantLine')).toBeNull();
  expect(screen.getByText('-')).toBeOnTheScreen();
});

test('selects another bank account if a deposit is rejected because the first one was disabled', async () => {
  const { control, getRequestBodies } = await openAchDeposit({ bankAccounts: [{ account_id: 8 }, { account_id: 5 }] });
  await enterAmount('100');
  // Disabled only after the amount was entered, so the app learns of it from the rejected deposit.
  // It then offers the other account, and the amount has to be entered again.
  control.reviews({ bankAccount: 8, status: 'disabled' });
  await pressWhenEnabled('CONFIRM');
  await screen.findByText(/^\[2450\]/);
  await screen.findByText('****0005');
  await pressWhenEnabled();
  fireEvent.changeText(await findAmountField(), '100');
  await pressWhenEnabled();
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('ACH Authorized');
  // Exactly two requests: the rejected one is not repeated with the same account.
  expect(getRequestBodies('*/payflow-ach/deposit')).toEqual(
    ['8', '5'].map((id) => expect.objectContaining({ source_account: { id } })),
  );
});

// The box must stay unchecked until the question is confirmed. Cancelling leaves it as it was, and
// a second press asks again.
test('asks for confirmation before the user opts out of the instant credit', async () => {
  const { advances } = await openAchDeposit();
  const box = await screen.findByRole('checkbox', { name: 'Opt out of using Instant Deposit' });
  fireEvent.press(box);
  fireEvent.press(await screen.findByTestId('optOutCancel'));
  expect(box).not.toBeChecked();
  fireEvent.press(box);
  fireEvent.press(await screen.findByTestId('optOutConfirm'));
  await waitFor(() => expect(box).toBeChecked());
  await enterAmount('100');
  await pressWhenEnabled('CONFIRM');
  await screen.findByText('ACH Authorized');
  expect(advances()).toEqual([false]);
});

test('asks for a bank statement if the bank account for a deposit is unverified', async () => {
  jest.mocked(pickFiles).mockResolvedValue([{ name: 'statement.pdf', size: 11, type: '', handle: '' }]);
  jest.mocked(readAsBase64).mockResolvedValue('YQ==');
  const { control } = await openAchDeposit({ bankAccounts: [{ account_id: 9 }] });
  await screen.findByText('****0009');
  // A tracking request without an answer must not hold up the upload of the statement.
  control.fault({ path: '*tracking*', kind: 'hang' });
  await pressWhenEnabled();
  await pressText('Choose file');
  await screen.findByText('statement.pdf');
  await pressWhenEnabled();
  expect(await findAmountField()).toBeOnTheScreen();
});

test("checks the amount against the deposit limit before the payment method's limit", async () => {
  await openAchDeposit({ limit: { allowance: 60_000.5 } });
  await screen.findByText('****0008');
  await pressWhenEnabled();
  const field = await findAmountField();
  // Both messages contain the searched phrase, so the result also shows that no more than one of
  // them appears. 70000 exceeds both limits and reports the deposit limit; 50000.01 exceeds only
  // the method's limit; 50000 is exactly that limit and is accepted.
  const getErrorsFor = (amount: string) => {
    fireEvent.changeText(field, amount);
    return screen
      .queryAllByText(/Please enter a lower amount/)
      .map(({ props }) => (props as { children: string }).children);
  };
  expect(getErrorsFor('70000')).toEqual(['Your Deposit Limit is $60,000.50 USD. Please enter a lower amount.']);
  expect(getErrorsFor('50000.01')).toEqual([expect.stringMatching(/^There is transaction limit of \$50,000 USD/)]);
  expect(getErrorsFor('50000')).toEqual([]);
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
});

test('hides predefined amounts above the deposit limit', async () => {
  await openAchDeposit({ limit: { allowance: 12_000 } });
  await screen.findByText('****0008');
  await pressWhenEnabled();
  await findAmountField();
  // The pattern matches whole dollar amounts that stand alone, so a text with cents or a currency
  // code is not counted.
  expect(screen.getAllByText(/^\$[\d,]+$/).map(({ props }) => (props as { children: string }).children)).toEqual([
    '$1,000',
    '$5,000',
    '$10,000',
  ]);
});
