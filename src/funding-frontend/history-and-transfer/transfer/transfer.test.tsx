/*
 * Runs the transfer page inside the portal against a simulated backend. `control` sets prices,
 * balances and faults and records requests, while `forward` moves time on past delays such as the
 * one between typing and requesting a quote. The tests that submit a transfer fill in the form,
 * press the confirm button, then check the screen, the recorded request bodies or both. Faults and
 * balance changes meant for the confirmation are set only after the form is filled in, because
 * otherwise they would already affect the steps before it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openPortalPage } from '../../../../test/openPortalPage';

const quotesPath = '/api/funding/api/v1/transfer-quotes';
const transfers = '/api/funding/api/v1/subaccount-transfer';

/** Opens the portal's transfer page for an account, with fixed exchange rates. */
async function openTransfer(number: string) {
  const { control, forward } = await openPortalPage(`/funding/transfer/${number}`, { scene: 'idle-money' });
  control.prices({
    hold: [
      { instrument: 'EURUSD', bid: 1.08512, offer: 1.08527 },
      { instrument: 'USDJPY', bid: 150, offer: 150 },
    ],
  });
  // The page is ready once both selectors exist: index 0 is the source, index 1 the destination.
  await waitFor(() => expect(screen.getAllByTestId('accountSelector')).toHaveLength(2));
  const sent = (path: string) => control.calls(path).map(({ body }) => body);
  return { control, forward, sent };
}

async function chooseDestination(name: string) {
  fireEvent.press(screen.getAllByTestId('accountSelector')[1]!);
  // The same name can appear several times on the screen, so the last match is pressed.
  fireEvent.press((await screen.findAllByText(name)).at(-1)!);
  // The amount field is shown only while a destination is selected, so its appearance proves that
  // the choice was accepted.
  await screen.findByTestId('transferAmountInput');
}

const type = (text: string) => fireEvent.changeText(screen.getByTestId('transferAmountInput'), text);
const confirm = () => screen.getByRole('button', { name: 'CONFIRM' });

/** Fills in the form until the transfer can be confirmed. */
async function enterTransfer(
  { forward }: Awaited<ReturnType<typeof openTransfer>>,
  destination: string,
  amount: string,
) {
  // The destination has to come first, because there is no amount field to type into before that.
  await chooseDestination(destination);
  type(amount);
  await forward(400, 400);
  await waitFor(() => expect(confirm()).toBeEnabled());
}

test('transfers money to an account in another currency at the quoted rate', async () => {
  const { forward, sent } = await openTransfer('7100002');
  await chooseDestination('Live EUR');
  // Each keystroke restarts the wait. A pause of 300 is too short to trigger a quote, so neither 4
  // nor 42 is ever quoted. The further 100 below completes the wait for 425 and leads to exactly
  // one request.
  for (const text of ['4', '42', '425']) {
    type(text);
    await forward(300, 300);
  }
  expect(sent(quotesPath)).toEqual([]);
  await forward(100, 100);
  // The midpoint of the EURUSD prices is 1.085195, and 1 / 1.085195 is about 0.921493. For 425 USD
  // that gives 391.63 EUR to the cent. The form shows the rate with five decimals, the completed
  // page with six.
  await screen.findByText('€391.6300 EUR');
  expect(screen.getByText('1 USD = 0.92149 EUR')).toBeOnTheScreen();
  expect(sent(quotesPath)).toHaveLength(1);

  await waitFor(() => expect(confirm()).toBeEnabled());
  // Taps are briefly blocked, because the user needs time to read the converted amount.
  expect(screen.getByTestId('double_tap_shield')).toBeOnTheScreen();
  // Both presses share one `act`, so the second arrives before React has rendered the result of
  // the first. The single entry in `sent(transfers)` shows that only one transfer went out.
  act(() => {
    fireEvent.press(confirm());
    fireEvent.press(confirm());
  });
  await screen.findByText('391.63');
  expect(screen.getByText('1 USD per 0.921493 EUR')).toBeOnTheScreen();
  expect(sent(transfers)).toEqual([
    {
      source_account: { id: '502' },
      destination_account: { id: '504' },
      amount: '425',
      currency: 'USD',
      quote_id: expect.any(String),
    },
  ]);
});

test('blocks only the crypto account until it is known whether crypto transfers are enabled', async () => {
  const { control } = await openPortalPage('/funding/transfer/7100002');
  control.fault({ path: '*/experiments-config', kind: 'status', status: 503 });
  await waitFor(() => expect(screen.getAllByTestId('accountSelector')).toHaveLength(2));
  // Waits until the failing request has been made. Otherwise the check for the missing error page
  // could pass before anything had failed.
  await waitFor(() => expect(control.calls('*/experiments-config')).toHaveLength(1));
  await act(() => control.clock());
  expect(screen.queryByText('Something went wrong!')).toBeNull();
  fireEvent.press(screen.getAllByTestId('accountSelector')[1]!);
  await screen.findByText('Please wait');
});

test('does not request an exchange rate for a transfer between accounts in the same currency', async () => {
  const transfer = await openTransfer('7100002');
  const { sent } = transfer;
  await enterTransfer(transfer, 'Live MARL', '100.5');
  // The field changes at once, but the amount in the form's state follows after a delay. In
  // between, 1005 is displayed while 100.5 would be sent, so confirming must be impossible. Typing
  // 100.5 again makes both match without any wait.
  type('1005');
  expect(confirm()).toBeDisabled();
  type('100.5');
  fireEvent.press(confirm());
  expect(await screen.findByTestId('totalAmount')).toHaveTextContent('100.5');
  expect(screen.queryByTestId('conversionDetailsRow')).toBeNull();
  expect(sent(quotesPath)).toEqual([]);
  // `buildTransferBody` leaves the `quote_id` key out entirely if there is no quote.
  expect(sent(transfers)).toEqual([expect.not.objectContaining({ quote_id: expect.anything() })]);

  // A second press while the first one is being processed must not change the new form.
  transfer.control.fault({ path: '*/tracking', kind: 'hang', times: 2 });
  for (const _press of ['first', 'second']) {
    fireEvent.press(screen.getByText('TRANSFER AGAIN'));
    await transfer.forward(600);
  }
  await screen.findByText('Live USD');
  // Checks once more after another wait, because a late reset by the second press would clear the
  // selected account only then.
  await transfer.forward(600);
  expect(screen.getByText('Live USD')).toBeOnTheScreen();
});

test('shows the new available amount if the balance falls before the user confirms a transfer', async () => {
  const transfer = await openTransfer('7100002');
  const { control, forward } = transfer;
  await enterTransfer(transfer, 'Live MARL', '9000');
  // The form was filled in while 9000 was still available, so the page learns of the lower balance
  // only through the confirmation. Afterwards 9000 exceeds the available 100, while 90 fits again.
  control.balance({ account: '7100002', balance: 100 });
  fireEvent.press(confirm());
  await screen.findByText('Available to transfer: $100');
  expect(confirm()).toBeDisabled();
  type('90');
  await forward(400, 400);
  await waitFor(() => expect(confirm()).toBeEnabled());
});

test('deselects an account that is locked before the user confirms the transfer', async () => {
  const transfer = await openTransfer('7100002');
  const { control } = transfer;
  await enterTransfer(transfer, 'Live MARL', '100');
  control.fault({ path: transfers, kind: 'status', status: 422, body: { code: 2502 } });
  // The lock is set before the press, so that the accounts reloaded after the rejection already
  // contain it. The destination is then dropped, which also removes the amount field.
  control.funding({ accounts: { 512: { locked: true } } });
  fireEvent.press(confirm());
  await screen.findByText(/\[2502\]/);
  await waitFor(() => expect(screen.queryByTestId('transferAmountInput')).toBeNull());
  expect(confirm()).toBeDisabled();
});

test('locks the transfer form if the response to a transfer is lost', async () => {
  const transfer = await openTransfer('7100002');
  const { control, forward, sent } = transfer;
  await enterTransfer(transfer, 'Live EUR', '425');
  // A 422 is a definite refusal: no money has moved, so the form fetches a second quote and can be
  // confirmed again.
  control.fault({ path: transfers, kind: 'status', status: 422, body: { code: 2502 } });
  fireEvent.press(confirm());
  await screen.findByText(/\[2502\]/);
  await waitFor(() => expect(sent(quotesPath)).toHaveLength(2));
  await waitFor(() => expect(confirm()).toBeEnabled());

  // Here the request may have been carried out although no response arrives. A repeat could move
  // the money twice, so the form stays locked, and even after 6000 no third quote is requested.
  control.fault({ path: transfers, kind: 'lose' });
  fireEvent.press(confirm());
  await screen.findByText(/status/);
  await forward(6000);
  expect(confirm()).toBeDisabled();
  expect(screen.getByTestId('transferAmountInput')).toBeDisabled();
  expect(sent(quotesPath)).toHaveLength(2);
});

test('explains that a transfer needs two accounts', async () => {
  await openPortalPage('/funding/transfer', { scene: 'approved-customer' });
  await screen.findByText('To transfer money, you need a second account.');
});
