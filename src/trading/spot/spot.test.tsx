/*
 * Exercises spot trading through the user interface: orders, pending orders, risk management,
 * order history and account restrictions. Each test opens an account against a simulated service,
 * acts as the user would, and then checks both the visible texts and the requests or books on the
 * service's side. Faults and balances are set through the app's control object, and actions from
 * another device prepare orders and holdings. Several tests run once per data source, chosen by
 * flags. The expected amounts build on a Solana price of 150 USD and a fee of 0.25%.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { findFooterButton, openSpotAccount, spotDataSources } from '../../../test/openSpotAccount';
import { openAppWithFixedPrice, pressButton } from '../../../test/openTicket';

// The device remembers which panels the user has expanded.
beforeEach(() => AsyncStorage.clear());

test.each<[string, string, number, number, string, string, string[] | undefined]>([
  ['Practice Crypto', 'USD', 300, 1, 'USD 300.75', 'USD 0.75', undefined],
  ['Practice Crypto EUR', 'EUR', 276, 0.92, 'EUR 276.69', 'EUR 0.69', undefined],
  ['Practice Crypto', 'USD', 300, 1, 'USD 300.75', 'USD 0.75', []],
])(
  'buys coins for the entered amount plus a fee (account "%s", %s %d)',
  async (account, currency, cash, conversion, total, fee, flags) => {
    const app = await openSpotAccount({ account, conversion, flags });
    const { balance } = app.getBooks().summary;
    await app.openTicket();
    fireEvent.press(await screen.findByRole('radio', { name: 'Limit' }));
    // This limit price must not carry over to the quick order. Half of the cash is worth 1 coin at
    // the market price of 150, but would be 1.5 coins at 100.
    await app.type('Price', '100');
    fireEvent.press(await screen.findByRole('radio', { name: 'Quick' }));
    await app.type(currency, String(cash / 2));
    await app.waitForFieldValue('Solana', '1');
    // Pressing the button before the values have been updated still orders the latest amount.
    fireEvent.changeText(screen.getByLabelText(currency), String(cash));
    fireEvent.press(await findFooterButton(/^buy$/i));
    await app.waitForText(total);
    await app.waitForText(fee);
    await pressButton('Confirm');
    await app.waitForText('2');
    // The quantity has to be 2, from the full amount, and not the 1 that was calculated before the
    // last change. The body also has no price, although one was typed for the limit order.
    expect(app.getOrderRequests()).toEqual([
      {
        instrument: 'SOLUSD',
        orderType: 'MARKET',
        quantity: 2,
        direction: 'LONG',
        fillType: 'IOC',
        executionMode: 'EXCHANGE',
      },
    ]);
    // Cuts off the currency code and the space, so "USD 300.75" becomes 300.75. The balance has to
    // drop by the total including the fee.
    expect(app.getBooks().summary.balance).toBeCloseTo(balance - Number(total.slice(4)), 2);
  },
);

test('keeps the entered number of coins if an order is rejected', async () => {
  const app = await openSpotAccount();
  // Too little for 50 coins, which cost 7500 plus a fee of 18.75. The market order can still be
  // confirmed and is turned down afterwards, whereas the limit order below is already blocked in
  // the form.
  app.control.balance({ account: app.accountId, balance: 7000 });
  await app.openTicket();
  await app.type('Solana', '50');
  fireEvent.press(await findFooterButton(/^buy$/i));
  await pressButton('Confirm');
  await app.waitForText(/equity|funds|cash/i);
  await pressButton('Go back');
  await app.waitForFieldValue('Solana', '50');

  fireEvent.press(await screen.findByRole('radio', { name: 'Limit' }));
  await app.type('Price', '150');
  fireEvent(await screen.findByLabelText('USD'), 'focus');
  await app.waitForText(/7,518\.75/);
  expect(await findFooterButton(/^buy$/i)).toBeDisabled();

  // Switching to a stop order must not make the button available either.
  fireEvent.press(await screen.findByRole('radio', { name: 'Stop' }));
  expect(await findFooterButton(/stop/i)).toBeDisabled();
});

test('cancels only the selected order in a long list of pending orders', async () => {
  const app = await openSpotAccount({ account: 'Live Crypto' });
  // An order near the end of the list, so its row has to be found among many others and a mix-up
  // with the first or last one would show.
  const third = app.getBooks().pendingOrders.at(-3)!;
  await app.openList('Pending orders');
  fireEvent.press(await screen.findByText(`Ticket: ${third.id}`));
  fireEvent.press(await screen.findByTestId('cancelPendingOrderButton'));
  await app.waitForTextToDisappear(`Ticket: ${third.id}`);
  expect(app.getBooks().pendingOrders).toHaveLength(44);
  // Checks the requests as well as the books: exactly one deletion may have been sent, and its
  // path has to end with the ID of the selected order.
  const deleted = app.control.calls('*/orders/*').filter(({ method }) => method === 'DELETE');
  expect(deleted.map(({ path }) => path)).toEqual([expect.stringMatching(`/${third.id}$`)]);
});

test.each(spotDataSources)(
  'lets the user raise the price of a pending order with the cash that it already reserves (%s)',
  async (_, flags) => {
    const app = await openSpotAccount({ flags });
    // Removes the existing orders, so that they reserve no cash and the new order is the only one
    // in the list.
    for (const { id } of app.getBooks().pendingOrders) await app.sendFromOtherDevice('DELETE', `orders/${id}`, {});
    // Enough for the order at 140, which reserves 840 plus 2.10. At 150 it needs 902.25, just
    // above the balance. At 145 it needs about 872.18, which is only possible if the 842.10
    // already reserved isn't counted a second time.
    app.control.balance({ account: app.accountId, balance: 900 });
    const order = { instrument: 'SOLUSD', orderType: 'LIMIT', direction: 'LONG', quantity: 6, price: 140 };
    await app.sendFromOtherDevice('POST', 'orders', order);
    await app.openList('Pending orders');
    fireEvent.press(await screen.findByText(/^6\.0+ Sol/i));
    fireEvent.press(await screen.findByTestId('modifyPendingOrderButton'));
    await app.type('Price', '150');
    // An empty list of flags is truthy as well, so only the case with undefined flags takes the
    // other branch, where the form itself blocks the price.
    if (flags) {
      // The service doesn't consider what this order already reserves.
      fireEvent.press(await findFooterButton(/^modify$/i));
      await pressButton('Confirm');
      await app.waitForText(/equity|funds|cash/i);
      await pressButton('Go back');
      await app.waitForFieldValue('Price', '150.00');
    } else {
      await app.waitForText(/902\.25 USD/);
      expect(await findFooterButton(/^modify$/i)).toBeDisabled();
    }

    await app.type('Price', '145');
    fireEvent.press(await findFooterButton(/^modify$/i));
    // The exact amount is 870 + 2.175 = 872.175, so both ways of rounding to cents are accepted.
    await app.waitForText(/^872\.1[78] USD will be reserved/);
    await pressButton('Confirm');
    await app.waitForText(/^Buy 6 Solana Limit - /);
    // Only the last request counts, because one of the cases has already confirmed a price of 150.
    // The quantity isn't part of the body.
    expect(app.getRequestBodies('PUT', '/api/gateway/*/orders/*').at(-1)).toEqual({
      instrument: 'SOLUSD',
      orderType: 'LIMIT',
      direction: 'LONG',
      price: 145,
    });
  },
);

test('does not change a pending buy order into a sell order when the user presses the sell price', async () => {
  const app = await openSpotAccount({ flags: [] });
  // With coins in the account, a sell order would have something to sell, so a lack of holdings
  // can't hide a changed direction.
  await app.buyOnOtherDevice(2);
  for (const { id } of app.getBooks().pendingOrders) await app.sendFromOtherDevice('DELETE', `orders/${id}`, {});
  const order = { instrument: 'SOLUSD', orderType: 'LIMIT', direction: 'LONG', quantity: 1, price: 140 };
  await app.sendFromOtherDevice('POST', 'orders', order);
  await app.openList('Pending orders');
  fireEvent.press(await screen.findByText(/^1\.0+ Sol/i));
  fireEvent.press(await screen.findByTestId('modifyPendingOrderButton'));
  await app.waitForFieldValue('Price', '140.00');
  fireEvent.press(screen.getAllByTestId('SELL-BUTTON').at(-1)!);
  await app.type('Price', '145');
  fireEvent.press(await findFooterButton(/^modify$/i));
  // The reserved amount in USD shows that the order is still a purchase, as a sale reserves coins.
  // The price of 145 plus the fee gives about 145.36.
  await app.waitForText(/^145\.\d\d USD will be reserved/);
});

test.each(spotDataSources)('shows the profit currency of a coin (%s)', async (_, flags) => {
  const app = await openSpotAccount({ flags });
  await app.openTicket();
  await pressButton('Information');
  expect(await screen.findByTestId(/^item-value.*profit currency/)).toHaveTextContent('USD');
});

test('saves the take profit and stop loss for coins that the user owns', async () => {
  const app = await openSpotAccount();
  // The 2 coins are bought at 150, which the profit and loss amounts below rely on.
  await app.buyOnOtherDevice(2);
  await app.openList('Holdings');
  await app.openLevels(/^Solana/);
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Take Profit' }));
  await app.type('Take Profit: Price', '150');
  // A take profit at the purchase price would bring no profit, so it can't be saved.
  expect(await findFooterButton(/^save changes$/i)).toBeDisabled();
  await app.type('Take Profit: Price', '160');
  // The gain is 10 USD per coin, times 2 coins.
  expect(screen.getByLabelText('Take Profit: USD')).toHaveDisplayValue('20.00');
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Stop Loss' }));
  // A loss of 10 USD on 2 coins is 5 per coin, which puts the stop loss at 145 in the request
  // below.
  await app.type('Stop Loss: USD', '-10');
  // There is no confirmation, so a price that is only half typed must not be sent while the form is being checked.
  app.control.fault({ path: '/api/gateway/*/trades/*', method: 'GET', kind: 'hang', times: 9 });
  fireEvent.press(await findFooterButton(/^save changes$/i));
  await app.type('Take Profit: Price', '1600', 2000);
  await app.type('Take Profit: Price', '160');
  // The first press must not have sent anything while its check was hanging, neither 160 nor the
  // 1600 typed in between.
  expect(app.getRequestBodies('PUT', '/api/gateway/*/trades/*')).toEqual([]);
  app.control.endFaults();
  fireEvent.press(await findFooterButton(/^save changes$/i));
  await app.waitForText('Risk management saved');
  // Comparing the whole list also proves that the first press isn't sent late, once the fault has
  // ended.
  expect(app.getRequestBodies('PUT', '/api/gateway/*/trades/*')).toEqual([
    { takeProfit: 160, stopLoss: 145, instrument: 'SOLUSD' },
  ]);

  await app.openLevels(/^Ethereum/);
  fireEvent.press(await findFooterButton(/pending orders$/i));
  await app.waitForText(/^1\.0+ ETHUSD/);
});

test('saves the stop loss price that the service calculates from an entered loss', async () => {
  const app = await openSpotAccount({ flags: [] });
  await app.buyOnOtherDevice(2);
  await app.openList('Holdings');
  await app.openLevels(/^Solana/);
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Stop Loss' }));
  // The loss is entered without a sign here and still leads to a price below the purchase: 150 -
  // 10 / 2 = 145.
  await app.type('Stop Loss: USD', '10');
  await app.waitForFieldValue('Stop Loss: Price', '145');
  fireEvent.press(await findFooterButton(/^save changes$/i));
  await app.waitForText('Risk management saved');
  // The take profit was never switched on and is sent as 0.
  expect(app.getRequestBodies('PUT', '/api/gateway/*/trades/*')).toEqual([
    { takeProfit: 0, stopLoss: 145, instrument: 'SOLUSD' },
  ]);
});

test('allows selling but not buying coins while the account is restricted to closing positions', async () => {
  const app = await openSpotAccount({ flags: [] });
  app.control.restrictions({ account: app.accountId, types: ['CLOSEONLY'] });
  await app.openList('Holdings');
  fireEvent.press(await screen.findByRole('button', { name: /^Bitcoin/ }));
  // The restriction disables buying up front, while the sale below has to go through up to its
  // confirmation.
  expect(await screen.findByTestId('buyButton')).toBeDisabled();
  fireEvent.press(await screen.findByTestId('sellButton'));
  await app.type('Bitcoin', '0.1');
  fireEvent.press(await findFooterButton(/^sell$/i));
  await pressButton('Confirm');
  await app.waitForText('0.15');
});

test('lets users with a disabled account contact support and send feedback', async () => {
  // The mock keeps the test from opening a real link and records the address for the check at the
  // end.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const app = await openAppWithFixedPrice({ account: 'Practice Crypto, disabled', sandbox: { scene: 'spot-desk' } });
  fireEvent.press(await screen.findByText('contact customer service'));
  await app.waitForText('support@torvek.example');
  await pressButton('Close');
  await app.waitForTextToDisappear('support@torvek.example');
  fireEvent.press(await screen.findByText('Send feedback'));
  expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/\?UI=4_\d+&S=qn-ios&d=[A-Z]+$/));
});

test('shows each partial fill of an order in the order history', async () => {
  const app = await openSpotAccount();
  // Only the transactions fail, so the order itself can load but its fills can't. The fault is
  // repeated so that further attempts fail as well.
  app.control.fault({ path: '/api/gateway/*/transactions', method: 'GET', kind: 'status', status: 403, times: 9 });
  await app.openList('Order history');
  fireEvent.press(await screen.findByRole('button', { name: /^300\.0+ Aave/ }));
  await app.waitForText('This could not be loaded');
  // Without fills there must be no fee at all, rather than a total that looks like a real one.
  expect(screen.queryByText(/^Fee: /)).toBeNull();
  app.control.endFaults();
  await pressButton('Try again');
  await app.waitForText(/\(5\/5\)/);
  // The five fills add up to 250 of the 300 coins.
  expect(screen.getByText(/^Remaining Amount: 50\.0/)).toBeOnTheScreen();
});

test('does not save a take profit if the service does not respond', async () => {
  const app = await openSpotAccount({ flags: [] });
  await app.openList('Holdings');
  await app.openLevels(/^Bitcoin/);
  const save = await screen.findByRole('button', { name: /^save changes$/i });
  // The subscription stays silent instead of returning an error, so the app has to give up by
  // itself after waiting.
  app.control.fault({ path: '/api/subscriptions', kind: 'mute', times: 9 });
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Take Profit' }));
  await app.type('Take Profit: USD', '100');
  fireEvent.press(save);
  await app.forward(6000, 500);
  await app.waitForText('Go back');
  // The failure has to happen before anything is saved, so no update may have reached the service.
  expect(app.getRequestBodies('PUT', '/api/gateway/*/trades/*')).toEqual([]);
});
