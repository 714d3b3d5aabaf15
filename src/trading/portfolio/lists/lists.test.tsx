import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type PortfolioViewKey, navigationStore$ } from '../../data/navigation/navigationStore';
import { openTradingApp } from '../../../../test/openTradingApp';
import { otherDevice } from '../../../../test/otherDevice';

type App = Awaited<ReturnType<typeof openTradingApp>>;
type Options = Parameters<typeof openTradingApp>[0] & {
  /** Happens before the list is read. */
  before?: (app: App) => void;
};

const press = async (text: string) => fireEvent.press((await screen.findAllByText(text)).at(-1)!);

/** The portfolio, turned to one of its lists. */
async function openPortfolio(selectedPortfolio: PortfolioViewKey, { before, ...options }: Options = {}) {
  navigationStore$.setState({ selectedPortfolio });
  const app = await openTradingApp(options);
  const tab = await screen.findByText('Portfolio');
  before?.(app);
  fireEvent.press(tab);
  return app;
}

const books = ({ control }: App, account: string) =>
  control.books(account) as { trades: { id: string }[]; pendingOrders: { id: string; instrument: string }[] };

test("an instrument's trades make one card, which shows what they would bring together", async () => {
  const account = 'Practice EUR';
  const app = await openPortfolio('open_positions', { account });
  const { control, forward } = app;
  const { send } = await otherDevice(app, account);
  const hold = (bid: number, offer = bid) =>
    control.prices({ hold: [{ instrument: 'AUDUSD', bid, offer, conversion: 0.9 }] });
  const trade = (direction: string, quantity: number) =>
    send('POST', 'orders', { instrument: 'AUDUSD', orderType: 'MARKET', direction, quantity, fillType: 'FOK' });
  hold(1.1);
  await trade('LONG', 0.1);
  hold(1.105);
  await trade('SHORT', 0.2);
  hold(1.101, 1.1012);
  await waitFor(async () => {
    await forward(100);
    expect(screen.getByText(/0\.2 Lots @ 1\.10500/)).toBeOnTheScreen();
  });

  fireEvent.press(screen.getByRole('switch', { name: 'Group by instrument' }));
  expect(await screen.findByLabelText('2 open positions')).toBeOnTheScreen();
  await waitFor(async () => {
    await forward(500);
    expect(screen.getByText('+77.40')).toBeOnTheScreen();
  });
});

test('a trade closes from its row, and the user stays at the list', async () => {
  const app = await openPortfolio('open_positions', { sandbox: { scene: 'open-positions' } });
  const { accountId } = await otherDevice(app, 'Practice USD');
  const last = books(app, accountId).trades.at(-1)!;
  fireEvent.press((await screen.findAllByText(/Lots? @/))[0]!);
  fireEvent.press(await screen.findByTestId('closeTradeButton'));
  await screen.findByText('Market price');
  await press('Close Trade');
  await waitFor(async () => {
    await app.forward(100);
    expect(books(app, accountId).trades).toHaveLength(44);
    expect(screen.queryByText('Market price')).toBeNull();
  });
  expect(books(app, accountId).trades.map(({ id }) => id)).not.toContain(last.id);
  expect(screen.getByRole('switch', { name: 'Group by instrument' })).toBeOnTheScreen();
});

test('an order is taken back by its own id', async () => {
  const app = await openPortfolio('pending_orders');
  const { accountId } = await otherDevice(app, 'Practice USD');
  const order = books(app, accountId).pendingOrders.find(({ instrument }) => instrument === 'USDJPY')!;
  fireEvent.press(await screen.findByText('USD/JPY'));
  await press('Cancel order');
  await screen.findByText("Don't Cancel");
  await press('Cancel order');
  await waitFor(async () => {
    await app.forward(100);
    expect(screen.queryByText('USD/JPY')).toBeNull();
  });
  const deleted = app.control.calls('*/orders/*').filter(({ method }) => method === 'DELETE');
  expect(deleted).toMatchObject([{ path: expect.stringContaining(`/orders/${order.id}`) }]);
});

test.each<[PortfolioViewKey, string, RegExp]>([
  ['open_positions', 'trades', /Lots? @/],
  ['pending_orders', 'orders', /Lots? @/],
  ['closed_positions', 'transactions', /^Trade Closed/],
  ['activity', 'transactions', /^Deal ID/],
  ['orders_history', 'orders', /^Limit order/i],
])('%s that could not be loaded say so and can be tried again', async (list, path, row) => {
  const { control } = await openPortfolio(list, {
    before: (app) =>
      app.control.fault({ path: `/api/gateway/*/${path}`, method: 'GET', kind: 'status', status: 403, times: 9 }),
  });
  await screen.findByText('This could not be loaded');
  control.endFaults();
  await press('Try again');
  expect((await screen.findAllByText(row)).length).toBeGreaterThan(0);
});

test('a filter that leaves nothing says so and can be taken away', async () => {
  await openPortfolio('open_positions');
  await screen.findAllByText(/Lots? @/);
  fireEvent.press(screen.getByLabelText('Sorting'));
  await press('BTC/USD');
  await press('Sell');
  await press('Apply');
  await screen.findByText('Nothing matches your filter');
  await press('Reset');
  expect((await screen.findAllByText(/Lots? @/)).length).toBeGreaterThan(1);
});
