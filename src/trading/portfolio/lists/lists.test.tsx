/*
 * Tests the portfolio lists through the whole app: grouping, closing and cancelling, filters,
 * failed loading and changes made elsewhere. Each test picks a list, opens the app in a sandbox
 * and then acts through the screen or through a second connected device. The sandbox's account
 * books serve as the reference for what the server holds, while its controls fix prices, close
 * markets or make requests fail. Updates arrive with the test clock, so most checks of a server
 * change run inside `advanceUntil`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { type PortfolioViewKey, navigationStore$ } from '../../data/navigation/navigationStore';
import { openTradingApp } from '../../../../test/openTradingApp';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';

type App = Awaited<ReturnType<typeof openTradingApp>>;
type Options = Parameters<typeof openTradingApp>[0] & {
  /** Called before the list is loaded. */
  beforeLoad?: (app: App) => void;
};

/**
 * Takes the last match, so that once a dialog has opened, its button wins over one with the same
 * label in the row behind it.
 */
const pressText = async (text: string) => fireEvent.press((await screen.findAllByText(text)).at(-1)!);

/** Opens the app with the given portfolio list. */
async function openPortfolio(selectedPortfolio: PortfolioViewKey, { beforeLoad, ...options }: Options = {}) {
  // The list is chosen in the store before the app starts, which avoids going through the list
  // selector.
  navigationStore$.setState({ selectedPortfolio });
  const app = await openTradingApp(options);
  const tab = await screen.findByText('Portfolio');
  // Runs after the app has started and before the tab is pressed, so that a fault set here already
  // affects the first request for the list.
  beforeLoad?.(app);
  fireEvent.press(tab);
  return app;
}

const getAccountBooks = ({ control }: App, account: string) =>
  control.books(account) as Record<
    'trades' | 'pendingOrders',
    { id: string; instrument: string; quantity: number; profit: number }[]
  >;

/** Advances the clock until the check passes. */
const advanceUntil = ({ forward }: App, check: () => void) =>
  waitFor(async () => {
    // Without moving the clock, timers in the app wouldn't fire and the check would repeat on an
    // unchanged screen.
    await forward(100);
    check();
  });

test('groups the trades of an instrument in one card with their total profit', async () => {
  const account = 'Practice EUR';
  const app = await openPortfolio('open_positions', { account });
  const { control } = app;
  const { send } = await connectOtherDevice(app, account);
  // With one argument, bid and offer are equal, so both directions open at exactly that price.
  // Holding the price keeps the profits below predictable.
  const setPrice = (bid: number, offer = bid) =>
    control.prices({ hold: [{ instrument: 'AUDUSD', bid, offer, conversion: 0.9 }] });
  const trade = (direction: string, quantity: number) =>
    send('POST', 'orders', { instrument: 'AUDUSD', orderType: 'MARKET', direction, quantity, fillType: 'FOK' });
  setPrice(1.1);
  await trade('LONG', 0.1);
  setPrice(1.105);
  await trade('SHORT', 0.2);
  // A long trade is valued at the bid, a short one at the offer. With 100,000 units per lot, the
  // long 0.1 lots earn 0.001 × 10,000 × 0.9 = 9.00 and the short 0.2 lots 0.0038 × 20,000 × 0.9 =
  // 68.40, together the 77.40 expected below.
  setPrice(1.101, 1.1012);
  await advanceUntil(app, () => {
    expect(screen.getByText(/0\.2 Lots @ 1\.10500/)).toBeOnTheScreen();
  });

  fireEvent.press(screen.getByRole('switch', { name: 'Group by instrument' }));
  // Both trades have to be in the one card before its total means anything.
  await screen.findByLabelText('2 open positions');
  await advanceUntil(app, () => {
    expect(screen.getByText('+77.40')).toBeOnTheScreen();
  });
});

test('labels the button for closing a trade "Clôturer" in French', async () => {
  await openTradingApp({ language: 'fr' });
  fireEvent.press(await screen.findByText('Portefeuille'));
  // Expands the first trade, because the actions of a row are mounted only while it is open.
  fireEvent.press((await screen.findAllByText(/lots? @/))[0]!);
  expect(await screen.findByTestId('closeTradeButton')).toHaveTextContent('Clôturer');
});

test('lets the user close a trade from its row in the list of open trades', async () => {
  const app = await openPortfolio('open_positions', { sandbox: { scene: 'open-positions' } });
  const { accountId } = await connectOtherDevice(app, 'Practice USD');
  // The newest trade is last in the books and first on screen, so it belongs to the first row
  // pressed below.
  const last = getAccountBooks(app, accountId).trades.at(-1)!;
  fireEvent.press((await screen.findAllByText(/Lots? @/))[0]!);
  fireEvent.press(await screen.findByTestId('closeTradeButton'));
  await screen.findByText('Market price');
  await pressText('Close Trade');
  await advanceUntil(app, () => {
    // One trade fewer than the scene starts with. The ticket must also have closed, so the ID
    // check below runs on the final state.
    expect(getAccountBooks(app, accountId).trades).toHaveLength(44);
    expect(screen.queryByText('Market price')).toBeNull();
  });
  expect(getAccountBooks(app, accountId).trades.map(({ id }) => id)).not.toContain(last.id);
  expect(screen.getByRole('switch', { name: 'Group by instrument' })).toBeOnTheScreen();
});

test('cancels only the selected pending order', async () => {
  const app = await openPortfolio('pending_orders');
  const { accountId } = await connectOtherDevice(app, 'Practice USD');
  const order = getAccountBooks(app, accountId).pendingOrders.find(({ instrument }) => instrument === 'USDJPY')!;
  fireEvent.press(await screen.findByText('USD/JPY'));
  await pressText('Cancel order');
  await screen.findByText("Don't Cancel");
  // The label now appears in the row and in the dialog; the last one confirms.
  await pressText('Cancel order');
  await advanceUntil(app, () => {
    expect(screen.queryByText('USD/JPY')).toBeNull();
  });
  const deleted = app.control.calls('*/orders/*').filter(({ method }) => method === 'DELETE');
  // Matching against an array with one entry also fixes the number of requests, so cancelling a
  // second order would fail here.
  expect(deleted).toMatchObject([{ path: expect.stringContaining(`/orders/${order.id}`) }]);
});

// Closed positions and activity both read the transactions, pending orders and history both read
// the orders; the last column is a text that appears only once rows have loaded.
test.each<[PortfolioViewKey, string, RegExp]>([
  ['open_positions', 'trades', /Lots? @/],
  ['pending_orders', 'orders', /Lots? @/],
  ['closed_positions', 'transactions', /^Trade Closed/],
  ['activity', 'transactions', /^Deal ID/],
  ['orders_history', 'orders', /^Limit order/i],
])('offers to retry if the portfolio list %s cannot be loaded', async (list, path, row) => {
  const { control } = await openPortfolio(list, {
    // Limited to GET, so only reading the list fails.
    beforeLoad: (app) =>
      app.control.fault({ path: `/api/gateway/*/${path}`, method: 'GET', kind: 'status', status: 403, times: 9 }),
  });
  await screen.findByText('This could not be loaded');
  control.endFaults();
  await pressText('Try again');
  expect((await screen.findAllByText(row)).length).toBeGreaterThan(0);
});

// The body replaces the server's answer. Rows such as `{ id: '72' }` have nothing but an ID and
// must neither break the list nor hide the complete rows next to them; a profit that isn't there
// is shown as "-".
test.each<[PortfolioViewKey, path: string, rows: object[], ...texts: (string | RegExp)[]]>([
  [
    'closed_positions',
    'transactions',
    [{ id: '71', instrument: 'EURUSD', quantity: 0.1, profit: 4.2, type: null }, { id: '72' }],
    'Trade Closed EUR/USD',
    '+4.20',
    '-',
  ],
  [
    'activity',
    'transactions',
    [
      { id: '71', accountBalance: 90, accountBalanceChange: 12.5 },
      { id: '72', instrument: 'EURUSD', creationTime: null },
    ],
    '+12.50',
    'EUR/USD',
  ],
  ['orders_history', 'orders', [{ id: '71', instrument: 'EURUSD', quantity: 0.1 }], /^Order EUR\/USD/],
])('shows the portfolio list %s even if some of its rows have missing fields', async (list, path, body, ...texts) => {
  const app = await openPortfolio(list, {
    beforeLoad: ({ control }) => control.fault({ path: `*/${path}`, kind: 'status', status: 200, body, times: 99 }),
  });
  await advanceUntil(app, () => {
    for (const text of texts) expect(screen.getAllByText(text)[0]).toBeOnTheScreen();
  });
  // A null time turned into a date would give the start of 1970.
  expect(screen.queryByText(/1970/)).toBeNull();
});

test('offers to reset the filter if no trades match it', async () => {
  await openPortfolio('open_positions');
  await screen.findAllByText(/Lots? @/);
  fireEvent.press(screen.getByLabelText('Sorting'));
  // The two filters are combined: the account has trades, but none that is both in this instrument
  // and a sale.
  await pressText('BTC/USD');
  await pressText('Sell');
  await pressText('Apply');
  await screen.findByText('Nothing matches your filter');
  await pressText('Reset');
  // More than one row shows that both filters were removed and not just one.
  expect((await screen.findAllByText(/Lots? @/)).length).toBeGreaterThan(1);
});

test('shows the sort button only for portfolio lists that can be sorted', async () => {
  await openPortfolio('pending_orders', { flags: ['enableZelmo', 'enableRestOpenTradesTab'] });
  await screen.findByText('Pending orders');
  expect(screen.queryByLabelText('Sorting')).toBeNull();
  // The store is changed outside a user event, so `act` makes sure the header has re-rendered
  // before the next line looks at it.
  act(() => navigationStore$.setState({ selectedPortfolio: 'open_positions' }));
  expect(screen.getByLabelText('Sorting')).toBeOnTheScreen();
});

test('keeps the filter for an instrument after the last matching trade has been closed', async () => {
  const account = 'Practice EUR';
  const app = await openPortfolio('open_positions', { account });
  const { accountId, send } = await connectOtherDevice(app, account);
  await screen.findByText('Gold');
  fireEvent.press(screen.getByLabelText('Sorting'));
  await pressText('Show all instruments');
  await pressText('Gold');
  await pressText('Apply');
  // The matching trades are read from the books once, before the first is closed, and each is
  // closed with its full quantity.
  for (const { id, instrument, quantity } of getAccountBooks(app, accountId).trades.filter(
    (trade) => trade.instrument === 'XAUUSD',
  ))
    await send('DELETE', `trades/${id}`, { instrument, quantity, fillType: 'FOK' });
  await advanceUntil(app, () => expect(screen.getByText('Nothing matches your filter')).toBeOnTheScreen());

  // The label carries the number of active filters, which is still 1 although no trade matches.
  fireEvent.press(screen.getByLabelText('Sorting: 1'));
  // The instrument must stay in the choices even without a trade in it, or the user couldn't
  // untick it.
  const gold = await screen.findByRole('checkbox', { name: 'Gold' });
  expect(gold).toBeChecked();
  fireEvent.press(gold);
  await pressText('Apply');
  await screen.findByText('EUR/USD');
});

test('filters the order history by status', async () => {
  const app = await openPortfolio('orders_history');
  // Reads the titles in rendered order, so that two states of the list can be compared.
  const orders = () => screen.getAllByText(/^(Market|Limit|Stop) order/i).map((order) => order.props.children);
  await waitFor(() => expect(orders().length).toBeGreaterThan(1));
  const before = orders();
  fireEvent.press(screen.getByLabelText('Sorting'));
  await pressText('Apply');
  // Applying an unchanged filter must leave the orders as they were. Only the first
  // `before.length` titles are compared, because more rows may have been rendered since.
  await advanceUntil(app, () => expect(orders().slice(0, before.length)).toEqual(before));

  fireEvent.press(screen.getByLabelText('Sorting'));
  await pressText('Cancelled');
  await pressText('Apply');
  // The absence of filled orders isn't enough, as an empty list would pass too; hence the check
  // for remaining orders below.
  await advanceUntil(app, () => expect(screen.queryByText(/Filled/i)).toBeNull());
  expect(orders().length).toBeGreaterThan(0);
});

test('applies the filter to all open trades, including those that are not on the screen', async () => {
  const app = await openPortfolio('open_positions', { sandbox: { scene: 'open-positions' } });
  // With the price held, the trade can't move between profit and loss after its sign has been read
  // for the filter.
  app.control.prices({ hold: [{ instrument: 'JP225JPY', bid: 39_000, offer: 39_010, conversion: 0.007 }] });
  const { accountId } = await connectOtherDevice(app, 'Practice USD');
  const { profit } = getAccountBooks(app, accountId).trades.find(({ instrument }) => instrument === 'JP225JPY')!;
  await screen.findAllByText(/Lots? @/);
  // Confirms the starting point: the trade isn't rendered yet, so filtering only the visible rows
  // wouldn't find it.
  expect(screen.queryByText('Japan 225')).toBeNull();

  fireEvent.press(screen.getByLabelText('Sorting'));
  await pressText('Show all instruments');
  await pressText('Japan 225');
  // The sandbox decides whether the trade is winning, so the matching filter is chosen from its
  // current profit.
  await pressText(profit > 0 ? 'In profit' : 'In loss');
  await pressText('Grouped');
  await pressText('Apply');
  await advanceUntil(app, () => expect(screen.getByRole('button', { name: /^Japan 225/ })).toBeOnTheScreen());
  expect(screen.getAllByLabelText(/^\d+ open positions/)).toHaveLength(1);
  // Grouping was switched on in the filter dialog, and the switch above the list has to show the
  // same state.
  expect(screen.getByRole('switch', { name: 'Group by instrument' })).toBeChecked();
});

test('updates the details of a selected trade when it is changed on another device', async () => {
  const account = 'Practice EUR';
  const app = await openPortfolio('open_positions', { account });
  const { accountId, send } = await connectOtherDevice(app, account);
  const { id } = getAccountBooks(app, accountId).trades.find(({ instrument }) => instrument === 'EURUSD')!;
  await pressText('EUR/USD');
  await send('PUT', `trades/${id}`, { takeProfit: 0.9, stopLoss: 0 });
  // Closes only part of the trade: 0.05 lots go and 0.15 remain, so the row stays selected with a
  // new quantity.
  await send('DELETE', `trades/${id}`, { instrument: 'EURUSD', quantity: 0.05, fillType: 'FOK' });
  await advanceUntil(app, () => expect(screen.getByText('0.90000')).toBeOnTheScreen());
  expect(screen.getByText(/^0\.15 Lots @/)).toBeOnTheScreen();

  app.control.markets({ open: false, instruments: ['EURUSD'] });
  await advanceUntil(app, () => expect(screen.getByTestId('closeTradeButton')).toBeDisabled());
  expect(screen.getByText('Market closed')).toBeOnTheScreen();
  // A closed market blocks closing the trade but not changing its limits.
  expect(screen.getByRole('button', { name: 'Modify' })).toBeEnabled();
  app.control.markets({ open: true, instruments: ['EURUSD'] });
  await advanceUntil(app, () => expect(screen.getByTestId('closeTradeButton')).toBeEnabled());

  // Rejects the next attempt to close, while the trade itself remains open in the books.
  app.control.fault({
    path: '*/trades/*',
    method: 'DELETE',
    kind: 'status',
    status: 400,
    body: { message: 'NO_MONEY' },
  });
  fireEvent.press(screen.getByTestId('closeTradeButton'));
  await screen.findByText('Market price');
  await pressText('Close Trade');
  await advanceUntil(app, () => expect(screen.getByText('Not enough margin')).toBeOnTheScreen());
  await pressText('Go back');
  // The details are visible again, so the row is still expanded after the failed attempt.
  await advanceUntil(app, () => expect(screen.getByText('0.90000')).toBeOnTheScreen());
});

test('prevents accidental taps when an expanded trade disappears from the list', async () => {
  const account = 'Practice EUR';
  const app = await openPortfolio('open_positions', { account });
  const { accountId, send } = await connectOtherDevice(app, account);
  const close = async (name: string) => {
    const { id, instrument, quantity } = getAccountBooks(app, accountId).trades.find(
      (trade) => trade.instrument === name,
    )!;
    await send('DELETE', `trades/${id}`, { instrument, quantity, fillType: 'FOK' });
  };
  const queryShields = () => screen.queryAllByTestId('double_tap_shield');
  // Tests have no real layout, so measuring is replaced by a fixed view of 390 by 844 at the
  // origin.
  const measure = jest
    .spyOn(View.prototype, 'measure')
    .mockImplementation((callback) => callback(0, 0, 390, 844, 0, 0));
  fireEvent(screen.getByText('Portfolio'), 'touchStart', { nativeEvent: { pageX: 200, pageY: 300 } });
  await pressText('Gold');
  // Closes a trade other than the expanded one first: a row that disappears elsewhere must not
  // block touches.
  await close('EURUSD');
  await advanceUntil(app, () => expect(screen.queryByText('EUR/USD')).toBeNull());
  expect(queryShields()).toEqual([]);

  await close('XAUUSD');
  // Now the expanded trade itself is gone, and a tap meant for its buttons could land on whatever
  // moves into its place.
  await advanceUntil(app, () => expect(queryShields()).not.toEqual([]));
  // The shield is temporary; after this time the list must accept taps again.
  await app.forward(600);
  expect(queryShields()).toEqual([]);
  // The prototype is shared with other tests, so the replacement has to be undone.
  measure.mockRestore();
});

test('keeps showing the pending orders if reloading them fails', async () => {
  const app = await openPortfolio('pending_orders', { sandbox: { scene: 'new-customer' } });
  const { accountId, send } = await connectOtherDevice(app, 'Practice USD');
  // The new customer starts with an empty list and is given a balance so that the orders below can
  // be placed.
  app.control.balance({ account: accountId, balance: 5000 });
  const placeOrderDuringFault = async (instrument: string) => {
    // Only reading fails. The POST still succeeds, so the server holds an order that the app knows
    // about but can't load.
    app.control.fault({ path: '/api/gateway/*/orders', method: 'GET', kind: 'status', status: 403, times: 9 });
    const order = { instrument, orderType: 'LIMIT', direction: 'LONG', quantity: 0.01, price: 0.5, fillType: 'RETURN' };
    await send('POST', 'orders', order);
    await advanceUntil(app, () => expect(screen.getByText('This could not be loaded')).toBeOnTheScreen());
    // Ended only after the error has appeared, so that the row can come from the retry alone.
    app.control.endFaults();
  };
  await screen.findByText('See instruments');

  await placeOrderDuringFault('EURUSD');
  // With no rows to keep, the error takes the place of the empty message, because the list is no
  // longer known to be empty.
  expect(screen.queryByText('See instruments')).toBeNull();
  await pressText('Try again');
  await screen.findByText('EUR/USD');

  await placeOrderDuringFault('GBPUSD');
  // This time there is a loaded row. It has to stay visible next to the error, and the second
  // order appears after the retry.
  expect(screen.getByText('EUR/USD')).toBeOnTheScreen();
  await pressText('Try again');
  await screen.findByText('GBP/USD');
});
