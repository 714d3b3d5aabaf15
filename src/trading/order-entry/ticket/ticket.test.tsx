import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTradingApp } from '../../../../test/openTradingApp';

const euro = { instrument: 'EURUSD', bid: 1.08512, offer: 1.08527, conversion: 0.92 };
const orderPath = '/api/gateway/*/orders';

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

/** The ticket for euros in dollars, on an account that is kept in euros. */
async function openTicket(options?: Parameters<typeof openTradingApp>[0]) {
  const app = await openTradingApp({ account: 'Practice EUR', ...options });
  const { control, forward } = app;
  control.prices({ hold: [euro] });
  fireEvent.press(await screen.findByText('EUR/USD'));
  await screen.findByRole('button', { name: 'BUY 1.0853' });
  const posts = (path: string) =>
    control
      .calls(path)
      .filter(({ method }) => method === 'POST')
      .map(({ body }) => body);
  return {
    ...app,
    type: async (label: string, text: string, pause = 500) => {
      fireEvent.changeText(await screen.findByLabelText(label), text);
      await forward(pause, pause);
    },
    orders: () => posts(orderPath),
    previews: () => posts('*/orders/preview'),
    /** A message shows after a short delay. */
    shows: (text: string | RegExp) =>
      waitFor(async () => {
        await forward(125);
        expect(screen.getByText(text)).toBeOnTheScreen();
      }),
    /** A sheet goes once it has slid away. */
    gone: async (text: string) => {
      await waitFor(async () => {
        await forward(100);
        expect(screen.queryByText(text)).toBeNull();
      });
    },
  };
}

test('a market order shows what it is worth, is sent as confirmed and leaves the ticket', async () => {
  const { forward, gone, orders, previews, type } = await openTicket();
  await press('BUY 1.0853');
  for (const text of ['0', '0.', '0.5']) {
    await type('Volume', text, 399);
  }
  expect(previews()).toHaveLength(0);
  await forward(1);
  await waitFor(() => expect(previews()).toHaveLength(1));
  expect(screen.getByText('1.5')).toBeOnTheScreen();
  expect(screen.getByText('4.60')).toBeOnTheScreen();
  expect(screen.getByText('49,918.97')).toBeOnTheScreen();
  expect(await screen.findByText(/^~ [\d,.]+ EUR$/)).toBeOnTheScreen();

  await press('BUY 1.0853');
  await screen.findByText('0.5 Lots at market price');
  await press('Confirm');
  await gone('Cancel');
  expect(orders()).toEqual([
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

test('a limit order keeps its distance from the market and ends when its user said', async () => {
  const { control, forward, gone, orders, shows, type } = await openTicket({
    sandbox: { at: Date.UTC(2025, 0, 6, 11, 59, 45) },
  });
  await press('SELL 1.0851');
  fireEvent.press(screen.getByText('Limit'));
  await type('Volume', '1');
  expect(screen.getByPlaceholderText('1.08612')).toBeOnTheScreen();
  await press('SELL 1.0851');
  await shows('Enter a price.');
  await type('Price', '1.08561');
  await shows('The price must be 1.08562 or higher.');
  await press('SELL 1.0851');
  await forward(500);
  expect(screen.queryByText('Confirm')).toBeNull();

  await type('Price', '1.08562');
  fireEvent(screen.getByRole('switch', { name: 'Order expiry' }), 'press');
  await press('Order expiry: No Expiry');
  fireEvent.press(await screen.findByText('1 week'));
  await gone('Expiry date');
  await press('SELL 1.0851');
  await screen.findByText('1 Lot at 1.08562');
  const { at } = await control.clock();
  await forward(Date.UTC(2025, 0, 6, 12, 0, 0, 700) - at);
  await press('Confirm');
  await waitFor(() => expect(orders()).toHaveLength(1));
  expect(orders()).toEqual([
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

test('a refused order keeps the ticket and its input', async () => {
  const { control, forward, gone, orders, type } = await openTicket();
  await press('BUY 1.0853');
  await type('Volume', '50');
  await press('BUY 1.0853');
  await press('Confirm');
  expect(await screen.findByText('Not enough margin')).toBeOnTheScreen();
  await gone('Confirm');
  await press('Go back');
  await gone('Not enough margin');
  expect(screen.getByLabelText('Volume')).toHaveProp('value', '50');

  // Also when the user has closed the confirmation meanwhile.
  control.fault({ path: orderPath, method: 'POST', kind: 'slow', ms: 2000 });
  await press('BUY 1.0853');
  await press('Confirm');
  fireEvent.press(screen.getByTestId('drawer_backdrop', { includeHiddenElements: true }));
  await gone('Confirm');
  await press('BUY 1.0853');
  expect(screen.queryByText('Confirm')).toBeNull();
  await forward(2000);
  await press('Go back');
  await gone('Not enough margin');
  expect(screen.getByLabelText('Volume')).toHaveProp('value', '50');
  expect(orders()).toHaveLength(2);
});

test('an order without an answer blocks the next one until the portfolio could be read', async () => {
  const { control, forward, gone, orders, type } = await openTicket();
  control.fault({ path: orderPath, method: 'POST', kind: 'lose' });
  control.fault({ path: '/api/gateway/*/trades', kind: 'status', status: 503, times: 20 });
  await press('BUY 1.0853');
  await type('Volume', '0.01');
  await press('BUY 1.0853');
  await press('Confirm');
  expect(await screen.findByText('The outcome is not known yet')).toBeOnTheScreen();
  await press('Go back');
  await gone('The outcome is not known yet');
  await press('BUY 1.0853');
  expect(await screen.findByText(/Until then nothing more can be sent/)).toBeOnTheScreen();
  control.endFaults();
  await waitFor(async () => {
    await forward(1000);
    expect(screen.getByText(/Your portfolio has been read again/)).toBeOnTheScreen();
  });
  expect(orders()).toHaveLength(1);
});

test('a confirmation goes with the account on which it was opened', async () => {
  const { control, host, gone, type } = await openTicket();
  const orderCount = () => control.calls(orderPath).length;
  const before = orderCount();
  await press('BUY 1.0853');
  await type('Volume', '0.5');
  await press('BUY 1.0853');
  await screen.findByText('Confirm');
  host.choose({ account: 'Practice JPY' });
  await gone('Confirm');
  await gone('Volume');
  expect(orderCount()).toBe(before);
});
