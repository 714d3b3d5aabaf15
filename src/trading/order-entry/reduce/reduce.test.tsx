/*
 * Checks the arithmetic of the reduce form directly on the reducer, then drives the whole screen
 * through the app. The screen tests share `openReduceTradeScreen`, which leaves a trade of 1.5
 * lots open and returns the path of that trade. They combine injected request faults, changes sent
 * from another device and advanced time, and then compare the form with the recorded DELETE
 * requests. What matters throughout is how much is closed, how often it is sent, and whether the
 * user is told about changes made elsewhere.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openAppWithFixedPrice, pressButton } from '../../../../test/openTicket';
import { formValuesReducer, initialReduceTradeFormState } from './formValuesReducer';

const none = undefined;

// Columns: position, minimum and maximum trade size, action, value. Expected: lots, percentage, remaining lots,
// validity.
test.each([
  [1.5, 0.01, 1.5, 'CHANGE_LOTS', 0.5, [0.5, 33.34, 1, true]],
  [1.5, 0.01, 1.5, 'CHANGE_LOTS', 2, [2, 133.34, -0.5, false]],
  [1.5, 0.01, 1.5, 'CHANGE_LOTS', none, [none, none, 1.5, true]],
  [1.5, 0.01, 1.5, 'CHANGE_PERCENT', 0, [none, 0, 1.5, false]],
  [10, 1, 10, 'CHANGE_PERCENT', 33, [4, 33, 6, true]],
  [1.23, 0.1, 1.23, 'CHANGE_PERCENT', 100, [1.3, 100, -0.07, false]],
  [1.23, 0.1, 1.23, 'CHANGE_LOTS', 0.2, [0.2, 16.27, 1.03, true]],
  [80, 0.01, 50, 'CHANGE_PERCENT', 50, [40, 50, 40, true]],
  [80, 0.01, 50, 'CHANGE_PERCENT', 100, [80, 100, 0, false]],
] as const)(
  'for a trade of %d lots (minimum %d, maximum %d), calculates the quantity to close after %s with the value %s',
  (position, min, max, type, value, expected) => {
    // The range has to be applied before the value, because the initial state describes a trade of
    // 1 lot with a range of 1 to 1.
    const range = { type: 'SET_ALLOWED_LOTS_RANGE', payload: { min, max, position } } as const;
    const { lots, percent, lotsRemaining } = [range, { type, value }].reduce(
      formValuesReducer,
      initialReduceTradeFormState,
    );
    // A single flag covers both fields: 100% of 80 lots is a valid percentage and leaves 0, but 80
    // lots exceeds the maximum of 50.
    expect([lots.value, percent.value, lotsRemaining, lots.isValid && percent.isValid]).toEqual(expected);
  },
);

/** Opens the reduce screen for a long trade of 1.5 lots. */
async function openReduceTradeScreen() {
  const app = await openAppWithFixedPrice();
  const order = { instrument: 'EURUSD', direction: 'LONG', quantity: 1.5, orderType: 'MARKET', fillType: 'FOK' };
  // The order is placed outside the screen under test, so the trade exists before the portfolio is
  // opened.
  await app.sendFromOtherDevice('POST', 'orders', order);
  // The first trade in the list is taken to be the one just opened.
  const [trade] = await app.sendFromOtherDevice<{ id: string }[]>('GET', 'trades');
  await pressButton(/^Portfolio/);
  fireEvent.press(await screen.findByText(/1\.5 Lots @/));
  await pressButton('Reduce');
  return { ...app, trade: `trades/${trade!.id}` };
}

// Half of 1.5 lots is 0.75, which is both the amount to close and the amount that remains.
test('closes half of a trade only once even if the response is lost', async () => {
  const { getRequestBodies, control, waitForTextToDisappear, waitForText, type } = await openReduceTradeScreen();
  await type('%', '50');
  expect(screen.getByLabelText('Lots')).toHaveProp('value', '0.75');
  expect(screen.getByTestId('reduce-remaining')).toHaveTextContent('0.75');

  // The trade does shrink although the response never arrives, so the app has to find out the
  // result by reloading.
  control.fault({ path: '*/trades/*', method: 'DELETE', kind: 'lose' });
  await pressButton('Reduce Trade');
  await screen.findByText('Reduce Trade: 0.75 Lots at');
  await pressButton('Reduce Trade');
  await waitForText(/Your portfolio has been refreshed/);
  await pressButton('Go back');
  await waitForTextToDisappear('The outcome is not known yet');
  // The input is cleared once the outcome is known. Keeping 50% would propose closing another
  // 0.375 lots.
  expect(screen.getByLabelText('Lots')).toHaveProp('value', '');
  expect(screen.getByTestId('reduce-remaining')).toHaveTextContent('0.75');
  // The shrinkage was caused by this form, so it must not be reported as a change from elsewhere.
  expect(screen.queryByText(/changed somewhere else/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Reduce Trade' })).toBeDisabled();

  await type('%', '100');
  await pressButton('Close Trade');
  await screen.findByText('Close Trade: 0.75 Lots at');
  await pressButton('Close Trade');
  await waitForTextToDisappear('Lots remaining');
  // Both bodies are equal because half of 1.5 lots and all of the remaining 0.75 are the same
  // quantity. A third entry would mean that the lost request had been sent again.
  const request = { quantity: 0.75, instrument: 'EURUSD', direction: 'LONG', fillType: 'FOK' };
  expect(getRequestBodies('DELETE', '*/trades/*')).toEqual([request, request]);
});

// Columns: field, typed value, quantity sent, lots left. The trade shrinks from 1.5 to 0.5 lots
// while 0.75 is being confirmed. A quantity in lots is sent unchanged, and the trade stays at 0.5.
// A percentage is applied to the new size, so 50% closes 0.25.
test.each([
  ['Lots', '0.75', 0.75, 0.5],
  ['%', '50', 0.25, 0.25],
])(
  'with "%s" set to %s, closes no more than the user confirmed if the trade has shrunk since the confirmation opened',
  async (field, typed, sent, remaining) => {
    const { getRequestBodies, sendFromOtherDevice, forward, trade, type } = await openReduceTradeScreen();
    await type(field, typed);
    await pressButton('Reduce Trade');
    await screen.findByText('Reduce Trade: 0.75 Lots at');
    await sendFromOtherDevice('DELETE', trade, { quantity: 1 });
    await forward(5000);
    // The confirmation is still open at this point, so the message is accepted even if it is
    // hidden.
    await screen.findByText(/changed somewhere else/, { includeHiddenElements: true });
    await pressButton('Reduce Trade');
    // Requests from the other device are recorded too, which is why the first entry has a quantity
    // of 1.
    await waitFor(() =>
      expect(getRequestBodies('DELETE', '*/trades/*')).toMatchObject([{ quantity: 1 }, { quantity: sent }]),
    );
    expect(await sendFromOtherDevice('GET', trade)).toMatchObject({ quantity: remaining });
  },
);

test('after a lost response, does not let the user close more of a trade until its remaining size is known', async () => {
  const { control, forward, waitForTextToDisappear, waitForText, trade, type } = await openReduceTradeScreen();
  await type('Lots', '0.5');
  control.fault({ path: `*/${trade}`, method: 'DELETE', kind: 'lose' });
  // Reloading the trade fails as well, so the app can't tell whether 0.5 lots were closed.
  control.fault({ path: `*/${trade}`, method: 'GET', kind: 'status', status: 400, times: 100 });
  await pressButton('Reduce Trade');
  await screen.findByText('Reduce Trade: 0.5 Lots at');
  await pressButton('Reduce Trade');
  await waitForText('The outcome is not known yet');
  await forward(4000, 250);
  expect(screen.getByText(/You can't send anything else until that is done/)).toBeOnTheScreen();
  await pressButton('Go back');
  await waitForTextToDisappear('The outcome is not known yet');
  // The form can be filled in again, but sending stays blocked while the first outcome is open.
  await type('Lots', '0.25');
  await pressButton('Reduce Trade');
  await waitForText(/You can't send anything else until that is done/);
  // Once reloading works, the remaining size is 1.5 - 0.5 = 1, which shows that the lost request
  // had taken effect.
  control.endFaults();
  await waitForText(/Your portfolio has been refreshed/);
  // The message can be rendered slightly earlier than the reloaded trade.
  await waitFor(() =>
    expect(screen.getByTestId('reduce-remaining', { includeHiddenElements: true })).toHaveTextContent('1'),
  );
  expect(screen.queryByText(/changed somewhere else/, { includeHiddenElements: true })).toBeNull();
});

// Contrasts a rejected reduction, after which the trade shrinks elsewhere, with a lost response,
// after which it shrinks through this form. Only the first case may show the message.
test('tells the user if part of a trade has been closed on another device', async () => {
  const { control, sendFromOtherDevice, forward, waitForTextToDisappear, waitForText, trade, type } =
    await openReduceTradeScreen();
  const confirmReduction = async () => {
    await pressButton('Reduce Trade');
    await screen.findByText('Reduce Trade: 0.5 Lots at');
    await pressButton('Reduce Trade');
  };
  await type('Lots', '0.5');
  control.fault({
    path: `*/${trade}`,
    method: 'DELETE',
    kind: 'status',
    status: 400,
    body: { message: 'MARKET_CLOSED' },
  });
  await confirmReduction();
  await waitForText('Market closed');
  await pressButton('Go back');
  await waitForTextToDisappear('Market closed');
  await sendFromOtherDevice('DELETE', trade, { quantity: 0.5 });
  await forward(5000);
  await screen.findByText(/changed somewhere else/);
  // A change from elsewhere keeps what the user typed, unlike a reduction of their own, which
  // clears it below.
  expect(screen.getByLabelText('Lots')).toHaveProp('value', '0.5');

  // The trade is down to 1 lot here, and this request closes another 0.5.
  control.fault({ path: `*/${trade}`, method: 'DELETE', kind: 'lose' });
  await confirmReduction();
  await waitForText(/Your portfolio has been refreshed/);
  await pressButton('Go back');
  await waitForTextToDisappear('The outcome is not known yet');
  expect(screen.queryByText(/changed somewhere else/)).toBeNull();
  expect(screen.getByLabelText('Lots')).toHaveProp('value', '');
});

// Both the confirmation and the form beneath it have to disappear, and nothing may be sent for the
// trade of the previous account.
test('closes the screen for reducing a trade when another account is selected', async () => {
  const { getRequestBodies, waitForTextToDisappear, host, type } = await openReduceTradeScreen();
  await type('Lots', '0.5');
  await pressButton('Reduce Trade');
  await screen.findByText('Market price');
  host.applySettings({ account: 'Live EUR' });
  await waitForTextToDisappear('Market price');
  await waitForTextToDisappear('Lots remaining');
  expect(getRequestBodies('DELETE', '*/trades/*')).toEqual([]);
});
