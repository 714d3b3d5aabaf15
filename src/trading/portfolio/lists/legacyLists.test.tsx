import { FlashList } from '@shopify/flash-list';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTradingApp } from '../../../../test/openTradingApp';
import { openWithEuroPrice, press } from '../../../../test/openTicket';
import { otherDevice } from '../../../../test/otherDevice';
import { newestFirst } from '../pending-orders/LegacyPendingOrders';

type App = Awaited<ReturnType<typeof openTradingApp>>;
type Trade = { id: string; instrument: string; quantity: number };

/** The portfolio as it comes from the GraphQL service, turned to one of its lists. */
async function openPortfolio(list: string, options: Parameters<typeof openTradingApp>[0] = {}) {
  const app = await openTradingApp({ flags: ['enableZelmoMilestone1'], ...options });
  await press('Portfolio');
  if (list !== 'Open positions') {
    await press('Open positions');
    fireEvent.press(await screen.findByRole('radio', { name: list }));
  }
  return app;
}

const soon = ({ forward }: App, check: () => void) =>
  waitFor(async () => {
    await forward(100);
    check();
  });
const books = ({ control }: App, account = '7100001') =>
  control.books(account) as Record<'trades' | 'pendingOrders', Trade[]>;

test('orders stand by their number, not by its text', () => {
  expect(newestFirst([{ id: '9' }, { id: '100' }, { id: '10' }]).map(({ id }) => id)).toEqual(['100', '10', '9']);
});

test.each([
  ['Open positions', 403, /^Ticket 4/],
  ['Pending orders', 500, /^Ticket 4/],
  ['Activity', 403, /^Deal ID/],
  ['Order history', 403, /^Ticket 4/],
])('%s that are answered with %s say so and can be tried again', async (list, status, row) => {
  const app = await openTradingApp({ flags: ['enableZelmoMilestone1'] });
  await screen.findByTestId('EURUSD');
  app.control.fault({ path: '/api/graphql', kind: 'status', status, times: 999 });
  await press('Portfolio');
  if (list !== 'Open positions') {
    await press('Open positions');
    fireEvent.press(await screen.findByRole('radio', { name: list }));
  }
  // What may pass is asked for again a few times first.
  if (status === 500) await app.forward(12_000, 1000);
  await soon(app, () => expect(screen.getByText('This could not be loaded')).toBeOnTheScreen());
  expect(screen.queryByText('See instruments')).toBeNull();
  app.control.endFaults();
  await press('Try again');
  await soon(app, () => expect(screen.getAllByText(row).length).toBeGreaterThan(0));
});

test('a trade that opens elsewhere stands first, one that closes goes, and none is lost between the pages', async () => {
  const app = await openPortfolio('Open positions', { sandbox: { scene: 'open-positions' } });
  const { send } = await otherDevice(app, 'Practice USD');
  /** In their order, which rows that are used again for others don't keep on the page. */
  const rows = () =>
    screen
      .UNSAFE_getAllByType(FlashList<Trade>)
      .map(({ props }) => props.data ?? [])
      .find(([first]) => first?.id === 'top')
      ?.slice(1)
      .map(({ id }: Trade) => id);
  const held = () =>
    books(app)
      .trades.map(({ id }) => id)
      .reverse();
  const all = () =>
    soon(app, () => {
      const [first] = screen.getAllByText(/^Ticket 4/);
      fireEvent(first!, 'endReached');
      expect(rows()).toEqual(held());
    });
  await all();
  const { length } = held();
  const buy = () =>
    send('POST', 'orders', { instrument: 'EURUSD', orderType: 'MARKET', direction: 'LONG', quantity: 0.1 });
  await buy();
  await all();
  expect(rows()).toHaveLength(length + 1);
  const { id, instrument, quantity } = books(app).trades.at(-8)!;
  await send('DELETE', `trades/${id}`, { instrument, quantity, fillType: 'FOK' });
  await all();
  expect(rows()).toHaveLength(length);

  // One that could not be read isn't passed over when the next one is.
  app.control.fault({ path: '/api/graphql', kind: 'status', status: 403, times: 999 });
  await buy();
  await app.forward(1000);
  app.control.endFaults();
  await buy();
  await all();
  expect(rows()).toHaveLength(length + 2);
});

test('a trade closes from its row and an order is taken back, though the socket is silent', async () => {
  const app = await openPortfolio('Open positions');
  const [trade] = books(app).trades.slice(-1);
  await screen.findByText(`Ticket ${trade!.id}`);
  app.control.fault({ path: '/api/subscriptions', kind: 'mute' });
  fireEvent.press(screen.getByText(`Ticket ${trade!.id}`));
  fireEvent.press(await screen.findByTestId('closeTradeButton'));
  await screen.findByText('Market price');
  await press('Close Trade');
  await soon(app, () => expect(screen.queryByText(`Ticket ${trade!.id}`)).toBeNull());
  expect(books(app).trades.map(({ id }) => id)).not.toContain(trade!.id);

  await press('Open positions');
  fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
  const order = books(app).pendingOrders[1]!;
  fireEvent.press(await screen.findByText(`Ticket ${order.id}`));
  await press('Cancel order');
  await screen.findByText("Don't Cancel");
  fireEvent.press((await screen.findAllByText('Cancel order')).at(-1)!);
  await soon(app, () => expect(screen.queryByText(`Ticket ${order.id}`)).toBeNull());
  expect(books(app).pendingOrders.map(({ id }) => id)).not.toContain(order.id);
});

test('after an order without an answer nothing more is sent before the list, too, has been read', async () => {
  const flags = ['enableZelmo', 'enableZelmoMilestone1', 'enableRestOrderTicketMargin'];
  const app = await openWithEuroPrice({ flags });
  await press('Portfolio');
  await press('Open positions');
  fireEvent.press(await screen.findByRole('radio', { name: 'Pending orders' }));
  await screen.findAllByText(/^Ticket 4/);
  await press('Instruments');
  fireEvent.press(await screen.findByText('EUR/USD'));

  app.control.fault({ path: '/api/subscriptions', kind: 'mute' });
  app.control.fault({ path: '/api/gateway/*/orders', method: 'POST', kind: 'lose' });
  app.control.fault({ path: '/api/graphql', kind: 'status', status: 503, times: 999 });
  await press('BUY 1.0853');
  fireEvent.press(await screen.findByRole('radio', { name: 'Limit' }));
  await app.type('Volume', '0.01');
  await app.type('Price', '1.07');
  await press(/^BUY/);
  await press('Confirm');
  await app.shows('The outcome is not known yet');
  await press('Go back');
  await app.gone('The outcome is not known yet');
  await app.forward(5000);
  await press(/^BUY/);
  await screen.findByText(/Until then nothing more can be sent/);

  app.control.endFaults();
  await app.shows(/Your portfolio has been read again/);
  const { id } = books(app, app.accountId).pendingOrders.at(-1)!;
  expect(screen.getAllByText(`Ticket ${id}`, { includeHiddenElements: true })).toHaveLength(1);
  expect(app.orders()).toHaveLength(1);
});
