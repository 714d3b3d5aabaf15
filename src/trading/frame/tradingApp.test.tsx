import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTradingApp } from '../../../test/openTradingApp';
import { eventEmitter, Events } from '../data/portfolio/events';
import { subscriptionStore$ } from '../data/prices/subscriptionStore';

const findTab = (name: string) => screen.findByRole('button', { name });
const openTab = async (name: string) => fireEvent.press(await findTab(name));
const pressText = async (text: string) => fireEvent.press(await screen.findByText(text));
const waitForRemoval = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull());

test('a sheet closes once, however often it is asked, and leaves the screen beneath', async () => {
  const { forward } = await openTradingApp();
  await openTab('More');
  await pressText('App version');
  await screen.findByText('Bundle version');
  const close = screen.getByRole('button', { name: 'Close' });
  fireEvent.press(close);
  fireEvent.press(close);
  // Another one opens while the first is on its way out and still covers the screen.
  fireEvent.press(screen.getByText('Maintenance hours', { includeHiddenElements: true }));
  await forward(1000);
  await waitForRemoval('Bundle version');
  await screen.findByText('No maintenance is scheduled');
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await forward(1000);
  await waitForRemoval('No maintenance is scheduled');
  expect(screen.getByText('App version')).toBeOnTheScreen();
});

test('an open sheet changes its language, also for screen readers', async () => {
  const { host } = await openTradingApp();
  await openTab('More');
  await pressText('Maintenance hours');
  await screen.findByLabelText('Maintenance hours');
  host.choose({ language: 'de' });
  await screen.findByLabelText('Wartungszeiten');
});

test('another account begins at its home, whatever was open', async () => {
  const { host, forward } = await openTradingApp();
  await openTab('More');
  await pressText('App version');
  await screen.findByText('Bundle version');
  host.choose({ account: 'Practice JPY' });
  await waitForRemoval('Bundle version');
  await forward(1000);
  expect(await findTab('Instruments')).toBeSelected();
  expect(screen.queryByText('App version')).toBeNull();
});

test('a maintenance of this kind of account takes its screens away until it ends', async () => {
  const { control, forward } = await openTradingApp({ sandbox: { scene: 'new-customer' } });
  await findTab('Instruments');
  const { at } = await control.clock();
  control.maintenance({ maintenanceTypes: ['KEL'], to: at + 90_000 });
  await forward(60_000, 5000);
  await screen.findByText('We are carrying out maintenance');
  expect(screen.queryByRole('button', { name: 'Instruments' })).toBeNull();
  // Nobody waits for the next minute's.
  await forward(31_000, 5000);
  expect(await findTab('Instruments')).toBeOnTheScreen();
});

test('an empty answer does not end a maintenance', async () => {
  const { control, forward } = await openTradingApp({ sandbox: { scene: 'new-customer' } });
  await findTab('Instruments');
  control.maintenance({ maintenanceTypes: ['KEL'], to: (await control.clock()).at + 600_000 });
  await forward(60_000, 5000);
  await screen.findByText('We are carrying out maintenance');
  control.fault({ path: '*/maintenance', kind: 'status', status: 200, body: {}, times: 9 });
  await forward(70_000, 5000);
  expect(screen.getByText('We are carrying out maintenance')).toBeOnTheScreen();
});

test("a disabled account's tabs lead to the support, once for each press", async () => {
  const { forward } = await openTradingApp({ account: 'Practice GBP, disabled' });
  await pressText('contact customer service');
  await screen.findByText('support@torvek.example');
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await forward(1000);
  await waitForRemoval('support@torvek.example');
  expect(screen.getByText('Log out')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Labs' })).toBeNull();
});

test('a spot account opens on its coins, with the menu that leads back to the others', async () => {
  await openTradingApp({ account: 'Practice Crypto' });
  await screen.findByTestId('SOLUSD');
  expect(screen.getByRole('button', { name: 'Accounts' })).toBeOnTheScreen();
});

test('one price stream for the instruments that are asked for, none for none', async () => {
  const { control, forward } = await openTradingApp();
  // The settings ask for no prices of their own.
  await openTab('More');
  const getOpenStreams = () => control.calls('*/prices/stream').filter(({ open }) => open);
  const subscribeTo = async (...instruments: string[]) => {
    subscriptionStore$.setState({ selectedKey: 'TicketScreen', subscriptions: { TicketScreen: { instruments } } });
    await forward(1000);
  };
  await subscribeTo('EURUSD', 'EURUSD', 'GBPUSD');
  await waitFor(() => expect(getOpenStreams()).toHaveLength(1));
  expect(getOpenStreams()[0]).toMatchObject({ query: { instruments: 'EURUSD,GBPUSD' } });
  await subscribeTo();
  await waitFor(() => expect(getOpenStreams()).toHaveLength(0));
});

test('the portfolio turns to the list that is asked for, and ignores one that it does not have', async () => {
  await openTradingApp();
  await findTab('Instruments');
  eventEmitter.emit(Events.PORTFOLIO_SELECTED, 3);
  await screen.findByRole('button', { name: 'Activity' });
  await openTab('More');
  await screen.findByText('Log out');
  eventEmitter.emit(Events.PORTFOLIO_SELECTED, 9);
  await screen.findByRole('button', { name: 'Activity' });
});

test('the analytics hear of a ticket with its plain parameters, and of no sheet', async () => {
  const { control, forward } = await openTradingApp();
  fireEvent(await screen.findByTestId('stat:equity'), 'longPress');
  await pressText('Got it');
  await forward(1000);
  await waitForRemoval('Got it');
  fireEvent.press((await screen.findAllByTestId('SELL-BUTTON'))[0]!);
  await waitFor(() => expect(control.calls('/api/tracking*')).toHaveLength(1));
  expect(control.calls('/api/tracking*')[0]?.body).toMatchObject({
    event: expect.stringContaining('View | New Trade Ticket') as string,
    properties: {
      tab: 'Ticket',
      symbol: 'EURUSD',
      name: 'EUR/USD',
      lastActiveScreen: 'Instruments',
      isLiveAccount: false,
    },
  });
});
