/*
 * Takes transfers through the portal page against a simulated back end that also records the text
 * messages. One address serves two requests: PUT asks for a code and POST confirms the transfer
 * with it. Tests count both to prove that nothing is sent twice. Faults are set between the steps,
 * just before the request they are meant for.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { pressText, pressWhenEnabled } from '../../../../test/openFundingScreens';
import { openPortalPage } from '../../../../test/openPortalPage';

/** The broker's number for the account PL/1001. */
const numberOf1001 = '7100017';
const path = '/api/funding/api/zelmo/accounts/transfer';

async function openTransfer(account = 'PL%2F1001') {
  const { control, ...funding } = await openPortalPage(`/funding/transfer/${account}`, { division: 14 });
  return {
    ...funding,
    control,
    sent: (method: string) => control.calls(path).filter((call) => call.method === method),
    // Reads the list at each call, because a resend puts a newer message first. Call it only after
    // the code field has appeared, or there may be no message yet.
    newestCode: () => control.sms()[0]!.code,
  };
}

/**
 * Fills in only the destination and the amount, as the source comes from the address. "Select
 * account" is therefore the text of the second selector.
 */
async function fillInTransfer(to: string, amount: string) {
  fireEvent.press(await screen.findByText('Select account'));
  fireEvent.press((await screen.findAllByText(to)).at(-1)!);
  fireEvent.changeText(screen.getByLabelText('Amount'), amount);
}
const findCodeField = () => screen.findByLabelText('Code from the text message');
const enterCode = async (code: string) => fireEvent.changeText(await findCodeField(), code);

test('transfers money only after the user has entered the correct code', async () => {
  const { sent, newestCode } = await openTransfer();
  await fillInTransfer('PL/1002', '200');
  await pressWhenEnabled('SEND');
  await screen.findByText(/If the text message doesn't match these details.*"Send the code again"/);
  for (const text of ['PL/1001', 'PL/1002', 'zł200.00']) expect(screen.getAllByText(text)[0]).toBeOnTheScreen();
  // The field drops the hyphen and the space, so "12-ab 3" becomes "12ab3". Letters are kept.
  await enterCode('12-ab 3');
  expect(await findCodeField()).toHaveProp('value', '12ab3');
  await pressWhenEnabled('CONFIRM AND CONTINUE');
  await screen.findByText('This code is incorrect.');

  // Cancelling keeps the draft, so SEND works at once. The old code and its error must be gone.
  await pressText('CANCEL');
  await pressWhenEnabled('SEND');
  expect(await findCodeField()).toHaveProp('value', '');
  expect(screen.queryByText('This code is incorrect.')).toBeNull();
  const old = newestCode();
  await pressText('Send the code again');
  await screen.findByText(/A new code is on its way/);
  expect(newestCode()).not.toBe(old);
  // SEND was pressed twice and the code was requested again once. The set has one entry only if
  // these requests had the same body.
  expect(new Set(sent('PUT').map(({ body }) => JSON.stringify(body))).size).toBe(1);

  await enterCode(newestCode());
  await pressWhenEnabled('CONFIRM AND CONTINUE');
  await screen.findByText('Transfer Confirmed');
  await pressText('TRANSFER AGAIN');
  // The form shows the reloaded balance, which is 5,000 less the 200 transferred.
  await screen.findByText('zł4,800');
});

test('accepts the previous confirmation code if a new one cannot be sent', async () => {
  const { control, newestCode } = await openTransfer();
  await fillInTransfer('PL/1002', '200');
  await pressWhenEnabled('SEND');
  await findCodeField();
  await enterCode(newestCode());
  // Only PUT fails, so the POST with the earlier code still gets through.
  control.fault({ path, method: 'PUT', kind: 'drop' });
  await pressText('Send the code again');
  await screen.findByText('We could not send a new code.');
  await pressWhenEnabled('CONFIRM AND CONTINUE');
  await screen.findByText('Transfer Confirmed');
});

test('allows transfers only up to the account balance', async () => {
  await openTransfer('PL%2F1002');
  // The balance of this account is 250: an amount equal to it is allowed, but 0.01 more is not.
  await fillInTransfer('PL/1001', '250.01');
  const send = () => screen.getByRole('button', { name: 'SEND' });
  expect(send()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Amount'), '250');
  expect(send()).toBeEnabled();
});

test('shows the new balance after a transfer is rejected because of insufficient funds', async () => {
  const { control } = await openTransfer();
  await fillInTransfer('PL/1002', '4000');
  // The balance drops after the form has loaded it, so SEND is still enabled for 4000 and the
  // rejection has to come from the back end.
  control.balance({ account: numberOf1001, balance: 1000 });
  await pressWhenEnabled('SEND');
  await screen.findByText('The account does not have enough available funds.');
  await screen.findByText('zł1,000');
  expect(screen.getByRole('button', { name: 'SEND' })).toBeDisabled();
  // The error is only shown next to the field.
  expect(screen.queryByText('Something went wrong!')).toBeNull();

  fireEvent.changeText(screen.getByLabelText('Amount'), '500');
  control.balance({ account: numberOf1001, balance: 0 });
  await pressWhenEnabled('SEND');
  // With nothing left on it, PL/1001 can no longer be the source, so the first selector asks for
  // an account again.
  const source = await waitFor(() => within(screen.getAllByTestId('accountSelector')[0]!).getByText('Select account'));

  fireEvent.press(source);
  await screen.findByText('PL/1001');
  fireEvent.press(screen.getAllByText('PL/1002').at(-1)!);
  await waitFor(() =>
    expect(screen.queryAllByText('The account does not have enough available funds.').length).toBe(0),
  );
});

test('does not send a transfer again while it is being processed', async () => {
  const { control, forward, sent, newestCode } = await openTransfer();
  await fillInTransfer('PL/1002', '200');
  await pressWhenEnabled('SEND');
  await findCodeField();
  await enterCode(newestCode());
  control.fault({ path, method: 'POST', kind: 'slow', ms: 5000 });
  await pressWhenEnabled('CONFIRM AND CONTINUE');
  // The POST is still on its way, so none of these presses may have an effect, not even CANCEL.
  for (const name of ['CONFIRM AND CONTINUE', 'Send the code again', 'CANCEL']) await pressText(name);
  await forward(5000);
  await screen.findByText('Transfer Confirmed');
  expect(sent('PUT')).toHaveLength(1);
  expect(sent('POST')).toHaveLength(1);
});

test('does not resend a transfer if the response is lost', async () => {
  const { control, forward, sent, newestCode } = await openTransfer();
  await fillInTransfer('PL/1002', '200');
  await pressWhenEnabled('SEND');
  await findCodeField();
  await enterCode(newestCode());
  // The back end carries out the transfer, as the lower balance below shows, but its answer never
  // arrives.
  control.fault({ path, kind: 'lose' });
  await pressWhenEnabled('CONFIRM AND CONTINUE');
  await screen.findByText(/We could not confirm this transaction/);
  expect(screen.getByRole('button', { name: 'CONFIRM AND CONTINUE' })).toBeDisabled();
  // No new code may be requested in this state, so the count of PUT requests below stays at one.
  await pressText('Send the code again');
  await pressText('CANCEL');
  await screen.findByText('zł4,800');
  expect(screen.getByText(/We could not confirm this transaction/)).toBeOnTheScreen();
  expect(sent('PUT')).toHaveLength(1);
  expect(sent('POST')).toHaveLength(1);
  // The next transfer's failure is handled as usual.
  await forward(1000);
  // Leaving the unknown result has cleared the draft, so both fields can be filled in from the
  // start.
  await fillInTransfer('PL/1002', '100');
  control.fault({ path, kind: 'status', status: 503 });
  await pressWhenEnabled('SEND');
  await screen.findByText('Try again');
});

test('does not ask for a confirmation code if the session has expired', async () => {
  const { control } = await openTransfer();
  await fillInTransfer('PL/1002', '200');
  control.fault({ path, kind: 'status', status: 401 });
  await pressWhenEnabled('SEND');
  await screen.findByText(/^Your session has ended/);
  // The failed request sent no text message, so the user would wait for a code in vain.
  expect(screen.queryByLabelText('Code from the text message')).toBeNull();
});
