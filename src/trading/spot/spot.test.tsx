import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openWithEuroPrice, press } from '../../../test/openTicket';

// What one customer has unfolded stays so on his device only.
beforeEach(() => AsyncStorage.clear());

type Options = Parameters<typeof openWithEuroPrice>[0];

/** A spot account on which Solana costs 149.50 and 150.00. */
async function openCoins({
  account = 'Practice Crypto',
  conversion = 1,
  flags,
  ...options
}: Options & { conversion?: number } = {}) {
  const app = await openWithEuroPrice({
    account,
    sandbox: { scene: 'spot-desk' },
    ...options,
    // The usual ones stand only where none are named.
    ...(flags && { flags }),
  });
  const { control, accountId, elsewhere } = app;
  control.prices({ hold: [{ instrument: 'SOLUSD', bid: 149.5, offer: 150, conversion }] });
  await screen.findByTestId('SOLUSD');
  type Row = { id: string; instrument: string; quantity: number; direction: string; price: number };
  return {
    ...app,
    books: () => control.books(accountId) as { summary: { balance: number }; trades: Row[]; pendingOrders: Row[] },
    buyElsewhere: (quantity: number) =>
      elsewhere('POST', 'orders', { instrument: 'SOLUSD', orderType: 'MARKET', direction: 'LONG', quantity }),
    openTicket: async () => {
      fireEvent.press(await within(await screen.findByTestId('SOLUSD')).findByTestId('BUY-BUTTON'));
      await screen.findByLabelText('Solana');
    },
    openList: async (name: string) => {
      await press('Portfolio');
      fireEvent.press(await screen.findByText(name));
    },
  };
}

/** Prices and what follows from them come after a moment. */
const holds = ({ forward }: Pick<Awaited<ReturnType<typeof openCoins>>, 'forward'>, label: string, value: string) =>
  waitFor(async () => {
    await forward(100);
    expect(screen.getAllByLabelText(label).at(-1)).toHaveDisplayValue(value);
  });

/** Each screen reads the gateway with the usual flags, and the GraphQL service without any. */
const sources: [name: string, flags: string[] | undefined][] = [
  ['gateway', undefined],
  ['GraphQL service', []],
];

const foot = async (name: RegExp) => (await screen.findAllByRole('button', { name })).at(-1)!;

test.each<[string, string, number, number, string, string, string[] | undefined]>([
  ['Practice Crypto', 'USD', 300, 1, 'USD 300.75', 'USD 0.75', undefined],
  ['Practice Crypto EUR', 'EUR', 276, 0.92, 'EUR 276.69', 'EUR 0.69', undefined],
  ['Practice Crypto', 'USD', 300, 1, 'USD 300.75', 'USD 0.75', []],
])('%s buys coins for %s %d', async (account, currency, cash, conversion, total, fee, flags) => {
  const app = await openCoins({ account, conversion, flags });
  const { balance } = app.books().summary;
  await app.openTicket();
  await app.type(currency, String(cash));
  await holds(app, 'Solana', '2');
  fireEvent.press(await foot(/^buy$/i));
  await app.shows(total);
  await app.shows(fee);
  await press('Confirm');
  await app.shows(/^2\.00000000/);
  expect(app.orders()).toEqual([
    {
      instrument: 'SOLUSD',
      orderType: 'MARKET',
      quantity: 2,
      direction: 'LONG',
      fillType: 'IOC',
      executionMode: 'EXCHANGE',
    },
  ]);
  expect(app.books().summary.balance).toBeCloseTo(balance - Number(total.slice(4)), 2);
});

test('a refused order says why in its own words, and the form stays as it was', async () => {
  const app = await openCoins();
  app.control.balance({ account: app.accountId, balance: 7000 });
  await app.openTicket();
  await app.type('Solana', '50');
  fireEvent.press(await foot(/^buy$/i));
  await press('Confirm');
  await app.shows(/equity|funds|cash/i);
  await press('Go back');
  await holds(app, 'Solana', '50');

  fireEvent.press(await screen.findByRole('radio', { name: 'Limit' }));
  await app.type('Price', '150');
  fireEvent(await screen.findByLabelText('USD'), 'focus');
  await app.shows(/7,518\.75/);
  expect(await foot(/^buy$/i)).toBeDisabled();

  fireEvent.press(await screen.findByRole('radio', { name: 'Stop' }));
  expect(await foot(/stop/i)).toBeDisabled();
});

test('the third of many pending orders is taken back by its own id, with two presses', async () => {
  const app = await openCoins({ account: 'Live Crypto' });
  const third = app.books().pendingOrders.at(-3)!;
  await app.openList('Pending orders');
  fireEvent.press(await screen.findByText(`Ticket: ${third.id}`));
  fireEvent.press(await screen.findByTestId('cancelPendingOrderButton'));
  await app.gone(`Ticket: ${third.id}`);
  expect(app.books().pendingOrders).toHaveLength(44);
  const deleted = app.control.calls('*/orders/*').filter(({ method }) => method === 'DELETE');
  expect(deleted.map(({ path }) => path)).toEqual([expect.stringMatching(`/${third.id}$`)]);
});

test.each(sources)(
  'over the %s a pending order gets another price with the cash that it holds back',
  async (_, flags) => {
    const app = await openCoins({ flags });
    for (const { id } of app.books().pendingOrders) await app.elsewhere('DELETE', `orders/${id}`, {});
    app.control.balance({ account: app.accountId, balance: 903 });
    const order = { instrument: 'SOLUSD', orderType: 'LIMIT', direction: 'LONG', quantity: 6, price: 140 };
    await app.elsewhere('POST', 'orders', order);
    await app.openList('Pending orders');
    fireEvent.press(await screen.findByText(/^6\.0+ Sol/i));
    fireEvent.press(await screen.findByTestId('modifyPendingOrderButton'));
    await app.type('Price', '145');
    fireEvent.press(await foot(/^modify$/i));
    await press('Confirm');
    await app.shows(/^Buy 6 Solana Limit - /);
    expect(app.bodies('PUT', '/api/gateway/*/orders/*')).toEqual([
      { instrument: 'SOLUSD', orderType: 'LIMIT', direction: 'LONG', price: 145 },
    ]);
  },
);

test('a holding gets its levels, unless its coins are on sale', async () => {
  const app = await openCoins();
  await app.buyElsewhere(2);
  await app.openList('Holdings');
  fireEvent.press(await screen.findByRole('button', { name: /^Solana/ }));
  fireEvent.press(await screen.findByTestId('riskManagementButton'));
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Take Profit' }));
  await app.type('Take Profit: Price', '150');
  expect(await foot(/^save changes$/i)).toBeDisabled();
  await app.type('Take Profit: Price', '160');
  expect(screen.getByLabelText('Take Profit: USD')).toHaveDisplayValue('20.00');
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Stop Loss' }));
  await app.type('Stop Loss: USD', '-10');
  fireEvent.press(await foot(/^save changes$/i));
  await app.shows('Risk management saved');
  expect(app.bodies('PUT', '/api/gateway/*/trades/*')).toEqual([
    { takeProfit: 160, stopLoss: 145, instrument: 'SOLUSD' },
  ]);

  fireEvent.press(await screen.findByRole('button', { name: /^Ethereum/ }));
  fireEvent.press(await screen.findByTestId('riskManagementButton'));
  fireEvent.press(await foot(/pending orders$/i));
  await app.shows(/^1\.0+ ETHUSD/);
});

test('an order that was filled in parts tells each of them, or that they could not be read', async () => {
  const app = await openCoins();
  app.control.fault({ path: '/api/gateway/*/transactions', method: 'GET', kind: 'status', status: 403, times: 9 });
  await app.openList('Order history');
  fireEvent.press(await screen.findByRole('button', { name: /^300\.0+ Aave/ }));
  await app.shows('This could not be loaded');
  expect(screen.queryByText(/^Fee: /)).toBeNull();
  app.control.endFaults();
  await press('Try again');
  await app.shows(/\(5\/5\)/);
  expect(screen.getByText(/^Remaining Amount: 50\.0/)).toBeOnTheScreen();
});

test('while the service is silent no level is sent', async () => {
  const app = await openCoins({ flags: [] });
  await app.openList('Holdings');
  fireEvent.press(await screen.findByRole('button', { name: /^Bitcoin/ }));
  fireEvent.press(await screen.findByTestId('riskManagementButton'));
  const save = await screen.findByRole('button', { name: /^save changes$/i });
  app.control.fault({ path: '/api/subscriptions', kind: 'mute', times: 9 });
  fireEvent.press(await screen.findByRole('switch', { name: 'Risk Management' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Take Profit' }));
  await app.type('Take Profit: USD', '100');
  fireEvent.press(save);
  await app.forward(6000, 500);
  await app.shows('Go back');
  expect(app.bodies('PUT', '/api/gateway/*/trades/*')).toEqual([]);
});
