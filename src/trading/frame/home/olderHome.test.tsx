import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { openTradingApp } from '../../../../test/openTradingApp';
import { pressButton } from '../../../../test/openTicket';

type App = Awaited<ReturnType<typeof openTradingApp>>;

const restFlags = [
  'enableRestOrderTicketMargin',
  'enableRestModifyOrderMargin',
  'enableRestModifyTradeMargin',
  'enableRestSearch',
  'enableRestOpenTradesTab',
  'enableRestPendingOrders',
  'enableRestActivityTab',
  'enableRestOrderHistoryTab',
  'enableRestInstrumentsList',
];

const advanceUntil = ({ forward }: App, check: () => void) =>
  waitFor(async () => {
    await forward(100);
    check();
  });
const getGraphQLRequests = ({ control }: App, operation: string) =>
  control
    .calls('/api/graphql')
    .map(({ body }) => body as { operationName?: string; variables: Record<string, unknown> })
    .filter(({ operationName }) => operationName === operation)
    .map(({ variables }) => variables);

test.each([
  ['no flags', [], { home: 'older', lists: 'tabs', usesGraphQL: true }],
  ['all REST flags', restFlags, { home: 'older', lists: 'tabs', usesGraphQL: false }],
  [
    'all REST flags and milestone 1',
    [...restFlags, 'enableZelmoMilestone1'],
    { home: 'current', lists: 'one', usesGraphQL: false },
  ],
  [
    'all REST flags and milestone 2',
    [...restFlags, 'enableZelmoMilestone2'],
    { home: 'older', lists: 'tabs', usesGraphQL: false },
  ],
  ['only the flag of the current design', ['enableZelmo'], { home: 'current', lists: 'one', usesGraphQL: true }],
])('selects the design and data source of the home screen with %s enabled', async (_, flags, expected) => {
  const app = await openTradingApp({ flags });
  await screen.findByTestId('EURUSD');
  const home = screen.queryByRole('button', { name: 'Currencies' }) ? 'older' : 'current';
  await pressButton('Portfolio');
  await screen.findAllByText(/^EUR\/USD/);
  const lists = screen.queryByRole('button', { name: 'Order history' }) ? 'tabs' : 'one';
  const usesGraphQL = app.control.calls('/api/graphql').length > 0;
  expect({ home, lists, usesGraphQL }).toEqual(expected);
});

test('explains the account values in the header even for account types without specific labels', async () => {
  await openTradingApp({ flags: [...restFlags, 'enableZelmoMilestone1'], account: 'Practice SGD' });
  fireEvent(await screen.findByTestId('stat:equity'), 'longPress');
  await screen.findByText('What is equity?');
});

/** Each tab has its own header. The first one belongs to the instruments tab. */
const findAccountValue = async () => (await screen.findAllByRole('button', { name: /ID: / }))[0]!;

test.each([
  ['Practice USD', ['Equity', 'Unrealized P/L', 'Balance', 'Margin', 'Free margin', 'Margin level'], 175],
  ['Practice EUR', ['Equity', 'Unrealized P/L', 'Balance', 'Credit', 'Margin', 'Free margin', 'Margin level'], 200],
])('lists the values of the account "%s" in the header drawer', async (account, labels, height) => {
  const defaultWindow = { ...Dimensions.get('window'), fontScale: 1 };
  Dimensions.set({ window: defaultWindow, screen: defaultWindow });
  const { forward } = await openTradingApp({ flags: restFlags, account });
  fireEvent.press(await findAccountValue());
  const drawer = screen.getByTestId('header-drawer');
  expect(drawer).toHaveStyle({ height });
  expect(within(drawer).queryByText('Balance')).toBeNull();
  await forward(200, 200);
  await within(drawer).findByText('Balance');
  const texts = within(drawer).getAllByText(/[A-Za-z]{3}/);
  expect(texts.map(({ props }) => props.children as string)).toEqual(labels);

  await pressButton('What is margin?');
  await pressButton('OK');
  await forward(1000);
  await pressButton('Portfolio');
  await pressButton('Instruments');
  expect(await findAccountValue()).toBeCollapsed();
});

test('closes the header drawer of a spot account when the user switches tabs', async () => {
  await openTradingApp({ account: 'Practice Crypto' });
  fireEvent.press(await findAccountValue());
  expect(await findAccountValue()).toBeExpanded();
  await pressButton('Portfolio');
  expect(await findAccountValue()).toBeCollapsed();
});

test('loads the instruments of an asset class only when its tab is opened', async () => {
  // In jest, all rows count as visible. With an open market, their prices would change constantly.
  const app = await openTradingApp({ flags: [], sandbox: { scene: 'market-closed' } });
  await screen.findByTestId('EURUSD');
  const getPageRequests = () => getGraphQLRequests(app, 'AssetClassInstruments_InstrumentsByAssetClassQuery');
  expect(getPageRequests()).toEqual([]);
  await pressButton('Indices');
  await screen.findByTestId('US500USD');
  expect(getPageRequests()[0]).toEqual({ assetClass: ['INDEXES', 'INDEX'], offset: 0, limit: 20 });
  await pressButton('Share CFDs – US');
  const scrollToEnd = () => fireEvent(screen.getByTestId('AAPL_CFD.US'), 'endReached');
  await advanceUntil(app, () => {
    scrollToEnd();
    expect(screen.getAllByTestId(/_CFD/).length).toBe(44);
  });
  scrollToEnd();
  await app.forward(1000);
  const offsets = getPageRequests().flatMap(({ assetClass, offset }) =>
    String(assetClass) === 'EQUITY_US' ? offset : [],
  );
  expect(offsets).toEqual([0, 20, 40]);

  const views = app.control
    .calls('/api/tracking*')
    .map(({ body }) => body as { event: string; properties: { assetClass?: string } })
    .flatMap(({ event, properties }) => (event.includes('View | Instruments List') ? properties.assetClass : []));
  expect(views).toEqual(['indices', 'equities_us']);
});

// The price rises twice. The second column specifies which rise the two seconds are counted from.
test.each([
  ['gateway', 'the first', restFlags],
  ['GraphQL service', 'the second', []],
])('highlights a rising price for two seconds, with prices from the %s', async (_, step, flags) => {
  const app = await openTradingApp({ flags, language: 'de' });
  const setPrice = (bid: number) =>
    app.control.prices({ hold: [{ instrument: 'EURUSD', bid, offer: bid + 0.0002, close: 1.1, low: 1.09 }] });
  setPrice(1.1047);
  const row = within(await screen.findByTestId('EURUSD'));
  await advanceUntil(app, () => expect(row.getByText('L: 1,09000')).toBeOnTheScreen());
  await app.forward(4000);
  const getNameStyle = () => JSON.stringify(row.getByText('EUR/USD').props.style);
  const defaultStyle = getNameStyle();

  setPrice(1.1048);
  await advanceUntil(app, () => expect(getNameStyle()).not.toBe(defaultStyle));
  await app.forward(1000);
  setPrice(1.1049);
  await app.forward(1400, 100);
  await waitFor(() => expect(getNameStyle() === defaultStyle).toBe(step === 'the first'));
  await app.forward(1500, 100);
  await waitFor(() => expect(getNameStyle()).toBe(defaultStyle));
  expect(row.getByText(/^0,45% \/ 50 /)).toBeOnTheScreen();
  expect(row.getByText('2,0')).toBeOnTheScreen();
});

test.each([
  ['gateway', ['enableRestSearch']],
  ['GraphQL service', []],
])(
  'an instrument that was starred in the search appears on the home screen, with data from the %s',
  async (_, flags) => {
    const app = await openTradingApp({ flags });
    await screen.findByTestId('EURUSD');
    expect(screen.queryByTestId('EURJPY')).toBeNull();
    await pressButton('Search');
    fireEvent.changeText(await screen.findByLabelText('Search'), 'yen');
    await advanceUntil(app, () => expect(screen.getByTestId('EURJPY')).toBeOnTheScreen());
    await pressButton('EUR/JPY: Favourites');
    await app.forward(500);
    await pressButton('Go back');
    await advanceUntil(app, () => expect(screen.queryByDisplayValue('yen')).toBeNull());
    await advanceUntil(app, () => expect(screen.getByTestId('EURJPY')).toBeOnTheScreen());
  },
);
