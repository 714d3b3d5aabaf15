/*
 * Runs the older modify forms through the app, from opening an order or trade to the requests that
 * result. openApp starts the app with a set of feature flags and adds openModifyForm, which
 * creates the position from another device and navigates to its form. The tests then bring in
 * faults or outside changes through control and sendFromOtherDevice, and check both what the form
 * shows and which requests were recorded.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openAppWithFixedPrice, pressButton } from '../../../test/openTicket';

// Enables the current portfolio lists, so that only the forms use an older design.
const lists = ['enableZelmo', 'enableRestPendingOrders', 'enableRestOpenTradesTab'];

const type = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);
const getFieldValue = (label: string) => screen.getByLabelText(label).props.value as string;

async function openApp(flags = lists) {
  const app = await openAppWithFixedPrice({ flags });
  const { accountId, control, sendFromOtherDevice } = app;
  return {
    ...app,
    // Collects the bodies of PUT requests for this account. Other methods map to an empty array,
    // which flatMap drops, so an empty result shows that no change was sent.
    getChanges: () => control.calls(`*/${accountId}/*`).flatMap(({ method, body }) => (method === 'PUT' ? [body] : [])),
    /** Creates an order or trade and opens its form. */
    openModifyForm: async (order: object) => {
      const createdOrder = await sendFromOtherDevice('POST', 'orders', {
        instrument: 'EURUSD',
        direction: 'LONG',
        quantity: 0.1,
        ...order,
      });
      await pressButton(/^Portfolio/);
      // A price marks a pending order, which is listed under its own radio button. A market order
      // has become a trade and needs no extra navigation.
      if ('price' in order) {
        await pressButton('Open positions');
        fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
      }
      // The text of the row depends on the list and the price, for example "0.1 Lots @ 1.08000"
      // for the limit order below. Several elements may match, hence the first.
      fireEvent.press((await screen.findAllByText(/0\.1 Lots @ 1\.0(8000|8527)|^EUR\/USD 0\.1 Lots$/))[0]!);
      await pressButton('Modify');
      await screen.findByText('Risk Management');
      return createdOrder;
    },
  };
}

const limit = { orderType: 'LIMIT', fillType: 'RETURN', price: 1.08, takeProfit: 1.09, stopLoss: 1.07 };
const market = { orderType: 'MARKET', fillType: 'FOK', takeProfit: 1.2 };

test('waits for the service to calculate a take profit that was typed just before submitting', async () => {
  const { getChanges, control, forward, waitForTextToDisappear, openModifyForm, waitForText } = await openApp();
  control.fault({ path: '/api/subscriptions', kind: 'slow', ms: 2000 });
  await openModifyForm(limit);
  await type('Take Profit: Pips', '30');
  await pressButton('Modify');
  await waitForText('Confirm');
  await pressButton('Confirm');
  await waitForTextToDisappear('Risk Management');
  // 30 pips of 0.0001 above the price of 1.08 give 1.083. The stop loss wasn't touched and stays
  // at 1.07.
  expect(getChanges()).toMatchObject([{ price: 1.08, takeProfit: 1.083, stopLoss: 1.07 }]);

  fireEvent.press(await screen.findByText(/0\.1 Lots @ 1\.08000/));
  await pressButton('Modify');
  await screen.findByText('Risk Management');
  control.fault({ path: '/api/subscriptions', kind: 'mute', times: 20 });
  await type('Take Profit: Pips', '40');
  await pressButton('Modify');
  await forward(5000);
  await pressButton('Go back');
  await waitForTextToDisappear('Go back');
  expect(getFieldValue('Take Profit: Pips')).toBe('40');
  // Still the one change from the first submission, so the 40 pips were not sent.
  expect(getChanges()).toHaveLength(1);
});

test('keeps the form for modifying a trade open if the trade cannot be closed', async () => {
  const { control, sendFromOtherDevice, waitForTextToDisappear, openModifyForm, waitForText } = await openApp();
  await openModifyForm(market);
  // The order was created without pips, so a value here shows that the form has derived them from
  // the take profit price of 1.2.
  await waitFor(() => expect(getFieldValue('Take Profit: Pips')).toBeTruthy());
  control.fault({
    path: '*/trades/*',
    method: 'DELETE',
    kind: 'status',
    status: 400,
    body: { message: 'MARKET_CLOSED' },
  });
  fireEvent.press(await screen.findByTestId('closeTradeButton'));
  await screen.findByText('Market price');
  await pressButton('Close Trade');
  await waitForText('Market closed');
  await pressButton('Go back');
  await waitForTextToDisappear('Market closed');
  expect(getFieldValue('Take Profit: Price')).toBe('1.2');

  await type('Take Profit: Price', '1.3');
  const [trade] = await sendFromOtherDevice<{ id: string }[]>('GET', 'trades');
  await sendFromOtherDevice('PUT', `trades/${trade!.id}`, { takeProfit: 1.25, stopLoss: 1.05 });
  await waitForText(/changed somewhere else/);
  // The price typed here, 1.3, outlives the 1.25 from the other device, while the untouched stop
  // loss takes over 1.05.
  expect([getFieldValue('Take Profit: Price'), getFieldValue('Stop Loss: Price')]).toEqual(['1.3', '1.05']);
  await sendFromOtherDevice('DELETE', `trades/${trade!.id}`);
  await waitForText('This trade no longer exists');
});

test.each([
  [
    'Vintage',
    ['enableZelmoMilestone1', 'enableRestPendingOrders', 'enableRestOpenTradesTab', 'enableRestModifyOrderMargin'],
  ],
  ['Legacy', lists],
])('does not let the user submit an invalid price in the %s form for modifying an order', async (_, flags) => {
  const {
    getRequestBodies,
    getChanges,
    waitForTextToDisappear,
    openModifyForm,
    type: typeSlowly,
  } = await openApp(flags);
  const { id } = await openModifyForm(limit);
  await typeSlowly('Price', '');
  expect(screen.getByRole('button', { name: 'Modify' })).toBeDisabled();
  await typeSlowly('Price', '1.081');
  // A long order at 1.2 would lie above its own take profit of 1.09. Modify is pressed straight
  // after typing, so the press may come before the button is disabled.
  await typeSlowly('Price', '1.2', 0);
  await pressButton('Modify');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Modify' })).toBeDisabled());
  expect(screen.queryByText('Confirm')).toBeNull();
  await pressButton('Cancel order');
  await screen.findByText('Cancel order: 0.1 Lots');
  // The first press opened the confirmation; this one, on a button of the same name, confirms it.
  await pressButton('Cancel order');
  await waitForTextToDisappear('Risk Management');
  expect(getRequestBodies('DELETE', `*/orders/${id}`)).toEqual([
    { instrument: 'EURUSD', orderType: 'LIMIT', direction: 'LONG' },
  ]);
  expect(getChanges()).toEqual([]);
});
