/*
 * Tests the portfolio lists that read from the GraphQL service, with the whole app running against
 * a sandbox server. The tests make changes through the app or a second connected device, let the
 * test clock run, and compare the screen with the account books kept by the sandbox. Faults on the
 * GraphQL, subscription and order paths show how the lists recover when loading, pushed updates or
 * a response fail. A fault stays in place until it is used up or `endFaults` is called, so its
 * position relative to the button presses matters.
 */
import { FlashList } from '@shopify/flash-list';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTradingApp } from '../../../../test/openTradingApp';
import { openAppWithFixedPrice, pressButton } from '../../../../test/openTicket';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { sortNewestFirst } from '../pending-orders/LegacyPendingOrders';

type App = Awaited<ReturnType<typeof openTradingApp>>;
type Trade = { id: string; instrument: string; quantity: number };

/** Opens a portfolio list with data from the GraphQL service. */
async function openLegacyPortfolio(list: string, options: Parameters<typeof openTradingApp>[0] = {}) {
  const app = await openTradingApp({ flags: ['enableZelmoMilestone1'], ...options });
  await pressButton('Portfolio');
  // The portfolio opens on the open positions, so only the other lists have to be chosen in the
  // selector.
  if (list !== 'Open positions') {
    await pressButton('Open positions');
    fireEvent.press(await screen.findByRole('radio', { name: list }));
  }
  return app;
}

const advanceUntil = ({ forward }: App, check: () => void) =>
  waitFor(async () => {
    // The clock moves before each check, so timers and polling in the app get a chance to run
    // between attempts.
    await forward(100);
    check();
  });
const getAccountBooks = ({ control }: App, account = '7100001') =>
  control.books(account) as Record<'trades' | 'pendingOrders', Trade[]>;

test('sorts orders by numeric ID, highest first', () => {
  // Compared as text, "9" would come before "100".
  expect(sortNewestFirst([{ id: '9' }, { id: '100' }, { id: '10' }]).map(({ id }) => id)).toEqual(['100', '10', '9']);
});

test.each([
  ['Open positions', 403, /^Ticket 4/],
  ['Pending orders', 500, /^Ticket 4/],
  ['Activity', 403, /^Deal ID/],
  ['Order history', 403, /^Ticket 4/],
])('offers to retry if a portfolio list cannot be loaded (%s, status %s)', async (list, status, row) => {
  // The helper above isn't used here, because the fault has to be set after the app has started
  // but before the portfolio requests its data.
  const app = await openTradingApp({ flags: ['enableZelmoMilestone1'] });
  await screen.findByTestId('EURUSD');
  app.control.fault({ path: '/api/graphql', kind: 'status', status, times: 999 });
  await pressButton('Portfolio');
  if (list !== 'Open positions') {
    await pressButton('Open positions');
    fireEvent.press(await screen.findByRole('radio', { name: list }));
  }
  // Server errors are retried a few times before the app shows an error.
  if (status === 500) await app.forward(12_000, 1000);
  await advanceUntil(app, () => expect(screen.getByText('This could not be loaded')).toBeOnTheScreen());
  // A failed load must not look like an empty portfolio, whose message has this button.
  expect(screen.queryByText('See instruments')).toBeNull();
  app.control.endFaults();
  await pressButton('Try again');
  await advanceUntil(app, () => expect(screen.getAllByText(row).length).toBeGreaterThan(0));
});

test('keeps the list of trades up to date when trades are opened and closed on another device', async () => {
  const app = await openLegacyPortfolio('Open positions', { sandbox: { scene: 'open-positions' } });
  const { send } = await connectOtherDevice(app, 'Practice USD');
  /** Returns the IDs in list order. The rendered rows may be in a different order, because the list recycles them. */
  const getRowIds = () =>
    screen
      .UNSAFE_getAllByType(FlashList<Trade>)
      .map(({ props }) => props.data ?? [])
      .find(([first]) => first?.id === 'top')
      ?.slice(1)
      .map(({ id }: Trade) => id);
  // The books hold the newest trade last, whereas the list shows it first.
  const getTradeIds = () =>
    getAccountBooks(app)
      .trades.map(({ id }) => id)
      .reverse();
  const expectAllTrades = () =>
    advanceUntil(app, () => {
      const [first] = screen.getAllByText(/^Ticket 4/);
      // The event travels up from the row's text to the list's `onEndReached`. Every attempt asks
      // for a further page, until the rows match the books.
      fireEvent(first!, 'endReached');
      expect(getRowIds()).toEqual(getTradeIds());
    });
  await expectAllTrades();
  const { length } = getTradeIds();
  const openTradeOnOtherDevice = () =>
    send('POST', 'orders', { instrument: 'EURUSD', orderType: 'MARKET', direction: 'LONG', quantity: 0.1 });
  await openTradeOnOtherDevice();
  await expectAllTrades();
  expect(getRowIds()).toHaveLength(length + 1);
  // Eighth from the end in the books, so the eighth row of the list. Closing its full quantity
  // removes the row and brings the count back to `length`.
  const { id, instrument, quantity } = getAccountBooks(app).trades.at(-8)!;
  await send('DELETE', `trades/${id}`, { instrument, quantity, fillType: 'FOK' });
  await expectAllTrades();
  expect(getRowIds()).toHaveLength(length);

  // A trade that could not be loaded is added when the next trade is loaded.
  app.control.fault({ path: '/api/graphql', kind: 'status', status: 403, times: 999 });
  await openTradeOnOtherDevice();
  // Lets the app react to the new trade while requests still fail; otherwise the trade might
  // simply load once the fault ends.
  await app.forward(1000);
  app.control.endFaults();
  await openTradeOnOtherDevice();
  await expectAllTrades();
  // Counts the trade opened during the fault as well as the one opened after it.
  expect(getRowIds()).toHaveLength(length + 2);
});

test('removes a closed trade from the list even if the server sends no update', async () => {
  const app = await openLegacyPortfolio('Open positions');
  const [trade] = getAccountBooks(app).trades.slice(-1);
  await screen.findByText(`Ticket ${trade!.id}`);
  // Muted only after the trade is on screen. From here on, the row can't disappear because of a
  // pushed update; the app has to act on its own request.
  app.control.fault({ path: '/api/subscriptions', kind: 'mute' });
  fireEvent.press(screen.getByText(`Ticket ${trade!.id}`));
  fireEvent.press(await screen.findByTestId('closeTradeButton'));
  await screen.findByText('Market price');
  await pressButton('Close Trade');
  await advanceUntil(app, () => expect(screen.queryByText(`Ticket ${trade!.id}`)).toBeNull());
  expect(getAccountBooks(app).trades.map(({ id }) => id)).not.toContain(trade!.id);

  // Repeats the check for a pending order, with the subscription still muted.
  await pressButton('Open positions');
  fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
  const order = getAccountBooks(app).pendingOrders[1]!;
  fireEvent.press(await screen.findByText(`Ticket ${order.id}`));
  await pressButton('Cancel order');
  await screen.findByText("Don't Cancel");
  // The row's button and the dialog's confirmation share this label; the last match is the one in
  // the dialog.
  fireEvent.press((await screen.findAllByText('Cancel order')).at(-1)!);
  await advanceUntil(app, () => expect(screen.queryByText(`Ticket ${order.id}`)).toBeNull());
  expect(getAccountBooks(app).pendingOrders.map(({ id }) => id)).not.toContain(order.id);
});

test('blocks new orders after a lost response until the pending orders have been reloaded', async () => {
  const flags = ['enableZelmo', 'enableZelmoMilestone1', 'enableRestOrderTicketMargin'];
  const app = await openAppWithFixedPrice({ flags });
  await pressButton('Portfolio');
  await pressButton('Open positions');
  fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
  // The pending orders must be loaded once before the faults begin, so that there is a list to
  // bring up to date.
  await screen.findAllByText(/^Ticket 4/);
  await pressButton('Instruments');
  fireEvent.press(await screen.findByText('EUR/USD'));

  app.control.fault({ path: '/api/subscriptions', kind: 'mute' });
  // The order reaches the books, but the app gets no answer. With the subscription muted and
  // GraphQL failing too, it can't find out what happened to the order.
  app.control.fault({ path: '/api/gateway/*/orders', method: 'POST', kind: 'lose' });
  app.control.fault({ path: '/api/graphql', kind: 'status', status: 503, times: 999 });
  await pressButton('BUY 1.0853');
  fireEvent.press(await screen.findByRole('radio', { name: 'Limit' }));
  await app.type('Volume', '0.01');
  await app.type('Price', '1.07');
  await pressButton(/^BUY/);
  await pressButton('Confirm');
  await app.waitForText('The outcome is not known yet');
  await pressButton('Go back');
  await app.waitForTextToDisappear('The outcome is not known yet');
  await app.forward(5000);
  // Tries a second order while the outcome of the first is still open; the app has to refuse it
  // with a message.
  await pressButton(/^BUY/);
  await screen.findByText(/You can't send anything else until that is done/);

  app.control.endFaults();
  await app.waitForText(/Your portfolio has been refreshed/);
  const { id } = getAccountBooks(app, app.accountId).pendingOrders.at(-1)!;
  // The list lies behind the ticket screen, so hidden elements are included. Exactly one match
  // also rules out a duplicate row.
  await waitFor(() => expect(screen.getAllByText(`Ticket ${id}`, { includeHiddenElements: true })).toHaveLength(1));
  // The second attempt was stopped in the app and didn't become a request.
  expect(app.getOrderRequests()).toHaveLength(1);
});
