import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { getNextFavouriteIds } from './getNextFavouriteIds';

type App = Awaited<ReturnType<typeof openTradingApp>>;

const findRow = (id: string) => screen.findByTestId(id);
const advanceUntil = ({ forward }: App, check: () => void) =>
  waitFor(async () => {
    await forward(100);
    check();
  });

/** What a screen reader offers in place of the swipe. */
const getNameButton = (id: string) => within(screen.getByTestId(id)).getAllByRole('button')[0]!;
const starAction = (id: string) => (getNameButton(id).props.accessibilityActions as { label: string }[])[0]?.label;
const toggleStar = (id: string) =>
  fireEvent(getNameButton(id), 'accessibilityAction', { nativeEvent: { actionName: 'swipe' } });

const getStreamedInstruments = ({ control }: App) =>
  control
    .calls('*/prices/stream')
    .filter(({ open }) => open)
    .map(
      ({ query }) =>
        `${String(query.instruments)}${query.includeHomeConversions === 'true' ? ' with conversions' : ''}`,
    );

/** The server names these. */
const openAppWithFavourites = (ids: string[]) =>
  openTradingApp({
    beforeMount: ({ control }) =>
      control.fault({
        path: '*/favourites',
        method: 'GET',
        kind: 'status',
        status: 200,
        body: { data: ids.map((id) => ({ id })) },
        times: 99,
      }),
  });

test('a star that can not be saved goes out at once and comes back with a message; its row never leaves', async () => {
  const app = await openTradingApp();
  const before = await findRow('EURUSD');
  app.control.fault({ path: '*/favourites', method: 'PUT', kind: 'status', status: 500 });
  toggleStar('EURUSD');
  expect(starAction('EURUSD')).toBe('Add to favourites');
  await screen.findByText('Your favourites could not be saved');
  expect(starAction('EURUSD')).toBe('Remove from favourites');
  await app.forward(1000);
  expect(screen.getByTestId('EURUSD')).toBe(before);
});

test('a favourite goes when the server has accepted it, and after the last one the list says so', async () => {
  const app = await openAppWithFavourites(['EURUSD']);
  await findRow('EURUSD');
  app.control.fault({ path: '*/favourites', method: 'PUT', kind: 'slow', ms: 3000 });
  toggleStar('EURUSD');
  await app.forward(2000);
  expect(screen.getByTestId('EURUSD')).toBeOnTheScreen();
  await advanceUntil(app, () => expect(screen.getByText('No favourites yet')).toBeOnTheScreen());
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual([]));
});

test('a favourite that the server does not know is left out and asked for once', async () => {
  const app = await openAppWithFavourites(['GONE', 'GBPUSD']);
  await findRow('GBPUSD');
  await app.forward(5000);
  expect(
    app.control.calls('*/instruments/extended').filter(({ query }) => String(query.ids).includes('GONE')),
  ).toHaveLength(1);
});

test('what another device puts on top of a long list comes to the home without scrolling', async () => {
  const app = await openTradingApp();
  await findRow('EURUSD');
  const { send } = await connectOtherDevice(app, 'Practice USD');
  const { data } = await send<{ data: { id: string }[] }>('GET', 'instruments?offset=0&limit=60');
  const others = data.map(({ id }) => ({ id })).filter(({ id }) => id !== 'EURUSD');
  const last = others.pop()!;
  await send('PUT', 'instruments/favourites', [{ id: 'EURUSD' }, ...others]);
  // With each change the list is read.
  toggleStar('GBPUSD');
  await advanceUntil(app, () => expect(screen.queryByTestId(others[1]!.id)).not.toBeNull());
  await send('PUT', 'instruments/favourites', [{ id: 'EURUSD' }, last, ...others]);
  toggleStar('EURUSD');
  await advanceUntil(app, () => expect(screen.queryByTestId(last.id)).not.toBeNull());
});

test('the next page of favourites is the first twenty that were not asked for', () => {
  const ids = Array.from({ length: 45 }, (_, index) => `I${index}`);
  const pages = [{ requestedIds: ['removed', ...ids.slice(0, 19)] }];
  expect(getNextFavouriteIds(ids, pages)).toEqual(ids.slice(19, 39));
  expect(getNextFavouriteIds(ids.slice(0, 19), pages)).toBeUndefined();
});

test.each(['*/instruments/favourites', '*/instruments/extended'])(
  'while %s fails the list is not called empty, and it can be tried again',
  async (path) => {
    // More than the list may ask for it, and whoever is first.
    const { control } = await openTradingApp({
      beforeMount: (sandbox) => sandbox.control.fault({ path, kind: 'status', status: 403, times: 99 }),
    });
    await screen.findByText('This could not be loaded');
    expect(screen.queryByText('No favourites yet')).toBeNull();
    control.endFaults();
    await pressButton('Try again');
    expect(await findRow('AAPL_CFD.US')).toBeOnTheScreen();
  },
);

test('the stream follows the visible rows once they have settled, then the ticket, then the rows again', async () => {
  const app = await openTradingApp();
  // Here the list measures nothing and reports all its rows once; after that the test tells what is seen.
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual([expect.stringContaining('BTCUSD')]));
  const reportVisibleRows = async (...indexes: number[]) => {
    fireEvent(await findRow('EURUSD'), 'viewableItemsChanged', { viewableItems: indexes.map((index) => ({ index })) });
    await app.forward(1);
  };
  await reportVisibleRows(2);
  await app.forward(200);
  await reportVisibleRows(0, 1, 0);
  await app.forward(200);
  expect(getStreamedInstruments(app)).toEqual([expect.stringContaining('BTCUSD')]);
  await app.forward(60);
  await waitFor(() => expect(getStreamedInstruments(app)).toEqual(['EURUSD,GBPUSD']));

  fireEvent.press(within(await findRow('GBPUSD')).getByTestId('BUY-BUTTON'));
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual(['GBPUSD with conversions']));
  await pressButton(/^(Close|Cancel|Go back)$/i);
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual(['EURUSD,GBPUSD']));
});

test('a class of shares is chosen on the second page of the selector, which then closes wholly', async () => {
  const { control } = await openTradingApp();
  await pressButton('My watchlist');
  await pressButton('Share CFDs');
  expect(control.calls('*/instruments/extended').filter(({ query }) => query.category)).toEqual([]);
  await pressButton('Share CFDs – DE');
  await screen.findByText('SAP');
  expect(screen.getByRole('button', { name: 'Share CFDs – DE' })).toBeOnTheScreen();
  expect(screen.queryByText('Main markets', { includeHiddenElements: true })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Edit watchlist' })).toBeNull();
});

test("late prices, those of shares on a practice account, have no place in the day's range", async () => {
  await openTradingApp();
  expect(within(await findRow('EURUSD')).getByText('L')).toBeOnTheScreen();
  expect(within(await findRow('AAPL_CFD.US')).queryByText('L')).toBeNull();
});

test('an account without shares is offered them; applying leaves the selector open', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const body = [{ name: 'CURRENCY' }];
  await openTradingApp({
    beforeMount: ({ control }) => control.fault({ path: '*/categories', kind: 'status', status: 200, body, times: 9 }),
  });
  await pressButton('My watchlist');
  await pressButton('UNLOCK NOW');
  expect(openURL).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Currencies' })).toBeOnTheScreen();
});
