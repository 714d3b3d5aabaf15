/*
 * Drives the app through its screens and compares the figures shown and the requests sent. `open`
 * starts it on a euro account with a fixed quote and balance, and returns ways to move the price,
 * to act as another device and to list the changes sent. Tests move time with `forward`, in
 * milliseconds, to reach the delayed calculation and the refresh of a trade.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTradingApp } from '../../../test/openTradingApp';
import { otherDevice } from '../../../test/otherDevice';

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
const turnOn = async (name: string) => fireEvent.press(await screen.findByRole('checkbox', { name }));
const type = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);
/**
 * Returns pips, price, amount and percentage in that order. `getByLabelText` doesn't wait, so the
 * inputs must already be on screen.
 */
const figures = (leg: string) =>
  ['Pips', 'Price', 'EUR', '%BAL'].map((field) => screen.getByLabelText(`${leg}: ${field}`).props.value as string);

const buy = { instrument: 'EURUSD', direction: 'LONG', quantity: 0.1 };

/** An account with 5000 euros, to which a dollar is worth 0.9 of them. */
async function open() {
  const app = await openTradingApp({ account: 'Practice EUR' });
  const { control } = app;
  const { accountId, send } = await otherDevice(app, 'Practice EUR');
  const quote = (bid: number, offer: number) =>
    control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, conversion: 0.9 }] });
  quote(1.1, 1.1002);
  control.balance({ account: accountId, balance: 5000 });
  return {
    ...app,
    quote,
    elsewhere: send,
    // Keeps the bodies of PUT requests and drops others, such as the POST that creates an order,
    // so a test can compare the whole list.
    changes: () => control.calls(`*/${accountId}/*`).flatMap(({ method, body }) => (method === 'PUT' ? [body] : [])),
  };
}

// 15 pips above the offer of 1.1002 is 1.1017. The amount equals the distance from the bid of 1.1,
// 0.0017, times 10,000 units and 0.9: 15.30 euros. Of 5000 euros that is 0.306%, shown as 0.31.
test('a take profit in pips shows its price, amount and share of the balance 300 ms after the last key', async () => {
  const { forward } = await open();
  fireEvent.press(await screen.findByText('EUR/USD'));
  await press('BUY 1.1002');
  await type('Volume', '0.1');
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  await turnOn('Take Profit');
  await type('Take Profit: Pips', '15');
  // One millisecond before the calculation is due, only the typed field may be filled.
  await forward(299);
  expect(figures('Take Profit')).toEqual(['15', '', '', '']);
  await forward(1);
  await waitFor(() => expect(figures('Take Profit')).toEqual(['15', '1.1017', '15.30', '0.31']));
});

test('a trade gets the levels as typed last; what somebody else changes is followed and said', async () => {
  const { changes, elsewhere, forward, quote } = await open();
  // Without a spread the trade opens at exactly 1.1, on which the row's text and the distances
  // below depend.
  quote(1.1, 1.1);
  await elsewhere('POST', 'orders', { ...buy, orderType: 'MARKET', fillType: 'FOK', takeProfit: 1.2 });
  const [trade] = await elsewhere<{ id: string }[]>('GET', 'trades');
  // Moves the market away from the opening price to show which one counts: 25 pips below 1.1 is
  // 1.0975, whereas from the new bid it would be 1.1025.
  quote(1.105, 1.1052);
  await press(/^Portfolio, tab/);
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.10000/));
  await press('Modify');
  await turnOn('Stop Loss');
  await type('Stop Loss: Pips', '25');
  // No time is forwarded after typing, yet the request must contain the stop loss for the typed
  // distance.
  await press('Modify');
  await press('Confirm');
  await waitFor(() => expect(changes()).toEqual([{ instrument: 'EURUSD', takeProfit: 1.2, stopLoss: 1.0975 }]));
  await waitFor(() => expect(screen.queryByText('Confirm')).toBeNull());

  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.10000/));
  await press('Modify');
  await type('Stop Loss: Pips', '50');
  await elsewhere('PUT', `trades/${trade!.id}`, { takeProfit: 1.3, stopLoss: 1.08 });
  await forward(5000);
  await screen.findByText(/changed somewhere else/);
  // The untouched take profit follows the other device to 1.3. The typed stop loss stays 50 pips
  // below 1.1, at 1.095, instead of becoming 1.08.
  expect([figures('Take Profit')[1], figures('Stop Loss')[1]]).toEqual(['1.3', '1.095']);
  await elsewhere('DELETE', `trades/${trade!.id}`);
  await forward(5000);
  await screen.findByText('This trade no longer exists');
  expect(screen.getByRole('button', { name: 'Modify' })).toBeDisabled();
});

test('a distance moves with the entry price of its order, and a level that is on needs a price', async () => {
  const { changes, elsewhere } = await open();
  await elsewhere('POST', 'orders', { ...buy, orderType: 'LIMIT', fillType: 'RETURN', price: 1.095 });
  await press(/^Portfolio, tab/);
  await press('Open positions');
  fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.09500/));
  await press('Modify');
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  await turnOn('Take Profit');
  // The take profit is on but empty. This press must not send a change, since the list at the end
  // holds just one.
  await press('Modify');
  fireEvent(screen.getByLabelText('Take Profit: Price'), 'focus');
  await screen.findByText('Enter a price.');
  await type('Take Profit: Pips', '30');
  // At the old entry price of 1.095, 30 pips gave 1.098. The distance is kept when the price
  // becomes 1.094, so the take profit moves to 1.097.
  await type('Price', '1.0940');
  await press('Modify');
  await press('Confirm');
  await waitFor(() =>
    expect(changes()).toEqual([
      { instrument: 'EURUSD', orderType: 'LIMIT', direction: 'LONG', price: 1.094, takeProfit: 1.097 },
    ]),
  );
});
