/*
 * Drives the order ticket through the rendered app against a sandbox service, from the first
 * keystroke to the requests that leave the device. The tests open a ticket or the app, press and
 * type, move the clock with `forward`, and then compare the text on screen with the recorded
 * requests. Faults have to be set through `control` before the step that sends the affected
 * request. Button names such as "BUY 1.0853" contain the price, so they only match while the
 * helpers keep the price fixed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { installClock } from '~/platform/clock';
import { openAppWithFixedPrice, openTicket, pressButton } from '../../../../test/openTicket';

/**
 * The wildcard takes the place of the account ID, so the same pattern works for setting faults and
 * for looking up calls, whichever account is selected.
 */
const orderPath = '/api/gateway/*/orders';

/** Presses a button twice before the next render. */
async function pressTwice(name: string) {
  const button = await screen.findByRole('button', { name });
  // Both presses share one `act`, which holds back rendering until its callback ends. The second
  // press therefore still meets the handlers of the first render, and a button that is only
  // disabled by a state update can't stop it.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
}

test('sends a market order only once even if the user double-taps the buttons', async () => {
  const { getRequestBodies, forward, waitForTextToDisappear, getOrderRequests, type } = await openTicket();
  const getPreviews = () => getRequestBodies('POST', '*/orders/preview');
  await pressButton('BUY 1.0853');
  for (const text of ['0', '0.', '0.5']) {
    await type('Volume', text, 399);
  }
  // Three texts at 399 ms each make 1,197 ms without a preview, so the wait has to start again
  // with each text. The next millisecond completes 400 ms since "0.5", and a single preview goes
  // out for the final volume.
  expect(getPreviews()).toHaveLength(0);
  await forward(1);
  await waitFor(() => expect(getPreviews()).toHaveLength(1));
  expect(screen.getByText('1.5')).toBeOnTheScreen();
  expect(screen.getByText('4.60')).toBeOnTheScreen();
  expect(screen.getByText('49,918.97')).toBeOnTheScreen();
  await screen.findByText(/^~ [\d,.]+ EUR$/);

  await pressTwice('BUY 1.0853');
  await screen.findByText('0.5 Lots at market price');
  // Hidden elements are included because a second confirmation lying behind the first would
  // otherwise escape the count.
  expect(screen.getAllByText('Confirm', { includeHiddenElements: true })).toHaveLength(1);
  // A shield covers the opening sheet, so that the second tap doesn't reach it.
  const getShield = () => screen.queryByTestId('double_tap_shield', { includeHiddenElements: true });
  // The shield has to last 300 ms: it is still there after 299 ms and goes with the next one.
  // Pressing "Confirm" twice before that would test the shield and not the protection of the
  // button itself.
  await forward(299);
  expect(getShield()).toBeOnTheScreen();
  await forward(1);
  await waitFor(() => expect(getShield()).toBeNull());
  await pressTwice('Confirm');
  await waitForTextToDisappear('Volume');
  await waitForTextToDisappear('Confirm');
  // `toMatchObject` ignores further properties but still requires the array to have one entry, so
  // a second report would fail here. The requested price has five decimals, 1.08527, while the
  // button shows it rounded as 1.0853.
  await waitFor(() =>
    expect(getRequestBodies('POST', '*/latency')).toMatchObject([
      { event: 'SubmittedOrder', size: 0.5, requestedPrice: 1.08527 },
    ]),
  );
  // `toEqual` compares the whole list, so a second order from either double tap, or an unexpected
  // property such as a price, fails the test.
  expect(getOrderRequests()).toEqual([
    {
      instrument: 'EURUSD',
      orderType: 'MARKET',
      quantity: 0.5,
      direction: 'LONG',
      fillType: 'FOK',
      executionMode: 'MARKET',
    },
  ]);
});

test('requires a minimum distance between the price of a limit order and the market price', async () => {
  const { control, forward, waitForTextToDisappear, getOrderRequests, waitForText, type } = await openTicket({
    sandbox: { at: Date.UTC(2025, 0, 6, 11, 59, 45) },
  });
  await pressButton('SELL 1.0851');
  fireEvent.press(screen.getByText('Limit'));
  await type('Volume', '1');
  // The placeholder is the suggested price, at twice the minimum distance, and 1.08562 below is
  // the lowest valid price. They differ by 0.0005, which fits a bid of 1.08512 and a minimum
  // distance of 5 pips: 1.08512 + 0.0005 = 1.08562, and 1.08512 + 0.001 = 1.08612.
  expect(screen.getByPlaceholderText('1.08612')).toBeOnTheScreen();
  await pressButton('SELL 1.0851');
  await waitForText('Enter a price.');
  // This is 0.00001 below the limit, the smallest step with five decimals, so the test also
  // notices a comparison that is off by one step.
  await type('Price', '1.08561');
  await waitForText('The price must be 1.08562 or higher.');
  await pressButton('SELL 1.0851');
  // Gives a confirmation time to open, since checking right after the press would succeed too
  // early.
  await forward(500);
  expect(screen.queryByText('Confirm')).toBeNull();

  await type('Price', '1.08562');
  fireEvent(screen.getByRole('switch', { name: 'Order expiry' }), 'press');
  await pressButton('Order expiry: No Expiry');
  fireEvent.press(await screen.findByText('1 week'));
  await waitForTextToDisappear('Expiry date');
  await pressButton('SELL 1.0851');
  await screen.findByText('1 Lot at 1.08562');
  const { at } = await control.clock();
  // Moves the clock to exactly 12:00:00.700, however much time the steps above have used. They
  // must stay within the 15.7 seconds after the start at 11:59:45, or the difference turns
  // negative.
  await forward(Date.UTC(2025, 0, 6, 12, 0, 0, 700) - at);
  await pressButton('Confirm');
  await waitFor(() => expect(getOrderRequests()).toHaveLength(1));
  // The expiry is 13 January 2025, 12:00:00.000 UTC, exactly one week after noon. The 700 ms on
  // the clock at confirmation must not show up in it.
  expect(getOrderRequests()).toEqual([
    {
      instrument: 'EURUSD',
      orderType: 'LIMIT',
      quantity: 1,
      direction: 'SHORT',
      fillType: 'RETURN',
      price: 1.08562,
      expiryTime: 1736769600000,
    },
  ]);
});

test('calculates the expiry of an order from the server time if the device clock is wrong', async () => {
  const clockOffset = 3 * 3_600_000;
  const {
    getRequestBodies,
    control,
    sendFromOtherDevice,
    forward,
    waitForTextToDisappear,
    getOrderRequests,
    waitForText,
    type,
  } = await openTicket({
    // The device clock runs three hours ahead, while elapsed time and intervals stay correct. `at`
    // receives times on the device's scale and has to subtract the offset, otherwise a timer meant
    // for one second from now would run three hours late.
    beforeMount: ({ clock }) =>
      installClock({
        now: () => clock.now() + clockOffset,
        elapsed: () => clock.now(),
        at: (time, run) => clock.at(time - clockOffset, run),
        every: (ms, run) => clock.every(ms, run),
      }),
  });
  await pressButton('SELL 1.0851');
  fireEvent.press(screen.getByText('Limit'));
  await type('Volume', '1');
  await type('Price', '1.09');
  fireEvent(screen.getByRole('switch', { name: 'Order expiry' }), 'press');
  await pressButton('Order expiry: No Expiry');
  fireEvent.press(await screen.findByText('1 hour'));
  await waitForTextToDisappear('Expiry date');
  await forward(500);
  await pressButton('SELL 1.0851');
  await pressButton('Confirm');
  await waitFor(() => expect(getOrderRequests()).toHaveLength(1));
  // Based on the sandbox clock, which has no offset. Ten seconds of tolerance cover the time
  // between the request and this reading, whereas an expiry taken from the device clock would be
  // off by 10,800,000 ms.
  const inAnHour = (await control.clock()).at + 3_600_000;
  // Only the last preview is checked, because the earlier ones may date from before the expiry was
  // chosen.
  for (const { expiryTime } of [...getOrderRequests(), getRequestBodies('POST', '*/orders/preview').at(-1)] as {
    expiryTime: number;
  }[])
    expect(Math.abs(inAnHour - expiryTime)).toBeLessThan(10_000);

  const fill = { instrument: 'EURUSD', orderType: 'MARKET', quantity: 0.1, direction: 'LONG', fillType: 'FOK' };
  await sendFromOtherDevice('POST', 'orders', fill);
  await waitForText(/Order executed/);
});

test('keeps the order ticket open with the typed volume if the order is rejected', async () => {
  const { control, forward, waitForTextToDisappear, getOrderRequests, waitForText, type } = await openTicket();
  await pressButton('BUY 1.0853');
  await type('Volume', '50');
  await pressButton('BUY 1.0853');
  await pressButton('Confirm');
  await screen.findByText('Not enough margin');
  await waitForTextToDisappear('Confirm');
  await pressButton('Go back');
  await waitForTextToDisappear('Not enough margin');
  expect(screen.getByLabelText('Volume')).toHaveProp('value', '50');

  // Same result if the user has already closed the confirmation.
  control.fault({ path: orderPath, method: 'POST', kind: 'slow', ms: 10_000 });
  // The slow response leaves ten seconds in which the confirmation can be closed while the order
  // is still on its way. Until the answer arrives, the ticket must show that and keep its button
  // disabled.
  await pressButton('BUY 1.0853');
  await pressButton('Confirm');
  fireEvent.press(screen.getByTestId('drawer_backdrop', { includeHiddenElements: true }));
  await waitForTextToDisappear('Confirm');
  expect(screen.getByText('Your order is being sent...')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'BUY 1.0853' })).toBeDisabled();
  await forward(10_000);
  await waitForText('Not enough margin');
  await pressButton('Go back');
  await waitForTextToDisappear('Not enough margin');
  expect(screen.getByLabelText('Volume')).toHaveProp('value', '50');
  // One request for each of the two attempts, so closing the confirmation neither cancelled nor
  // repeated the order.
  expect(getOrderRequests()).toHaveLength(2);
});

test('keeps an order ticket open if the details of its instrument cannot be refreshed', async () => {
  const { control, forward, type } = await openAppWithFixedPrice();
  const row = await screen.findByText('GBP/USD');
  const countRequests = () => control.calls('*/instruments*').length;
  const previousCount = countRequests();
  // Set only after the row has appeared, so that the first load succeeds and just the later
  // refreshes fail.
  control.fault({ path: '*/instruments*', method: 'GET', kind: 'status', status: 400, times: 20 });
  fireEvent.press(row);
  await pressButton(/^BUY 1\./);
  await type('Volume', '0.5');
  await forward(20_000);
  // Proves that a refresh was attempted. Without it, the test would also pass if the app had never
  // asked for the details again.
  expect(countRequests()).toBeGreaterThan(previousCount);
  expect(screen.getByLabelText('Volume')).toHaveProp('value', '0.5');
});

test('shows an error instead of an empty list if the open trades cannot be loaded', async () => {
  const { control } = await openAppWithFixedPrice();
  control.fault({ path: '*/trades', kind: 'status', status: 403, times: 9 });
  fireEvent.press(await screen.findByText('EUR/USD'));
  await screen.findByText('This could not be loaded');
  control.endFaults();
  await pressButton('Try again');
  await screen.findByRole('button', { name: /open position/ });
});

test('shows the number of open trades only after all of them have been loaded', async () => {
  const { accountId, control, forward } = await openAppWithFixedPrice({
    account: 'Practice USD',
    sandbox: { scene: 'open-positions' },
  });
  // Takes the expected number from the sandbox's own books, so it stays right if the scene gets
  // other trades.
  const { trades } = control.books(accountId) as { trades: { instrument: string }[] };
  const count = trades.filter(({ instrument }) => instrument === 'EURUSD').length;
  const [firstPage, path] = [{ kind: 'slow', ms: 0 }, '*/trades'] as const;
  // A delay of 0 ms lets the first page through and uses up one fault, so that the 403 hits the
  // second page. A card at this point would show the count of an incomplete list.
  control.fault({ path, ...firstPage });
  control.fault({ path, kind: 'status', status: 403 });
  fireEvent.press(await screen.findByText('EUR/USD'));
  await screen.findByText('This could not be loaded');
  const getOpenPositionsCard = () => screen.queryByRole('button', { name: /open position/ });
  expect(getOpenPositionsCard()).toBeNull();

  control.fault({ path, ...firstPage });
  control.fault({ path, kind: 'slow', ms: 5000 });
  const countRequests = () => control.calls(path).length;
  const previousCount = countRequests();
  await pressButton('Try again');
  // The clock may only move once the second page has been requested, because its delay of 5,000 ms
  // starts then. After 4,000 ms the card must still be missing, and the last 1,000 ms complete the
  // list.
  await waitFor(() => expect(countRequests()).toBe(previousCount + 2));
  await forward(4000);
  expect(getOpenPositionsCard()).toBeNull();
  await forward(1000);
  await screen.findByRole('button', { name: new RegExp(`${count} open positions`) });
});

test('after the response to an order was lost, blocks further orders until the portfolio has been reloaded', async () => {
  const { control, forward, waitForTextToDisappear, getOrderRequests, type } = await openTicket();
  control.fault({ path: orderPath, method: 'POST', kind: 'lose' });
  // Keeps the portfolio from reloading, so the ticket stays blocked until `endFaults` is called.
  control.fault({ path: '/api/gateway/*/trades', kind: 'status', status: 503, times: 20 });
  await pressButton('BUY 1.0853');
  await type('Volume', '0.01');
  await pressButton('BUY 1.0853');
  await pressButton('Confirm');
  await screen.findByText('The outcome is not known yet');
  await pressButton('Go back');
  await waitForTextToDisappear('The outcome is not known yet');
  await pressButton('BUY 1.0853');
  await screen.findByText(/You can't send anything else until that is done/);
  control.endFaults();
  // Each attempt moves the clock by a second, so that retries which wait for a timer get their
  // turn.
  await waitFor(async () => {
    await forward(1000);
    expect(screen.getByText(/Your portfolio has been refreshed/)).toBeOnTheScreen();
  });
  // Still just the order whose response was lost: the press during the block sent nothing.
  expect(getOrderRequests()).toHaveLength(1);
});

test('closes the order ticket when another account is selected', async () => {
  const { host, waitForTextToDisappear, getOrderRequests, type } = await openTicket();
  await pressButton('BUY 1.0853');
  await type('Volume', '0.5');
  await pressButton('BUY 1.0853');
  await screen.findByText('Confirm');
  host.applySettings({ account: 'Practice JPY' });
  await waitForTextToDisappear('Confirm');
  await waitForTextToDisappear('Volume');
  expect(getOrderRequests()).toEqual([]);
});

test('still reports a rejected order after the user has switched to another account', async () => {
  const { accountId, control, forward, host, waitForTextToDisappear, getOrderRequests, waitForText, type } =
    await openTicket();
  control.fault({ path: orderPath, method: 'POST', kind: 'slow', ms: 10_000 });
  await pressButton('BUY 1.0853');
  await type('Volume', '50');
  await pressButton('BUY 1.0853');
  await pressButton('Confirm');
  // The order must have left before the account changes, otherwise the ticket would close with
  // nothing to report.
  await waitFor(() => expect(getOrderRequests()).toHaveLength(1));
  host.applySettings({ account: 'Practice JPY' });
  await waitForTextToDisappear('Volume');
  await forward(8000);
  await waitForText('EUR/USD: Not enough margin');
  // The rejection appears with the instrument's name and without the "Go back" button, as the
  // ticket it belonged to is gone.
  expect(screen.queryByText('Go back')).toBeNull();
  // The path must contain the ID of the first account, which shows that the order wasn't
  // redirected or sent again after the switch.
  expect(control.calls(orderPath).filter(({ method }) => method === 'POST')).toMatchObject([
    { path: expect.stringContaining(accountId) },
  ]);
});

test('rejects a market order if the market closes before the user confirms the order', async () => {
  const { control, waitForTextToDisappear, getOrderRequests, waitForText, type } = await openTicket();
  await pressButton('BUY 1.0853');
  await type('Volume', '0.1');
  await pressButton('BUY 1.0853');
  await screen.findByText('Confirm');
  // The market closes while the confirmation is already open, so the check made before opening it
  // can't catch this.
  control.markets({ open: false });
  await pressButton('Confirm');
  await pressButton('Go back');
  await waitForText(/^This market is closed/);
  await waitForTextToDisappear('Go back');
  expect(screen.getByRole('button', { name: 'BUY 1.0853' })).toBeDisabled();

  // Also works in a ticket opened while the market is closed.
  await pressButton('Cancel');
  await waitForTextToDisappear('Volume');
  fireEvent.press(await screen.findByText('EUR/USD'));
  await pressButton('SELL 1.0851');
  fireEvent.press(await screen.findByText('Limit'));
  await type('Volume', '0.1');
  await type('Price', '1.1');
  await pressButton('SELL 1.0851');
  await pressButton('Confirm');
  await waitForTextToDisappear('Volume');
  // The market order is in the list because it was sent and then rejected. The limit order goes
  // through although the market is closed, since only market orders have to wait for the opening.
  expect(getOrderRequests()).toMatchObject([{ orderType: 'MARKET' }, { orderType: 'LIMIT', price: 1.1 }]);
});

test('lets the user of a close-only account close a trade, but not place an order', async () => {
  const { getRequestBodies, waitForTextToDisappear } = await openTicket({ account: 'Live EUR, close only' });
  expect(screen.getByText('This account can only close or reduce its positions.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'SELL 1.0851' })).toBeDisabled();
  await pressButton(/open position/);
  fireEvent.press((await screen.findAllByRole('checkbox'))[0]!);
  fireEvent.press(await screen.findByTestId('closeTradeButton'));
  await pressButton('Close Trade');
  await waitForTextToDisappear('Market price');
  // Closing a trade must not unlock the ticket, so the button is checked again afterwards.
  expect(await screen.findByRole('button', { name: 'BUY 1.0853' })).toBeDisabled();
  expect(getRequestBodies('DELETE', '*/trades/*')).toMatchObject([{ instrument: 'EURUSD', fillType: 'FOK' }]);
});
