/*
 * Runs the withdrawal flow through the portal page against a simulated back end. `openWithdrawal`
 * opens the page for one account and returns helpers for reading the sent requests and for
 * entering the SMS code. The tests differ mainly in the account and in the moment at which
 * `control` injects a fault or changes a balance, so the order of these calls matters.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { pressText, pressWhenEnabled } from '../../../../test/openFundingScreens';
import { openPortalPage } from '../../../../test/openPortalPage';

const accounts = '/api/funding/api/zelmo/accounts';

/**
 * Expects the account name already encoded: `PL%2F1002` stands for `PL/1002`, whose slash would
 * otherwise split the path.
 */
async function openWithdrawal(account: string) {
  const { control } = await openPortalPage(`/funding/withdraw/${account}`, { division: 14 });
  return {
    control,
    // Returns the request bodies for one path, so a test can pick a request by its index.
    sent: (path: string) => control.calls(`${accounts}/${path}`).map(({ body }) => body),
    confirm: async () => {
      // The first argument is awaited before the second is evaluated, so the text message is read
      // only after the page for the code has appeared.
      fireEvent.changeText(await screen.findByLabelText('Code from the text message'), control.sms()[0]!.code);
      await pressWhenEnabled('CONFIRM AND CONTINUE');
    },
  };
}

test('asks for the bank account before the withdrawal amount', async () => {
  const { sent, confirm } = await openWithdrawal('PL%2F1002');
  fireEvent.press(await screen.findByRole('checkbox', { name: /is my own/ }));
  fireEvent.changeText(screen.getByLabelText('IBAN'), 'pl41 9999-0000 1234 5678 9012 3456');
  expect(screen.getByLabelText('IBAN')).toHaveProp('value', 'pl41999900001234567890123456');
  await pressWhenEnabled('SEND');
  await screen.findByText('The bank account number is invalid.');
  // Differs from the refused number only in the check digits, 40 instead of 41. The form accepts
  // both, so the error comes from the back end.
  fireEvent.changeText(screen.getByLabelText('IBAN'), 'pl40 9999-0000 1234 5678 9012 3456');
  await pressWhenEnabled('SEND');
  await confirm();
  await screen.findByText(/Your bank account has been saved/);
  await screen.findByLabelText('Amount to withdraw *');
  // Index 1 is the second request, because the first one carried the refused number. The BIC is
  // null because its checkbox was never ticked.
  expect(sent('bank-account')[1]).toMatchObject({ account: 'PL/1002', bic_swift_code: null });
});

test('does not mention a rejected transaction if a bank account is rejected', async () => {
  const { control, confirm } = await openWithdrawal('PL%2F1002');
  fireEvent.press(await screen.findByRole('checkbox', { name: /is my own/ }));
  fireEvent.changeText(screen.getByLabelText('IBAN'), 'pl40 9999-0000 1234 5678 9012 3456');
  await pressWhenEnabled('SEND');
  await screen.findByLabelText('Code from the text message');
  // Set only after the page for the code is open, so the first request succeeds and the
  // confirmation fails.
  control.fault({ path: `${accounts}/bank-account`, kind: 'status', status: 422 });
  await confirm();
  await screen.findByText('Please try reloading the page');
  // Waiting for the other message first makes sure that the failure has been displayed; otherwise
  // this check could pass too early.
  expect(screen.queryByText(/last transaction/)).toBeNull();
});

test('does not let the user deselect the BIC checkbox if a BIC is required', async () => {
  await openWithdrawal('PL%2F1003');
  // This account requires a BIC, so the field is there without a press on the checkbox.
  expect(await screen.findByRole('checkbox', { name: /needs a BIC/ })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('BIC or SWIFT code'), 'ab cd-12.x');
  expect(screen.getByLabelText('BIC or SWIFT code')).toHaveProp('value', 'AB CD12X');
});

test('sends a withdrawal only after the user has entered the confirmation code', async () => {
  const { sent, confirm } = await openWithdrawal('PL%2F1001');
  const amount = await screen.findByLabelText('Amount to withdraw *');
  fireEvent.press(screen.getByRole('radio', { name: 'I am taking profits' }));
  fireEvent.changeText(amount, '5');
  await pressWhenEnabled('SEND');
  await screen.findByText('The amount must be above the fee.');
  // The field found earlier can be used again, because the refusal of the fee request leaves the
  // form on the screen.
  fireEvent.changeText(amount, '120');
  await pressWhenEnabled('SEND');
  // The fee, the net amount (120 - 5 = 115) and the IBAN in groups of four.
  for (const text of ['zł5.00', 'zł115.00', 'PL39 1111 2222 3333 4444 5555 6666']) await screen.findByText(text);
  await pressText('ACCEPT');
  await screen.findByText(/If the text message doesn't match these details/);
  for (const text of ['Confirm Withdrawal', 'PL/1001', 'zł120.00']) expect(screen.getByText(text)).toBeOnTheScreen();
  await confirm();
  await screen.findByText('Reference #');
  // `toEqual` also fails on additional properties, so this shows that the first request contains
  // no code. The amount is sent as `120`, without the decimals that the field displays.
  expect(sent('withdraw')[0]).toEqual({ account: 'PL/1001', amount: '120', reason: 0, other_reason: '' });
  await pressText('BACK');
  // Going back reloads the accounts, so the form shows the balance after the withdrawal.
  await screen.findByText('zł4,880');
});

test('still warns about the unknown outcome of a withdrawal after the user returns to the form', async () => {
  const { control, confirm } = await openWithdrawal('PL%2F1001');
  fireEvent.changeText(await screen.findByLabelText('Amount to withdraw *'), '120');
  fireEvent.press(screen.getByRole('radio', { name: 'I need the money' }));
  await pressWhenEnabled('SEND');
  await pressText('ACCEPT');
  await screen.findByLabelText('Code from the text message');
  // Set after the code has been requested, so that it affects the confirmation and leaves the
  // outcome unknown.
  control.fault({ path: `${accounts}/withdraw`, kind: 'lose' });
  await confirm();
  await screen.findByText(/We could not confirm this transaction/);
  await pressText('CANCEL');
  // The same balance as after a confirmed withdrawal of 120, so the money was withdrawn although
  // the answer was lost.
  await screen.findByText('zł4,880');
  // The reloaded balance shows that the form is open, so this warning is the form's own and not
  // that of the previous page.
  expect(screen.getByText(/We could not confirm this transaction/)).toBeOnTheScreen();
});

test('shows the current balance if a withdrawal is rejected', async () => {
  const { control } = await openWithdrawal('PL%2F1001');
  fireEvent.changeText(await screen.findByLabelText('Amount to withdraw *'), '4000');
  fireEvent.press(screen.getByRole('radio', { name: 'I need the money' }));
  await pressWhenEnabled('SEND');
  await screen.findByText('Confirm Withdrawal');
  // Lowered after the fee has been fetched, so the summary is already open and the refusal comes
  // only when the user accepts.
  control.balance({ account: '7100017', balance: 1000 });
  await pressText('ACCEPT');
  await screen.findByText('zł1,000');
  // The draft still contains 4000, which is now compared with the reloaded 1000. That gives the
  // message and disables the button without another edit.
  expect(screen.getByText('This is more than the account balance.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'SEND' })).toBeDisabled();
});

test('continues a withdrawal at the same step after the user has logged in again', async () => {
  const { control, confirm } = await openWithdrawal('PL%2F1001');
  // The high count makes requests keep failing until `endFaults` is called, however many the page
  // sends.
  const signOut = () => control.fault({ path: '/api/funding/*', kind: 'status', status: 401, times: 99 });
  const signIn = async () => {
    // Waits for the message before ending the faults, because a request could otherwise succeed
    // before the page has noticed the expired session.
    await screen.findByText(/^Your session has ended/);
    control.endFaults();
  };
  fireEvent.changeText(await screen.findByLabelText('Amount to withdraw *'), '120');
  fireEvent.press(screen.getByRole('radio', { name: 'I need the money' }));
  signOut();
  await pressWhenEnabled('SEND');
  await signIn();
  // The form stayed open and kept the amount, so pressing the button again is enough.
  expect(screen.getByLabelText('Amount to withdraw *')).toHaveProp('value', '120.00');
  await pressWhenEnabled('SEND');
  await screen.findByText('zł115.00');
  // The session now ends on the summary and later on the page for the code. Each time, the user
  // continues on the same page.
  signOut();
  await pressWhenEnabled('ACCEPT');
  await signIn();
  await pressWhenEnabled('ACCEPT');
  await screen.findByLabelText('Code from the text message');
  signOut();
  await confirm();
  await signIn();
  // The code isn't typed again, because the page has kept it.
  await pressWhenEnabled('CONFIRM AND CONTINUE');
  await screen.findByText('Reference #');
});
