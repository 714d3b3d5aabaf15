/*
 * Runs the app against a sandbox server and checks what the user sees and which change requests
 * are sent when an order or trade is modified. A test typically places an order as another device,
 * opens it from the portfolio, edits it and compares the recorded PUT bodies. Prices are held at
 * fixed values and the clock is moved by hand, so calculated levels and delays can be checked
 * exactly. Faults injected into the sandbox stand for lost, refused, failed or hanging requests.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openAppWithFixedPrice, pressButton } from '../../../test/openTicket';
import { type Fault } from '~sandbox';

const pressCheckbox = async (name: string) => fireEvent.press(await screen.findByRole('checkbox', { name }));
const type = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);
/**
 * Returns the four fields of one leg in a fixed order: pips, price, amount in euros and percentage
 * of the balance. It doesn't wait, so the fields must already be on the screen.
 */
const getLevelValues = (leg: string) =>
  ['Pips', 'Price', 'EUR', '%BAL'].map((field) => screen.getByLabelText(`${leg}: ${field}`).props.value as string);

async function showPendingOrders() {
  await pressButton('Portfolio');
  await pressButton('Open positions');
  fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
}

/**
 * At 100,000 units per lot, 0.1 lots are 10,000 euros, so one pip of 0.0001 is worth 1 dollar, or
 * 0.90 euros at the test's conversion rate.
 */
const buy = { instrument: 'EURUSD', direction: 'LONG', quantity: 0.1 };

/** Opens an account with a balance of 5000 euros. One dollar is worth 0.9 euros. */
async function openApp() {
  const app = await openAppWithFixedPrice();
  const { accountId, control } = app;
  const quote = (bid: number, offer: number) =>
    control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, conversion: 0.9 }] });
  // A spread of 2 pips: a market buy opens at the offer of 1.1002. Tests that look for another
  // opening price set their own quote first.
  quote(1.1, 1.1002);
  control.balance({ account: accountId, balance: 5000 });
  return {
    ...app,
    quote,
    // Collects the PUT bodies sent for this account in order, including those from
    // `sendFromOtherDevice` and those that the server refuses. After a change from another device,
    // the app's own change is therefore at index 1.
    getChanges: () => control.calls(`*/${accountId}/*`).flatMap(({ method, body }) => (method === 'PUT' ? [body] : [])),
  };
}

test("calculates a take profit's price, amount and percentage 300 ms after the last keystroke", async () => {
  const { forward } = await openApp();
  fireEvent.press(await screen.findByText('EUR/USD'));
  await pressButton('BUY 1.1002');
  await type('Volume', '0.1');
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  await pressCheckbox('Take Profit');
  await type('Take Profit: Pips', '15');
  // One millisecond short of the delay, so only the typed field may have a value.
  await forward(299);
  expect(getLevelValues('Take Profit')).toEqual(['15', '', '', '']);
  await forward(1);
  // 15 pips above the offer of 1.1002 is 1.1017. On 10,000 units that is 15 dollars, or 13.50
  // euros, which is 0.27% of 5000.
  await waitFor(() => expect(getLevelValues('Take Profit')).toEqual(['15', '1.1017', '13.50', '0.27']));
});

test('tells the user if a trade is changed on another device while it is being modified', async () => {
  const { getChanges, sendFromOtherDevice, forward, quote } = await openApp();
  // Without a spread, the trade opens at exactly 1.1, which the row's text and the expected levels
  // rely on.
  quote(1.1, 1.1);
  await sendFromOtherDevice('POST', 'orders', { ...buy, orderType: 'MARKET', fillType: 'FOK', takeProfit: 1.2 });
  const [trade] = await sendFromOtherDevice<{ id: string }[]>('GET', 'trades');
  quote(1.105, 1.1052);
  await pressButton('Portfolio');
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.10000/));
  await pressButton('Modify');
  await pressCheckbox('Stop Loss');
  await type('Stop Loss: Pips', '25');
  // The open form still shows a take profit of 1.2. The clock isn't moved by the polling interval,
  // so it is the reload before the confirmation that has to pick up 1.25.
  await sendFromOtherDevice('PUT', `trades/${trade!.id}`, { takeProfit: 1.25 });
  await pressButton('Modify');
  await pressButton('Confirm');
  await waitFor(() => expect(getChanges()).toHaveLength(2));
  // The stop loss is 25 pips below the opening price: 1.1 - 0.0025 = 1.0975. The take profit comes
  // from the other device, because the user didn't edit it.
  expect(getChanges()[1]).toEqual({ instrument: 'EURUSD', takeProfit: 1.25, stopLoss: 1.0975 });
  await waitFor(() => expect(screen.queryByText('Confirm')).toBeNull());

  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.10000/));
  await pressButton('Modify');
  await type('Stop Loss: Pips', '50');
  await sendFromOtherDevice('PUT', `trades/${trade!.id}`, { takeProfit: 1.3, stopLoss: 1.08 });
  // Matches the 5 s interval of `usePeriodicRefetch`, so one poll brings in the change.
  await forward(5000);
  await screen.findByText(/changed somewhere else/);
  // The untouched take profit follows the other device to 1.3. The stop loss that the user typed
  // stays 50 pips below 1.1, at 1.095, and isn't replaced by 1.08.
  expect([getLevelValues('Take Profit')[1], getLevelValues('Stop Loss')[1]]).toEqual(['1.3', '1.095']);
  await sendFromOtherDevice('DELETE', `trades/${trade!.id}`);
  await forward(5000);
  await screen.findByText('This trade no longer exists');
  expect(screen.getByRole('button', { name: 'Modify' })).toBeDisabled();
});

test("does not mistake the user's own change to a trade for an external change if the response was lost", async () => {
  const { getChanges, control, sendFromOtherDevice, waitForTextToDisappear, waitForText } = await openApp();
  await sendFromOtherDevice('POST', 'orders', { ...buy, orderType: 'MARKET', fillType: 'FOK', takeProfit: 1.2 });
  await pressButton(/^Portfolio/);
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.10020/));
  await pressButton('Modify');
  await type('Take Profit: Price', '1.25');
  // The response to the change is lost, and every request for trades then fails, so the app can't
  // find out whether the change was made.
  control.fault({ path: '*/trades/*', method: 'PUT', kind: 'lose' });
  control.fault({ path: '*/trades*', method: 'GET', kind: 'status', status: 400, times: 100 });
  await pressButton('Modify');
  await pressButton('Confirm');
  await waitForText(/You can't send anything else until that is done/);
  await pressButton('Go back');
  await waitForTextToDisappear('The outcome is not known yet');
  // A second change is entered while the first is still undecided. The app has to refuse to send
  // it until the outcome is known.
  await type('Take Profit: Price', '1.3');
  await pressButton('Modify');
  await waitForText(/You can't send anything else until that is done/);
  control.endFaults();
  await waitForText(/Your portfolio has been refreshed/);
  await pressButton('Go back');
  await waitForTextToDisappear('The outcome is not known yet');
  // The trade now has the take profit of 1.25 that the user sent, although the app never got a
  // response. It must not be reported as somebody else's change.
  expect(screen.queryByText(/changed somewhere else/)).toBeNull();

  // This time the server clearly refuses the change. The refused request is still recorded, so 1.3
  // appears in the list of changes below.
  control.fault({ path: '*/trades/*', method: 'PUT', kind: 'status', status: 400, body: { message: 'MARKET_CLOSED' } });
  await pressButton('Modify');
  await pressButton('Confirm');
  await waitForText('Market closed');
  expect(getChanges()).toMatchObject([{ takeProfit: 1.25 }, { takeProfit: 1.3 }]);
  // Hidden elements are included because the form may be covered by the error, and a notice behind
  // it would otherwise be missed.
  expect(screen.queryByText(/changed somewhere else/, { includeHiddenElements: true })).toBeNull();
});

test('keeps the distance of a take profit when the price of the order changes', async () => {
  const { getChanges, sendFromOtherDevice } = await openApp();
  await sendFromOtherDevice('POST', 'orders', { ...buy, orderType: 'LIMIT', fillType: 'RETURN', price: 1.095 });
  await showPendingOrders();
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.09500/));
  await pressButton('Modify');
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  await pressCheckbox('Take Profit');
  // The take profit is ticked but empty, so Modify shows an error instead of a confirmation. The
  // message names the leg until its field has the focus.
  await pressButton('Modify');
  await screen.findByText('Take Profit: Enter a price.');
  fireEvent(screen.getByLabelText('Take Profit: Price'), 'focus');
  await screen.findByText('Enter a price.');
  await type('Take Profit: Pips', '30');
  // 30 pips above 1.0950 would be 1.0980. Since the distance is kept, lowering the price by 10
  // pips moves the take profit to 1.0970.
  await type('Price', '1.0940');
  await pressButton('Modify');
  await pressButton('Confirm');
  await waitFor(() =>
    expect(getChanges()).toEqual([
      { instrument: 'EURUSD', orderType: 'LIMIT', direction: 'LONG', price: 1.094, takeProfit: 1.097 },
    ]),
  );
});

// Each row gives the fault for the reload before the confirmation and the values expected besides
// the stop loss. If the reload works, the other device's price and take profit are kept. If it
// fails or hangs, the change is sent with the price the form already had, 1.095, and without a
// take profit.
test.each<[string, Omit<Fault, 'path'> | undefined, object]>([
  ['without undoing a change that another device has just made', undefined, { price: 1.093, takeProfit: 1.12 }],
  ['even if the order cannot be reloaded', { kind: 'status', status: 503 }, { price: 1.095 }],
  ['even if the order has not been reloaded after 2 s', { kind: 'hang', times: 9 }, { price: 1.095 }],
])('saves a new stop loss for a pending order %s', async (_, fault, expected) => {
  const { getChanges, control, sendFromOtherDevice, forward } = await openApp();
  const order = { instrument: 'EURUSD', direction: 'LONG', orderType: 'LIMIT' };
  const { id } = await sendFromOtherDevice('POST', 'orders', { ...buy, ...order, fillType: 'RETURN', price: 1.095 });
  await showPendingOrders();
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.09500/));
  await pressButton('Modify');
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  await pressCheckbox('Stop Loss');
  await type('Stop Loss: Price', '1.08');
  // Also sets a stop loss of 1.07, which has to lose against the 1.08 that the user typed.
  await sendFromOtherDevice('PUT', `orders/${id}`, { ...order, price: 1.093, takeProfit: 1.12, stopLoss: 1.07 });
  if (fault) control.fault({ path: `*/orders/${id}`, method: 'GET', ...fault });
  await pressButton('Modify');
  // The time limit in `useRefetchRecord` is 2000 ms. A hanging reload lets the confirmation open
  // only once that has passed.
  if (fault?.kind === 'hang') await forward(2000);
  await pressButton('Confirm');
  await waitFor(() => expect(getChanges()).toHaveLength(2));
  expect(getChanges()[1]).toEqual({ ...order, ...expected, stopLoss: 1.08 });
});

test('lets the user submit a change to an order again immediately after cancelling its confirmation', async () => {
  const { getChanges, control, sendFromOtherDevice, forward, waitForTextToDisappear } = await openApp();
  const order = { instrument: 'EURUSD', direction: 'LONG', orderType: 'LIMIT' };
  const { id } = await sendFromOtherDevice('POST', 'orders', { ...buy, ...order, fillType: 'RETURN', price: 1.095 });
  await showPendingOrders();
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.09500/));
  await pressButton('Modify');
  await type('Price', '1.08');
  // The stream's event about the new order also triggers a reload. Waits for it to finish, so that only the next reload
  // fails.
  await forward(1000, 100);
  control.fault({ path: `*/orders/${id}`, method: 'GET', kind: 'status', status: 503 });
  await pressButton('Modify');
  await screen.findByRole('button', { name: 'Confirm' });
  await pressButton('Cancel');
  await waitForTextToDisappear('Confirm');
  // The failure of the first reload may still be known at this point. The second press has to
  // start its own request and reach the confirmation regardless.
  await pressButton('Modify');
  await pressButton('Confirm');
  // A single change shows that the cancelled confirmation sent nothing.
  await waitFor(() => expect(getChanges()).toMatchObject([{ price: 1.08 }]));
});

test('keeps the take profit that the user has typed if closing a trade fails', async () => {
  const { getChanges, control, sendFromOtherDevice, waitForTextToDisappear, waitForText } = await openApp();
  await sendFromOtherDevice('POST', 'orders', {
    ...buy,
    orderType: 'MARKET',
    fillType: 'FOK',
    takeProfit: 1.2,
    stopLoss: 1,
  });
  await pressButton(/^Portfolio/);
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.10020/));
  await pressButton('Modify');
  // A take profit of 1.05 is below the market price of a long trade, so it is invalid.
  await type('Take Profit: Price', '1.05');
  // Levels are calculated 300 ms after the last keystroke, so each attempt moves the clock by that
  // much before it looks at the button.
  await waitFor(async () => {
    await control.clock({ forward: 300 });
    expect(screen.getByRole('button', { name: 'Modify' })).toBeDisabled();
  });

  control.fault({
    path: '*/trades/*',
    method: 'DELETE',
    kind: 'status',
    status: 400,
    body: { message: 'MARKET_CLOSED' },
  });
  // The first press opens the confirmation, and the second one, on the button of the same name,
  // sends the request.
  await pressButton('Close Trade');
  await screen.findByText('Market price');
  await pressButton('Close Trade');
  await waitForText('Market closed');
  await pressButton('Go back');
  await waitForTextToDisappear('Market closed');
  // The failed request also reloads the trade, whose take profit is still 1.2. That must not
  // overwrite the typed value.
  expect(getLevelValues('Take Profit')[1]).toBe('1.05');

  // Switching risk management off makes Modify available again despite the invalid take profit,
  // and saves 0 for both levels, which removes them.
  fireEvent.press(screen.getByRole('switch', { name: 'Risk Management' }));
  await pressButton('Modify');
  await pressButton('Confirm');
  await waitForText('Buy EUR/USD 0.1 Lots - Trade modified');
  expect(getChanges()).toEqual([{ instrument: 'EURUSD', takeProfit: 0, stopLoss: 0 }]);
});

test.each([
  ['a trade', { orderType: 'MARKET', fillType: 'FOK' }, () => pressButton(/^Portfolio/)],
  ['an order', { orderType: 'LIMIT', fillType: 'RETURN', price: 1.095 }, showPendingOrders],
])('closes the screen for modifying %s when another account is selected', async (_, order, showList) => {
  const { getChanges, sendFromOtherDevice, waitForTextToDisappear, host } = await openApp();
  await sendFromOtherDevice('POST', 'orders', { ...buy, ...order, takeProfit: 1.2 });
  await showList();
  // Matches either row: the trade opens at the offer of 1.1002, while the order waits at 1.095.
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.(10020|09500)/));
  await pressButton('Modify');
  await screen.findByText('Risk Management');
  await pressButton('Modify');
  await screen.findByText('Confirm');
  // The account changes while the confirmation is open. Both the confirmation and the form have to
  // close, and nothing may be sent to the account that was left.
  host.applySettings({ account: 'Live EUR' });
  await waitForTextToDisappear('Confirm');
  await waitForTextToDisappear('Risk Management');
  expect(getChanges()).toEqual([]);
});

test('keeps the expiry of an order when the user changes its price', async () => {
  const { getRequestBodies, getChanges, control, sendFromOtherDevice, waitForTextToDisappear, waitForText } =
    await openApp();
  // `Date.UTC` counts months from 0, so 3 is April.
  const expiryTime = Date.UTC(2026, 3, 1);
  const limit = { instrument: 'EURUSD', direction: 'LONG', orderType: 'LIMIT' };
  const { id } = await sendFromOtherDevice('POST', 'orders', {
    ...buy,
    ...limit,
    fillType: 'RETURN',
    price: 1.095,
    expiryTime,
  });
  await showPendingOrders();
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.09500/));
  // Makes the first load of the form fail, which leaves no order to show. The fallback screen must
  // still have its title and a way out, and "Try again" must load the form once the faults end.
  control.fault({ path: `*/orders/${id}`, method: 'GET', kind: 'status', status: 400, times: 20 });
  await pressButton('Modify');
  await waitForText('Try again');
  expect(screen.getByRole('heading', { name: 'Modify' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeOnTheScreen();
  control.endFaults();
  await pressButton('Try again');
  await type('Price', '1.094');
  // The take profit and stop loss are still hidden, so the new stop loss would be removed without a reload.
  await sendFromOtherDevice('PUT', `orders/${id}`, { ...limit, price: 1.095, expiryTime, stopLoss: 1.07 });
  await pressButton('Modify');
  await pressButton('Confirm');
  await waitForTextToDisappear('Risk Management');
  // Only the price was edited. The expiry and the other device's stop loss have to be sent along,
  // or the change would remove them.
  expect(getChanges()[1]).toMatchObject({ price: 1.094, expiryTime, stopLoss: 1.07 });

  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.09400/));
  await pressButton('Modify');
  await screen.findByText('Risk Management');
  await pressButton('Cancel order');
  await screen.findByText('Cancel order: 0.1 Lots');
  await pressButton('Cancel order');
  await waitForTextToDisappear('Risk Management');
  expect(getRequestBodies('DELETE', `*/orders/${id}`)).toEqual([
    { instrument: 'EURUSD', orderType: 'LIMIT', direction: 'LONG' },
  ]);
});

test('rounds a take profit to the displayed number of decimals before saving it', async () => {
  const { getChanges, control, sendFromOtherDevice, forward } = await openApp();
  control.prices({ hold: [{ instrument: 'XAUUSD', bid: 2410.5, offer: 2410.5, conversion: 0.9 }] });
  await sendFromOtherDevice('POST', 'orders', { ...buy, instrument: 'XAUUSD', orderType: 'MARKET', takeProfit: 2500 });
  await pressButton(/^Portfolio/);
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 2,410\.50/));
  await pressButton('Modify');
  // With a pip of 0.01, 101.5 pips are 1.015, so the exact take profit is 2411.515. The instrument
  // is displayed with two decimals, and the saved value has to be the displayed 2411.52.
  await type('Take Profit: Pips', '101.5');
  await waitFor(async () => {
    await forward(300);
    expect(getLevelValues('Take Profit')[1]).toBe('2,411.52');
  });
  await pressButton('Modify');
  await screen.findByText('2,411.52');
  await pressButton('Confirm');
  await waitFor(() => expect(getChanges()).toMatchObject([{ takeProfit: 2411.52 }]));
});
